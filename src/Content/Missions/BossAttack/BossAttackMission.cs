/*
 * Sets up the boss attack in a scene, with its numbers taken from BossAttackTable. AddTo makes one
 * root object that holds the settings, the mission with its day and season timers, the season's
 * reward and the attempt's controller. In the mode itself AddAttempt adds the clock and the
 * results and wires the course of an attempt; in a story world the root gets the flying boxes
 * instead. BuildArena waits for the start of the mission, because it changes the world that is
 * loaded by then.
 */
namespace Grimhold.Content;

/// <summary>The boss attack's controllers, and all the wires of its seasons, days and attempts.</summary>
internal static class BossAttackMission
{
    /// <summary>The clock stands this far below the boss's bar.</summary>
    private const float ClockDrop = 160;

    public static void AddTo(Scene scene)
    {
        var table = Assets.Get<BossAttackTable>();
        var root = scene.Add("Boss attack");
        AddNumbers(root, table);

        // Both timers are created disabled, so they wait until something enables them. The
        // additionalDays come on top of the first day, hence the - 1: a season of 7 days asks for
        // 6.
        var mission = root.Add(new MissionBossAttack
        {
            unlockLvl = table.FirstWorld,
            attemptsPerDay = table.AttemptsPerDay,
            playTimer = root.Add(new DailyCDTimer { key = "BossAttack_Day", Enabled = false }),
            seasonTimer = root.Add(
                new DailyCDTimer { key = "BossAttack_Season", additionalDays = table.SeasonDays - 1, Enabled = false }),
        });

        mission.playTimer.onComplete.Wire(mission, it => it.OnPlayTimerComplete());
        mission.seasonTimer.onComplete.Wire(mission, it => it.OnSeasonTimerComplete());
        root.Add(new BossAttackRewardController { rewardUI = BossAttackScreens.AddSeasonReward(scene, root) });

        var attempt = root.Add(new BossAttackController());
        // A scene that is neither in the mode nor in a story world gets the controllers above, but
        // no clock, arena or flying boxes.
        if (GameModeController.isInMissionBossAttack) AddAttempt(scene, attempt, table);
        else if (HeroStats.IsInStoryWorld) root.Add(new FlyingBoxes { Seconds = table.BoxSeconds });
    }

    private static void AddNumbers(SceneObject root, BossAttackTable table)
    {
        root.Add(new BossAttackSettingsController
        {
            bossStatsSettings =
                [.. table.Worlds.Select(row => new BossStatsSettings(row.Health, row.Damage, row.DamagePerLevel))],
            hpMulPerLvl = table.HealthFactor,
            bossMaxHP = table.MostHealth,
            bossMaxDamage = table.MostDamage,
            tokensFromBoss = table.TokensPerKill,
            firstPlaceScore = table.FirstPlaceScore,
            bossAttackRankDatas = [.. table.Ranks.Select(row => row.ToRank())],
        });

        root.Add(new MissionBossAttackPresets { presets = [.. table.Seasons.Select(PresetOf)] });
        root.Add(new BossAttackFlyingBoxController { dailyBoxesAmount = table.BoxesPerDay });
        root.Add(new BossAttackTokensPurchaseController
        {
            purchaseInfos =
            [
                .. table.TokenPacks.Select(
                    pack => new BossAttackTokensPurchaseController.PurchaseInfo(pack.Key, pack.Value)),
            ],
        });
    }

    /// <summary>
    /// The ! takes for granted that EnemyTable knows the season's boss, whose body supplies the
    /// portrait.
    /// </summary>
    private static MissionBossAttackPresets.Preset PresetOf(BossSeasonRow season) =>
        new(season.World, Bodies.PortraitOf(Assets.Get<EnemyTable>().Find(season.Boss)!.Body), season.Skin);

    private static void AddAttempt(Scene scene, BossAttackController attempt, BossAttackTable table)
    {
        var root = attempt.Object;
        var clock = root.Add(new CountDown { startTime = table.Seconds, resetOnStart = true });
        scene.AddMissionClock(clock, ClockDrop);
        root.Add(new BossAttackResultsController { canvas = BossAttackScreens.AddResults(scene, root) });

        // The three start wires follow the course of the start: the arena is built, the attempt
        // begins, the clock runs. The current world is read when the event fires, since it need
        // not be there while the scene is being wired.
        attempt.onMissionStart.Wire(attempt, _ => BuildArena(WorldsController.instance.currentWorld!));
        attempt.onMissionStart.Wire(attempt, it => it.OnMissionBegin());
        attempt.onMissionStart.Wire(clock, it => it.StartCD());
        clock.onComplete.Wire(attempt, it => it.OnTimeIsUp());
        scene.Find<PlayerHealth>()!.onDieOnBossAttack.Wire(attempt, it => it.OnPlayerDied());
        // An attempt can end before its time is up, for instance when the boss dies. Pausing the
        // clock then keeps it from reporting the end of the time afterwards.
        attempt.onMissionEnd.Wire(clock, it => it.SetPaused(true));
    }

    /// <summary>The mode has no world of its own, so it clears the first room of the loaded one.</summary>
    private static void BuildArena(World world)
    {
        // Relies on the world having at least one room; an empty array would throw here.
        var room = world.rooms.roomsArray[0];
        // Spawners are switched off in this room only, but enemies in all that is loaded and loot
        // zones in the whole world. All of this comes before the lair is placed, so the loops
        // cannot catch the new boss.
        foreach (var spawner in room.FindAllBelow<EnemieRoomSpawner>()) spawner.Object.SetActive(false);
        foreach (var enemie in Scenes.FindAll<Enemie>()) enemie.Object.SetActive(false);
        foreach (var zone in world.FindAllBelow<LootDropArea>()) zone.Hide();

        var worldID = MissionBossAttackPresets.instance.GetWorldID();
        // If several seasons use the same world, the first one in the table supplies the boss; if
        // none does, First throws.
        var boss = Assets.Get<BossAttackTable>().Seasons.First(season => season.World == worldID).Boss;
        // The arena has to exist before the lair, because the boss piece is given its onBegin.
        var arena = world.Object.Add(new WorldBossAttack());
        var lair = room.Object.Place(EnemyPieces.Boss(room, boss, arena.onBegin), Vector3.Forward * 3)
            .Require<BossRoomSpawner>();

        // The room belongs to the loaded world, so a kill in this mode is not to be saved as a
        // kill there.
        lair.dontSaveKilled = true;
        lair.onBossSpawned.Wire(arena, (it, enemie) => it.OnBossSpawned(enemie));
        lair.onKill.Wire(arena, it => it.OnBossDied());
    }
}
