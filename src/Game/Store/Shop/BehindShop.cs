namespace Grimhold.Store;

/// <summary>
/// Keeps a screen of the UI frame behind the shop until either closes. The shop itself lies under the frame, so that
/// the screens that it opens (reward cards, missing gems) appear over it.
/// </summary>
public sealed class BehindShop : SceneComponent
{
    /// <summary>The canvas orders just below the shop's that are kept free for such screens.</summary>
    private const int Depth = 50;

    private Canvas? _addedCanvas;
    private int _ownOrder;

    internal static void SendOpenScreens(UIFrame frame, Canvas shop)
    {
        var order = shop.Order - Depth;
        foreach (var layer in frame.GetAllLayers().Where(layer => !layer.GetLayerInfo().UseCustomSortingOnLayer))
        {
            // The dimming behind a popup is a child of its layer too.
            foreach (var shown in layer.Object.Children.Where(child => child.IsActive))
                (shown.Get<BehindShop>() ?? Attach(shown)).Require<Canvas>().Order = order++;
        }
    }

    internal static void ReleaseScreens(UIFrame frame)
    {
        if (frame.IsAlive()) frame.FindAllBelow<BehindShop>().ForEach(screen => screen.Release());
    }

    protected override void OnDisabled() => Release();

    private static BehindShop Attach(SceneObject screen)
    {
        var own = screen.Get<Canvas>();
        return screen.Add(
            new BehindShop { _ownOrder = own?.Order ?? 0, _addedCanvas = own is null ? screen.Add<Canvas>() : null });
    }

    private void Release()
    {
        if (IsGone) return;

        if (_addedCanvas is null) Require<Canvas>().Order = _ownOrder;
        else Object.Remove(_addedCanvas);
        Object.Remove(this);
    }
}
