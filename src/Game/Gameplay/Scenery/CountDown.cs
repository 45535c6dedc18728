namespace Grimhold.Gameplay;

/// <summary>A clock that counts down in whole seconds of game time.</summary>
public sealed class CountDown : SceneComponent
{
    /// <summary>Seconds from which it counts.</summary>
    [Authored] public float startTime;

    [Authored] public bool resetOnStart;
    [Authored] public Label cdText = null!;

    /// <summary>The key of the text that it shows at the end; without one it shows the zero time.</summary>
    [Authored] public string completeText = "";

    [Authored] public readonly WiredEvent onComplete = new();

    /// <summary>Raised with the seconds that are left, whenever one has passed.</summary>
    [Authored] public readonly WiredEvent<float> onTick = new();

    public float currTimer { get; private set; }

    public bool isActive { get; private set; }

    /// <summary>While paused its ticks are skipped, so a pause moves the end by whole seconds.</summary>
    public bool isPaused { get; set; }

    public void ResetCD(bool updateText)
    {
        StopRoutines();
        (isActive, currTimer) = (false, startTime);
        if (updateText) ShowTime();
    }

    public void StartCD()
    {
        StopRoutines();
        isActive = true;
        Run(Tick());
    }

    public void SetPaused(bool value) => isPaused = value;

    protected override void OnStarted()
    {
        if (resetOnStart && !isActive) ResetCD(updateText: true);
    }

    private IEnumerator<Wait> Tick()
    {
        while (currTimer > 0)
        {
            yield return Wait.Seconds(1);
            if (isPaused) continue;

            currTimer = MathF.Max(currTimer - 1, 0);
            ShowTime();
            onTick.Invoke(currTimer);
        }

        if (completeText == "") ShowTime();
        else cdText.Text = LocaHelper.GetText(completeText);
        isActive = false;
        onComplete.Invoke();
    }

    private void ShowTime() => cdText.Text = StringFormats.SecondsToTimeFormat(currTimer, TimeFormat.mmss);
}
