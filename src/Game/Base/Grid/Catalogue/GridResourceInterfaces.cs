using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Base;

/// <summary>An object as the menu offers it and the player moves it.</summary>
public interface IPreviewObjectAssetData : IIdentifiableData
{
    SceneObject? PreviewPrefab { get; }

    Sprite? PreviewSprite { get; }

    string CategoryName { get; }

    string Name { get; }

    bool HasThumbnail { get; }
}

/// <summary>An object as it appears in a raid.</summary>
public interface IGridObjectAssetData : IIdentifiableData
{
    SceneObject? ObjectPrefab { get; }
}

/// <summary>The templates of objects as they appear in a raid.</summary>
public interface IGridObjectPrefabProvider
{
    IReadOnlyList<IGridObjectAssetData> ObjectAssets { get; }

    bool TryGetObjectAssetData(string id, [NotNullWhen(true)] out GridObjectAssetData? assetData);

    bool TryGetPrefab(string id, [NotNullWhen(true)] out SceneObject? template);
}

/// <summary>The objects that the player may build, and the templates that he moves about.</summary>
public interface IGridObjectPreviewPrefabProvider
{
    event Action<IPreviewObjectAssetData>? OnAssetAdded;

    IReadOnlyList<IPreviewObjectAssetData> PreviewObjectAssets { get; }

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
