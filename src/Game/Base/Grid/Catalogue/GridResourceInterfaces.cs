using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Base;

/// <summary>The templates of objects as they are met in play.</summary>
public interface IGridObjectPrefabProvider
{
    IReadOnlyList<GridObjectAssetData> ObjectAssets { get; }

    bool TryGetObjectAssetData(string id, [NotNullWhen(true)] out GridObjectAssetData? assetData);

    bool TryGetPrefab(string id, [NotNullWhen(true)] out SceneObject? template);
}

/// <summary>The objects that the player may build, and the templates that he moves about.</summary>
public interface IGridObjectPreviewPrefabProvider
{
    event Action<GridObjectAssetData>? OnAssetAdded;

    IReadOnlyList<GridObjectAssetData> PreviewObjectAssets { get; }

    bool TryGetPreviewPrefab(string id, [NotNullWhen(true)] out SceneObject? template);
}

public interface IGridViewResourcesProvider
{
    GridTileView GetViewPrefab(IGrid grid);
}

public interface IGridInputResourcesProvider
{
    GridInputReceiver GetInputReceiverPrefab(IGrid grid);
}

public interface IOpponentGraveStonePrefabProvider
{
    IReadOnlyList<SceneObject> GraveStones { get; }
}
