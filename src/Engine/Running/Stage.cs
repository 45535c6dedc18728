using R3;

namespace Grimhold.Engine;

/// <summary>
/// The loop without a window, stepped by hand as fast as the machine can. An error in the log that was not
/// announced ends the step with an exception.
/// </summary>
public sealed partial class Stage : IDisposable
{
    private static Stage? _current;

    private readonly List<LogLine> _lines = [];
    private readonly List<LogLine> _surprises = [];
    private readonly Dictionary<string, bool> _announcedAndSeen = [];
    private readonly IDisposable _listening;
    private readonly bool _ownsUserFolder;

    private Stage(int seed, string? userFolder, IDesktop? desktop)
    {
        _current?.Close();
        _current = this;
        _listening = Log.Lines.Subscribe(Hear);
        _ownsUserFolder = userFolder is null;
        UserFolder = userFolder ?? Path.Combine(Path.GetTempPath(), $"grimhold-stage-{Guid.NewGuid():N}");
        Loop.Begin(seed, desktop, UserFolder);
        Time.Device = Clock;
    }

    /// <summary>The wall clock of this run.</summary>
    public ManualClock Clock { get; } = new();

    /// <summary>The player's files. Unless a folder was passed in, a fresh one that ends with the stage.</summary>
    public string UserFolder { get; }

    /// <summary>Everything that was logged so far.</summary>
    public IReadOnlyList<LogLine> Lines => _lines;

    /// <summary>Plays a frame of so many seconds. Whoever times or draws frames puts his own call here.</summary>
    public Action<double> PlayFrame { get; set; } = static seconds => Loop.Step(seconds);

    /// <summary>Off for a long run that listens to the log itself, and goes on to find the next fault.</summary>
    public bool StopsAtErrors { get; set; } = true;

    /// <summary>A stage with an empty scene, in which new objects live at once.</summary>
    public static Stage Start(int seed = 1, string? userFolder = null) => Start(static _ => { }, seed, userFolder);

    /// <summary>A stage whose scene is built first and then woken as a whole.</summary>
    public static Stage Start(Action<Scene> scene, int seed = 1, string? userFolder = null)
    {
        var stage = Prepare(seed, userFolder);
        Scenes.Register(nameof(Stage), scene);
        Loop.Open(nameof(Stage));
        return stage;
    }

    /// <summary>A stage without a scene yet, for a game that opens its own first one.</summary>
    /// <param name="desktop">With one, no frame waits for disk or web, and the run cannot be repeated.</param>
    public static Stage Prepare(int seed = 1, string? userFolder = null, IDesktop? desktop = null) =>
        new(seed, userFolder, desktop);

    /// <summary>The window loses the focus, and gets it back when the wall clock has moved on.</summary>
    public void Suspend(TimeSpan away)
    {
        App.SetFocus(false);
        Clock.Advance(away);
        App.SetFocus(true);
        ThrowOnSurprises();
    }

    /// <summary>Ends the run as closing the window does.</summary>
    public void CloseWindow() => App.Close(() => Step());

    public void Step(int frames = 1, double dt = Time.FrameLength)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            Clock.Advance(TimeSpan.FromSeconds(dt));
            PlayFrame(dt);
            ThrowOnSurprises();
        }
    }

    /// <summary>Steps through some seconds of real time.</summary>
    public void Run(double seconds) => Step((int)Math.Round(seconds / Time.FrameLength));

    /// <summary>Steps until a test holds and returns the seconds that it took; fails beyond a limit.</summary>
    public double RunUntil(Func<bool> test, double limit = 10)
    {
        var began = Time.Real.Seconds;
        while (!test())
        {
            if (Time.Real.HasReached(began + limit)) throw new TimeoutException($"Still not so after {limit} s.");

            Step();
        }

        return Time.Real.Seconds - began;
    }

    /// <summary>Steps until a task has ended, and throws what it threw.</summary>
    public void Await(Task task, double limit = 10)
    {
        RunUntil(() => task.IsCompleted, limit);
        task.GetAwaiter().GetResult();
    }

    public T Await<T>(Task<T> task, double limit = 10)
    {
        Await((Task)task, limit);
        return task.Result;
    }

    /// <summary>Empties <see cref="Lines"/>, for whoever measures the memory of the game alone.</summary>
    public void ForgetLines() => _lines.Clear();

    /// <summary>Announces errors that hold a text. At least one of them must come before the stage ends.</summary>
    public void ExpectError(string text) =>
        _announcedAndSeen[text] = _surprises.RemoveAll(line => line.Text.Contains(text)) > 0;

    public void Dispose()
    {
        if (_current != this) return;

        Close();
        ThrowOnSurprises();
        if (_announcedAndSeen.FirstOrDefault(error => !error.Value).Key is { } missing)
        {
            throw new InvalidOperationException($"The announced error '{missing}' never came.");
        }
    }

    private void Close()
    {
        _current = null;
        Loop.End();
        _listening.Dispose();
        if (_ownsUserFolder && Directory.Exists(UserFolder)) Directory.Delete(UserFolder, recursive: true);
    }

    private void Hear(LogLine line)
    {
        _lines.Add(line);
        if (line.Kind != LogKind.Error || !StopsAtErrors) return;

        var announced = _announcedAndSeen.Keys.Where(line.Text.Contains).ToList();
        foreach (var text in announced) _announcedAndSeen[text] = true;
        if (announced.Count == 0) _surprises.Add(line);
    }

    private void ThrowOnSurprises()
    {
        if (_surprises.Count == 0) return;

        var text = string.Join('\n', _surprises.Take(5));
        _surprises.Clear();
        throw new InvalidOperationException($"The log holds errors that nobody announced:\n{text}");
    }
}
