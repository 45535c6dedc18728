/*
 * Adapts the shared load of AssetReference to a packed asset: Load leads to Fetch, which loads by
 * key and injects from the container, and Release leads to Drop.
 */
namespace Game.Loading.AssetLoading;

/// <summary>Loads one data asset and gives it the services of the container in which the loader is bound.</summary>
public sealed class ScriptableObjectAssetLoader<T>(string key) : AssetReference<T>, IPackedAsset<T> where T : class
{
    [Inject] private readonly Container _container = null!;

    /// <summary>
    /// IsLoaded is true as soon as a load is pending, so the asset itself is checked too.
    /// </summary>
    public bool InitFinished => IsLoaded && Loaded is not null;

    public T? Asset
    {
        get
        {
            if (!IsLoaded) Log.Error($"Trying to use {typeof(T).Name} before its loaded!");
            return Loaded;
        }
    }

    public Task Load(CancellationToken token) => AcquireAsync(token);

    public void Release() => GiveBack();

    protected override T? Fetch()
    {
        var asset = Assets.Load<T>(key, this);
        // The base class stores the asset only after this method returns, so Asset cannot show it
        // before its services are injected.
        if (asset is null || !Log.Guard(() => _container.Inject(asset), key)) return null;

        (asset as IPackedAsset)?.Load(CancellationToken.None).Forget(key);
        return asset;
    }

    protected override void Drop(T asset)
    {
        (asset as IPackedAsset)?.Release();
        Assets.Release<T>(key, this);
    }
}
