namespace HelperSystems.AddressableAssetLoading;

/// <summary>An entry of a keyed container: the key by which the game asks, and the reference behind it.</summary>
public abstract class ReferencePair<T> where T : class
{
    public virtual string Identifier { get; set; } = "";

    internal abstract AssetReference<T> Reference { get; }
}

/// <summary>An entry for any asset.</summary>
public abstract class AssetPair<TAsset> : ReferencePair<TAsset> where TAsset : class
{
    public AssetReferenceLoader<TAsset> AssetReferenceLoader { get; set; } = null!;

    internal override AssetReference<TAsset> Reference => AssetReferenceLoader;

    public void Construct(string identifier, AssetReferenceLoader<TAsset> assetReference) =>
        (Identifier, AssetReferenceLoader) = (identifier, assetReference);
}

/// <summary>An entry for a template.</summary>
public abstract class PrefabPair<TPrefab> : ReferencePair<TPrefab> where TPrefab : SceneComponent
{
    public PrefabReference<TPrefab> PrefabReference { get; set; } = null!;

    internal override AssetReference<TPrefab> Reference => PrefabReference;

    public void Construct(string identifier, PrefabReference<TPrefab> prefabReference) =>
        (Identifier, PrefabReference) = (identifier, prefabReference);
}

/// <summary>An entry for a data asset.</summary>
public abstract class ScriptableAssetPair<TAsset> : ReferencePair<TAsset> where TAsset : class
{
    public ScriptableObjectReference<TAsset> PrefabReference { get; set; } = null!;

    internal override AssetReference<TAsset> Reference => PrefabReference;

    public void Construct(string identifier, ScriptableObjectReference<TAsset> prefabReference) =>
        (Identifier, PrefabReference) = (identifier, prefabReference);
}

/// <summary>An asset under a string key.</summary>
public sealed class StringAssetPair<TAsset> : AssetPair<TAsset> where TAsset : class;

/// <summary>A template under a string key.</summary>
public sealed class StringPrefabPair<TPrefab> : PrefabPair<TPrefab> where TPrefab : SceneComponent;

/// <summary>A data asset under a string key.</summary>
public sealed class StringScriptableAssetPair<TAsset> : ScriptableAssetPair<TAsset> where TAsset : class;
