/*
 * Checks the threshold and tag handling of GameLog through the lines its Stage captures.
 */
namespace Grimhold.Tests;

public sealed class GameLogTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_tagged_log_drops_what_lies_below_its_threshold()
    {
        // Outside development a plain log is dropped but a warning passes, until the level is
        // lowered to Info.
        App.IsDevelopment = false;
        GameLog.Log("Ui", "dropped");
        GameLog.LogWarning("Ui", null);
        GameLog.SetLogLevel(GameLogLevel.Info);
        GameLog.Log(1.5);

        Assert.Equal(["[Ui] Null", "1.5"], _stage.Lines.Select(line => line.Text));
    }

    [Fact]
    public void A_message_with_a_context_is_not_taken_for_a_tag()
    {
        // Read as a tag, the text would appear in square brackets.
        GameLog.LogWarning("It is stuck", new SceneObject("Door").Add<Rotator>());

        Assert.StartsWith("It is stuck", Assert.Single(_stage.Lines).Text);
    }
}
