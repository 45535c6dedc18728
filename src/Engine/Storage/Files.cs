using System.Text;

namespace Grimhold.Engine;

public enum FileState
{
    Read,
    Missing,

    /// <summary>It was there but unusable, and has been kept aside under another name.</summary>
    Damaged,

    /// <summary>It was damaged, and its last good copy has taken its place.</summary>
    Restored,
}

/// <summary>The result of reading a file; a missing or damaged one has no value.</summary>
public readonly record struct FileResult<T>(FileState State, T? Value);

/// <summary>
/// The player's own files. Names are relative to <see cref="UserFolder"/> and may have folders in them.
/// A file is always either the old one or the new one, whole, whenever the program dies. Only its owner can read it.
/// </summary>
public static partial class Files
{
    private static readonly UTF8Encoding StrictUtf8 = new(false, true);
    private static readonly Lock Gate = new();
    private static Task _queued = Task.CompletedTask;

    /// <summary>Set by whoever starts a run, before anything is read.</summary>
    public static string UserFolder { get; internal set; } = DefaultUserFolder;

    public static string DefaultUserFolder => Path.Combine(
        Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Grimhold");

    /// <exception cref="ArgumentException">The name would leave the user folder.</exception>
    public static string PathOf(string name) => Inside(UserFolder, name);

    public static bool Exists(string name) => InTurn(name, File.Exists);

    /// <summary>The files directly in a folder, as names for the other calls, in alphabetical order.</summary>
    public static string[] List(string folder, string pattern = "*") =>
        InTurn(folder, _ => NamesIn(UserFolder, folder, pattern));

    public static FileResult<string> Read(string name) => Read(name, text => text);

    /// <summary>Reads and parses. A file whose parsing throws is logged, kept aside and reported as damaged.</summary>
    public static FileResult<T> Read<T>(string name, Func<string, T> parse) =>
        InTurn(name, path => ReadAt(path, parse));

    public static FileResult<T> ReadJson<T>(string name) => Read(name, text => Json.Read<T>(text));

    /// <summary>On disk when the call returns. Throws if it could not be written; the old file then stays.</summary>
    public static void Write(string name, string text) => InTurn(name, path => WriteAside(path, text));

    /// <summary>For files that are written again and again: a failure is logged and false returned.</summary>
    public static bool TryWrite(string name, string text, bool withCopy = false)
    {
        try
        {
            InTurn(name, path => withCopy ? WriteWithCopy(path, text) : WriteAside(path, text));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The file {name} could not be written: {error.Message}");
            return false;
        }
    }

    /// <summary>Writes in the background, in the order of the calls; later reads and writes wait for it.</summary>
    public static Task WriteAsync(string name, string text) => WriteAsync(name, Encoding.UTF8.GetBytes(text));

    /// <inheritdoc cref="WriteAsync(string, string)"/>
    public static Task WriteAsync(string name, byte[] bytes)
    {
        var path = PathOf(name);
        lock (Gate) return Background.Deliver(Queue(() => WriteAside(path, bytes)));
    }

    /// <summary>Moves a file that turned out to be unusable out of the way, and returns its new name.</summary>
    public static string KeepAside(string name) => InTurn(name, MoveAside);

    /// <summary>Returns when every write in the background is on the disk, or has failed.</summary>
    public static void FinishWrites() => InTurn(".", _ => true);

    /// <summary>The full path of a name within a folder.</summary>
    /// <exception cref="ArgumentException">The name would leave the folder.</exception>
    public static string Inside(string folder, string name)
    {
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        var path = Path.GetFullPath(name, root);
        if (path == root || path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal)) return path;

        throw new ArgumentException($"The name '{name}' leaves its folder.", nameof(name));
    }

    internal static string[] NamesIn(string root, string folder, string pattern)
    {
        var path = Inside(root, folder);
        if (!Directory.Exists(path)) return [];

        var names =
            Directory.GetFiles(path, pattern).Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'));
        return [.. names.Order(StringComparer.Ordinal)];
    }

    private static Task<bool> Queue(Func<bool> work)
    {
        var task = _queued.ContinueWith(_ => work(), TaskScheduler.Default);
        _queued = task;
        return task;
    }

    private static T InTurn<T>(string name, Func<string, T> work)
    {
        var path = PathOf(name);
        lock (Gate)
        {
            // A queued write that failed has already reported to its own caller.
            _queued.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing).GetAwaiter().GetResult();
            return work(path);
        }
    }

    private static FileResult<T> ReadAt<T>(string path, Func<string, T> parse)
    {
        if (!File.Exists(path)) return new FileResult<T>(FileState.Missing, default);

        try
        {
            return new FileResult<T>(FileState.Read, parse(File.ReadAllText(path, StrictUtf8)));
        }
        catch (Exception error)
        {
            // The folder stays out of the log: that of the saves is named after a credential.
            var name = Path.GetFileName(path);
            Log.Warning($"The file {name} cannot be read and is kept as {MoveAside(path)}: "
                + error.Message.Replace(path, name));
            return new FileResult<T>(FileState.Damaged, default);
        }
    }

    private static bool WriteAside(string path, string text, bool waitForDisk = true) =>
        WriteAside(path, Encoding.UTF8.GetBytes(text), waitForDisk);

    private static bool WriteAside(string path, byte[] bytes, bool waitForDisk = true)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var aside = path + ".temp";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        using (var stream = new FileStream(aside, options))
        {
            stream.Write(bytes);
            stream.Flush(waitForDisk);
        }

        File.Move(aside, path, true);
        return true;
    }

    private static string MoveAside(string path)
    {
        var kept = path + ".damaged";
        for (var number = 2; File.Exists(kept); number++) kept = $"{path}.damaged{number}";

        // In a folder that cannot be written the file stays where it is, and nothing will overwrite it either.
        return Path.GetFileName(Attempt(() => File.Move(path, kept)) ? kept : path);
    }

    private static bool Attempt(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
