namespace Grimhold.Content;

/// <summary>The layers of the frame, the lowest first.</summary>
public static class UiLayers
{
    /// <summary>Parts of the heads-up display: over the main canvas, and under every menu.</summary>
    public const string Hud = "Hud";

    /// <summary>Screens that fill the window. They are stacked by their order in the layer.</summary>
    public const string Panels = "Panels";

    /// <summary>Sheets over a dimmed game, the newest on top.</summary>
    public const string Popups = "Popups";

    /// <summary>Advice and pointing hands, over the screens that they explain.</summary>
    public const string Guides = "Guides";

    /// <summary>Short messages, which no popup may cover.</summary>
    public const string Notices = "Notices";

    /// <summary>Rewards on their way to the counters, over whichever screen shows those.</summary>
    public const string FlyingIcons = "FlyingIcons";

    /// <summary>Hides the scene. The loading picture stays over it, or that would blink between scenes.</summary>
    public const string Cover = "Cover";

    internal static UISettings Settings() => new()
    {
        layers =
        [
            new() { Name = Hud, UseCustomSortingOnLayer = true, SortingOrder = CanvasOrders.HudScreens },
            new() { Name = Panels, UseCustomScreenOrders = true },
            new() { Name = Popups, LayerType = LayerType.Popup },
            new() { Name = Guides, UseCustomScreenOrders = true },
            new() { Name = Notices, LayerType = LayerType.Popup },
            new() { Name = FlyingIcons, UseCustomSortingOnLayer = true, SortingOrder = CanvasOrders.FlyingLoot },
            new() { Name = Cover, UseCustomSortingOnLayer = true, SortingOrder = CanvasOrders.Cover },
        ],
    };
}
