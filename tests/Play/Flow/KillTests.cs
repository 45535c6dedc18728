/*
 * Plays a scene while KilledGame gathers user folders as a kill at that moment would leave them,
 * then starts the game from each folder and checks what it finds. The first stage sits in a using
 * block, so it is closed before the folders are entered one after the other. Folders are in the
 * order of the kills, which lets a test demand the old state of the first and the new state of the
 * last. A save is forced with an empty suspension before the deed, so that the goods handed out
 * are on disk when the first kill comes.
 */
namespace Grimhold.Tests;

/// <summary>The game is killed after every frame that has written something, and started again each time.</summary>
public sealed class KillTests : IDisposable
{
    /// <summary>
    /// Finds the upgrade by its FinalPref and is also the preference that holds its level, which
    /// the last-world test writes and reads directly.
    /// </summary>
    private const string HealthUpgradeKey = "ZT_NewUpgradeConfig_Bench_Health";

    private readonly KilledGame _killed = new();

    /// <summary>
    /// Looked up again at each use, because each start builds another world. Inactive objects are
    /// included, so the lair is found whether or not its object is active.
    /// </summary>
    private static BossRoomSpawner Lair => Current.FindBelow<BossRoomSpawner>(includeInactive: true)!;

    private static NewUpgradeConfig HealthUpgrade =>
        NewUpgradeController.Instance.BenchUpgrades.Configs.Single(upgrade => upgrade.FinalPref == HealthUpgradeKey);

    public void Dispose() => _killed.Dispose();

    [Fact]
    public void A_kill_while_a_room_is_paid_for_loses_no_piece_and_charges_none_twice()
    {
        const int spare = 4;
        LootType[] kinds;
        using (var stage = EnterPeacefully())
        {
            var price = AllRooms[1].GetRequiredLoot();
            kinds = [.. price.Keys];
            // Exactly the price and 4 more of each kind: paid once, 4 are left. A second charge
            // leaves fewer, and a piece lost on its way has to be paid again from the spare ones.
            foreach (var (kind, amount) in price) Give(kind, (int)amount + spare);
            stage.Suspend(TimeSpan.Zero);

            StandInFirstZone();
            // KillNow stands before the && so that it runs at each check, also while the room is
            // still closed.
            stage.RunUntil(() => _killed.KillNow(stage) && AllRooms[1].IsOpen);
            _killed.KillDuring(stage, seconds: 0.2);
        }

        var wereOpen = new List<bool>();
        foreach (var folder in _killed.Folders)
        {
            using var stage = EnterPeacefully(folder);
            wereOpen.Add(AllRooms[1].IsOpen);
            // Pays whatever was still due at the kill. If the room was already open, the wait ends
            // at once.
            StandInFirstZone();
            stage.RunUntil(() => AllRooms[1].IsOpen);

            Assert.Equal("World_1", Current.worldName);
            Assert.All(kinds, kind => Assert.Equal(spare, Owned(kind)));
            // The room that is open from the start and the one just paid for.
            Assert.Equal(2, AllRooms.Count(room => room.IsOpen));
        }

        // Proves that the kills covered both sides of the opening; otherwise the loop might have
        // tested only one of them.
        Assert.Equal((false, true), (wereOpen[0], wereOpen[^1]));
    }

    [Fact]
    public void A_kill_just_after_a_purchase_leaves_the_upgrade_bought_and_paid_for()
    {
        int change;
        using (var stage = EnterPeacefully())
        {
            Give(LootType.Coin_1, 1000);
            stage.Suspend(TimeSpan.Zero);
            stage.Run(1);

            HealthUpgrade.Upgrade();
            // Read straight after the purchase, so it is what the wallet must hold in all the
            // folders. Unlike the room payment, no folder may show the old state, not even the
            // first.
            change = Owned(LootType.Coin_1);
            _killed.KillDuring(stage, seconds: 0.2);
        }

        // Less than the 1000 given, so the upgrade did cost something.
        Assert.InRange(change, 0, 999);
        foreach (var folder in _killed.Folders)
        {
            using var stage = EnterPeacefully(folder);
            Assert.Equal((1, change), (HealthUpgrade.CurrentLevel, Owned(LootType.Coin_1)));
        }
    }

    [Fact]
    public void A_purchase_whose_files_are_cut_short_is_whole_at_the_next_start_and_the_player_is_told()
    {
        int change;
        using (var stage = EnterPeacefully())
        {
            Give(LootType.Coin_1, 1000);
            stage.Suspend(TimeSpan.Zero);
            stage.Run(1);
            // A directory that bears the name of the temporary file keeps the file from being
            // written, so the save runs into an exception. The error is announced to the stage
            // before the purchase that causes it.
            var obstacle = Directory.CreateDirectory(Files.PathOf("preferences.json.temp"));
            stage.ExpectError("Saving received an exception");

            HealthUpgrade.Upgrade();
            change = Owned(LootType.Coin_1);
            // Taken while the obstacle still stands, so the next start has to find the purchase
            // despite the failed write.
            _killed.KillNow(stage);
            stage.RunUntil(() => Notices.Shown.Count > 0);
            obstacle.Delete();

            Assert.Equal("Your game is not being saved", Assert.Single(Notices.Shown).Title);
        }

        using var next = EnterPeacefully(_killed.Folders[0]);
        Assert.Equal((1, change), (HealthUpgrade.CurrentLevel, Owned(LootType.Coin_1)));
    }

    [Fact]
    public void A_kill_anywhere_on_the_way_out_of_the_last_world_pays_the_gems_exactly_once()
    {
        int gems;
        using (var stage = EnterPeacefully())
        {
            // A level of 3 is there to be lost: the new round must show 0, and without it that
            // check would prove nothing.
            Prefs.SetInt(HealthUpgradeKey, 3);
            stage.GoToWorld(Levels.worldsCount);
            Give(LootType.Coin_1, 70);
            gems = Owned(LootType.Gem_1) + (int)PrestigeController.instance.currPrestiegeData.crystalsRewardAmount;
            stage.Suspend(TimeSpan.Zero);

            stage.ReachExit();
            // Kills both before and after the claim, so that some folders hold an unclaimed last
            // world.
            _killed.KillDuring(stage, seconds: 0.5);
            PrestigeController.instance.OnPrestiege();
            _killed.KillDuring(stage, seconds: 7);
        }

        var met = new HashSet<(int World, int Prestige)>();
        foreach (var folder in _killed.Folders)
        {
            using var stage = EnterPeacefully(folder);
            // Noted before the round is finished by hand, as it shows what the kill left behind.
            met.Add((Levels.worldNum, PrestigeController.instance.currPrestiegeLvl));
            if (PrestigeController.IsPrestigePlacement()) stage.LeaveAndTakeAnyReward();

            Assert.Equal(("World_12", 2), (Current.worldName, PrestigeController.instance.currPrestiegeLvl));
            Assert.Equal((gems, 0), (Owned(LootType.Gem_1), Owned(LootType.Coin_1)));
            Assert.Equal(0, Prefs.GetInt(HealthUpgradeKey));
            Assert.Single(AllRooms, room => room.IsOpen);
        }

        // The kills must have met three states: last world unclaimed, last world with the new
        // prestige level already counted, and the first world of the new round. Another pair, or a
        // missing one, fails.
        Assert.Equal([(11, 1), (11, 2), (1, 2)], met);
    }

    [Fact]
    public void A_kill_just_after_the_boss_fell_leaves_him_dead_and_one_just_after_a_reset_alive()
    {
        using (var stage = EnterPeacefully())
        {
            // Opens all but the last room, the exit, so that an open exit later on can only come
            // from the boss's fall.
            foreach (var room in AllRooms[..^1]) room.OpenRoom();
            var isAwake = false;
            // Subscribed before the hero moves near the lair, so that the spawning cannot be
            // missed.
            Lair.onSpawned.Add(() => isAwake = true);
            Hero.Position = AllRooms[^2].Transform.Position - Vector3.Forward * 5;
            stage.RunUntil(() => isAwake);
            stage.Run(2);

            EnemyArena.Kill(Lair.enemie!);
            _killed.KillDuring(stage, seconds: 0.2);
            stage.Suspend(TimeSpan.Zero);
            SettingsController.PerformLevelReset();
            _killed.KillDuring(stage, seconds: 0.2);
        }

        var met = new List<(bool IsKilled, bool IsLairOpen, bool IsExitOpen)>();
        foreach (var folder in _killed.Folders)
        {
            using var stage = EnterPeacefully(folder);
            met.Add((Lair.IsKilled(), AllRooms[^2].IsOpen, AllRooms[^1].IsOpen));
        }

        // Only the ends are fixed: right after the fall, and at the end of the reset. Folders
        // between them may hold either state.
        Assert.Equal(((true, true, true), (false, false, false)), (met[0], met[^1]));
    }

    /// <summary>
    /// Neither shooting nor dying can change the wallet here. Both are set on live instances, so
    /// each start needs them anew.
    /// </summary>
    private static Stage EnterPeacefully(string? userFolder = null)
    {
        var stage = Enter(userFolder: userFolder);
        PlayerShooter.instance.Enabled = false;
        PlayerHealth.instance.MakeImmortal();
        return stage;
    }

    private static void StandInFirstZone() =>
        Hero.Position = ZoneOf(AllRooms[1]).Transform.Position;
}
