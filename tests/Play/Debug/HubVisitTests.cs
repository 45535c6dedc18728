/*
 * Sends a scripted newcomer into the hub and lets him act until the game is back in story mode,
 * failing if that takes longer than the limit.
 */
using Grimhold.Debug;

namespace Grimhold.Tests;

public sealed class HubVisitTests
{
    /// <summary>The classic hub lets nobody go before its lessons are over.</summary>
    [Theory]
    [InlineData(Profile.Shipped, 6)]
    [InlineData(Profile.Classic, 3)]
    public void The_scripted_player_finds_his_way_out_of_the_hub_at_his_first_visit(Profile profile, int level)
    {
        using var stage = Enter(profile: profile, level: level);
        var player = new ScriptedPlayer(Temperament.Newcomer, seed: 1);
        GameModeController.GoToBaseMode();
        stage.RestartWorld();

        stage.RunUntil(
            () =>
            {
                // He acts inside the condition, so he makes a move each time RunUntil checks it.
                player.Act();
                return GameModeController.isInStoryMode;
            },
            limit: 400);
    }
}
