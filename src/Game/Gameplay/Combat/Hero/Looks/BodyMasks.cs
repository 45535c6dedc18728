namespace Grimhold.Gameplay;

/// <summary>The parts of the hero that can be tinted.</summary>
public enum BodyMasks
{
    Head = 0,
    UpperBody = 1,
    Feet = 2,
    LowerBody = 3,
    FullBody = 4,
}

/// <summary>What a tint stands for.</summary>
public enum DebuffColors
{
    Burn = 0,
    Slow = 1,
    Frozen = 2,
    Taunted = 3,
}

/// <summary>The colour of one debuff.</summary>
public sealed record ColorMapItem(DebuffColors DebuffType, Color DebuffColor);
