namespace HTimer;

/// <summary>Shows a countdown of a fixed length that survives a restart. Timers with one key share it.</summary>
public sealed class Timer : SceneComponent
{
    /// <summary>Counts as complete until it is reset for the first time.</summary>
    [Authored] public bool activeOnCreate;

    /// <summary>Reports completion once for each run of the countdown, not again at every start of the game.</summary>
    [Authored] public bool triggerCompleteOnce;

    /// <summary>The key in the preferences.</summary>
    [Authored] public string keyName = "";

    /// <summary>The length of the countdown, in seconds of the device's clock.</summary>
    [Authored] public int maxSeconds;

    [Authored] public List<Label> timerTexts = [];

    /// <summary>Empties the labels at the end.</summary>
    [Authored] public bool emptyCompleteText;

    /// <summary>Shows <see cref="completeText"/> at the end, in place of "00:00".</summary>
    [Authored] public bool useCompleteText;

    /// <summary>A text, or the key of one.</summary>
    [Authored] public string completeText = "";

    /// <summary>Shown at the end.</summary>
    [Authored] public SceneObject? completeObj;

    [Authored] public readonly WiredEvent OnTick = new();
    [Authored] public readonly WiredEvent OnComplete = new();

    /// <summary>Raised once, soon after the counting has begun with time left.</summary>
    [Authored] public readonly WiredEvent OnNotComplete = new();

    private bool _isCounting;
    private bool _isComplete;
    private TimeSpan? _left;

    /// <summary>The whole seconds that are left.</summary>
    public int currSecs { get; private set; }

    public string timeString => _left is not { } left ? ""
        : _isComplete && completeText != "" ? LocaHelper.GetText(completeText)
        : TimeFormats.Countdown(left);

    private string WasResetKey => keyName + "FT";

    private string ReportedKey => keyName + "_complete";

    public void SetMaxSeconds(int secs) => maxSeconds = secs;

    public void ResetTimer()
    {
        Prefs.SetBool(WasResetKey, true);
        Prefs.SetBool(ReportedKey, false);
        TimerTool.ResetTime(keyName);
        if (maxSeconds == 0) CompleteImidiate();
        else BeginCounting();
    }

    public void CompleteImidiate()
    {
        TimerTool.CompleteTimer(keyName, maxSeconds);
        UpdateTimer();
    }

    /// <summary>Shows the end without reporting it.</summary>
    public void StopTimer()
    {
        Prefs.SetBool(ReportedKey, true);
        Finish();
    }

    protected override void OnStarted() => BeginCounting();

    // Hiding the object has ended its routine, but not the countdown.
    protected override void OnEnabled()
    {
        if (HasStarted && _isCounting) BeginCounting();
    }

    private void BeginCounting()
    {
        StopRoutines();
        _isCounting = true;
        completeObj?.SetActive(false);
        if (Object.IsActive) Run(Count());
    }

    private IEnumerator<Wait> Count()
    {
        if (UpdateTimer()) yield break;

        // Spreads the work of many timers over several frames.
        yield return Wait.RealSeconds(Rng.Shared.Float(0, 0.5f));
        if (UpdateTimer()) yield break;

        OnNotComplete.Invoke();
        do yield return Wait.RealSeconds(1);
        while (!UpdateTimer());
    }

    /// <summary>Shows the time, and returns whether it is up.</summary>
    private bool UpdateTimer()
    {
        var left = TimerTool.GetSpentTime(keyName, maxSeconds);
        currSecs = (int)left.TotalSeconds;
        var isComplete = currSecs < 1 || (activeOnCreate && !Prefs.GetBool(WasResetKey));
        (_left, _isComplete) = (left, isComplete);
        if (timerTexts.Count > 0) Show(timeString);
        OnTick.Invoke();
        if (!isComplete) return false;

        Finish();
        Report();
        return true;
    }

    private void Finish()
    {
        StopRoutines();
        _isCounting = false;
        Show(emptyCompleteText ? "" : useCompleteText ? completeText : "00:00");
        completeObj?.SetActive(true);
    }

    private void Report()
    {
        if (triggerCompleteOnce)
        {
            if (Prefs.GetBool(ReportedKey)) return;

            Prefs.SetBool(ReportedKey, true);
        }

        OnComplete.Invoke();
    }

    private void Show(string text)
    {
        foreach (var label in timerTexts) label.Text = text;
    }
}
