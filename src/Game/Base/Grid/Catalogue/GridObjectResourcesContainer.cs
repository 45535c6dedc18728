using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Base;

/// <summary>Everything that a grid is shown and built with.</summary>
public sealed class GridObjectResourcesContainer : DataAsset, IGridObjectPrefabProvider
{
    public const string Key = "GridResourcesContainer";

    /// <summary>One template serves all grids, since all have square tiles.</summary>
    public GridInputReceiver gridInputReceiver = null!;

    public GridTileView gridTileView = null!;

    /// <summary>In the order of the menu.</summary>
    public AssetProvider<GridObjectAssetData> gridObjects = new();

    public List<SceneObject> gravestoneViews = [];

    /// <summary>How the card of each rarity looks.</summary>
    public Dictionary<CardRarity, CardRarityEffectData> RarityMapData = [];

    public IReadOnlyList<IGridObjectAssetData> ObjectAssets => gridObjects.Assets;

    public bool TryGetObjectAssetData(string id, [NotNullWhen(true)] out GridObjectAssetData? assetData) =>
        gridObjects.TryGetAsset(id, out assetData);

    public bool TryGetPrefab(string id, [NotNullWhen(true)] out SceneObject? template) =>
        (template = TryGetObjectAssetData(id, out var asset) ? asset.ObjectPrefab : null) is not null;

    public bool TryGetPreviewPrefab(string id, [NotNullWhen(true)] out SceneObject? template) =>
        (template = TryGetObjectAssetData(id, out var asset) ? asset.PreviewPrefab : null) is not null;
}
