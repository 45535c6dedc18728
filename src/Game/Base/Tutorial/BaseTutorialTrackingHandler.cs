/*
 * Turns the step events of BaseTutorialSave into funnel reports. A started step sets the clock,
 * and the finish event, which is raised before the next start, sends the time since then. It
 * subscribes once the data is loaded, and only if the base is enabled and its tutorial incomplete.
 */
namespace Grimhold.Base;

/// <summary>Reports the tutorial as a funnel: its start, and the time spent in each step.</summary>
public sealed class BaseTutorialTrackingHandler : IInitializableAfterData, IDisposable
{
    private const string FunnelName = "base_tutorial";
    private const string Impression = "Impression";
    private const string UnidentifiedStep = "Unidentified";
    private const int NoStep = -1;

    private static readonly string[] StepNames = ["profile_section", "attacking_start", "attacking", "defense_start"];

    private int _currentStepIndex = NoStep;
    private double _stepStartedAt;

    public void OnInitFinishedFor(DataManager source)
    {
        if (!BaseDefence.Config.IsEnabled || BaseTutorialSave.IsTutorialComplete()) return;

        BaseTutorialSave.OnStepStarted += HandleStepStarted;
        BaseTutorialSave.OnStepFinished += HandleStepFinished;
    }

    public void Dispose()
    {
        BaseTutorialSave.OnStepStarted -= HandleStepStarted;
        BaseTutorialSave.OnStepFinished -= HandleStepFinished;
        // A step still running at disposal is reported as unfinished, with the time spent so far.
        if (IsKnown(_currentStepIndex)) SendStep(_currentStepIndex, isFinished: false);
    }

    private static bool IsKnown(int index) => index >= 0 && index < StepNames.Length;

    private void HandleStepStarted(int index)
    {
        _currentStepIndex = index;
        if (index == 0) ZKAnalytics.TrackFunnel(FunnelName, Impression, 0, new() { ["step_name"] = Impression });
        // Index 4, announced when everything is completed at once, has no name here: it leaves the
        // clock alone and is not reported on disposal.
        if (IsKnown(index)) _stepStartedAt = Time.Real.Seconds;
    }

    private void HandleStepFinished(int index)
    {
        // Cleared so that Dispose does not report the finished step a second time.
        _currentStepIndex = NoStep;
        SendStep(index, isFinished: true);
    }

    private void SendStep(int index, bool isFinished) =>
        ZKAnalytics.TrackFunnel(FunnelName, IsKnown(index) ? StepNames[index] : UnidentifiedStep, index, new()
        {
            ["step_index"] = index,
            ["section_length"] = Time.Real.Seconds - _stepStartedAt,
            ["section_finish"] = isFinished,
        });
}
