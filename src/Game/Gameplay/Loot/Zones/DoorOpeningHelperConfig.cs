namespace Grimhold.Publisher;

/// <summary>A link to the shop beside the price of a locked door.</summary>
public sealed class DoorOpeningHelperConfig
{
    /// <summary>The first world that shows the link.</summary>
    public int startAtWorld = 2;

    public bool enableLinkToShop;

    public bool LinkToShopIsEnabled() =>
        enableLinkToShop && WorldsController.instance?.currentWorld?.worldNumber >= startAtWorld;
}
