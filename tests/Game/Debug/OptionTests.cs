/*
 * Covers two tools of the debug panel: options that are edited as text or by steps, and the wipe
 * of the user folder. The options are built from the attributes of the Sample class below, and the
 * wipe works on real files and links in the stage's folder.
 */
using Grimhold.Debug;

namespace Grimhold.Tests;

public sealed class OptionTests
{
    /// <summary>
    /// Text that does not fit leaves the old value: NaN keeps 0, and one step of 0.25 follows. A
    /// number beyond the range is cut, so 7 becomes 1. Count stays at 0 when stepped down, while
    /// days wrap around in both directions.
    /// </summary>
    [Theory]
    [InlineData("Count", "12", 0, "12")]
    [InlineData("Count", "1.5", 0, "0")]
    [InlineData("Count", "0", -1, "0")]
    [InlineData("Share of it", "NaN", 1, "0.25")]
    [InlineData("Share of it", "7", 0, "1")]
    [InlineData("Day", "Saturday", 1, "Sunday")]
    [InlineData("Day", "42", -1, "Saturday")]
    public void An_option_takes_and_steps_only_values_that_fit_it(string title, string typed, int step, string shown)
    {
        var option = DebugOption.AllOf(new Sample()).Single(option => option.Title == title);

        option.Text = typed;
        option.Step(step);

        Assert.Equal(shown, option.Text);
    }

    [Fact]
    public void The_wipe_spares_server_and_store_follows_no_link_and_refuses_a_root_or_home()
    {
        using var stage = Stage.Start();
        string[] kept = ["user/server/grimhold.db", "user/test-store.json", "elsewhere/letter.txt"];
        foreach (var name in kept.Concat(["user/save/a.data", "user/preferences.json.good"])) Files.Write(name, "");
        // One link lies at the top and one deeper down. Following either would delete the letter
        // in the other folder.
        Directory.CreateSymbolicLink(Files.PathOf("user/link"), Files.PathOf("elsewhere"));
        Directory.CreateSymbolicLink(Files.PathOf("user/save/link"), Files.PathOf("elsewhere"));

        UserFolderWipe.Empty(Files.PathOf("user"));

        Assert.All(kept, name => Assert.True(Files.Exists(name)));
        // Only the server folder and the store file remain, so the links themselves and the save
        // folder are gone.
        Assert.Equal(2, Directory.GetFileSystemEntries(Files.PathOf("user")).Length);

        // Home and root are only put to the check and never passed to Empty, which would delete
        // for real.
        var home = new DirectoryInfo(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile));
        Assert.True(UserFolderWipe.IsTooWide(home) && UserFolderWipe.IsTooWide(home.Root));
    }

    /// <summary>
    /// New properties start at 0 and Sunday, which the cases above rely on when a text is refused.
    /// </summary>
    private sealed class Sample
    {
        [Option("")] public uint Count { get; set; }

        [Option("")] public DayOfWeek Day { get; set; }

        [Option(""), SROptions.DisplayName("Share of it"), SROptions.Increment(0.25), SROptions.NumberRange(0, 1)]
        public float Share { get; set; }
    }
}
