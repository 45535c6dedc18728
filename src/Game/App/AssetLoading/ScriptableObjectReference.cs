namespace HelperSystems.AddressableAssetLoading;

/// <summary>The key of a data asset.</summary>
public sealed class ScriptableObjectReference<T>(string assetRef) : AssetReference<T> where T : class
{
    public string AssetRef { get; set; } = assetRef;

    /// <summary>For callers that know that the asset has been loaded.</summary>
    public T? Asset
    {
        get
        {
            if (IsLoaded) return Loaded;

            Log.Error("Couldn't return asset, reference is not yet loaded!");
            return null;
        }
    }

    /// <summary>For tools and checks: the asset without holding it, or null for a wrong key.</summary>
    public T? EditorAsset => Assets.TryGet<T>(AssetRef, out var asset) ? asset : null;

    public bool IsAllLoadingFinished() => Loaded is not null;

    public T? Load() => Acquire();

    public Task<T?> LoadAsync(CancellationToken token = default) => AcquireAsync(token);

    public void Release() => GiveBack();

    protected override T? Fetch() => Assets.Load<T>(AssetRef, this);

    protected override void Drop(T asset) => Assets.Release<T>(AssetRef, this);
}
