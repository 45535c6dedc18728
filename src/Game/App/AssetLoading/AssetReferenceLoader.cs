namespace Util.Addressable;

/// <summary>The key of any asset, such as a sprite or a piece of music.</summary>
public class AssetReferenceLoader<T>(string assetRef) : AssetReference<T> where T : class
{
    public string AssetRef { get; set; } = assetRef;

    /// <summary>For tools and checks: the asset without holding it, or null for a wrong key.</summary>
    public T? EditorAsset => Assets.TryGet<T>(AssetRef, out var asset) ? asset : null;

    public T? LoadAsset() => Acquire();

    public Task<T?> LoadAssetAsync(CancellationToken token = default) => AcquireAsync(token);

    public void ReleaseAsset() => GiveBack();

    protected override T? Fetch() => Assets.Load<T>(AssetRef, this);

    protected override void Drop(T asset) => Assets.Release<T>(AssetRef, this);
}
