/*
 * Follows preferences from a change in memory to the file and back. Prefs writes changes after
 * five seconds or when the window closes, so the tests run the Stage for a chosen time and then
 * look at the file or start a second Stage. Secrets, in contrast, are written at once.
 */
namespace Grimhold.Tests;

public sealed class PrefsTests : IDisposable
{
    /// <summary>
    /// Given to two stages in turn, so that the second finds the first one's files; a stage started
    /// without a folder does not.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_change_a_second_before_the_window_closes_is_there_at_the_next_start_with_its_type()
    {
        using (var stage = Stage.Start(userFolder: _folder.FullName))
        {
            // Three values easily lost: a 0 that must still count as present, a whole float that
            // must not come back as an int, and a date-like string that must stay the same text.
            Prefs.SetInt("zero", 0);
            Prefs.SetFloat("volume", 2);
            Prefs.SetString("since", "2025-01-15T12:00:00.0000000+02:00");
            // One second is less than the five before a regular write, so closing the window has
            // to save the changes.
            stage.Run(1);
            stage.CloseWindow();
        }

        using var next = Stage.Start(userFolder: _folder.FullName);
        Assert.Equal((true, false), (Prefs.Has("zero"), Prefs.Has("absent")));
        Assert.Equal((2f, -1), (Prefs.GetFloat("volume"), Prefs.GetInt("volume", -1)));
        Assert.Equal("2025-01-15T12:00:00.0000000+02:00", Prefs.GetString("since"));
    }

    [Fact]
    public void Exported_values_take_the_place_of_all_that_the_same_keys_hold_later()
    {
        using var stage = Stage.Start();
        Prefs.SetFloat("game.time", 0);
        Prefs.SetInt("volume", 1);
        var copy = Prefs.Export(IsOfGame);

        Prefs.SetInt("game.time", 7);
        Prefs.SetString("game.boss", "dead");
        Prefs.SetInt("volume", 2);
        // The float 0 replaces the later int 7, and "game.boss" vanishes because the copy lacks
        // it. "volume" fails the filter and keeps its 2.
        Prefs.Import(copy.Value, IsOfGame);

        Assert.Equal((0f, false, 2), (Prefs.GetFloat("game.time", -1), Prefs.Has("game.boss"), Prefs.GetInt("volume")));

        static bool IsOfGame(string key) => key.StartsWith("game");
    }

    [Fact]
    public void Changes_are_written_every_five_seconds_and_the_next_stage_knows_nothing_of_them()
    {
        using (var stage = Stage.Start())
        {
            Prefs.SetInt("level", 3);
            // RunUntil returns the seconds that passed, compared here to one decimal.
            Assert.Equal(5, stage.RunUntil(() => Files.Exists("preferences.json")), 1);
        }

        using var next = Stage.Start();
        Assert.False(Prefs.Has("level"));
    }

    [Fact]
    public void Neither_a_failed_write_nor_one_under_way_loses_a_change()
    {
        using var stage = Stage.Start();
        var obstacle = Directory.CreateDirectory(Files.PathOf("preferences.json.temp"));
        stage.ExpectError("preferences.json");
        Prefs.SetInt("first", 1);
        // Six seconds take in one write, which fails on the directory. "first" must stay pending
        // for the next attempt.
        stage.Run(6);

        obstacle.Delete();
        stage.RunUntil(() => Files.Exists("preferences.json"));
        // Set as soon as the file appears, when the write may not have been reported as finished;
        // its end must not mark this change as saved.
        Prefs.SetInt("second", 2);
        stage.Run(6);

        Assert.Contains("\"first\":1,\"second\":2", Files.Read("preferences.json").Value);
    }

    [Theory]
    [InlineData("{\"ints\": {\"level\": 3")]
    [InlineData("{}")]
    public void Damaged_preferences_are_kept_aside_and_read_as_empty(string text)
    {
        using var stage = Stage.Start();
        Files.Write("preferences.json", text);

        // Prefs reads its file at the first use, so this call must come before the check for the
        // ".damaged" copy.
        Assert.False(Prefs.Has("level"));
        Assert.Equal(text, Files.Read("preferences.json.damaged").Value);
    }

    [Fact]
    public void Secrets_are_written_at_once_and_for_their_owner_alone()
    {
        using var stage = Stage.Start();

        Secrets.Set("token", "sesame");

        Assert.Contains("sesame", Files.Read("secrets.json").Value);
        // .NET offers Unix file modes only outside Windows. The comparison is exact, so any right
        // for the group or others fails it.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Files.PathOf("secrets.json")));
    }
}
