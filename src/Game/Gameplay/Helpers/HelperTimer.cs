/*
 * Counts a run's seconds upwards and writes them to the save data as they pass. Init comes first,
 * as it finds the helper and loads the saved time; EnableTimer then starts or resumes the run.
 * When time is up, OnUpdate raises onTimerComplete and may turn the bar into an offer, which
 * Extend answers with a full run.
 */
namespace Grimhold.Gameplay;

/// <summary>Counts a helper's run, saves how far it has come, and offers another one at its end.</summary>
public sealed class HelperTimer : SceneComponent, IWorldProgress
{
    [Authored] public HelperBar helperBar = null!;
    [Authored] public readonly WiredEvent onTimerComplete = new();

    private Helper? helper;
    private Tween? _offer;
    private bool _isRunning;

    /// <summary>Seconds of this run.</summary>
    public float totalTimer { get; private set; }

    /// <summary>Seconds of it that have passed.</summary>
    public float currTimer { get; private set; }

    private HelperData Data => helper!.helperData;

    private int RunLength => helper!.isFullCollected ? Data.duration : HelpersController.instance.FreeDuration(Data);

    public void Init()
    {
        helper = Require<Helper>();
        currTimer = HelpersController.SaveData.GetTimer(Data.helperType);
        helperBar.SetActive(false);
    }

    public void EnableTimer()
    {
        // A running offer would go on driving the bar, and would hide it on completion in the
        // middle of the new run.
        _offer?.Stop();
        totalTimer = RunLength;
        // Saved time that already fills the run ends it here, without an offer. A new run
        // therefore needs ResetTimer first, as in Helper.OnTake.
        _isRunning = currTimer < totalTimer;
        helperBar.SetActive(_isRunning);
        if (_isRunning) helperBar.SetData(1 - currTimer / totalTimer);
        else onTimerComplete.Invoke();
    }

    public void ResetTimer() => SetElapsed(0);

    public void ResetData()
    {
        // Before Init there is no helper, and saving the time needs its type.
        if (helper is null) return;

        ResetTimer();
        _isRunning = false;
        _offer?.Stop();
        helperBar.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (!_isRunning || Time.Delta == 0) return;

        SetElapsed(currTimer + Time.Delta);
        helperBar.SetData(1 - currTimer / totalTimer);
        if (currTimer < totalTimer) return;

        _isRunning = false;
        onTimerComplete.Invoke();
        OfferExtension();
    }

    private void SetElapsed(float seconds) => HelpersController.SaveData.SetTimer(Data.helperType, currTimer = seconds);

    private void OfferExtension()
    {
        var config = RemoteConfigLoader.RVOnHelpersExtensionConfig;
        if (AdsController.instance.isVIP || !config.Enabled)
        {
            helperBar.SetActive(false);
            return;
        }

        // Must precede the tween, so that SetData paints the countdown in the offer's colour.
        helperBar.SetRVMode(Extend, $"HelperExtension_{Data.helperType}");
        _offer = Tween.Number(1, 0, config.OnScreenAppearanceDuration, helperBar.SetData)
            .SetEase(Ease.Linear).EndWith(this).OnComplete(() => helperBar.SetActive(false));
    }

    private void Extend()
    {
        helper!.OnExtend();
        ZKAnalytics.TrackCustomEvent("Helper_Extension", new() { ["helper_type"] = Data.helperType.ToString() });
    }
}
