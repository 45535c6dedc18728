/*
 * Checks the counting of play time and the measuring of absences, with the Stage stepping frames
 * and moving the clock. Each mode or mission leads to a stored key, and time away must not count
 * as play.
 */
namespace Grimhold.Tests;

public sealed class TimeKeepingTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// A Protector mission shares the story's key, while DM has its own.
    /// </summary>
    [Theory]
    [InlineData(GameMode.Story, MissionMode.None, "GameTime_Clasic")]
    [InlineData(GameMode.Mission, MissionMode.Protector, "GameTime_Clasic")]
    [InlineData(GameMode.Hardcore, MissionMode.None, "GameTime_Hardcore")]
    [InlineData(GameMode.Mission, MissionMode.DM, "GameTime_DeathMatch")]
    public void Play_time_runs_true_after_150_hours_and_leaves_out_absences(
        GameMode mode, MissionMode mission, string key)
    {
        // Near 540000 a float moves in steps of 0.0625. A frame of about 0.016 added directly
        // would be rounded away, so short times must be gathered before they are stored.
        const float longPlayed = 150 * 3600;
        _stage.LoadSavedGame();
        (GameModeController.currentGameMode, GameModeController.currentMission) = (mode, mission);
        Prefs.SetFloat(key, longPlayed);
        var playTime = new PlayTime();

        for (var frame = 0; frame < 620; frame++)
        {
            // Counting the absence would add 3600 seconds to the expected 10.
            if (frame == 300) _stage.Suspend(TimeSpan.FromHours(1));
            _stage.Step();
            playTime.Count();
        }

        Assert.Equal(longPlayed + 10, Prefs.GetFloat(key), 0.1f);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(-600)]
    public void The_tracker_tells_once_how_far_the_clock_moved_during_an_absence(int seconds)
    {
        var tracker = new SceneObject("Tracker").Add(new DeltaTimeController { key = "stamp" });
        var told = new List<double>();
        tracker.onAfterLostFocus += () => told.Add(tracker.deltaTimeAfterPause);
        tracker.Init();
        Assert.Equal(0, tracker.deltaTimeAfterPause);
        // These 30.5 seconds pass with focus, so they must not show in the result.
        _stage.Run(30.5);

        App.SetFocus(false);
        // Repeated focus changes must not report a second time. A clock set back gives a negative
        // value, and up to one second of excess is allowed.
        App.SetFocus(false);
        _stage.Clock.Advance(TimeSpan.FromSeconds(seconds));
        App.SetFocus(true);
        App.SetFocus(true);

        Assert.InRange(Assert.Single(told), seconds, seconds + 1);
    }
}
