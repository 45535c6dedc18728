using Zentar.Nakama.Storage;

namespace Grimhold.Persistence;

/// <summary>Stand-in for the cloud data handler: it does the local half and never reaches the cloud.</summary>
public sealed class NakamaDataHandler(NakamaStorage storage) : ICloudDataHandler
{
    public Task PopulateAsync(
        IReadOnlyList<DataContainer> containers, ConflictResolutionType resolutionType, bool forceSync)
    {
        foreach (var container in containers) Log.Guard(Populate, container, KeyOf(container));
        return Task.CompletedTask;
    }

    public async Task<bool> SaveAsync(
        IReadOnlyList<DataContainer> containers, ConflictResolutionType resolutionType, bool forceSync, bool localOnly)
    {
        // Without a cloud, a container whose file is up to date has nothing to gain from being written again.
        var documents = new Dictionary<string, string>();
        foreach (var container in containers.Where(container => container.IsLocalMarkedDirty))
            Log.Guard(() => documents[KeyOf(container)] = Json.Write(container), KeyOf(container));

        if (documents.Count > 0) await storage.WriteToLocal(documents);
        return false;
    }

    public Task<T?> ReadFromCloud<T>() where T : DataContainer => Task.FromResult<T?>(null);

    public void DeleteLocalData() => storage.DeleteLocalData();

    private static string KeyOf(DataContainer container) => NakamaStorage.GetDataKey(container.GetType());

    private void Populate(DataContainer container)
    {
        var key = KeyOf(container);
        if (storage.ReadFromLocal(key).Value is not { Length: > 0 } document) return;

        try
        {
            Json.Fill(container, document, JsonLists.Replace);
        }
        catch (Exception error)
        {
            Log.Error($"{key}: Json parse error: {error.Message}");
            storage.KeepAside(key);
        }
    }
}
