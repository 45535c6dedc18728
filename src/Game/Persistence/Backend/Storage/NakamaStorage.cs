using NakamaHttp;
using Zentar.Nakama.Server;
using static Zentar.Nakama.Storage.NakamaStorageResult;

namespace Zentar.Nakama.Storage;

/// <summary>
/// Keeps each save document in a local file and in a cloud object. It remembers the version that it saw last of each,
/// and so notices when another device has written.
/// </summary>
public sealed partial class NakamaStorage
{
    public const string CollectionName = "PlayerData";
    public const string LocalDataFolderPrefix = "NakamaLocal_";
    public const string LastSeenDataVersionsPrefix = "NakamaLastSeenCloudVersions_";
    public const int WriteToCloudCooldownInSeconds = 15;
    public const int ReadFromCloudCooldownInSeconds = 15;

    private readonly Dictionary<string, long> _lastCloudWriteTimestamps = [];
    private readonly Dictionary<string, long> _lastCloudReadTimestamps = [];
    private NakamaServer _nakama = null!;
    private INakamaStorageMergeHandler _mergeHandler = null!;
    private LocalSaveFolder _local = null!;

    public static string GetDataKey(Type type) => type.Name;

    /// <summary>A plain read that touches neither files nor versions. Any failure is thrown.</summary>
    public static async Task<List<NakamaStorageRemoteObject>> ReadFromCloudBatchedDirect(
        IEnumerable<NakamaStorageReadRequest> requests, NakamaServer server, NakamaHttpClient? client = null)
    {
        client ??= server.Client;
        var ids = requests.Select(request =>
            new ReadStorageObjectId(CollectionName, request.DataKey, request.UserId ?? client.Session?.UserId));
        var response = await client.ReadStorageObjectsAsync(new ReadStorageObjectsRequest([.. ids]));
        return response.Objects?.ConvertAll(stored => new NakamaStorageRemoteObject(stored)) ?? [];
    }

    public void Init(
        NakamaServer nakama, INakamaStorageMergeHandler mergeHandler,
        INakamaStorageEncryptionHandler? encryptionHandler = null)
    {
        (_nakama, _mergeHandler) = (nakama, mergeHandler);
        _local = new LocalSaveFolder(nakama.DeviceId, encryptionHandler ?? new NakamaStorageBase64EncryptionHandler());
    }

    /// <summary>The cloud's copy for the user of a client, or null if he has none. A failure is thrown.</summary>
    public async Task<string?> ReadFromCloudDirect(Type dataType, NakamaHttpClient? client = null) =>
        (await ReadFromCloudBatchedDirect([new(GetDataKey(dataType), true)], _nakama, client)).FirstOrDefault()?.Value;

    /// <summary>
    /// Returns the local documents, after the cloud's have been merged into them. One changed version counts for the
    /// whole batch, so that the documents always come from one and the same game.
    /// </summary>
    public Task<NakamaStorageResult> ReadBatched(
        IReadOnlyList<NakamaStorageReadRequest> requests, bool forceSync, NakamaStorageMergeType mergeType,
        CancellationToken token) =>
        ReadBatched(_nakama.Client, requests, forceSync, mergeType, token);

    /// <summary>Writes the local files, and then all synced documents to the cloud if any of them may go.</summary>
    public async Task<NakamaStorageResult> WriteBatched(
        IReadOnlyList<NakamaStorageWriteRequest> requests, bool forceSync, bool localOnly,
        NakamaStorageMergeType mergeType, CancellationToken token)
    {
        // A merge meanwhile may replace the client, and these documents must never reach the other account.
        var client = _nakama.Client;
        var changed = requests.Where(r => !r.IsOnDisk).ToDictionary(r => r.DataKey, r => r.Value);
        if (changed.Count > 0) await _local.Write(changed);

        var synced = requests.Where(request => request.SyncWithRemote).ToList();
        if (localOnly || client != _nakama.Client || !synced.Exists(r => CanWriteToCloud(r.DataKey, forceSync)))
            return new WriteSuccess(false);

        var result = await WriteToCloudBatched(client, synced, token);
        if (result is not VersionMismatch || mergeType == NakamaStorageMergeType.None) return result;

        var merged = await ReadBatched(client, requests, forceSync: true, mergeType, token);
        return merged is ReadSuccess ? new WriteSuccess(false) : new Fail();
    }

    /// <summary>Moves an unusable local document to where the next save does not replace it.</summary>
    public void KeepAside(string key) => _local.KeepAside(key);

    /// <summary>The next access to the cloud's copy of this document counts as a mismatch.</summary>
    public void ForgetVersion(string key) => Prefs.Delete(VersionKey(key));

    public void DeleteLocalData() => LocalSaveFolder.DeleteAll();

    private async Task<NakamaStorageResult> ReadBatched(
        NakamaHttpClient client, IReadOnlyList<NakamaStorageReadRequest> requests, bool forceSync,
        NakamaStorageMergeType mergeType, CancellationToken token)
    {
        // A first start need not wait to learn that its new account is empty.
        var isEmpty = client?.Session is { Created: true } && _lastCloudWriteTimestamps.Count == 0;
        var synced = requests.Where(request => request.SyncWithRemote).ToList();
        var remote = !isEmpty && synced.Exists(request => CanReadFromCloud(request.DataKey, forceSync))
            ? await ReadFromCloudBatched(client!, synced, token)
            : [];

        // After a change of account or a logout, the files are no longer this connection's to change.
        if (client != _nakama.Client) return new Fail();

        var hasChanged = remote.Exists(stored => stored.Version != LastSeenVersion(stored.DataKey));
        if (hasChanged) NakamaLog.LogWarning("Version Mismatch!");
        if (hasChanged && mergeType == NakamaStorageMergeType.None) return new VersionMismatch(remote);

        var documents = requests.Select(request => ReadFromLocal(request.DataKey, remote)).ToList();
        return new ReadSuccess(hasChanged ? await Merge(documents, remote, mergeType) : documents);
    }

    private NakamaStorageObject ReadFromLocal(string key, List<NakamaStorageRemoteObject> remote)
    {
        var (state, value) = _local.Read(key);
        var cloudValue = remote.Find(stored => stored.DataKey == key)?.Value;
        return new(key, value) { LocalState = state, CloudValue = cloudValue is "" ? null : cloudValue };
    }

    private async Task<List<NakamaStorageObject>> Merge(
        List<NakamaStorageObject> local, List<NakamaStorageRemoteObject> remote, NakamaStorageMergeType mergeType)
    {
        var merged = local.ConvertAll(document => document with
        {
            Value = mergeType == NakamaStorageMergeType.Remote
                ? document.CloudValue ?? document.Value
                : document.Value ?? document.CloudValue,
        });
        var replaced = merged.Except(local).ToDictionary(document => document.DataKey, document => document.Value!);

        // The versions reach the disk in one set with the files.
        foreach (var stored in remote) SetLastSeenVersion(stored.DataKey, stored.Version);
        try
        {
            await _local.Write(replaced);
        }
        catch (IOException error)
        {
            // Under the new versions, the old files would be mistaken for the cloud's at the next start.
            NakamaLog.LogError(error.Message);
            foreach (var key in replaced.Keys) ForgetVersion(key);
        }

        return merged;
    }

    /// <summary>A failed read returns no objects.</summary>
    private async Task<List<NakamaStorageRemoteObject>> ReadFromCloudBatched(
        NakamaHttpClient client, List<NakamaStorageReadRequest> requests, CancellationToken token)
    {
        foreach (var request in requests) _lastCloudReadTimestamps[request.DataKey] = TrustedTime.Timestamp;
        try
        {
            var objects = await ReadFromCloudBatchedDirect(requests, _nakama, client).WithExternalToken(token);
            NakamaLog.LogInfo("Received objects");
            return objects;
        }
        catch (Exception error)
        {
            ReportFailedRead("Failed to read objects.  Reason: ", error);
            return [];
        }
    }

    private async Task<NakamaStorageResult> WriteToCloudBatched(
        NakamaHttpClient client, List<NakamaStorageWriteRequest> requests, CancellationToken token)
    {
        var objects = requests.ConvertAll(request =>
            new WriteStorageObject(CollectionName, request.DataKey, request.Value, LastSeenVersion(request.DataKey)));
        foreach (var request in requests) _lastCloudWriteTimestamps[request.DataKey] = TrustedTime.Timestamp;
        try
        {
            var response = await client.WriteStorageObjectsAsync(new(objects)).WithExternalToken(token);
            if (client != _nakama.Client) return new Fail();

            foreach (var ack in response.Acks ?? []) SetLastSeenVersion(ack.Key!, ack.Version);
            return new WriteSuccess(true);
        }
        catch (Exception error)
        {
            if (error is ApiResponseException refusal)
            {
                NakamaLog.LogWarning($"Failed to write. ApiEx ({refusal.GrpcStatusCode}): {refusal.Message}");
                _nakama.HandleException(refusal);
                if (refusal.GrpcStatusCode == GrpcStatusCode.INVALID_ARGUMENT) return new VersionMismatch(null);
            }

            NakamaLog.LogError("Failed to write. " + error.Message);
            return new Fail();
        }
    }

    private void ReportFailedRead(string prefix, Exception error)
    {
        NakamaLog.LogError(prefix + error.Message);
        if (error is not ApiResponseException refusal) return;

        NakamaLog.LogError("error code: " + refusal.GrpcStatusCode);
        _nakama.HandleException(refusal);
    }

    private bool CanWriteToCloud(string key, bool force) =>
        IsGateOpen(_lastCloudWriteTimestamps, key, force, WriteToCloudCooldownInSeconds);

    private bool CanReadFromCloud(string key, bool force) =>
        IsGateOpen(_lastCloudReadTimestamps, key, force, ReadFromCloudCooldownInSeconds);

    // A stamp in the future comes from a clock that has been corrected since, and does not block the request.
    private bool IsGateOpen(Dictionary<string, long> stamps, string key, bool force, int cooldown) =>
        _nakama.IsOnline && (force || !stamps.TryGetValue(key, out var stamp)
            || TrustedTime.Timestamp - stamp >= cooldown || TrustedTime.Timestamp < stamp - cooldown);

    private string LastSeenVersion(string key) => Prefs.GetString(VersionKey(key));

    private void SetLastSeenVersion(string key, string? version) => Prefs.SetString(VersionKey(key), version);

    private string VersionKey(string key) => $"{LastSeenDataVersionsPrefix}{key}_{_nakama.DeviceId}";
}
