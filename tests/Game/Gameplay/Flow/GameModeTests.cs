/*
 * Checks the moves between game modes and missions in GameModeController, whose static members are
 * imported by name. That state is shared, so the constructor loads a saved game and enters the
 * story before each case. State bundles the current mode, the previous mode and the mission, so
 * one comparison covers all three.
 */
using static Grimhold.Gameplay.GameModeController;

namespace Grimhold.Tests;

public sealed class GameModeTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public GameModeTests()
    {
        _stage.LoadSavedGame();
        GoToStoryMode();
    }

    private static (GameMode, GameMode, MissionMode) State => (currentGameMode, previousGameMode, currentMission);

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Closing the mission returns to the story first. Going on to Base then leaves Story as the
    /// previous mode, while asking for Story changes nothing more, so Mission stays the previous
    /// one.
    /// </summary>
    [Theory]
    [InlineData(GameMode.Base, GameMode.Story)]
    [InlineData(GameMode.Story, GameMode.Mission)]
    public void Changing_the_mode_closes_the_mission_first(GameMode next, GameMode previous)
    {
        StartMission(MissionMode.DM);
        Assert.True(isInMissionDM);

        SetMode(next);

        Assert.Equal((next, previous, MissionMode.None), State);
    }

    [Fact]
    public void A_second_mission_still_leads_back_to_where_the_first_began()
    {
        GoToHardcoreMode();
        StartMission(MissionMode.DM);
        // Starting from within a mission must not record Mission as the place to return to, or
        // StopMission would lose the way back to Hardcore.
        StartMission(MissionMode.Protector);
        Assert.Equal((GameMode.Mission, GameMode.Hardcore, MissionMode.Protector), State);

        StopMission();

        // Stopping swaps the two modes, so Mission is now the previous one.
        Assert.Equal((GameMode.Hardcore, GameMode.Mission, MissionMode.None), State);
    }

    [Fact]
    public void No_mission_is_not_a_mission_to_start()
    {
        _stage.ExpectError("Cannot start a mission with None");

        StartMission(MissionMode.None);

        // The refused start leaves the mode untouched, not in Mission with no mission running.
        Assert.True(isInStoryMode);
    }

    [Theory]
    [InlineData(GameMode.Base, GameMode.Story, GameMode.Story)]
    [InlineData(GameMode.Base, GameMode.Hardcore, GameMode.Hardcore)]
    [InlineData(GameMode.Hardcore, GameMode.Story, GameMode.Story)]
    [InlineData(GameMode.Mission, GameMode.Base, GameMode.Story)]
    public void The_program_starts_in_the_story_unless_the_previous_mode_was_hardcore(
        GameMode left, GameMode previous, GameMode expected)
    {
        (currentGameMode, previousGameMode) = (left, previous);

        // Only the previous mode matters here: Hardcore is entered again, and the other rows end
        // in Story, even when the mode left was Hardcore or the previous one was Base.
        GetIntoPreviousGameMode();

        Assert.Equal(expected, currentGameMode);
    }

    [Theory]
    [InlineData(GameMode.Base, GameMode.Story, GameMode.Base)]
    [InlineData(GameMode.Hardcore, GameMode.Base, GameMode.Hardcore)]
    [InlineData(GameMode.Mission, GameMode.Base, GameMode.Base)]
    [InlineData(default(GameMode), default(GameMode), GameMode.Story)]
    public void After_a_reload_the_saves_own_mode_holds_and_a_new_game_begins_in_the_story(
        GameMode left, GameMode previous, GameMode expected)
    {
        (currentGameMode, previousGameMode) = (left, previous);

        // Here the current mode counts: Base and Hardcore stay. Mission can't be resumed and gives
        // way to the mode before it. When both fields hold their default, as in a new game, the
        // story is chosen.
        ResumeSavedMode();

        Assert.Equal(expected, currentGameMode);
    }

    [Theory]
    [InlineData(1, GameMode.Mission, MissionMode.Protector)]
    [InlineData(0, GameMode.Story, MissionMode.None)]
    public void An_old_mission_key_is_taken_over_once(int stored, GameMode mode, MissionMode mission)
    {
        // Starting in Base makes the 0 row meaningful, since the stored key moves the mode to
        // Story even when it names no mission.
        GoToBaseMode();
        Prefs.SetInt("isOnProtectorMission", stored);

        // Nothing is called between storing the key and this line, so reading the state is what
        // takes the key over. Its removal keeps that from happening again.
        Assert.Equal((mode, mission), (currentGameMode, currentMission));
        Assert.False(Prefs.Has("isOnProtectorMission"));
    }
}
