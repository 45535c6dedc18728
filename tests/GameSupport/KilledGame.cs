namespace Grimhold.Tests;

/// <summary>
/// A killed program leaves only what is on the disk at that moment. This copies the user folder whenever it has changed,
/// for a test to start the game again from each copy.
/// </summary>
public sealed class KilledGame : IDisposable
{
    private readonly DirectoryInfo _copies = Directory.CreateTempSubdirectory("grimhold-kills");
    private readonly List<string> _folders = [];
    private string _lastSeen = "";

    /// <summary>The user folders that the kills have left, in order.</summary>
    public IReadOnlyList<string> Folders => _folders;

    public void Dispose() => _copies.Delete(recursive: true);

    /// <summary>Kills the game after each frame of so many seconds.</summary>
    public void KillDuring(Stage stage, double seconds)
    {
        var end = Time.Real.Seconds + seconds;
        stage.RunUntil(() => KillNow(stage) && Time.Real.Seconds >= end, limit: seconds + 10);
    }

    /// <summary>Closes the window now and then in so many seconds, which saves more than a kill leaves.</summary>
    public void CloseDuring(Stage stage, double seconds)
    {
        var end = Time.Real.Seconds + seconds;
        for (; Time.Real.Seconds < end; stage.Run(0.3))
        {
            stage.Suspend(TimeSpan.Zero);
            KillNow(stage);
        }
    }

    /// <summary>Always true, for a test that steps.</summary>
    public bool KillNow(Stage stage)
    {
        Files.FinishWrites();
        var files = Directory.GetFiles(stage.UserFolder, "*", SearchOption.AllDirectories).Order().ToArray();
        var seen = string.Concat(files.Select(File.ReadAllText));
        if (seen == _lastSeen) return true;

        _lastSeen = seen;
        _folders.Add(Path.Combine(_copies.FullName, _folders.Count.ToString()));
        foreach (var file in files)
        {
            var copy = Path.Combine(_folders[^1], Path.GetRelativePath(stage.UserFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        return true;
    }
}
