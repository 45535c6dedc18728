namespace Grimhold.Publisher;

/// <summary>Switches the boss-attack mission on.</summary>
public sealed class MissionBossAttackConfig
{
    public bool isEnabled;
}
