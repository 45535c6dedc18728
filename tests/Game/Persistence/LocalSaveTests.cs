/*
 * Checks that progress reaches the disk and is found again, whatever ends or disturbs a run: lost
 * focus, a closed window, a failed write or lost preferences. The tests look at the files in the
 * save folder or start another stage on it, which loads as the next run of the game would.
 * SaveLevel plays one complete run and ends it, so files are all it leaves behind.
 */
namespace Grimhold.Tests;

public sealed class LocalSaveTests : IDisposable
{
    private readonly SaveFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_save_is_written_as_Base64_and_read_by_the_next_start()
    {
        SaveLevel(12, data =>
            data.Get<LootDataContainer>().AddLootTo("story_mode", LootType.Gem_1, 250, new(Placement.debug)));

        // Compares the raw file, so the order and names of the fields count as well as the
        // encoding.
        Assert.Equal(
            "eyJsZXZlbCI6MTIsImRpc3BsYXlfbmFtZSI6IlBsYXllciIsImdlbV9jb3VudCI6MjUwfQ==",
            File.ReadAllText(_folder.FileOf<MetaData>()));
        // Documents are first written under a .temp name. One left over would mean that a write
        // was not completed.
        Assert.Empty(Directory.GetFiles(_folder.Saves, "*.temp"));

        using var stage = _folder.Start();
        var data = stage.LoadSavedGame();
        Assert.Equal(12, data.CurrentLevel);
        // SaveLevel was the first session and this is the second, so the count has to be carried
        // over from the file.
        Assert.Equal(2, data.Get<ProgressData>().SessionCount);
    }

    [Fact]
    public void The_preferences_never_reach_the_disk_ahead_of_the_containers()
    {
        using var stage = _folder.Start();
        stage.LoadSavedGame().Get<ProgressData>().PrestigeLevel = 77;
        Prefs.SetInt("bought with it", 1);

        // Nothing here asks for a save; the preferences are written by themselves. At the first
        // frame that shows the purchase on disk, the container must be there too, or a crash in
        // between could keep one without the other.
        stage.RunUntil(() => File.ReadAllText(Files.PathOf(Prefs.FileName)).Contains("bought with it"), limit: 6);

        Assert.Contains("\"prestige_level\":77", _folder.DocumentOf<ProgressData>());
    }

    [Fact]
    public void A_new_player_is_on_disk_right_after_the_load()
    {
        using var stage = _folder.Start();
        var opened = stage.LoadSavedGame().Get<ProgressData>().FirstOpenUtc;

        Assert.InRange(stage.Clock.GetUtcNow() - opened, TimeSpan.Zero, TimeSpan.FromSeconds(2));
        // The document holds whole seconds. It exists although the test never saved, so the load
        // itself has written it.
        Assert.Equal(
            """{"session_count":1,"level":{"Story":1,"Hardcore":1},"prestige_level":1,"world_index":{"Story":1,"""
            + $"\"Hardcore\":1}},\"first_open_utc\":{opened.ToUnixTimeSeconds()},"
            + "\"is_migrated\":true,\"is_prestige_migrated\":true}",
            _folder.DocumentOf<ProgressData>());
    }

    /// <summary>
    /// With 0 the requested save has not begun yet, with 1 it has had a frame to start.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Losing_the_focus_saves_within_the_call_even_while_a_save_runs(int framesIntoSave)
    {
        using var stage = _folder.Start();
        var data = stage.LoadSavedGame();
        stage.Step(5);
        data.SaveNextFrame();
        stage.Step(framesIntoSave);

        data.Get<ProgressData>().SetLevel(GameMode.Story, 7);
        // No frame passes between this call and the check, since a suspended game may not get
        // another one. The write has to be finished on return, even with a save pending.
        App.SetFocus(false);

        Assert.Contains("\"Story\":7", _folder.DocumentOf<ProgressData>());
    }

    [Fact]
    public void Closing_the_window_keeps_the_last_change()
    {
        using (var stage = _folder.Start())
        {
            var data = stage.LoadSavedGame();
            stage.Run(1);
            // No save is requested, so only closing can write this. The characters outside ASCII
            // show that the text survives the encoding.
            data.Get<LocalGenericDataContainer>().SetStringValue("last words", "ünï 語");
            stage.CloseWindow();
        }

        using var next = _folder.Start();
        Assert.Equal("ünï 語", next.LoadSavedGame().Get<LocalGenericDataContainer>().GetStringValue("last words"));
    }

    [Fact]
    public void A_write_that_fails_keeps_the_old_file_and_is_made_up_for_by_the_next_save()
    {
        SaveLevel(5);
        using var stage = _folder.Start();
        var data = stage.LoadSavedGame();
        // A folder with the name of the temporary file makes the write fail before the real file
        // is touched, so level 5 stays readable.
        var obstacle = Directory.CreateDirectory(_folder.FileOf<ProgressData>() + ".temp");
        stage.ExpectError("[DataSave] Saving received an exception!");

        data.Get<ProgressData>().SetLevel(GameMode.Story, 6);
        stage.Await(data.SaveNextFrameAsync());
        Assert.Contains("\"Story\":5", _folder.DocumentOf<ProgressData>());

        obstacle.Delete();
        // Nothing is changed again. Level 6 can only arrive if the failed container stayed marked
        // as changed and the regular save tried it once more.
        stage.Run(DataManager.RegularSaveSeconds + 1);
        Assert.Contains("\"Story\":6", _folder.DocumentOf<ProgressData>());
    }

    [Fact]
    public void The_save_is_found_again_when_the_preferences_are_lost()
    {
        SaveLevel(12);
        // Spoils only the files directly in the root. The saves in their subfolder stay intact and
        // have to be found without any help from the preferences.
        foreach (var file in Directory.GetFiles(_folder.Root)) File.WriteAllText(file, "\0\0\0");

        using var stage = Stage.Start(userFolder: _folder.Root);
        Assert.Equal(12, stage.LoadSavedGame().CurrentLevel);
    }

    [Fact]
    public void Clearing_all_data_makes_the_next_start_a_new_game_whatever_asks_for_a_save_meanwhile()
    {
        SaveLevel(12);
        using (var stage = _folder.Start())
        {
            var data = stage.LoadSavedGame();
            // Leaves an unsaved change behind when the data is cleared. Neither the regular save
            // nor the one at closing may write it back, or the next start would find level 13
            // instead of 1.
            data.Get<ProgressData>().SetLevel(GameMode.Story, 13);
            data.ClearAllData();
            stage.Run(DataManager.RegularSaveSeconds + 1);
            stage.CloseWindow();
        }

        using var next = _folder.Start();
        Assert.Equal(1, next.LoadSavedGame().CurrentLevel);
    }

    private void SaveLevel(int level, Action<DataManager>? alsoChange = null)
    {
        using var stage = _folder.Start();
        var data = stage.LoadSavedGame();
        data.Get<ProgressData>().SetLevel(GameMode.Story, level);
        // Runs before the only save, so the extra change and the level reach the disk together.
        alsoChange?.Invoke(data);
        stage.Await(data.SaveNextFrameAsync());
    }
}
