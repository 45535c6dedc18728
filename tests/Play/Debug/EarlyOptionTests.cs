/*
 * Runs each debug option outside the Zentar Kit category on a bare stage: actions are invoked, and
 * writable options with a text get that same text written back.
 */
using Grimhold.Debug;

namespace Grimhold.Tests;

public sealed class EarlyOptionTests
{
    [Fact]
    public void No_option_fails_while_the_games_services_are_absent()
    {
        using var stage = Stage.Start();
        stage.ExpectError("initialized!");
        var options = DebugOption.AllOf(new SROptions()).Where(option => option.Category != "Zentar Kit");

        Assert.All(options, option =>
        {
            if (option.Kind == OptionKind.Action) option.Invoke();
            else if (option.Text is var shown && option.Kind != OptionKind.ReadOnly) option.Text = shown;
        });
    }
}
