namespace HelperSystems.AddressableAssetLoading;

/// <summary>The key of a template, returned as the component on its root object.</summary>
public sealed class PrefabReference<T>(string prefabRef) : AssetReference<T> where T : SceneComponent
{
    /// <summary>The key under which the template is registered as a <see cref="SceneObject"/>.</summary>
    public string PrefabRef { get; set; } = prefabRef;

    /// <summary>For tools and checks: the template without holding it, or null for a wrong key.</summary>
    public T? EditorAsset => Assets.TryGet<SceneObject>(PrefabRef, out var template) ? template.Get<T>() : null;

    public T? LoadPrefab() => Acquire();

    public Task<T?> LoadPrefabAsync(CancellationToken token = default) => AcquireAsync(token);

    public void ReleasePrefab() => GiveBack();

    protected override T? Fetch()
    {
        if (Assets.Load<SceneObject>(PrefabRef, this) is not { } template) return null;

        var prefab = template.Get<T>();
        if (prefab is null) Log.Error($"The template '{PrefabRef}' has no {typeof(T).Name}.");
        else Log.Info($"[Addressable] Loaded prefab {template.Name}!");
        return prefab;
    }

    protected override void Drop(T asset)
    {
        Log.Info($"[Addressable] Releasing prefab {asset.Object.Name}!");
        Assets.Release<SceneObject>(PrefabRef, this);
        Log.Info($"[Addressable] Released prefab {asset.Object.Name}!");
    }
}
