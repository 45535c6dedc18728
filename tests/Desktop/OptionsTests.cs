/*
 * Checks how command line arguments become options and how mistakes in them are reported.
 * Options.Read does all the work and either returns the options or throws an error that names the
 * faulty part.
 */
namespace Grimhold.Tests;

public sealed class OptionsTests
{
    [Fact]
    public void Options_are_read_in_any_order()
    {
        // The language is turned into capitals, and -3 after --seed is taken as a value although
        // it begins with a dash.
        var options = Options.Read(
            ["--quality", "Low", "--seconds", "1.5", "--language", "de", "--size", "400x900", "--seed", "-3"]);

        Assert.Equal((QualityLevel.Low, "DE"), (options.Quality, options.Language));
        Assert.Equal((1.5f, (400, 900), -3), (options.Seconds, options.Size, options.Seed));
        Assert.Null(options.Script);
    }

    [Fact]
    public void A_picture_alone_ends_the_program_by_itself() =>
        Assert.True(Options.Read(["--picture", "a.png"]).IsUnattended);

    [Fact]
    public void Each_server_has_a_saved_game_of_its_own()
    {
        // Playing without a server counts as a case of its own, so three different folders are
        // expected.
        string[][] servers = [[], ["--server", "http://localhost:1"], ["--server", "http://localhost:2"]];

        Assert.Distinct(servers.Select(server => Options.Read(["--user-folder", "games", .. server]).SaveFolder));
    }

    /// <summary>
    /// The first text must occur in the message; the rest are the arguments. A script is read in
    /// full beforehand, so in "wait 1; drag 1 2 left 4" the word "left" is reported before the wait
    /// begins.
    /// </summary>
    [Theory]
    [InlineData("--fast", "--fast")]
    [InlineData("--size", "--size")]
    [InlineData("0x960", "--size", "0x960")]
    [InlineData("NaN", "--seconds", "NaN")]
    [InlineData("-1", "--seconds", "-1")]
    [InlineData("world 12", "--siege", "12")]
    [InlineData("7", "--quality", "7")]
    [InlineData("http://example.org", "--server", "http://example.org")]
    [InlineData("moon", "--scene", "moon")]
    [InlineData("jump", "--script", "wait 1; jump")]
    [InlineData("press 1", "--script", "press 1")]
    [InlineData("left", "--script", "wait 1; drag 1 2 left 4")]
    [InlineData("--seconds", "--script", "wait 1", "--seconds", "2")]
    public void A_mistake_is_named_before_anything_runs(string named, params string[] arguments) =>
        Assert.Contains(named, Assert.Throws<CannotGoOnException>(() => Options.Read(arguments)).Message);
}
