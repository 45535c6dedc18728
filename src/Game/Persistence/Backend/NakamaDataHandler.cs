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
        await Task.WhenAll(containers.Where(container => container.IsLocalMarkedDirty).Select(Write));
        return false;
    }

    public Task<T?> ReadFromCloud<T>() where T : DataContainer => Task.FromResult<T?>(null);

    public void DeleteLocalData() => storage.DeleteLocalData();

    private static string KeyOf(DataContainer container) => NakamaStorage.GetDataKey(container.GetType());

    private async Task Write(DataContainer container) =>
        await storage.WriteToLocal(KeyOf(container), Json.Write(container));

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
