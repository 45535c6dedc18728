/*
 * Stores or loads a single document by its type. A write goes through WriteBatched as a batch of
 * one, and a mismatch leads on to ReadOne, which merges the cloud's copy into the local file and
 * takes over its version. The merged document is not uploaded here; that is left to a later write.
 */
using Zentar.Nakama.Server;
using static Zentar.Nakama.Storage.NakamaStorageResult;

namespace Zentar.Nakama.Storage;

// One document at a time, with the merge handler deciding a mismatch. The save system itself uses batches only.
public sealed partial class NakamaStorage
{
    /// <summary>Calls back when the document is stored, but not after a cloud write that failed.</summary>
    public void Write(Type dataType, string value, Action? onComplete, bool forceSync) =>
        WriteOne(dataType, value, onComplete, forceSync).Forget();

    /// <summary>Always calls back, with the local document if the cloud cannot be asked.</summary>
    public void Read(Type dataType, Action<string?> onComplete, bool forceSync) =>
        ReadOne(dataType, onComplete, forceSync).Forget();

    private async Task WriteOne(Type dataType, string value, Action? onComplete, bool forceSync)
    {
        var key = GetDataKey(dataType);
        var result = await WriteBatched(
            [new(key, true, new(value))], forceSync, localOnly: false, NakamaStorageMergeType.None,
            CancellationToken.None);

        if (result is WriteSuccess(true)) NakamaLog.LogInfo("Saved to cloud: " + key);
        // Unforced, so within the read cooldown nothing is fetched and the local file stays
        // unmerged.
        if (result is VersionMismatch) await ReadOne(dataType, _ => { }, forceSync: false);
        if (result is not Fail) onComplete?.Invoke();
    }

    private async Task ReadOne(Type dataType, Action<string?> onComplete, bool forceSync)
    {
        var key = GetDataKey(dataType);
        // Null for a closed gate, a failed fetch or a missing object; the local document is then
        // returned as it is.
        var remote = CanReadFromCloud(key, forceSync) ? await FetchOne(key) : null;
        var document = _local.Read(key).Value;
        if (remote is not null && remote.Version != LastSeenVersion(key))
        {
            NakamaLog.LogWarning("Version Mismatch!: " + key);
            // An empty cloud value leaves the local document alone, and without a local one the
            // cloud's is taken unmerged.
            if (!string.IsNullOrEmpty(remote.Value))
                document = document is null ? remote.Value : _mergeHandler.Merge(dataType, document, remote.Value);

            if (document is not null)
                await _local.Write(new Dictionary<string, Lazy<string>> { [key] = new(document) });
            // Stored after the file: if that write throws, the old version remains and the next
            // fetch finds the mismatch again.
            SetLastSeenVersion(key, remote.Version);
        }

        onComplete(document);
    }

    private async Task<NakamaStorageRemoteObject?> FetchOne(string key)
    {
        _lastCloudReadTimestamps[key] = TrustedTime.Timestamp;
        try
        {
            var remote = (await ReadFromCloudBatchedDirect([new(key, true)], _nakama)).FirstOrDefault();
            if (remote is not null) NakamaLog.LogInfo("Received: " + key);
            return remote;
        }
        catch (Exception error)
        {
            ReportFailedRead($"Failed to read object. {key} Reason: ", error);
            return null;
        }
    }
}
