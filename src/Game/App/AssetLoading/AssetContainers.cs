namespace HelperSystems.AddressableAssetLoading;

/// <summary>A keyed container with methods named for assets.</summary>
[Shared]
public abstract class KeyedAssets<TPair, TAsset>(string kind) : KeyedContainer<TPair, TAsset>(kind), IDataMarker
    where TPair : ReferencePair<TAsset> where TAsset : class
{
    public IReadOnlyList<TPair> Assets => Pairs;

    public TAsset? GetAsset(object requester, string type) => Get(requester, type);

    public Task<TAsset?> GetAssetAsync(object requester, string type, CancellationToken token = default) =>
        GetAsync(requester, type, token);

    public void ReleaseAsset(object requester, string type) => Release(requester, type);
}

/// <summary>A catalogue of sprites, sounds or other assets.</summary>
public abstract class AssetReferenceContainer<TPair, TAsset>() : KeyedAssets<TPair, TAsset>("asset")
    where TPair : AssetPair<TAsset>, new() where TAsset : class
{
    /// <summary>For content: the asset registered under <paramref name="key"/> matches an identifier.</summary>
    public void Add(string identifier, string key) =>
        Add(new TPair().Chain(pair => pair.Construct(identifier, new(key))));
}

/// <summary>A catalogue of data assets.</summary>
public abstract class ScriptableAssetReferenceContainer<TPair, TAsset>() : KeyedAssets<TPair, TAsset>("prefab")
    where TPair : ScriptableAssetPair<TAsset>, new() where TAsset : class
{
    /// <summary>For content: the asset registered under <paramref name="key"/> matches an identifier.</summary>
    public void Add(string identifier, string key) =>
        Add(new TPair().Chain(pair => pair.Construct(identifier, new(key))));
}
