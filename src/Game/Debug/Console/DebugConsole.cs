using R3;

namespace Grimhold.Debug;

/// <summary>
/// Opens the debug panel at a key, after asking for the entry code if there is one, and keeps the latest lines of the
/// log for it. It exists only once <see cref="SrDebugHandler"/> has let it start, and then until the program ends.
/// </summary>
public sealed class DebugConsole : SceneComponent
{
    public const Key Trigger = Key.F1;

    private const int KeptLines = 100;

    private readonly Queue<LogLine> _lines = [];
    private IDisposable? _listening;
    private bool _isUnlocked;

    /// <summary>Raised for each wrong entry code.</summary>
    public event Action? OnIncorrectCode;

    /// <summary>Null while the gate is closed.</summary>
    public static DebugConsole? Instance { get; private set; }

    public bool IsTriggerEnabled { get; set; } = true;

    /// <summary>With this on and no <see cref="EntryCode"/>, nothing opens the panel.</summary>
    public bool RequiresCode { get; set; }

    public string? EntryCode { private get; set; }

    /// <summary>The oldest first.</summary>
    public LogLine[] Lines
    {
        get
        {
            lock (_lines) return [.. _lines];
        }
    }

    public static DebugConsole Start() => Instance ?? new SceneObject(nameof(DebugConsole)).Add<DebugConsole>();

    public static void HidePanel() => Scenes.Find<DebugPanel>()?.Close();

    public static void HidePinEntry() => Scenes.Find<PinEntry>()?.Close();

    public void ShowPanel()
    {
        if (Scenes.Find<DebugPanel>() is not null || Scenes.Find<PinEntry>() is not null) return;

        if (!RequiresCode || _isUnlocked) SdkWindow.Open<DebugPanel>();
        else if (IsTriggerEnabled) SdkWindow.Open<PinEntry>();
    }

    public void EnterCode(string code)
    {
        _isUnlocked = code == EntryCode;
        if (!_isUnlocked)
        {
            OnIncorrectCode?.Invoke();
            return;
        }

        HidePinEntry();
        ShowPanel();
    }

    protected override void OnWake()
    {
        Instance = this;
        Object.KeepAcrossScenes();
        _listening = Log.Lines.Subscribe(Keep);
    }

    protected override void OnUpdate()
    {
        if (!IsTriggerEnabled || !Input.Keys.WentDown(Trigger)) return;

        if (Scenes.Find<DebugPanel>() is null) ShowPanel();
        else HidePanel();
    }

    protected override void OnGone()
    {
        _listening?.Dispose();
        Instance = null;
    }

    private void Keep(LogLine line)
    {
        lock (_lines)
        {
            if (_lines.Count == KeptLines) _lines.Dequeue();
            _lines.Enqueue(line);
        }
    }
}
