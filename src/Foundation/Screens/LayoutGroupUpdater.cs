namespace Util;

/// <summary>Lays its element out again when its size changes, and then those above it that have an updater.</summary>
public sealed class LayoutGroupUpdater : Element
{
    private LayoutGroupUpdater? _parent;
    private bool _hasAwaitingUpdate;
    private Vector2 _lastSize;
    private int _lastUpdateFrame = -1;

    public Vector2 GetSize() => Rect.Size * Transform.WorldScale.GetXYVector();

    /// <summary>At most once in a frame, and unless forced only after a change of size.</summary>
    public void UpdateLayout(bool forced = false)
    {
        var size = GetSize();
        if (_lastUpdateFrame == Time.Frame || (!forced && size == _lastSize && size != Vector2.Zero)) return;

        (_lastSize, _lastUpdateFrame) = (size, Time.Frame);
        if (Get<Layout>() is not null) Rect.RebuildNow();
        _parent.IfAlive()?.UpdateLayout(forced: true);
    }

    protected override void OnWake() => _parent = Object.Parent?.FindAbove<LayoutGroupUpdater>();

    protected override void OnEnabled()
    {
        Rect.Resized += OnResized;
        if (Get<Layout>() is not null && Object.ChildCount > 0) Run(UpdateOnceFilled());
    }

    protected override void OnDisabled()
    {
        Rect.Resized -= OnResized;
        _hasAwaitingUpdate = false;
    }

    private IEnumerator<Wait> UpdateOnceFilled()
    {
        _hasAwaitingUpdate = true;
        yield return Wait.Frames(2);
        UpdateLayout(forced: true);
        _hasAwaitingUpdate = false;
    }

    private void OnResized()
    {
        if (!_hasAwaitingUpdate) UpdateLayout();
    }
}
