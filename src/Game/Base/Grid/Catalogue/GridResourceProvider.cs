/*
 * Serves the shared catalogue's templates and keeps a separate list of the assets that the player
 * has unlocked. The list is filled once the save data is ready, then follows the data's unlock and
 * lock events until disposal. Lookups by id go to the whole catalogue, so a locked object's
 * template can still be found; only PreviewObjectAssets depends on what is unlocked.
 */
using System.Diagnostics.CodeAnalysis;
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Base;

/// <summary>The catalogue as a base sees it: the player may build only what he has unlocked.</summary>
public sealed class GridResourceProvider(GridObjectResourcesContainer resources)
    : IGridObjectPrefabProvider, IGridObjectPreviewPrefabProvider, IGridViewResourcesProvider,
        IGridInputResourcesProvider, IOpponentGraveStonePrefabProvider, IInitializableAfterData, IDisposable
{
    private readonly List<GridObjectAssetData> _unlockedAssets = [];
    private PlayerBaseDataContainer? _baseData;

    public event Action<IPreviewObjectAssetData>? OnAssetAdded;

    public IReadOnlyList<IPreviewObjectAssetData> PreviewObjectAssets => _unlockedAssets;

    public IReadOnlyList<IGridObjectAssetData> ObjectAssets => resources.ObjectAssets;

    public IReadOnlyList<SceneObject> GraveStones => resources.gravestoneViews;

    public void OnInitFinishedFor(DataManager source)
    {
        _baseData = source.Get<PlayerBaseDataContainer>();
        // The first fill keeps the catalogue's order, whereas an object unlocked later goes to the
        // end.
        _unlockedAssets.AddRange(resources.gridObjects.Assets.Where(asset => _baseData.IsUnlocked(asset.Identifier)));
        _baseData.OnObjectUnlocked += OnObjectUnlocked;
        _baseData.OnObjectLocked += OnObjectLocked;
    }

    public bool TryGetObjectAssetData(string id, [NotNullWhen(true)] out GridObjectAssetData? assetData) =>
        resources.TryGetObjectAssetData(id, out assetData);

    public bool TryGetPrefab(string id, [NotNullWhen(true)] out SceneObject? template) =>
        resources.TryGetPrefab(id, out template);

    public bool TryGetPreviewPrefab(string id, [NotNullWhen(true)] out SceneObject? template) =>
        resources.TryGetPreviewPrefab(id, out template);

    public GridTileView GetViewPrefab(IGrid grid) => resources.gridTileView;

    public GridInputReceiver GetInputReceiverPrefab(IGrid grid) => resources.gridInputReceiver;

    public void Dispose()
    {
        // The data is null if disposal comes before the save was ready, and then there is nothing
        // to unsubscribe.
        _baseData?.OnObjectUnlocked -= OnObjectUnlocked;
        _baseData?.OnObjectLocked -= OnObjectLocked;
    }

    private void OnObjectUnlocked(string id)
    {
        // An unlocked id without a catalogue entry is ignored.
        if (!TryGetObjectAssetData(id, out var asset)) return;

        // Added before the event, so that a listener that reads PreviewObjectAssets already finds
        // it.
        _unlockedAssets.Add(asset);
        OnAssetAdded?.Invoke(asset);
    }

    private void OnObjectLocked(string id) => _unlockedAssets.RemoveAll(asset => asset.Identifier == id);
}
