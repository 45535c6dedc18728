namespace Corvane.UIFramework.Components.ScrollExtensions;

/// <summary>
/// Switches off the items of a long list while they are scrolled out of view. The list's layout is off meanwhile, so
/// that the others keep their places.
/// </summary>
public sealed class UIScrollOcclusion : Element
{
    private const string LogTag = "UI_ListViewOcclusion";

    /// <summary>Despite its name: when set, the owner must call <see cref="Init"/> once the list is filled.</summary>
    [Authored] public bool initOnAwake;

    private readonly List<Rect> _items = [];
    private ScrollView? _scrollRect;
    private bool _reset;

    public void Init()
    {
        if (_scrollRect is not null)
        {
            const string message = "Control already initialized\n"
                + "You have to enable the InitOnAwake setting on the control in order to use Init() when running";
            GameLog.LogError(LogTag, message, this);
        }
        else if (!TryGet(out _scrollRect))
        {
            GameLog.LogError(LogTag, "No ScrollRect component found", this);
        }
        else
        {
            _scrollRect.OnScrolled.Add(OnScroll);
            GatherItems();
        }
    }

    /// <summary>Call it after changing the items: all are shown and laid out again before the frame is drawn.</summary>
    public void SetDirty() => _reset = true;

    protected override void OnWake()
    {
        if (!initOnAwake) Init();
    }

    protected override void OnLateUpdate()
    {
        if (!_reset || _scrollRect is null) return;

        _reset = false;
        GatherItems();
        foreach (var item in _items) item.Object.SetActive(true);
        ToggleGridComponents(true);
    }

    private void OnScroll(Vector2 position)
    {
        if (_reset) return;

        if (_scrollRect!.Content.Get<Layout>() is { Enabled: true }) _scrollRect.Content.RebuildNow();
        ToggleGridComponents(false);

        var margin = Rect.Size / 2 + (_items is [var first, ..] ? first.Size : Vector2.Zero);
        foreach (var item in _items)
        {
            var distance = Vector2.Abs(Transform.ToLocal(item.Transform.Position).AsVector2() - Rect.Box.Center);
            var isOutside = (_scrollRect.Horizontal && distance.X > margin.X)
                || (_scrollRect.Vertical && distance.Y > margin.Y);
            item.Object.SetActive(!isOutside);
        }
    }

    private void GatherItems()
    {
        _items.Clear();
        foreach (var child in _scrollRect!.Content.Object.Children) _items.Add(child.Rect);
    }

    private void ToggleGridComponents(bool isOn)
    {
        _scrollRect!.Content.Get<Layout>()?.Enabled = isOn;
        _scrollRect.Content.Get<FitSize>()?.Enabled = isOn;
    }
}
