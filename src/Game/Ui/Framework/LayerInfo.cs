namespace Corvane.UIFramework;

/// <summary>A popup layer dims what is behind each screen and keeps the newest on top.</summary>
public enum LayerType
{
    Panel,
    Popup,
}

/// <summary>One layer of the frame.</summary>
public sealed class LayerInfo
{
    /// <summary>The name of its object, and its key in the frame.</summary>
    public required string Name;

    public LayerType LayerType;

    /// <summary>Panels take their place by <see cref="ScreenInfo.OrderInLayer"/> when they open.</summary>
    public bool UseCustomScreenOrders;

    /// <summary>The layer is a canvas of its own, at <see cref="SortingOrder"/> among all canvases.</summary>
    public bool UseCustomSortingOnLayer;

    public int SortingOrder;

    /// <summary>Set from the settings when the frame initialises.</summary>
    public Color BackgroundBlockerColor;

    public List<ScreenInfo> Screens = [];
}
