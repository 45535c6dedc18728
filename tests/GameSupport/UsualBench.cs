namespace Grimhold.Tests;

/// <summary>What a player who takes only free options has bought by some point of the story.</summary>
public static class UsualBench
{
    private const int HatsPerWorld = 3;

    public static int HatsOnEntering(int world) => HatsPerWorld * Math.Max(0, world - 2);

    /// <summary>Gives the hero the bench and hats with which he enters a world, and restarts the scene.</summary>
    public static void Buy(Stage stage, int world)
    {
        var upgrades = NewUpgradeController.Instance;
        Fill(upgrades.BenchUpgrades, world switch { 1 => 0, 2 => 4, 3 => 7, _ => 10 + 2 * (world - 4) });
        if (world > 2) Fill(upgrades.HatsUpgrades, HatsOnEntering(world));

        GameController.instance.Restart();
        stage.RunUntil(() => !GameController.isOnLoading);
        PlayerHealth.instance.ResetHP(isInitialization: false);
    }

    private static void Fill(NewUpgradeGroupConfig group, int level)
    {
        group.MainConfig!.CurrentLevel = Math.Min(level, group.MainConfig.MaxLevel);
        foreach (var sub in group.SubsAt(level)) sub.Config.CurrentLevel = Math.Max(sub.MaxLevel, 0);
    }
}
