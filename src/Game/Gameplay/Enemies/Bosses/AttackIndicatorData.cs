namespace Grimhold.Gameplay;

/// <summary>The shape and the damage of a telegraphed strike.</summary>
public sealed class AttackIndicatorData
{
    /// <summary>Metres to the outer edge.</summary>
    public float radius = 1;

    /// <summary>Degrees of the opening, half to each side of forward; 360 is the whole ring.</summary>
    public float angle = 360;

    /// <summary>The safe middle as a share of the radius.</summary>
    public float cutaway;

    /// <summary>Seconds from the warning to the strike.</summary>
    public float fillTime = 1;

    /// <summary>Set by the boss at each attack.</summary>
    public BigInteger damage;
}
