using Gameplay.GridSystemAdapter.Save.Data.Base;

namespace Grimhold.Base;

/// <summary>Rows that show a list of the league's cache, and follow a signal while they are in view.</summary>
/// <typeparam name="TSignal">Says that the list has changed.</typeparam>
public abstract class BaseRowsUI<TRow, TSignal> : SceneComponent where TRow : SceneComponent
{
    [Authored] public TRow _itemPrefab = null!;
    [Authored] public SceneObject _itemsContainer = null!;

    /// <summary>Shown while there are no rows.</summary>
    [Authored] public SceneObject _emptyView = null!;

    [Inject] private readonly Container _container = null!;

    private readonly List<TRow> _items = [];
    private IDisposable? _subscription;

    /// <summary>Those beyond the list's end are hidden, and kept for later.</summary>
    public IReadOnlyList<TRow> Items => _items;

    [Inject] protected SignalBus SignalBus { get; private set; } = null!;

    protected static BaseAttackDefenceCacheData Cache => DataManager.Instance.Get<BaseAttackDefenceCacheData>();

    public abstract void ShowCached();

    protected override void OnEnabled() => _subscription = SignalBus.Subscribe<TSignal>(ShowCached);

    protected override void OnDisabled() => _subscription?.Dispose();

    protected void ShowRows<TEntry>(IReadOnlyList<TEntry> entries, Action<TRow, TEntry> setUp)
    {
        while (_items.Count < entries.Count)
            _items.Add(_container.Copy(_itemPrefab.Object, _itemsContainer).Require<TRow>());

        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Object.SetActive(i < entries.Count);
            if (i < entries.Count) setUp(_items[i], entries[i]);
        }

        _emptyView.SetActive(entries.Count == 0);
    }
}
