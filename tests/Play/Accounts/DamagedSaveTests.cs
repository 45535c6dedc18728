/*
 * Damages the files of a saved game, starts the game on them and compares the progress it loads
 * with what was noted when the save was made. The nested fixture plays that game once, saves it to
 * the local server, whose data lies in the same folder, and keeps the folder for the tests. Damage
 * has to be done before Start or StartStuck, as the game reads its files while it boots. Lost data
 * can come back from the copy beside a file or from the server, so the tests take away one or both
 * to see what steps in.
 */
using System.Text;
using System.Text.RegularExpressions;
using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>Every case starts from a copy of one saved game, with coins, an open room and a bench level.</summary>
public sealed class DamagedSaveTests(DamagedSaveTests.Original original)
    : IClassFixture<DamagedSaveTests.Original>, IDisposable
{
    private const string Preferences = Prefs.FileName;
    private const string BenchKey = "test_bench_level";

    /// <summary>
    /// xunit builds a new instance of this class for each case, so the damage of one never reaches
    /// the next.
    /// </summary>
    private readonly ScratchFolder _copy = original.Folder.Copy();

    private string Folder => _copy.Path;

    /// <summary>
    /// Reads the running game through its static singletons, so it has a meaning only while a stage
    /// is alive.
    /// </summary>
    private static (int Level, int World, int Coins, bool IsRoomOpen, int Bench) Progress => (
        Levels.totalLvl, Levels.worldNum,
        (int)LootUtility.GetLoot(DataManager.Instance.Get<LootDataContainer>(), LootType.Coin_1),
        RoomProgressMigrationHelper.IsRoomOpen(
            DataManager.Instance.Get<RoomProgressDataContainer>(), AllRooms[1].roomName),
        Prefs.GetInt(BenchKey));

    public void Dispose() => _copy.Dispose();

    [Fact]
    public void Whatever_file_is_changed_its_last_good_copy_takes_its_place_and_the_player_is_told()
    {
        var files = Directory.GetFiles(Folder, "*.data", SearchOption.AllDirectories);
        // Digits in names change as well: "Coin_1":345 becomes "Coin_0":000. With one file emptied
        // and the preferences cut after 100 characters, three kinds of damage meet in one start.
        // The server's folder goes too, which leaves the copies beside the files as the source.
        foreach (var file in files[1..]) Edit(file, "true|[1-9]", "0");
        File.WriteAllText(files[0], "");
        Edit(FileOf(Preferences), "(?<=^.{100}).*", "");
        Directory.Delete(Path.Combine(Folder, LocalServer.FolderName), recursive: true);

        using var stage = Start("Error getting account info");

        AssertProgressIsWhole("save_restored_body");
        Assert.True(File.Exists(files[0] + ".damaged") && File.Exists(FileOf(Preferences) + ".damaged"));
    }

    /// <summary>
    /// The last argument is part of an error the start is expected to log, or null where it must
    /// log none. The number 999999999999999 still parses as JSON but is out of range as a time,
    /// hence ArgumentOutOfRange and no parse error.
    /// </summary>
    [Theory]
    [InlineData(nameof(LootDataContainer), "Coin_1", "Coin_9", "Json parse error")]
    [InlineData(nameof(ProgressData), ".+", "", null)]
    [InlineData(nameof(ProgressData), "(?<=^.{40}).*", "", "Json parse error")]
    [InlineData(nameof(ProgressData), @"(?<=open_utc"":)\d+", "999999999999999", "ArgumentOutOfRange")]
    [InlineData(Preferences, "(?<=^.{100}).*", "", null)]
    public void Without_that_copy_the_server_has_one(string file, string pattern, string damage, string? error)
    {
        EditWithoutCopy(file, pattern, damage);

        using var stage = Start(error is null ? [] : [error]);

        AssertProgressIsWhole("save_restored_body");
        Assert.True(File.Exists(FileOf(file) + ".damaged"));
    }

    /// <summary>
    /// What is left still parses, so Start expects no error. The lookarounds keep the text around a
    /// value: in "world_index":{"Story":1 just the 1 turns into 99. In the last case the
    /// backslashes match escaped quotes, since the device ID sits in JSON that is itself stored as
    /// a string.
    /// </summary>
    [Theory]
    [InlineData(nameof(ProgressData), @"(?<=world_index"":{""Story"":)\d+", "99")]
    [InlineData(nameof(ProgressData), @"(?<=migrated"":)true", "false")]
    [InlineData(nameof(RoomProgressDataContainer), @"(?<=migration_states"":){.*?}", "{}")]
    [InlineData(nameof(LootDataContainer), @"(?<=is_migrated"":){.*?}", "{}")]
    [InlineData(nameof(LootDataContainer), @"(?<=loot_data"":{)(?=})", "\"Tube_2\":null")]
    [InlineData(nameof(CoreGameplayDataContainer), "}$", ""","loot_save":{"SavedLootData World_2":[null]}}""")]
    [InlineData(Preferences, @"(?<=_deviceID\\"":\\"").", "X")]
    public void Without_that_copy_nonsense_that_parses_costs_no_progress(string file, string pattern, string damage)
    {
        EditWithoutCopy(file, pattern, damage);

        using var stage = Start();

        Assert.Equal(original.Progress, Progress);
    }

    [Fact]
    public void With_no_copy_at_all_the_loss_is_told_and_the_rest_is_kept()
    {
        EditWithoutCopy(nameof(LootDataContainer), ".+", "");
        Directory.Delete(Path.Combine(Folder, LocalServer.FolderName), recursive: true);

        using var stage = Start("Error getting account info");

        // The coins were in the emptied file and nothing else holds them, so they fall to 0.
        // Level, world, room and bench must be as before.
        Assert.Equal(original.Progress with { Coins = 0 }, Progress);
        Assert.Equal(LocaHelper.GetText("save_lost_body"), Assert.Single(Notices.Shown).Body);
    }

    [Fact]
    public void A_missing_file_is_not_restored()
    {
        // Only the file itself goes. The server's data stays within reach, and still the coins
        // must read 0 and no notice may appear.
        File.Delete(FileOf(nameof(LootDataContainer)));

        using var stage = Start();

        Assert.Equal((0, 0), (Progress.Coins, Notices.Shown.Count));
    }

    [Fact]
    public void Damaged_preferences_that_cannot_be_moved_aside_are_restored_all_the_same()
    {
        Edit(FileOf(Preferences), ".+", "{");
        // A folder that already bears the .damaged name blocks the move of the file to that name.
        Directory.CreateDirectory(FileOf(Preferences) + ".damaged");

        using var stage = Start();

        AssertProgressIsWhole("save_restored_body");
    }

    [Fact]
    public void A_world_that_never_finishes_loading_ends_in_the_offer_of_a_new_game()
    {
        using var stage = StartStuck();
        stage.RunUntil(() => Service<UIManager>().IsOpen<ITwoButtonPopup>());

        // He has been tapping on the screen all the time.
        var primary = Scenes.Find<TwoButtonPopup>()!.ButtonNamed("Primary");
        // Taps at intervals of 0.1 seconds hit the button in the popup's first moments and must
        // not start a new game. The later PressWhenShown must.
        for (var tap = 0; tap < 6 && !ApplicationState.IsReloading; tap++)
        {
            stage.Press(primary);
            stage.Run(0.1);
        }

        Assert.False(ApplicationState.IsReloading);

        stage.PressWhenShown("Primary");
        stage.RunThroughReload();

        // The new game begins at level 1, but the stuck save has to survive: one stuck-* folder
        // holds its ProgressData.data.
        Assert.Equal(1, Levels.totalLvl);
        Assert.Single(Directory.GetFiles(
            Directory.GetDirectories(Folder, "stuck-*").Single(), "ProgressData.data", SearchOption.AllDirectories));
    }

    [Fact]
    public void That_offer_is_withdrawn_if_the_world_comes_after_all()
    {
        using var stage = StartStuck();
        stage.RunUntil(() => Service<UIManager>().IsOpen<ITwoButtonPopup>());

        // Loads the world that Hang took away, while the popup is already open.
        WorldsController.instance.Init().Forget();
        stage.RunUntilPlayable();
        stage.Run(0.5);

        Assert.False(Service<UIManager>().IsOpen<ITwoButtonPopup>());
    }

    private static void Edit(string file, string pattern, string damage)
    {
        // Files ending in .data hold base64 of UTF-8 text, the preferences plain text. The pattern
        // is applied to the decoded text, at each match, so the base64 around the damage stays
        // valid.
        var isEncoded = file.EndsWith(".data");
        var text = isEncoded
            ? Encoding.UTF8.GetString(Convert.FromBase64String(File.ReadAllText(file)))
            : File.ReadAllText(file);
        var damaged = Regex.Replace(text, pattern, damage);
        File.WriteAllText(file, isEncoded ? Convert.ToBase64String(Encoding.UTF8.GetBytes(damaged)) : damaged);
    }

    private void EditWithoutCopy(string name, string pattern, string damage)
    {
        var before = File.ReadAllText(FileOf(name));
        Edit(FileOf(name), pattern, damage);
        File.Delete(FileOf(name) + Files.CopyEnding);
        // A pattern that matches nothing would leave the save whole and let the test pass without
        // any damage.
        Assert.NotEqual(before, File.ReadAllText(FileOf(name)));
    }

    /// <summary>
    /// Single throws unless exactly one file bears the name, so a test cannot damage the wrong one.
    /// </summary>
    private string FileOf(string name) =>
        Directory.GetFiles(Folder, name == Preferences ? name : name + ".data", SearchOption.AllDirectories).Single();

    private Stage Start(params string[] errors)
    {
        // The errors are handed to Enter as a callback, because the game can log them before Enter
        // returns the stage.
        var stage = Enter(stage => Array.ForEach(errors, stage.ExpectError), Folder);
        stage.Run(0.5);
        return stage;
    }

    /// <summary>A start whose world has gone before it could be played, until the player has lost his patience.</summary>
    private Stage StartStuck()
    {
        var stage = TestGame.Boot(userFolder: Folder, arrange: _ => LevelController.OnWorldCreated += Hang);
        // Ten steps of 0.1 seconds make one second, so a patience of 20 would take 200 steps.
        stage.Step((int)LoadingWatch.Patience * 10, dt: 0.1);
        // The static event would otherwise go on unloading worlds, also the one after the reload
        // or the one that Init brings.
        LevelController.OnWorldCreated -= Hang;
        return stage;

        static void Hang() => WorldsController.instance.UnloadWorld();
    }

    private void AssertProgressIsWhole(string noticeKey)
    {
        Assert.Equal(original.Progress, Progress);
        Assert.Equal(LocaHelper.GetText(noticeKey), Assert.Single(Notices.Shown).Body);
    }

    public sealed class Original : IDisposable
    {
        public Original()
        {
            using var stage = Enter(userFolder: Folder.Path);
            Levels.FinishLvl();
            stage.RestartWorld();
            RoomProgressMigrationHelper.SetRoomOpen(
                DataManager.Instance.Get<RoomProgressDataContainer>(), AllRooms[1].roomName);
            DataManager.Instance.Get<LootDataContainer>()
                .AddLootTo(LootUtility.StoryModeDataID, LootType.Coin_1, 345, new(Placement.debug));
            Prefs.SetInt(BenchKey, 34);
            // The tests that delete a copy restore from the server, so it must hold this same
            // progress.
            Assert.True(stage.Await(DataManager.Instance.SaveToCloudAsync()));
            // Has to be read before the stage is disposed at the end of the constructor.
            Progress = DamagedSaveTests.Progress;
        }

        public (int Level, int World, int Coins, bool IsRoomOpen, int Bench) Progress { get; }

        public ScratchFolder Folder { get; } = new();

        public void Dispose() => Folder.Dispose();
    }
}
