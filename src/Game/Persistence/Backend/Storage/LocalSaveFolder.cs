using Zentar.Nakama.Server;

namespace Zentar.Nakama.Storage;

/// <summary>The local copies of the save documents: one file for each, in a folder named after the device.</summary>
internal sealed class LocalSaveFolder(string deviceId, INakamaStorageEncryptionHandler encryption)
{
    /// <summary>The ids under which a local save is stored, the newest first.</summary>
    public static List<string> FindDevices() =>
    [
        .. All().OrderByDescending(folder => folder.LastWriteTimeUtc)
            .Select(folder => folder.Name[NakamaStorage.LocalDataFolderPrefix.Length..]),
    ];

    /// <summary>Also those of earlier ids, since a device without a save would adopt one of them.</summary>
    public static void DeleteAll()
    {
        Files.FinishSet();
        foreach (var folder in All()) folder.Delete(recursive: true);
    }

    /// <summary>Copies the saves and the preferences into a folder that the game never reads.</summary>
    public static void CopyAside(string folderName)
    {
        Prefs.Flush();
        var names = All().SelectMany(folder => Files.List(folder.Name)).Append(Prefs.FileName).Where(Files.Exists);
        foreach (var name in names)
        {
            var copy = Files.PathOf($"{folderName}/{name}");
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(Files.PathOf(name), copy, overwrite: true);
        }
    }

    public FileResult<string> Read(string key)
    {
        NakamaLog.LogInfo("Reading from local: " + key);
        return Files.ReadOrRestore(FileOf(key), text =>
            encryption.Decrypt(text) is { Length: > 0 } document ? document : throw new IOException("It is empty."));
    }

    /// <summary>
    /// Writes documents by their keys in the background, and the preferences with them. A crash leaves all old or all
    /// new: a payment is never saved without the room or the upgrade that it bought.
    /// </summary>
    public async Task Write(IReadOnlyDictionary<string, Lazy<string>> documents)
    {
        try
        {
            await Prefs.FlushTogetherWith(() =>
                documents.ToDictionary(pair => FileOf(pair.Key), pair => encryption.Encrypt(pair.Value.Value)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The message names the path, and so the device id.
            throw new IOException(error.Message.Replace(deviceId, NakamaLoginState.Shorten(deviceId)));
        }

        foreach (var key in documents.Keys) NakamaLog.LogInfo("Saved to local: " + key);
    }

    /// <summary>Moves an unusable document to where the next save does not replace it.</summary>
    public void KeepAside(string key) => Files.KeepAside(FileOf(key));

    private static DirectoryInfo[] All() => new DirectoryInfo(Files.UserFolder) is { Exists: true } userFolder
        ? userFolder.GetDirectories(NakamaStorage.LocalDataFolderPrefix + "?*")
        : [];

    private string FileOf(string key) => $"{NakamaStorage.LocalDataFolderPrefix}{deviceId}/{key}.data";
}
