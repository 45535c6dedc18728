namespace Grimhold.Desktop;

/// <summary>Keeps a second copy of the program out of a user folder, where each would save over the other.</summary>
internal static class FolderClaim
{
    private const string FileName = "running.lock";
    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>The claim lasts until it is disposed or the program ends, in whatever way.</summary>
    /// <returns>Null for a folder that cannot be written: the game runs and says so when a save fails.</returns>
    /// <exception cref="CannotGoOnException">Another copy holds the folder.</exception>
    public static IDisposable? Take(string folder)
    {
        var path = Path.Combine(folder, FileName);
        try
        {
            // The name of the save folder inside it is the device's credential.
            if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
            else Directory.CreateDirectory(folder, OwnerOnly);

            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(path))
        {
            throw new CannotGoOnException($"Grimhold is already running with the saved game in {folder}.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
