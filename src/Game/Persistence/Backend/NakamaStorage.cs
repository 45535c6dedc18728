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
    /// Writes documents by their keys in the background. A crash leaves all of them old or all new: a wallet that has
    /// paid never stands beside a room that is still closed.
    /// </summary>
    public async Task WriteToLocal(IReadOnlyDictionary<string, string> documents)
    {
        await Files.WriteSetAsync(Folder, documents.ToDictionary(
            pair => NameOf(pair.Key), pair => Convert.ToBase64String(Encoding.UTF8.GetBytes(pair.Value))));
        foreach (var key in documents.Keys) NakamaLog.LogInfo("Saved to local: " + key);
    }

    /// <summary>To be called before anything is read.</summary>
    public void FinishInterruptedWrite() => Files.FinishSet(Folder);

    /// <summary>Moves an unusable document to where the next save does not replace it.</summary>
    public void KeepAside(string key) => Files.KeepAside(FileOf(key));

    public void DeleteLocalData()
    {
        Files.FinishWrites();
        var path = Files.PathOf(Folder);
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }

    private static string NameOf(string key) => $"{key}.data";

    private string FileOf(string key) => $"{Folder}/{NameOf(key)}";
}
