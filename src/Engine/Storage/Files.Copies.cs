using System.Security.Cryptography;
using System.Text;

namespace Grimhold.Engine;

// The last good copy of a file lies beside it: a line with a checksum, then the text that was written last. A file
// that differs from an intact copy was changed by something other than the game, whether it still parses or not.
public static partial class Files
{
    public const string CopyEnding = ".good";

    /// <summary>
    /// Reads a file that is written with a last good copy. A damaged one is kept aside and the copy takes its place.
    /// A missing one is not restored: it was deleted on purpose.
    /// </summary>
    public static FileResult<T> ReadOrRestore<T>(string name, Func<string, T> parse) => InTurn(name, path =>
    {
        var good = ReadCopy(path);
        var result = ReadAt(path, text => good is null || text == good
            ? parse(text)
            : throw new IOException("It is not what the game has written."));

        if (good is null || result.State == FileState.Read) return result;

        if (result.State == FileState.Damaged && TryParse(good, parse) is { } restored)
        {
            Attempt(() => WriteAside(path, good));
            return restored;
        }

        Attempt(() => File.Delete(path + CopyEnding));
        return result;
    });

    // The old copy goes first: after a crash in between, it would be taken for the better of the two.
    private static bool WriteWithCopy(string path, string text)
    {
        if (File.Exists(path + CopyEnding)) File.Delete(path + CopyEnding);
        WriteAside(path, text);
        Attempt(() => WriteAside(path + CopyEnding, $"{ChecksumOf(text)}\n{text}", waitForDisk: false));
        return true;
    }

    private static string? ReadCopy(string path)
    {
        var stored = "";
        if (File.Exists(path + CopyEnding)) Attempt(() => stored = File.ReadAllText(path + CopyEnding));
        return stored.Split('\n', 2) is [var checksum, var text] && checksum == ChecksumOf(text) ? text : null;
    }

    private static FileResult<T>? TryParse<T>(string text, Func<string, T> parse)
    {
        try
        {
            return new FileResult<T>(FileState.Restored, parse(text));
        }
        catch (Exception error)
        {
            Log.Warning($"Its last good copy cannot be read either: {error.Message}");
            return null;
        }
    }

    private static string ChecksumOf(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
