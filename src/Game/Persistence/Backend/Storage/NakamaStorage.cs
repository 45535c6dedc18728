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

    /// <summary>Leaves a container as it is in a new game.</summary>
    private const string NewDocument = "{}";

    private readonly Dictionary<string, long> _lastCloudWriteTimestamps = [];
    private readonly Dictionary<string, long> _lastCloudReadTimestamps = [];

    /// <summary>All documents of this run that have a cloud copy.</summary>
    private readonly HashSet<string> _syncedKeys = [];

    private NakamaServer _nakama = null!;
    private INakamaStorageMergeHandler _mergeHandler = null!;
    private LocalSaveFolder _local = null!;
    private UploadLog _uploads = null!;

    /// <summary>Uploads are numbered, so that one which was overtaken by a later one can be told.</summary>
    private int _lastUpload;

    /// <summary>
    /// Raised when the cloud's save takes the place of the local one, with its documents. Changes to the preferences
    /// reach the disk together with them.
    /// </summary>
    public event Action<IReadOnlyList<NakamaStorageObject>>? LocalSaveReplaced;

    public static string GetDataKey(Type type) => type.Name;

    /// <summary>A plain read that touches neither files nor versions. Any failure is thrown.</summary>
    public static async Task<List<NakamaStorageRemoteObject>> ReadFromCloudBatchedDirect(
        IEnumerable<NakamaStorageReadRequest> requests, NakamaServer server, NakamaHttpClient? client = null)
    {
        client ??= server.Client;
        var ids = requests.Select(request =>
            new ReadStorageObjectId(CollectionName, request.DataKey, request.UserId ?? client.Session?.UserId));
        var response = await client.ReadStorageObjectsAsync(new ReadStorageObjectsRequest([.. ids]));
        return response.Objects?.ConvertAll(stored => new NakamaStorageRemoteObject(stored))
            ?? throw new FormatException("The response has no list of objects.");
    }

    public void Init(
        NakamaServer nakama, INakamaStorageMergeHandler mergeHandler,
        INakamaStorageEncryptionHandler? encryptionHandler = null)
    {
        (_nakama, _mergeHandler) = (nakama, mergeHandler);
        _local = new LocalSaveFolder(nakama.DeviceId, encryptionHandler ?? new NakamaStorageBase64EncryptionHandler());
        _uploads = new UploadLog(nakama.DeviceId, hasSave: LocalSaveFolder.FindDevices().Contains(nakama.DeviceId));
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
        // A merge meanwhile may replace the client, and these documents must never reach the other account. Nor may they
        // take the place of newer ones, if a closing window begins an upload while this one waits for a response.
        var client = _nakama.Client;
        var changed = requests.Where(r => !r.IsOnDisk).ToDictionary(r => r.DataKey, r => r.Document);
        var synced = requests.Where(request => request.SyncWithRemote).ToList();
        _syncedKeys.UnionWith(synced.Select(request => request.DataKey));

        var isUpload = !localOnly && synced.Exists(request => CanWriteToCloud(request.DataKey, forceSync));
        var isUnsure = _uploads.AwaitsResponse;
        var upload = isUpload ? ++_lastUpload : 0;
        if (isUpload) _uploads.NoteUpload();
        else if (synced.Exists(request => !request.IsUnchanged)) _uploads.NoteChanges();

        if (isUpload || changed.Count > 0) await _local.Write(changed);
        if (!isUpload || client != _nakama.Client) return new WriteSuccess(false);

        // An upload whose response was lost, or is still on its way, may have changed the versions.
        if (isUnsure) IsOwnUpload(await ReadFromCloudBatched(client, _syncedKeys, token));
        if (IsOvertaken()) return new Fail();

        var result = await WriteToCloudBatched(client, synced, token);
        if (result is Fail && !_nakama.IsUserAuthenticated)
        {
            // The session has run out, as it also does in a suspended game. A closing window has no later save.
            await Wait.Until(() => _nakama.IsUserAuthenticated || token.IsCancellationRequested);
            if (!IsOvertaken()) result = await WriteToCloudBatched(client, synced, token);
        }

        if (result is VersionMismatch)
        {
            // While nobody says whose change it is, the player is not bothered with it.
            var remote = await ReadFromCloudBatched(client, _syncedKeys, token);
            if (remote.Count == 0 || IsOvertaken()) return new Fail();
            if (IsOwnUpload(remote)) result = await WriteToCloudBatched(client, synced, token);
        }

        if (result is not VersionMismatch || mergeType == NakamaStorageMergeType.None) return result;

        var merged = await ReadBatched(client, requests, forceSync: true, mergeType, token);
        return merged is ReadSuccess ? new WriteSuccess(false) : new Fail();

        bool IsOvertaken() => client != _nakama.Client || upload != _lastUpload;
    }

    /// <summary>The player has given up the local save: the next load takes the cloud's, whatever is unsent.</summary>
    public void ReleaseLocalSave() => _uploads.Forget();

    /// <summary>Moves an unusable local document to where the next save does not replace it.</summary>
    public void KeepAside(string key) => _local.KeepAside(key);

    /// <summary>The next access to the cloud's copy of this document counts as a mismatch.</summary>
    public void ForgetVersion(string key)
    {
        Prefs.Delete(VersionKey(key));
        _uploads.Forget();
    }

    public void DeleteLocalData() => LocalSaveFolder.DeleteAll();

    private async Task<NakamaStorageResult> ReadBatched(
        NakamaHttpClient client, IReadOnlyList<NakamaStorageReadRequest> requests, bool forceSync,
        NakamaStorageMergeType mergeType, CancellationToken token)
    {
        // A first start need not wait to learn that its new account is empty.
        var isEmpty = client?.Session is { Created: true } && _lastCloudWriteTimestamps.Count == 0;
        var synced = requests.Where(request => request.SyncWithRemote).Select(request => request.DataKey).ToList();
        _syncedKeys.UnionWith(synced);
        List<NakamaStorageRemoteObject> remote = [];
        if (!isEmpty && synced.Exists(key => CanReadFromCloud(key, forceSync)))
        {
            foreach (var key in synced) _lastCloudReadTimestamps[key] = TrustedTime.Timestamp;
            remote = await ReadFromCloudBatched(client!, synced, token);
        }

        // After a change of account or a logout, the files are no longer this connection's to change.
        if (client != _nakama.Client) return new Fail();

        var hasChanged = remote.Exists(stored => stored.Version != LastSeenVersion(stored.DataKey));
        if (hasChanged) NakamaLog.LogWarning("Version Mismatch!");
        if (hasChanged && IsOwnUpload(remote)) hasChanged = false;
        if (hasChanged && mergeType == NakamaStorageMergeType.None) return new VersionMismatch(remote);

        // What was never uploaded is not thrown away unasked. The versions stay unknown, so the next upload is refused.
        if (mergeType == NakamaStorageMergeType.Remote && _uploads.IsLocalAhead(UploadsIn(remote))) hasChanged = false;

        var documents = requests.Select(request => ReadFromLocal(request.DataKey, remote)).ToList();
        if (!hasChanged) return new ReadSuccess(documents);

        var merged = mergeType == NakamaStorageMergeType.Remote
            ? documents.Zip(requests, TakeFromCloud).ToList()
            : documents.ConvertAll(document => document with { Value = document.Value ?? document.CloudValue });
        await Adopt(merged, replaced: documents, remote, mergeType);
        return new ReadSuccess(merged);
    }

    private NakamaStorageObject ReadFromLocal(string key, List<NakamaStorageRemoteObject> remote)
    {
        var (state, value) = _local.Read(key);
        var cloudValue = remote.Find(stored => stored.DataKey == key)?.Value;
        return new(key, value) { LocalState = state, CloudValue = cloudValue is "" ? null : cloudValue };
    }

    private static NakamaStorageObject TakeFromCloud(NakamaStorageObject local, NakamaStorageReadRequest request)
    {
        var (own, other) = (local.Value, local.CloudValue);
        if (own is null) return local with { Value = other };
        if (request.GoesWithSave) return local with { Value = other ?? NewDocument };

        return other is null ? local : local with { Value = request.GiveWay(own, other) };
    }

    /// <summary>Makes the merged documents the local save. The versions reach the disk in one set with them.</summary>
    private async Task Adopt(
        List<NakamaStorageObject> merged, List<NakamaStorageObject> replaced, List<NakamaStorageRemoteObject> remote,
        NakamaStorageMergeType mergeType)
    {
        var changed = merged.Except(replaced)
            .ToDictionary(document => document.DataKey, document => new Lazy<string>(document.Value!));
        foreach (var stored in remote) SetLastSeenVersion(stored.DataKey, stored.Version);
        _uploads.Settle(UploadsIn(remote), keepsLocal: mergeType == NakamaStorageMergeType.Local);
        if (mergeType == NakamaStorageMergeType.Remote) Log.GuardEach(LocalSaveReplaced, merged);
        try
        {
            await _local.Write(changed);
        }
        catch (IOException error)
        {
            // Under the new versions, the old files would be mistaken for the cloud's at the next start.
            NakamaLog.LogError(error.Message);
            foreach (var key in changed.Keys) ForgetVersion(key);
        }
    }
}
