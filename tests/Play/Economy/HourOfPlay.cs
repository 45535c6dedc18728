namespace Grimhold.Tests;

/// <summary>
/// An hour of fighting, without the fight: the game is told of what happens in one. The rates are those of the scripted
/// newcomer in all eleven worlds (seed 3), measured once.
/// </summary>
internal sealed class HourOfPlay
{
    private const double Worlds = 4.4;
    private const int Kills = 6900;

    /// <summary>Of the gems that the kills' clock allows; it stops in menus, and between fights a gem waits.</summary>
    private const double GemsPickedUp = 0.82;

    /// <summary>Kills, worlds and the race bring their stars by themselves.</summary>
    private const int BossStars = 34;

    private static readonly (GameEvent Event, float Count)[] Events =
    [
        (GameEvent.PlayerConnection, 1), (GameEvent.WeaponShot, 16100), (GameEvent.EnemyKillOnFever, 3800),
        (GameEvent.Ranged_Unit_Killed, 540), (GameEvent.Collect_Pack_Coins, 12600),
        (GameEvent.Collect_Pack_Resources, 11000), (GameEvent.OpenChest, 35), (GameEvent.RecruitHelper, 9),
    ];

    private static readonly (PiggyRaceScoreType Type, int Count)[] RaceScores =
        [(PiggyRaceScoreType.Regular, 48), (PiggyRaceScoreType.Quest, 11)];

    private double _worldsDue;

    public int PrestigeGems { get; private set; }

    public void Fight()
    {
        var events = GameEventController.instance;
        for (var kill = 0; kill < Kills; kill++) events.SendEvent(GameEvent.EnemyKill, 1);
        foreach (var (gameEvent, count) in Events) events.SendEvent(gameEvent, count);
        foreach (var (type, count) in RaceScores)
        {
            for (var score = 0; score < count; score++) PiggyRaceSignals.Score(type);
        }

        LeaguePlay.AddStars(BossStars);
        var period = PrestigeController.instance.currPrestiegeData.delayForCrystallDrop
            * RemoteConfigLoader.PrestigeGemsConfig.gemDropTimeMultiplier;
        Give(LootType.Gem_1, (int)(3600 / period * GemsPickedUp));
    }

    /// <summary>The scene stays that of the day's first world.</summary>
    public void WinWorlds()
    {
        for (_worldsDue += Worlds; _worldsDue >= 1; _worldsDue--)
        {
            if (PrestigeController.IsPrestigePlacement()) TakePrestige();

            Levels.FinishLvl();
            PiggyRaceSignals.Score(PiggyRaceScoreType.Finish);
        }
    }

    /// <summary>The five levels count as won, and pay what the tables say.</summary>
    public static void Protect()
    {
        if (Levels.totalLvl < RemoteConfigLoader.MissionLadderConfig.protectorVisibleAtLevel) return;

        var ladder = MProtectorSettingsController.instance.currMProtectorSettingsLevelDatas;
        foreach (var reward in ladder.mProtectorSettingsLevelDatas.SelectMany(level => level.lootPackDatas))
            Carried.AddLoot(reward.lootType, MissionRewards.Paid(reward).amount.Value, Gift);
    }

    /// <summary>Plays the survival without missing an enemy or a gem, up to its results.</summary>
    public static void Survive(Stage stage)
    {
        stage.EnterSurvival();
        PlayerHealth.instance.Protect(stage);
        for (var second = 0; Scenes.Find<CanvasDMResult>() is null; second++)
        {
            Assert.True(second < 300, "The survival does not end.");
            MissionPlay.KillAll();
            PlayerLootCollector.instance.CollectAll();
            stage.Run(1);
        }
    }

    private void TakePrestige()
    {
        var before = Holdings.Gems;
        PrestiegeUIController.instance.menu.Build();
        PrestigeController.instance.OnPrestiege();
        PrestigeGems += Holdings.Gems - before;
    }
}
