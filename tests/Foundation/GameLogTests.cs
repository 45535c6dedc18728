/*
 * Checks which calls of GameLog reach the log and in what form, by reading the lines that the
 * stage has collected. The threshold is set within a test, since it decides whether a line is
 * written at all.
 */
namespace Grimhold.Tests;

public sealed class GameLogTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_tagged_log_drops_what_lies_below_its_threshold()
    {
        // Outside development the threshold lets warnings pass but not plain lines, until
        // SetLogLevel lowers it. A null message is written as Null.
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
        // A text followed by a component must pick the overload with a context; taken as a tag, it
        // would appear in brackets.
        GameLog.LogWarning("It is stuck", new SceneObject("Door").Add<Rotator>());

        Assert.StartsWith("It is stuck", Assert.Single(_stage.Lines).Text);
    }

    [Fact]
    public void Every_call_writes_a_line_of_its_own_kind_unless_the_log_is_disabled()
    {
        // Each of the three error texts below contains this word, so one expectation covers them.
        _stage.ExpectError("wrong");
        GameLog.SetLogLevel(GameLogLevel.Info);
        WriteAll();
        GameLog.SetLogLevel(GameLogLevel.Disabled);
        WriteAll();

        Assert.Equal(
            [LogKind.Info, LogKind.Warning, LogKind.Error, LogKind.Error, LogKind.Error],
            _stage.Lines.Select(line => line.Kind));

        void WriteAll()
        {
            var door = new SceneObject("Door").Add<Rotator>();
            GameLog.Log("It is open", door);
            // The cast selects the overload that takes just a message.
            GameLog.LogWarning((object)"It creaks");
            GameLog.LogError((object)"Something is wrong");
            GameLog.LogError("It is wrong", door);
            GameLog.LogException(new InvalidOperationException("wrong key"), door);
        }
    }
}
