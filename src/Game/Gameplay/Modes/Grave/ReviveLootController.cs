namespace Grimhold.Gameplay;

/// <summary>Whether a death leaves the hero's loot in a grave, and what it costs to take all of it back.</summary>
public static class ReviveLootController
{
    public const LootType ReviveLootCurrency = LootType.Gem_1;

    public static bool IsEnabled => Config.IsEnabled && HeroStats.IsInStoryWorld;

    public static int RecoverAmount => Config.RecoverAmount;

    private static ReviveLootConfig Config => ConfigManager.Instance.Get<ReviveLootConfig>();
}
