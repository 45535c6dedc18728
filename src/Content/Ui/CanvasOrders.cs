namespace Grimhold.Content;

/// <summary>
/// What lies over what on the screen, the lowest first. The frame has 10,000 and the cover of a reload 20,000.
/// </summary>
public static class CanvasOrders
{
    /// <summary>Takes every press that nothing else wants, for the joystick.</summary>
    public const int TouchArea = -10;

    /// <summary>Joystick, fever bar and a boss's bar, which must not cover the display's buttons.</summary>
    public const int Fight = -5;

    public const int Main = 100;
    public const int HudScreens = 150;
    public const int Drawer = 160;
    /// <summary>Under every menu, so that it never covers a button that the player needs.</summary>
    public const int AdBanner = 200;

    public const int WorldComplete = Menu - 1;
    public const int Menu = 500;
    /// <summary>Over the menus that lead to it. The 50 orders below it are for screens that it covers.</summary>
    public const int Shop = 700;

    /// <summary>A menu that is opened from the shop.</summary>
    public const int OverShop = Shop + 10;

    public const int Languages = Question - 1;

    /// <summary>A question may be asked from inside a menu.</summary>
    public const int Question = 800;

    /// <summary>Over all menus, but under the frame's cards and popups, with which a purchase ends.</summary>
    public const int StoreBar = Question + 10;

    public const int Cover = 980;
    public const int Loading = 990;
    public const int Offline = 999;

    /// <summary>A menu of the scene that is opened from a screen of the frame.</summary>
    public const int OverFrame = 10_400;

    /// <summary>Over the frame's screens, which is where rewards are claimed.</summary>
    public const int FlyingLoot = 10_500;

    /// <summary>Over all screens, like a notice of the system.</summary>
    public const int Banner = 15_000;

    /// <summary>The store's box and the ads, which are no part of the game and cover all of it.</summary>
    public const int Sdk = 16_000;

    public const int DebugOverlay = 32_767;
}
