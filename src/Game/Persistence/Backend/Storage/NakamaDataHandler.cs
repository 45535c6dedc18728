using Game.Util.MobileNotification.Interface;
using NakamaHttp;
using Zentar.Nakama.Server;
using Zentar.Nakama.Storage;
using static Zentar.Nakama.Storage.NakamaStorageResult;

namespace Grimhold.Persistence;

/// <summary>Turns loads and saves of containers into batches of documents for the storage.</summary>
public sealed class NakamaDataHandler : ICloudDataHandler, INakamaStorageMergeHandler
{
    private static readonly TimeSpan LoadLimit = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan SaveLimit = TimeSpan.FromSeconds(10);

    /// <summary>What each container was last loaded from or saved as. The cloud gets it without serialising.</summary>
    private readonly Dictionary<string, Lazy<string>> _documents = [];

    /// <summary>The cloud copies of the load that differ from the local ones.</summary>
    private readonly Dictionary<string, string> _spareCopies = [];

    /// <summary>What stays on the device when another save takes the place of this one.</summary>
    private List<DataContainer> _deviceRecords = [];

    private NakamaStorage? _nakamaStorage;

    public FileState LoadState { get; private set; }

    private NakamaStorage Storage => _nakamaStorage ?? throw new InvalidOperationException("Not initialized");

    public void Initialize(NakamaServer server)
    {
        _nakamaStorage = new NakamaStorage();
        _nakamaStorage.LocalSaveReplaced += ReplaceRemains;
        _nakamaStorage.Init(server, this);
    }

    public async Task PopulateAsync(
        IReadOnlyList<DataContainer> containers, ConflictResolutionType resolutionType, bool forceSync)
    {
        _deviceRecords = [.. containers.Where(container => container.SyncWithRemote && !GoesWithSave(container))];
        var requests = containers.Select(RequestTo).ToList();
        using var limit = new CancellationTokenSource(LoadLimit, Time.Real);
        var result = await Storage.ReadBatched(requests, forceSync, GetMergeType(resolutionType), limit.Token);
        ThrowOnConflict(result, resolutionType);
        if (result is not ReadSuccess read) return;

        foreach (var (container, document) in containers.Zip(read.Objects))
            Log.Guard(() => Populate(container, document), document.DataKey);
    }

    public async Task<bool> SaveAsync(
        IReadOnlyList<DataContainer> containers, ConflictResolutionType resolutionType, bool forceSync, bool localOnly)
    {
        var (requests, isWhole) = (new List<NakamaStorageWriteRequest>(), true);
        foreach (var container in containers.Where(container => container.NeedsSave(localOnly)))
        {
            if (Log.Guard(() => requests.Add(RequestFor(container)), KeyOf(container))) continue;

            container.OnSaveSkipped();
            isWhole = false;
        }

        using var limit = new CancellationTokenSource(SaveLimit, Time.Real);
        var mergeType = GetMergeType(resolutionType);
        var result = await Storage.WriteBatched(requests, forceSync, localOnly, mergeType, limit.Token);
        ThrowOnConflict(result, resolutionType);
        return isWhole && result is WriteSuccess(RemoteWriteSuccess: true);
    }

    public async Task<T?> ReadFromCloud<T>() where T : DataContainer
    {
        try
        {
            return await ReadFromCloudWithClient<T>(null);
        }
        catch (Exception error)
        {
            NakamaLog.LogWarning($"The cloud's {typeof(T).Name} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Null only if that account has no copy. A failure is thrown: it must not be mistaken for "no save".
    /// </summary>
    public async Task<T?> ReadFromCloudWithClient<T>(NakamaHttpClient? client) where T : DataContainer =>
        await Storage.ReadFromCloudDirect(typeof(T), client) is { Length: > 0 } document
            ? Json.Read<T>(document)
            : null;

    public Task<bool> InheritFromCloud() => InheritFromCloudWithClient(null);

    /// <summary>The same from the account of that client.</summary>
    public async Task<bool> InheritFromCloudWithClient(NakamaHttpClient? client)
    {
        using var limit = new CancellationTokenSource(LoadLimit, Time.Real);
        try
        {
            var reads = _deviceRecords.Select(record => Storage.ReadFromCloudDirect(record.GetType(), client));
            var documents = await Task.WhenAll(reads).WithExternalToken(limit.Token);
            foreach (var (record, document) in _deviceRecords.Zip(documents))
            {
                if (!string.IsNullOrEmpty(document)) Inherit(record, document);
            }

            // The other save may be gone a moment later.
            await SaveAsync(_deviceRecords, ConflictResolutionType.None, forceSync: false, localOnly: true);
            return true;
        }
        catch (Exception error)
        {
            NakamaLog.LogWarning("The save that is given up cannot be read: " + error.Message);
            return false;
        }
    }

    public bool TryReplaceDocument(DataContainer container)
    {
        // Without another copy, what was loaded is worth more than an empty container.
        var key = KeyOf(container);
        if (!_spareCopies.ContainsKey(key)) return false;

        Storage.KeepAside(key);
        return Recover(container);
    }

    public void ReleaseLocalSave() => Storage.ReleaseLocalSave();

    public void DeleteLocalData() => Storage.DeleteLocalData();

    /// <summary>Two saves are never mixed: one of them is kept whole.</summary>
    public string Merge(Type dataType, string dataA, string dataB) => throw new NotImplementedException();

    private static NakamaStorageReadRequest RequestTo(DataContainer container) =>
        new(KeyOf(container), container.SyncWithRemote)
        {
            GoesWithSave = GoesWithSave(container),
            GiveWay = container.GiveWay,
        };

    private static bool GoesWithSave(DataContainer container) =>
        SaveTable.LossesOfRecord(KeyOf(container)).HasFlag(SaveLoss.OtherSave);

    /// <summary>What else there is of the replaced game goes with its documents.</summary>
    private static void ReplaceRemains(IReadOnlyList<NakamaStorageObject> documents)
    {
        INotificationHandler.Instance.ClearAll();
        var copy = documents.FirstOrDefault(document => document.DataKey == nameof(PreferencesData))?.Value;
        (copy is null ? new PreferencesData() : Json.Read<PreferencesData>(copy)).Unpack();
    }

    private static string KeyOf(DataContainer container) => NakamaStorage.GetDataKey(container.GetType());

    private static void Inherit(DataContainer record, string document)
    {
        var own = Json.Write(record);
        var sum = record.GiveWay(document, own);
        if (sum == own) return;

        SavedDocument.Fill(record, sum);
        record.OnLoaded();
        record.SetDirty();
        AdsController.instance.FollowRecords();
    }

    private static NakamaStorageMergeType GetMergeType(ConflictResolutionType resolutionType) => resolutionType switch
    {
        ConflictResolutionType.Local => NakamaStorageMergeType.Local,
        ConflictResolutionType.Remote => NakamaStorageMergeType.Remote,
        _ => NakamaStorageMergeType.None,
    };

    private static void ThrowOnConflict(NakamaStorageResult result, ConflictResolutionType resolutionType)
    {
        if (result is VersionMismatch && resolutionType == ConflictResolutionType.Exception)
            throw new RemoteDataConflictException("Another device has saved to the cloud.");
    }

    private NakamaStorageWriteRequest RequestFor(DataContainer container)
    {
        var key = KeyOf(container);
        var isOnDisk = !container.IsLocalMarkedDirty && _documents.ContainsKey(key);
        var before = _documents.GetValueOrDefault(key);
        if (!isOnDisk) _documents[key] = container.ToDocument();
        return new(key, container.SyncWithRemote, _documents[key], container.IsPublicRead, isOnDisk)
        {
            Before = before,
        };
    }

    private void Populate(DataContainer container, NakamaStorageObject document)
    {
        var key = document.DataKey;
        if (document.CloudValue is { } spare && spare != document.Value) _spareCopies[key] = spare;

        if (document.Value is null)
        {
            // A missing file stays empty: it was deleted on purpose.
            if (document.LocalState == FileState.Damaged) Recover(container);
        }
        else if (TryFill(container, document.Value))
        {
            if (document.LocalState is FileState.Damaged or FileState.Restored) Note(FileState.Restored);

            // Dirty markers do not outlive a run, so this is how offline progress reaches the cloud.
            if (container.SyncWithRemote && document.Value != document.CloudValue) container.SetCloudDirty();
        }
        else
        {
            Storage.KeepAside(key);
            Recover(container);
        }
    }

    /// <summary>Takes the cloud's copy in place of a damaged document.</summary>
    private bool Recover(DataContainer container)
    {
        var key = KeyOf(container);
        var isRestored = _spareCopies.Remove(key, out var spare) && TryFill(container, spare);
        Note(isRestored ? FileState.Restored : FileState.Damaged);

        // If the cloud was out of reach, an empty container must not replace its copy without asking.
        if (isRestored) container.SetDirty();
        else Storage.ForgetVersion(key);
        return isRestored;
    }

    private bool TryFill(DataContainer container, string document)
    {
        try
        {
            SavedDocument.Fill(container, document);
            _documents[KeyOf(container)] = new(document);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"{KeyOf(container)}: Json parse error: {error.Message}");
            return false;
        }
    }

    private void Note(FileState state)
    {
        if (LoadState != FileState.Damaged) LoadState = state;
    }
}
