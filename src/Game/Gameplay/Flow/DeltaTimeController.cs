using R3;

namespace Grimhold.Gameplay;

/// <summary>Measures the player's absence by the device's clock, for timers that run on without him.</summary>
public sealed class DeltaTimeController : SceneComponent
{
    private const float StampInterval = 1;

    /// <summary>The preference that holds the last moment of play. Trackers with one key share that moment.</summary>
    [Authored] public string key = "";

    private IDisposable? _focus;
    private Routine? _stamping;
    private bool _lostFocus;

    /// <summary>Raised when the player is back and <see cref="deltaTimeAfterPause"/> holds his absence.</summary>
    public event Action? onAfterLostFocus;

    /// <summary>The last absence in seconds. Negative after a clock set back, which undoes earlier cheating.</summary>
    public double deltaTimeAfterPause { get; private set; }

    public bool inited { get; private set; }

    public void Init()
    {
        Measure();
        inited = true;
        _focus ??= App.HasFocus.Subscribe(OnFocusChanged);
    }

    protected override void OnGone() => _focus?.Dispose();

    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
        {
            _lostFocus = true;
            _stamping?.Stop();
        }
        else if (_lostFocus)
        {
            _lostFocus = false;
            Measure();
            onAfterLostFocus?.Invoke();
        }
    }

    private void Measure()
    {
        deltaTimeAfterPause = SpentTime.GetSpentTime(key).TotalSeconds;
        _stamping?.Stop();
        _stamping = Run(Stamp());
    }

    private IEnumerator<Wait> Stamp()
    {
        while (true)
        {
            yield return Wait.RealSeconds(StampInterval);
            SpentTime.SaveSpentTime(key);
        }
    }
}
