namespace UI.GenericItemSelection;

/// <summary>Keeps one copy of a view for each id, below one parent.</summary>
public sealed class ItemRegistry<T> : IDisposable where T : SceneComponent
{
    private readonly Container _container;
    private readonly SceneObject _itemContainer;
    private readonly T _prefab;
    private readonly Dictionary<string, T> _idToView = [];

    /// <param name="onItemAdded">Also called for the initial items.</param>
    public ItemRegistry(
        T itemPrefab, SceneObject itemContainer, IReadOnlyList<string> items, Container container,
        Action<string>? onItemAdded = null, Action<string>? onItemRemoved = null)
    {
        (_prefab, _itemContainer, _container) = (itemPrefab, itemContainer, container);
        (OnItemAdded, OnItemRemoved) = (onItemAdded, onItemRemoved);
        foreach (var id in items) AddItem(id, out _);
    }

    public event Action<string>? OnItemAdded;

    public event Action<string>? OnItemRemoved;

    public IReadOnlyDictionary<string, T> Items => _idToView;

    /// <summary>Returns false, with the view that it has, for an id that is present.</summary>
    public bool AddItem(string itemId, out T view)
    {
        if (_idToView.TryGetValue(itemId, out view!)) return false;

        view = _idToView[itemId] = _container.Copy(_prefab, _itemContainer, active: true);
        OnItemAdded?.Invoke(itemId);
        return true;
    }

    public void RemoveItem(string itemId)
    {
        if (!_idToView.Remove(itemId, out var view)) return;

        view.Object.Destroy();
        OnItemRemoved?.Invoke(itemId);
    }

    public void Dispose()
    {
        foreach (var id in _idToView.Keys.ToArray()) RemoveItem(id);
    }
}
