namespace Grimhold.Publisher;

/// <summary>The battle pass.</summary>
public sealed class BattlePassConfig
{
    public bool enabled = true;

    /// <summary>Buying the VIP line opens the premium line too.</summary>
    public bool VipLineUnlocksPremiumLine;

    /// <summary>The level from which its button shows.</summary>
    public int visibleAtLevel = 2;

    /// <summary>Larger gem rewards are rounded down to a multiple of this; 0 leaves them as they are.</summary>
    public int GemRewardStep;

    /// <summary>Factor on the gems of the VIP line, rounded up.</summary>
    public float VIPGemsMultiplier = 1;
}
