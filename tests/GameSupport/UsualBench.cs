namespace Grimhold.Tests;

/// <summary>What a player who takes only free options has bought by some point of the story.</summary>
public static class UsualBench
{
    /// <summary>The level of the weapon bench with which he enters a world.</summary>
    public static int LevelAt(int world) => world switch { 1 => 0, 2 => 3, 3 => 7, _ => 10 + 2 * (world - 4) };

    /// <summary>Gives the hero a level of the bench with all that it offers, and starts the scene anew.</summary>
    public static void Buy(Stage stage, int level)
    {
        var bench = NewUpgradeController.Instance.BenchUpgrades;
        bench.MainConfig!.CurrentLevel = level;
        foreach (var sub in bench.SubsAt(level)) sub.Config.CurrentLevel = Math.Max(sub.MaxLevel, 0);

        GameController.instance.Restart();
        stage.RunUntil(() => !GameController.isOnLoading);
        PlayerHealth.instance.ResetHP(isInitialization: false);
    }
}
