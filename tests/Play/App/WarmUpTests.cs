/*
 * Starts and plays the game while WarmUp may still be compiling in the background, and requires
 * that enemies appear and the task ends within a minute without an exception.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class WarmUpTests
{
    [Fact]
    public void The_game_starts_and_plays_while_its_code_is_compiled_on_another_thread()
    {
        var warmUp = GrimholdGame.WarmUp();

        using var stage = WorldPlay.Enter();
        stage.Run(5);

        Assert.NotEmpty(Scenes.FindAll<Enemie>());
        Assert.True(SpinWait.SpinUntil(() => warmUp.IsCompleted, TimeSpan.FromMinutes(1)));
        Assert.Null(warmUp.Exception);
    }
}
