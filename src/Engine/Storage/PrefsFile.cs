using System.Collections.ObjectModel;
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

    /// <summary>What came of reading the file in this run.</summary>
    public FileState State { get; set; }

    /// <summary>While set, nothing can be stored.</summary>
    public bool IsSealed { get; set; }

    private Dictionary<string, IStrongBox> Values => _values ??= Load();

    public T Get<T>(string key, T fallback)
    {
        lock (_gate)
        {
            if (!Values.TryGetValue(key, out var box)) return fallback;

            return box is StrongBox<T> same ? same.Value! : AsStored(box) is T text ? text : fallback;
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

    public void Flush()
    {
        lock (_gate)
        {
            if (_changes != _changesOnDisk && Files.TryWrite(name, ToText(), withCopy)) _changesOnDisk = _changes;
        }
    }

    /// <summary>For play, where waiting for the disk would cost frames. A failure is tried again.</summary>
    public Task FlushInBackground()
    {
        lock (_gate)
        {
            return _changes == _changesOnDisk
                ? Task.CompletedTask
                : FlushTogetherWith(ReadOnlyDictionary<string, string>.Empty);
        }
    }

    public Task FlushTogetherWith(IReadOnlyDictionary<string, string> files)
    {
        lock (_gate)
        {
            var set = new Dictionary<string, string>(files) { [name] = ToText() };
            return Note(_changes, Files.WriteSetAsync(set));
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

    private string ToText() => Json.Write(new { ints = All<int>(), floats = All<float>(), texts = All<string>() });

    // The values stay boxed: collections of numbers would have to be compiled in the middle of play.
    private Dictionary<string, object> All<T>() => Values.Keys
        .Where(key => AsStored(Values[key]) is T)
        .Order(StringComparer.Ordinal)
        .ToDictionary(key => key, key => AsStored(Values[key]));

    private static object AsStored(IStrongBox box) =>
        box is StrongBox<DateTimeOffset> instant ? instant.Value.ToString("O") : box.Value!;

    private static Dictionary<string, IStrongBox> Parse(string text)
    {
        var stored = Json.Read<Stored>(text);
        var values = new Dictionary<string, IStrongBox>();
        foreach (var (key, value) in stored.Ints) values[key] = new StrongBox<int>(value);
        foreach (var (key, value) in stored.Floats) values[key] = new StrongBox<float>(value);
        foreach (var (key, value) in stored.Texts) values[key] = new StrongBox<string>(value ?? "");
        return values;
    }

    private sealed record Stored(
        Dictionary<string, int> Ints, Dictionary<string, float> Floats, Dictionary<string, string> Texts);
}
