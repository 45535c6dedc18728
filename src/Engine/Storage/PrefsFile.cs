using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>Small values by key that live in memory and are written to one file when they have changed.</summary>
internal sealed class PrefsFile(string name, bool withCopy)
{
    private readonly Lock _gate = new();

    /// <summary>A changed value goes into its old box, so that a ticking timer makes no garbage.</summary>
    private Dictionary<string, IStrongBox>? _values;

    private long _changes;
    private long _changesOnDisk;

    /// <summary>The outcome of reading the file in this run.</summary>
    public FileState State { get; set; }

    /// <summary>While set, nothing can be stored.</summary>
    public bool IsSealed { get; set; }

    public bool HasChanges => _changes != _changesOnDisk;

    private Dictionary<string, IStrongBox> Values => _values ??= Load();

    public T Get<T>(string key, T fallback)
    {
        lock (_gate)
        {
            if (!Values.TryGetValue(key, out var box)) return fallback;

            return box is StrongBox<T> same ? same.Value! : AsStored(box.Value!) is T text ? text : fallback;
        }
    }

    public void Set<T>(string key, T value) where T : notnull
    {
        lock (_gate)
        {
            if (IsSealed) return;

            if (Values.GetValueOrDefault(key) is not StrongBox<T> box) Values[key] = new StrongBox<T>(value);
            else if (EqualityComparer<T>.Default.Equals(box.Value, value)) return;
            else box.Value = value;
            _changes++;
        }
    }

    public bool Has(string key)
    {
        lock (_gate) return Values.ContainsKey(key);
    }

    public string[] Keys()
    {
        lock (_gate) return [.. Values.Keys];
    }

    public void Delete(string key)
    {
        lock (_gate)
        {
            if (Values.Remove(key)) _changes++;
        }
    }

    public void DeleteAll()
    {
        lock (_gate) (_values, _changes) = ([], _changes + 1);
    }

    public Lazy<string> Export(Predicate<string> concerns)
    {
        lock (_gate)
        {
            var entries = Snapshot();
            return new(() => ToText(Array.FindAll(entries, entry => concerns(entry.Key))));
        }
    }

    public void Import(string text, Predicate<string> concerns)
    {
        var imported = Parse(text);
        lock (_gate)
        {
            if (IsSealed) return;

            foreach (var key in Keys().Where(key => concerns(key))) Values.Remove(key);
            foreach (var (key, box) in imported.Where(pair => concerns(pair.Key))) Values[key] = box;
            _changes++;
        }
    }

    public void Flush()
    {
        lock (_gate)
        {
            if (_changes != _changesOnDisk && Files.TryWrite(name, ToText(Snapshot()), withCopy))
                _changesOnDisk = _changes;
        }
    }

    /// <summary>For use during play, where waiting for the disk would cost frames. A failure is retried.</summary>
    public Task FlushInBackground()
    {
        lock (_gate)
        {
            return _changes == _changesOnDisk
                ? Task.CompletedTask
                : FlushTogetherWith(static () => []);
        }
    }

    public Task FlushTogetherWith(Func<Dictionary<string, string>> makeFiles)
    {
        lock (_gate)
        {
            // The frame pays for a copy of the values only; the writing thread turns them into text.
            var entries = Snapshot();
            return Note(_changes, Files.WriteSetAsync(() => new(makeFiles()) { [name] = ToText(entries) }));
        }
    }

    /// <summary>Drops what is in memory; the next use reads the file of the run that follows.</summary>
    public void Forget()
    {
        lock (_gate) (_values, _changesOnDisk, State) = (null, _changes, FileState.Read);
    }

    private Dictionary<string, IStrongBox> Load()
    {
        (State, var values) = withCopy ? Files.ReadOrRestore(name, Parse) : Files.Read(name, Parse);
        return values ?? [];
    }

    private async Task Note(long changes, Task writing)
    {
        await writing;
        lock (_gate) _changesOnDisk = Math.Max(_changesOnDisk, changes);
    }

    // The values stay boxed: collections of numbers would have to be compiled in the middle of play.
    private Entry[] Snapshot() => [.. Values.Select(pair => new Entry(pair.Key, pair.Value.Value!))];

    private static string ToText(Entry[] entries)
    {
        var sorted = entries.OrderBy(entry => entry.Key, StringComparer.Ordinal).ToList();
        return Json.Write(new { ints = All<int>(), floats = All<float>(), texts = All<string>() });

        Dictionary<string, object> All<T>() => sorted
            .Where(entry => AsStored(entry.Value) is T)
            .ToDictionary(entry => entry.Key, entry => AsStored(entry.Value));
    }

    private static object AsStored(object value) => value is DateTimeOffset instant ? instant.ToString("O") : value;

    private static Dictionary<string, IStrongBox> Parse(string text)
    {
        var stored = Json.Read<Stored>(text);
        var values = new Dictionary<string, IStrongBox>();
        foreach (var (key, value) in stored.Ints) values[key] = new StrongBox<int>(value);
        foreach (var (key, value) in stored.Floats) values[key] = new StrongBox<float>(value);
        foreach (var (key, value) in stored.Texts) values[key] = new StrongBox<string>(value ?? "");
        return values;
    }

    private readonly record struct Entry(string Key, object Value);

    private sealed record Stored(
        Dictionary<string, int> Ints, Dictionary<string, float> Floats, Dictionary<string, string> Texts);
}
