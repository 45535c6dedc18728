using R3;

namespace Grimhold.Base;

/// <summary>Owns the object menu, and decides what the player holds: a new object or one that he picks up.</summary>
public sealed class ObjectSelectionHandler(
    Container container,
    SignalBus signalBus,
    UIManager uiManager,
    IGridObjectPreviewPrefabProvider catalogue) : IDisposable
{
    private readonly CompositeDisposable _subscriptions = [];
    private IObjectMenuScreen? _objectMenu;

    /// <summary>Raised with an object's id, and with its instance if it was picked up from the grid.</summary>
    public event Action<string, SceneObject?>? OnObjectSelected;

    public event Action<string>? OnObjectUnSelected;

    public string? SelectedId { get; private set; }

    public bool HasValidSelection => !string.IsNullOrWhiteSpace(SelectedId);

    /// <summary>Returns false if the menu cannot be opened.</summary>
    public bool Initialize()
    {
        var properties = new ObjectMenuScreenProperties([.. catalogue.PreviewObjectAssets.Select(BundleOf)])
        {
            Container = container,
        };
        if (!uiManager.TryOpen(properties, out _objectMenu)) return false;

        _objectMenu.OnSelectionChanged += OnSelectionChanged;
        catalogue.OnAssetAdded += OnAssetAdded;
        _subscriptions.Add(signalBus.Subscribe<GridObjectPlacementResultSignal>(OnPlacementResult));
        _subscriptions.Add(signalBus.Subscribe<GridObjectSelectedSignal>(PickUp));
        return true;
    }

    public void Dispose()
    {
        if (_objectMenu is null) return;

        _objectMenu.OnSelectionChanged -= OnSelectionChanged;
        catalogue.OnAssetAdded -= OnAssetAdded;
        _subscriptions.Dispose();
        uiManager.TryClose<IObjectMenuScreen>();
    }

    private static ObjectPreviewBundle BundleOf(IPreviewObjectAssetData asset) =>
        new(asset.Identifier, asset.Name, asset.CategoryName, asset.PreviewSprite);

    private void OnSelectionChanged(string? id)
    {
        if (id == SelectedId) return;

        if (HasValidSelection) OnObjectUnSelected?.Invoke(SelectedId!);
        SelectedId = id;
        if (HasValidSelection) OnObjectSelected?.Invoke(id!, null);
    }

    private void PickUp(GridObjectSelectedSignal signal)
    {
        // The second click of a double click must not pick up what the first has placed.
        if (HasValidSelection || SecondTap.Refuse()) return;

        var handle = signal.ObjectHandle;
        handle.Dispose();

        // An object that is locked again has no card, and the menu would respond by selecting nothing.
        _objectMenu!.OnSelectionChanged -= OnSelectionChanged;
        _objectMenu.SetSelection(SelectedId = handle.ObjectId);
        _objectMenu.OnSelectionChanged += OnSelectionChanged;
        OnObjectSelected?.Invoke(handle.ObjectId, handle.Instance);
        SecondTap.Expect();
    }

    private void OnPlacementResult(GridObjectPlacementResultSignal result)
    {
        if (!result.IsSuccessful || result.ObjectId != SelectedId || result.IsRestore) return;

        _objectMenu!.ResetSelection();
        SecondTap.Expect();
    }

    private void OnAssetAdded(IPreviewObjectAssetData asset) => _objectMenu!.AddSelection(BundleOf(asset));
}
