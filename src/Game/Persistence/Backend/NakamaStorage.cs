using System.Text;
using Zentar.Nakama.Server;

namespace Zentar.Nakama.Storage;

/// <summary>The local copies of the save documents: Base64 files in a folder named after the device.</summary>
public sealed class NakamaStorage(NakamaServer nakama)
{
    public const string LocalDataFolderPrefix = "NakamaLocal_";

    private static readonly UTF8Encoding StrictUtf8 = new(false, throwOnInvalidBytes: true);

    private string Folder => LocalDataFolderPrefix + nakama.DeviceID;

    public static string GetDataKey(Type type) => type.Name;

    /// <summary>The device id under which the newest local save lies, if there is one.</summary>
    public static string? FindDeviceOfLatestSave()
    {
        var userFolder = new DirectoryInfo(Files.UserFolder);
        if (!userFolder.Exists) return null;

        var latest = userFolder.EnumerateDirectories(LocalDataFolderPrefix + "?*").MaxBy(save => save.LastWriteTimeUtc);
        return latest?.Name[LocalDataFolderPrefix.Length..];
    }

    /// <summary>A file that cannot be decoded is kept aside and reported as damaged.</summary>
    public FileResult<string> ReadFromLocal(string key)
    {
        NakamaLog.LogInfo("Reading from local: " + key);
        return Files.Read(FileOf(key), text => StrictUtf8.GetString(Convert.FromBase64String(text)));
    }

    /// <summary>
    /// Writes documents by their keys in the background, and the preferences with them. A crash leaves all old or all
    /// new: a wallet that has paid never stands beside a room that is still closed, or an upgrade that is missing.
    /// </summary>
    public async Task WriteToLocal(IReadOnlyDictionary<string, string> documents)
    {
        await Prefs.FlushTogetherWith(documents.ToDictionary(
            pair => FileOf(pair.Key), pair => Convert.ToBase64String(Encoding.UTF8.GetBytes(pair.Value))));
        foreach (var key in documents.Keys) NakamaLog.LogInfo("Saved to local: " + key);
    }

    /// <summary>Moves an unusable document to where the next save does not replace it.</summary>
    public void KeepAside(string key) => Files.KeepAside(FileOf(key));

    public void DeleteLocalData()
    {
        Files.FinishSet();
        var path = Files.PathOf(Folder);
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }

    private string FileOf(string key) => $"{Folder}/{key}.data";
}
