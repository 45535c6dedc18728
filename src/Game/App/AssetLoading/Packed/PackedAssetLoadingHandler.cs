namespace HelperSystems.AddressableAssetLoading;

/// <summary>Design data that is loaded as a whole before the services that need it start.</summary>
public interface IPackedAsset : IRequireInit, IDataMarker
{
    bool IsLoaded { get; }

    Task Load(CancellationToken token);

    void Release();
}

/// <summary>A packed asset that is one object.</summary>
public interface IPackedAsset<out T> : IPackedAsset
{
    T? Asset { get; }
}

/// <summary>A service that waits for the packed assets of its container.</summary>
public interface IInitializableAfterAssets : IInitializableAfter<PackedAssetLoadingHandler>;

/// <summary>Loads the packed assets of its container at the start, and releases them at the end.</summary>
public sealed class PackedAssetLoadingHandler([Inject(Local = true)] IPackedAsset[] packedAssets)
    : IInitializable, IRequireInit, IDisposable
{
    private readonly CancellationTokenSource _lifeTimeCts = new();
    private Task[]? _loads;

    /// <summary>Every load has ended, successfully or not.</summary>
    public bool InitFinished => _loads is not null && Array.TrueForAll(_loads, static load => load.IsCompleted);

    public void Initialize()
    {
        _loads = [.. packedAssets.Where(asset => !asset.IsLoaded).Select(asset => asset.Load(_lifeTimeCts.Token))];
        foreach (var load in _loads) load.Forget(this);
    }

    public void Dispose()
    {
        foreach (var asset in packedAssets) asset.Release();
        _lifeTimeCts.Cancel();
    }
}
