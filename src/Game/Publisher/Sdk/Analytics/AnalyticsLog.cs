using System.Collections.Concurrent;
using System.Text;
using Newtonsoft.Json;

namespace Grimhold.Publisher;

/// <summary>
/// Appends events to a file, one JSON object a line. A pool thread writes them once a second, so the game never
/// waits for the disk. A full file replaces the one before it, so there are two at most.
/// </summary>
internal sealed class AnalyticsLog : IDisposable
{
    public const string FileName = "Analytics/events.jsonl";

    /// <summary>Events beyond this many are dropped while the disk does not keep up.</summary>
    private const int MostWaiting = 20_000;

    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(1);

    private readonly ConcurrentQueue<(AnalyticsEvent Event, DateTimeOffset Time)> _waiting = new();
    private readonly Lock _writing = new();
    private readonly System.Threading.Timer _timer;
    private readonly string _path;
    private readonly int _largestFile;
    private volatile string? _failure;
    private bool _isFailureLogged;

    public AnalyticsLog(string path, int largestFile = 1 << 20)
    {
        (_path, _largestFile) = (path, largestFile);
        _timer = new System.Threading.Timer(_ => Flush(), null, Interval, Interval);
    }

    private string OlderPath => Path.ChangeExtension(_path, ".old.jsonl");

    public void Append(AnalyticsEvent sent, DateTimeOffset time)
    {
        if (_waiting.Count < MostWaiting) _waiting.Enqueue((sent, time));
        if (_failure is null || _isFailureLogged) return;

        // The game's log belongs to the main thread, so the writer's failure is reported from here.
        _isFailureLogged = true;
        Log.Warning("Analytics events could not be written: " + _failure);
    }

    /// <summary>Writes what is waiting. Events that cannot be written are lost.</summary>
    public void Flush() => WithFiles(() =>
    {
        while (!_waiting.IsEmpty) FillFile();
    });

    public void Delete() => WithFiles(() =>
    {
        _waiting.Clear();
        foreach (var path in (string[])[_path, OlderPath])
        {
            if (File.Exists(path)) File.Delete(path);
        }
    });

    public void Dispose()
    {
        _timer.Dispose();
        Flush();
    }

    private void WithFiles(Action work)
    {
        lock (_writing)
        {
            try
            {
                work();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
            {
                _failure = error.Message;
                _waiting.Clear();
            }
        }
    }

    /// <summary>Writes until nothing is waiting or the file is full.</summary>
    private void FillFile()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        if (new FileInfo(_path) is { Exists: true } last && last.Length >= _largestFile)
            File.Move(_path, OlderPath, overwrite: true);

        using var file = new FileStream(_path, FileMode.Append, FileAccess.Write, FileShare.Read);
        while (file.Position < _largestFile && _waiting.TryDequeue(out var entry))
        {
            var (name, family, values) = entry.Event;
            var line = Json.Write(new { time = entry.Time.UtcDateTime, name, family, values });
            file.Write(Encoding.UTF8.GetBytes(line + "\n"));
        }
    }
}
