using System.Runtime.CompilerServices;
using Corvane.Utility.IdGeneration;
using Grimhold.Debug;
using R3;

namespace Corvane.Utility.UICrawler;

/// <summary>
/// A monkey tester for the UI: presses whatever button a player could press, the least visited first, until it is
/// stopped or something throws. Keep its object across scenes to let it go on after a restart.
/// </summary>
public sealed class UICrawler : SceneComponent
{
    private const float PressSeconds = 0.15f;
    private const int OverlayOrder = 32_767;

    /// <summary>Seconds of real time from one press to the next.</summary>
    [Authored] public float intervalInSeconds = 0.25f;

    /// <summary>A button whose path contains one of these, ignoring case, is skipped.</summary>
    [Authored]
    public List<string> excludeNames =
    [
        nameof(DebugPanel),
        "PrivacyPolicyElement",
        "FakeMediation/Canvas/RewardedAd/Display",
        "FakeMediation/Canvas/BannerAd/Display",
        "FakeMediation/Canvas/InterstitialAd/Display",
        "ShopScreen/SafeArea/Shop/Layout",
        "InGameSurveyPopup/SafeArea/YesButton",
        "AccessDataScreen/Background/DebuggerButtons",
        "Daily",
    ];

    private readonly Dictionary<string, int> _buttonVisitCounts = [];
    private readonly List<string> _records = [];

    /// <summary>Tells apart buttons with the same names, without keeping any alive.</summary>
    private readonly ConditionalWeakTable<SceneObject, string> _ids = [];

    private SceneObject? _fxCanvas;
    private IDisposable? _logListener;

    public event Action? OnTouched;

    /// <summary>Raised when an exception has stopped the crawl.</summary>
    public event Action? OnException;

    public string? ExceptionLog { get; private set; }

    public string? ExceptionStackTrace { get; private set; }

    public bool IsCrawling() => _logListener is not null;

    /// <summary>The paths of the buttons that were pressed, in that order.</summary>
    public IReadOnlyList<string> GetTouchReport() => _records;

    public void StartCrawl()
    {
        StopCrawl();
        _fxCanvas = new SceneObject("UICrawlerCanvas");
        _fxCanvas.KeepAcrossScenes();
        _fxCanvas.Add(new Canvas { Order = OverlayOrder, TakesInput = false });
        _buttonVisitCounts.Clear();
        _records.Clear();
        (ExceptionLog, ExceptionStackTrace) = (null, null);
        _logListener = Log.Lines.Subscribe(OnLogged);
        Run(Crawl());
    }

    public void StopCrawl()
    {
        StopRoutines();
        _fxCanvas?.Destroy();
        _logListener?.Dispose();
        (_fxCanvas, _logListener) = (null, null);
    }

    protected override void OnGone() => StopCrawl();

    private IEnumerator<Wait> Crawl()
    {
        while (true)
        {
            yield return Wait.RealSeconds(intervalInSeconds - PressSeconds);
            if (ChooseButton() is not var (button, path, point)) continue;

            var pointer = new PointerEvent(point, PressPosition: point, Hit: button.Object);
            UICrawlerTouchIndicator.Show(_fxCanvas!, point);
            Pointers.Send(button.Object, pointer, static (IPointerDownHandler h, PointerEvent p) => h.OnPointerDown(p));
            yield return Wait.RealSeconds(PressSeconds);

            // Counted first, so that the report ends with the button that threw.
            _buttonVisitCounts[path] = _buttonVisitCounts.GetValueOrDefault(path) + 1;
            _records.Add(path);
            if (button.IsActiveAndEnabled)
                Pointers.Send(
                    button.Object, pointer, static (IPointerClickHandler h, PointerEvent p) => h.OnPointerClick(p));
            Pointers.Send(button.Object, pointer, static (IPointerUpHandler h, PointerEvent p) => h.OnPointerUp(p));
            OnTouched?.Invoke();
        }
    }

    private Candidate? ChooseButton()
    {
        var candidates = new List<Candidate>();
        foreach (var button in Scenes.FindAll<Button>())
        {
            if (ButtonReach.PointOn(button) is not { } point) continue;

            var path = $"{button.Object.Path} {_ids.GetValue(button.Object, _ => $"{IdGenerator.GetNewId()}")}";
            if (!excludeNames.Exists(name => path.Contains(name, StringComparison.InvariantCultureIgnoreCase)))
                candidates.Add(new Candidate(button, path, point));
        }

        // A seeded generator of its own, so that a crawl changes no drops and can be repeated.
        var leastVisited =
            candidates.GroupBy(c => _buttonVisitCounts.GetValueOrDefault(c.Path)).MinBy(same => same.Key);
        return leastVisited?.ElementAt(Rng.Looks.Int(0, leastVisited.Count()));
    }

    private void OnLogged(LogLine line)
    {
        if (line.Stack.Length == 0) return;

        (ExceptionLog, ExceptionStackTrace) = (line.Text, line.Stack);
        StopCrawl();
        OnException?.Invoke();
    }

    private sealed record Candidate(Button Button, string Path, Vector2 Point);
}
