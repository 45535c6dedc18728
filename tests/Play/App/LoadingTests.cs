/*
 * Covers the loading phase: the log of its steps, the switches that arrive with the remote
 * settings, and the order of bar, cover and scene change. The tests find their moment by running
 * until a named step appears in LoadingLog, so renaming a step there breaks them.
 */
namespace Grimhold.Tests;

public sealed class LoadingTests
{
    [Fact]
    public void The_summary_leaves_out_the_first_step_and_adds_up_the_others()
    {
        using var stage = Stage.Start();
        // The 9 seconds of the first step must not count. The running total is 0.25 after Scene
        // and 0.25 + 1.5 = 1.75 after World, while the numbering still begins at 2.
        LoadingLog.Logs.AddRange([new("Splash", 9), new("Scene", 0.25), new("World", 1.5)]);

        LoadingLog.PrintResults();

        string[] expected =
        [
            "2) Scene completed at 0.25! Step time: 0.25",
            "3) World completed at 1.75! Step time: 1.5",
            "[Loading] Total loading time: 1.75 seconds!",
        ];
        // The summary is written as a single log entry with line breaks, not as three entries.
        Assert.Equal(expected, Assert.Single(stage.Lines).Text.Split(Environment.NewLine));
    }

    /// <summary>
    /// The result is the local setting or the remote switch: a log that is already on stays on when
    /// the switch is off.
    /// </summary>
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(false, true, true)]
    [InlineData(true, false, true)]
    public void The_remote_switch_turns_the_log_on_but_never_off(bool isPrintedBefore, bool isOn, bool isPrinted)
    {
        using var stage = TestGame.Launch(_ =>
        {
            LogOutput.IsEnabled = isPrintedBefore;
            TestGame.Setting<CustomKillSwitches>().ExceptionLoggingEnabled = isOn;
        });

        // The remote value is applied by the time this step is logged; checking earlier would only
        // see the local setting.
        stage.RunUntil(() => HasPassed("Config manager initialized"));

        Assert.Equal(isPrinted, LogOutput.IsEnabled);
    }

    [Fact]
    public void Remote_settings_that_timed_out_are_reported_and_the_loading_goes_on()
    {
        using var stage = TestGame.Launch(_ => ZentarDialManager.IsTimeout = true);
        stage.ExpectError("ZD Timed Out!");

        stage.RunUntil(() => HasPassed("Start of game scene load"));

        Assert.Contains(stage.Lines, line => line.Text == "ZD Timed Out!");
    }

    [Fact]
    public void The_bar_is_full_before_the_core_scene_is_asked_for_and_the_cover_goes_afterwards()
    {
        using var stage = TestGame.Launch();
        stage.RunUntil(() => HasPassed("Start of game scene load"));
        var screens = Project.Container.Resolve<UIManager>();
        // Checked at the exact step, since the bar must have reached 1 and the cover must already
        // be up before the loader's scene goes.
        Assert.Equal((1f, true), (Scenes.Find<LoadingController>()!.LoadingProgress, screens.IsOpen<IFadePanel>()));

        stage.RunUntil(() => HasPassed("World creation") && !screens.IsOpen<IFadePanel>());

        Assert.Contains(stage.Lines, line => line.Text.Contains(") World creation completed at "));
    }

    private static bool HasPassed(string step) => LoadingLog.Logs.Exists(passed => passed.StepId == step);
}
