namespace Grimhold.Debug;

/// <summary>Empties the user folder of all that a phone would lose with the app.</summary>
internal static class UserFolderWipe
{
    /// <summary>The local server, the games of other servers, the store's records and the program's own lock.</summary>
    private static readonly string[] Spared =
        ["server", "servers", StoreLedger.FileName, StoreLedger.FileName + Files.CopyEnding, "running.lock"];

    /// <summary>Links are removed, never followed.</summary>
    public static void Empty(string path)
    {
        var folder = new DirectoryInfo(path);
        if (!folder.Exists) return;
        if (IsTooWide(folder))
        {
            Log.Error($"{folder.FullName} holds more than the game's files, and is not emptied.");
            return;
        }

        foreach (var entry in folder.GetFileSystemInfos().Where(entry => !Spared.Contains(entry.Name)))
        {
            if (entry is DirectoryInfo { LinkTarget: null } inner) inner.Delete(recursive: true);
            else entry.Delete();
        }
    }

    /// <summary>A root, the home folder, or one that the home folder lies in.</summary>
    public static bool IsTooWide(DirectoryInfo folder)
    {
        var real = folder.ResolveLinkTarget(returnFinalTarget: true)?.FullName ?? folder.FullName;
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        return real == Path.GetPathRoot(real)
            || (home != "" && Path.GetRelativePath(real, home) is var way
                && !way.StartsWith("..") && !Path.IsPathRooted(way));
    }
}
