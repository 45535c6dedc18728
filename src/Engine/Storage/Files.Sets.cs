using Newtonsoft.Json;

namespace Grimhold.Engine;

public static partial class Files
{
    /// <summary>Holds a whole set from before the first of its files is replaced until after the last.</summary>
    private const string UnfinishedSet = "unfinished.set";

    /// <summary>
    /// Writes files in the background so that, whenever the program dies, all are new or none is. Each gets a last
    /// good copy.
    /// </summary>
    /// <param name="texts">By their names.</param>
    public static Task WriteSetAsync(IReadOnlyDictionary<string, string> texts)
    {
        var set = texts.ToDictionary();
        return WriteSetAsync(() => set);
    }

    /// <summary>Writes the rest of a set that was cut short, if there is one. Every run begins with this.</summary>
    public static void FinishSet() => InTurn(".", FinishSetIn);

    /// <param name="makeTexts">Runs in the background too.</param>
    internal static Task WriteSetAsync(Func<Dictionary<string, string>> makeTexts)
    {
        var root = UserFolder;
        lock (Gate) return Background.Deliver(Queue(() => WriteSet(root, makeTexts())));
    }

    private static bool WriteSet(string root, Dictionary<string, string> set)
    {
        // An older set that was left unfinished would later overwrite this one.
        FinishSetIn(root);
        var record = Path.Combine(root, UnfinishedSet);
        if (set.Count > 1) WriteAside(record, Json.Write(set));
        return Unpack(root, set);
    }

    private static bool FinishSetIn(string root)
    {
        var record = Path.Combine(root, UnfinishedSet);
        if (!File.Exists(record)) return false;

        try
        {
            return Unpack(root, Json.Read<Dictionary<string, string>>(File.ReadAllText(record)));
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            Log.Warning($"A set of files cannot be read and is kept as {MoveAside(record)}: {error.Message}");
            return false;
        }
    }

    private static bool Unpack(string root, Dictionary<string, string> set)
    {
        foreach (var (name, text) in set) WriteWithCopy(Inside(root, name), text);
        File.Delete(Path.Combine(root, UnfinishedSet));
        return true;
    }
}
