using R3;

namespace Grimhold.Engine;

/// <summary>The program as the game sees it: its start, its focus, its end, and the desktop around it.</summary>
public static class App
{
    private const double SaveIntervalSeconds = 5;
    private const double LongestHeldExitSeconds = 2;

    /// <summary>No frame takes so long.</summary>
    private static readonly TimeSpan LongestFrame = TimeSpan.FromMinutes(1);

    private static ReactiveProperty<bool> _hasFocus = new(true);
    private static DateTimeOffset _suspendedAt;
    private static DateTimeOffset _lastFrame;
    private static double _nextSave;
    private static int _exitHolds;

    public static event Action? BeforeFirstScene;

    public static event Action? AfterFirstScene;

    /// <summary>
    /// Raised after <see cref="HasFocus"/> has turned false, and once more if a closing window had to wait. The last
    /// chance to save.
    /// </summary>
    public static event Action? Suspending;

    /// <summary>
    /// Raised when the window is closing, after <see cref="Suspending"/>. What takes time can hold the exit.
    /// </summary>
    public static event Action? Closing;

    /// <summary>Raised with the time away by the device's clock; negative if the clock was set back.</summary>
    public static event Action<TimeSpan>? Resumed;

    public static event Action? Quitting;

    /// <summary>Raised with the path of a file that the player has dropped on the window.</summary>
    public static event Action<string>? FileDropped;

    /// <summary>True until the window first loses the focus.</summary>
    public static ReadOnlyReactiveProperty<bool> HasFocus => _hasFocus;

    /// <summary>The program steps no frames while this is true.</summary>
    public static bool IsSuspended => !_hasFocus.Value;

    public static IDesktop Desktop { get; internal set; } = new HeadlessDesktop();

    public static bool IsHeadless => Desktop is HeadlessDesktop;

    /// <summary>While false, every web request ends without a connection.</summary>
    public static bool IsOnline { get; set; } = true;

    /// <summary>Switches the developers' keys and checks on. Off unless the program or a test sets it.</summary>
    public static bool IsDevelopment { get; set; }

    /// <summary>The window has been closed. Tasks may still go on, but the game stands still.</summary>
    public static bool IsClosing { get; private set; }

    public static string Version { get; } = typeof(App).Assembly.GetName().Version!.ToString(3);

    public static string Clipboard
    {
        get => Desktop.Clipboard;
        set => Desktop.Clipboard = value;
    }

    /// <summary>Opens an absolute http or https address in the browser, and refuses anything else.</summary>
    public static bool OpenUrl(string? url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Log.Warning("An address was not opened, because it is neither http nor https.");
            return false;
        }

        return Log.Guard(Desktop.OpenInBrowser, address);
    }

    /// <summary>Keeps a closing program stepping frames, for two seconds at most, until the hold is disposed.</summary>
    public static IDisposable HoldExit()
    {
        _exitHolds++;
        return Disposable.Create(static () => _exitHolds = Math.Max(0, _exitHolds - 1));
    }

    /// <summary>For the program: a file was dropped on the window.</summary>
    public static void DropFile(string path) => Log.GuardEach(FileDropped, path);

    /// <summary>For the program: the window has gained or lost the focus, or was minimised or restored.</summary>
    public static void SetFocus(bool hasFocus)
    {
        if (_hasFocus.Value == hasFocus) return;

        if (hasFocus) Resume();
        else Suspend(Time.Device.GetUtcNow());
    }

    /// <summary>
    /// For the program, before each frame: a machine that goes to sleep may leave the window its focus, but was suspended
    /// all the same. Returns whether it was.
    /// </summary>
    public static bool NoticeSleep()
    {
        // A clock that is put back, as by a time server, makes no absence.
        if (Time.Device.GetUtcNow() - _lastFrame <= LongestFrame) return false;

        Suspend(_lastFrame);
        Resume();
        return true;
    }

    /// <summary>
    /// For the program: the window is closing. Ends the run, once every exit hold is released or has timed out. The game
    /// has been saved by then, so it stands still meanwhile.
    /// </summary>
    public static void Close(Action stepFrame)
    {
        SetFocus(false);
        IsClosing = true;
        Log.GuardEach(Closing);
        var limit = Time.Real.Seconds + LongestHeldExitSeconds;
        var frame = Time.Frame;
        while (_exitHolds > 0 && !Time.Real.HasReached(limit)) stepFrame();

        // A task that went on may have paid something out.
        if (Time.Frame > frame) Log.GuardEach(Suspending);
        Loop.End();
    }

    internal static void Begin(IDesktop? desktop, string? userFolder)
    {
        Desktop = desktop ?? new HeadlessDesktop();
        Files.UserFolder = userFolder ?? Files.DefaultUserFolder;
        Device.Language = IsHeadless ? "en" : Device.LanguageOfSystem();
        (IsOnline, IsDevelopment, IsClosing) = (true, false, false);
        (_exitHolds, _nextSave, _lastFrame) = (0, SaveIntervalSeconds, Time.Device.GetUtcNow());
        _hasFocus = new ReactiveProperty<bool>(true);
        ForgetFiles();
        Log.Guard(Files.FinishSet, nameof(Files));
    }

    internal static void Open(string scene)
    {
        Log.GuardEach(BeforeFirstScene);
        Scenes.Enter(scene, LoadMode.Single);
        Log.GuardEach(AfterFirstScene);
    }

    internal static void Step()
    {
        _lastFrame = Time.Device.GetUtcNow();
        Notices.ShowWhatIsDue();
        Prefs.FlushWhenDue();
        if (!Time.Real.HasReached(_nextSave)) return;

        _nextSave = Time.Real.Seconds + SaveIntervalSeconds;
        Notices.Flush();
    }

    internal static void AnnounceQuitting() => Log.GuardEach(Quitting);

    internal static void End()
    {
        Save();
        Files.FinishWrites();
        ForgetFiles();
        Assets.Clear();
        Web.Clear();
        (BeforeFirstScene, AfterFirstScene, Suspending, Resumed, Quitting) = (null, null, null, null, null);
        (Closing, FileDropped) = (null, null);
    }

    private static void Suspend(DateTimeOffset since)
    {
        _suspendedAt = since;
        Sound.SetSuspended(true);
        Input.CancelAll();
        _hasFocus.Value = false;
        Log.GuardEach(Suspending);
        Save();
        Files.FinishWrites();
    }

    private static void Resume()
    {
        Time.SkipGap();
        _lastFrame = Time.Device.GetUtcNow();
        var away = _lastFrame - _suspendedAt;
        Sound.SetSuspended(false);
        _hasFocus.Value = true;
        Log.GuardEach(Resumed, away);
    }

    private static void Save()
    {
        Prefs.Flush();
        Notices.Flush();
    }

    private static void ForgetFiles()
    {
        Prefs.Forget();
        Secrets.Forget();
        Notices.Forget();
    }
}
