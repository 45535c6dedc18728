/*
 * Keeps a clickable view for each id and tracks which ids are selected. ItemRegistry creates and
 * destroys the views, while this class maps them back to ids, listens to their clicks and raises
 * the selection events. Initialize has to run first, since without a registry AddItem does nothing
 * and lookups find no view.
 */
namespace UI.GenericItemSelection;

/// <summary>A list of views from which the player selects one or several. A second click deselects.</summary>
public sealed class ItemSelectionPanel : SceneComponent
{
    [Authored] public SceneObject itemContainer = null!;

    [Inject] private readonly Container _container = null!;

    private readonly HashSet<string> _selectedItems = [];
    private readonly Dictionary<IItemView, string> _viewToId = [];
    private ItemRegistry<SceneComponent>? _views;
    private ItemSelectionPanelData _data = null!;

    public event Action<string>? OnSelected;

    public event Action<string>? OnUnSelected;

    public IReadOnlyCollection<string> SelectedItems => _selectedItems;

    public bool HasSelected => _selectedItems.Count > 0;

    /// <summary>Replaces all items. Without a template the panel stays empty.</summary>
    public void Initialize(ItemSelectionPanelData data)
    {
        // Runs while _views is still the old registry, which has to destroy its own copies. The
        // ids are copied first because RemoveItem changes the dictionary.
        foreach (var id in _viewToId.Values.ToArray()) RemoveItem(id);

        _data = data;
        // The registry starts empty on purpose: ids passed here would count as present, and
        // AddItem would return before wiring their clicks.
        _views = data.ItemViewPrefab is SceneComponent template ? new(template, itemContainer, [], _container) : null;
        foreach (var id in data.Items) AddItem(id);
    }

    public void AddItem(string itemId)
    {
        if (_views is null || !_views.AddItem(itemId, out var copy)) return;

        var view = (IItemView)copy;
        view.Initialize(itemId);
        view.OnClicked += OnItemClicked;
        _viewToId[view] = itemId;
    }

    public void RemoveItem(string itemId)
    {
        if (ViewOf(itemId) is not { } view) return;

        _viewToId.Remove(view);
        view.OnClicked -= OnItemClicked;
        _views!.RemoveItem(itemId);
        // The view is already destroyed, so only the event reports the lost selection.
        if (_selectedItems.Remove(itemId)) OnUnSelected?.Invoke(itemId);
    }

    /// <summary>Returns whether the item is in the panel. Unlike a click it leaves other selections alone.</summary>
    public bool Select(string itemId)
    {
        if (ViewOf(itemId) is not { } view) return false;
        if (!_selectedItems.Add(itemId)) return true;

        view.SetSelectionState(true);
        OnSelected?.Invoke(itemId);
        return true;
    }

    /// <summary>Returns whether the item was selected.</summary>
    public bool UnSelect(string itemId)
    {
        if (!_selectedItems.Remove(itemId)) return false;

        ViewOf(itemId)!.SetSelectionState(false);
        OnUnSelected?.Invoke(itemId);
        return true;
    }

    public void OnItemClicked(IItemView view)
    {
        if (!_viewToId.TryGetValue(view, out var id) || UnSelect(id)) return;

        // With single selection and "a" selected, a click on "b" raises OnUnSelected for "a", then
        // OnSelected for "b".
        if (!_data.AllowMultipleSelection && HasSelected) UnSelect(_selectedItems.First());
        Select(id);
    }

    private IItemView? ViewOf(string itemId) => (IItemView?)_views?.Items.GetValueOrDefault(itemId);
}
