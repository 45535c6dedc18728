namespace Grimhold.Base;

/// <summary>An object that can be placed. It has no size: its footprint is measured on its template's meshes.</summary>
/// <param name="Identifier">The key under which it is saved, upgraded and named.</param>
/// <param name="ObjectPrefab">What a raider meets.</param>
/// <param name="PreviewPrefab">What stands in the player's own base, where nothing fights.</param>
/// <param name="HasThumbnail">Whether the panel above it shows its picture.</param>
public sealed record GridObjectAssetData(
    string Identifier,
    SceneObject? ObjectPrefab,
    SceneObject? PreviewPrefab,
    Sprite? PreviewSprite = null,
    bool HasThumbnail = false) : IGridObjectAssetData, IPreviewObjectAssetData
{
    public string Name => BaseUnitUtility.GetUnitIdLocalized(Identifier);

    public string CategoryName => BaseUnitUtility.GetUnitCategoryLocalized(Identifier);
}
