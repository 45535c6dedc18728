/*
 * Keeps the sections that features register and turns them into the shop's window. Build makes the
 * header, then a page and a tab for each entry of Tabs, but leaves each page empty with a Contents
 * callback that fills it later. Fill then takes the page's sections in order and runs their fills.
 * Sections must be registered before Build, because AddTab decides there and then whether a tab
 * has anything to show.
 */
namespace Grimhold.Content;

/// <summary>Collects the features' sections, and builds the shop from them: header, pages and tabs.</summary>
public sealed class ShopLayout : SceneComponent
{
    private const float FrameWidth = 1080;
    private const float HeaderHeight = 168;
    private const float TabsHeight = 200;

    private static readonly Color BarColor = 0x2F2468;

    /// <summary>
    /// Also the order of the tabs. A page missing here is never built, so sections registered for
    /// it would not appear.
    /// </summary>
    private static readonly (ShopSubMenu Page, string TitleKey, Sprite Icon)[] Tabs =
    [
        (ShopSubMenu.Store, "shop_tab_store", Icons.Gem),
        (ShopSubMenu.Skin, "shop_tab_skins", Icons.Outfit),
        (ShopSubMenu.Resource, "l_resources", Icons.Coin),
        (ShopSubMenu.Inventory, "hud_gear", Icons.Backpack),
        (ShopSubMenu.Base, "shop_tab_base", Icons.Home),
    ];

    internal List<(ShopSection Section, Action<Column> Fill)> Sections { get; } = [];

    internal void Build(ShopUICanvas shop, Canvas canvas)
    {
        var content = canvas.Rect.AddElement("Content").Stretch();
        canvas.Object.Add(new ShopMenuBannerLayoutAdjuster { content = content });
        content.AddBackdrop(0x5B49B4, 0x3A2D84);

        // The insets keep the pages clear of the header above and the tabs below.
        var pages = content.AddElement("Pages").Stretch(new Padding(0, HeaderHeight, 0, TabsHeight));
        shop.Pages = pages.Object.Add<Group>();
        AddHeader(content, shop);
        var tabs = AddBar(content, "Tabs", Anchor.Top).AlongBottom(TabsHeight).AddRow("Row", spacing: 6)
            .Sized(FrameWidth - 40, TabsHeight - 30).At(Anchor.Center, 0, -4);
        (tabs.FillsAlong, tabs.FillsAcross) = (true, true);

        foreach (var (type, titleKey, icon) in Tabs)
        {
            var page = AddPage(pages, type);
            var tab = AddTab(tabs, shop, type, titleKey, icon);
            shop._shopSubMenus.Add(new(type, page, tab));
            // The badge is wired after Fill because it searches the page for steps, which exist
            // only once the free gems section has been filled.
            page.Contents = () =>
            {
                Fill(page, type);
                if (type == ShopSubMenu.Store) TellOfFreeGems(tab, page);
            };
        }
    }

    /// <summary>Lights a badge on a tab while a step of free gems on its page can be claimed.</summary>
    private static void TellOfFreeGems(ShopMenuSwitchButton tab, ShopMenu page)
    {
        var badge = tab.Object.Add(new UINotificParent { myUINotific = tab.AddNotific() });
        // Inactive objects are included, so steps in a hidden section are wired too.
        foreach (var step in page.FindAllBelow<ShopFreeGemBar>(includeInactive: true))
            step.uINotific.uiNotificParent = badge;
    }

    /// <summary>A dark strip across the window, with a golden line along one edge.</summary>
    private static Image AddBar(Rect parent, string name, Vector2 edge)
    {
        var bar = parent.Put(name, new Image { Color = BarColor, LowerColor = Palette.Night });
        var line = bar.AddImage("Line", null, Palette.Gold);
        // An edge other than the top puts the line at the bottom. The discard only lets the
        // conditional stand as a statement.
        _ = edge == Anchor.Top ? line.AlongTop(6) : line.AlongBottom(6);
        return bar;
    }

    private static void AddHeader(Rect content, ShopUICanvas shop)
    {
        // The bar spans the window, while its contents stay in a middle part 1080 wide.
        var header = AddBar(content, "Header", Anchor.Bottom).AlongTop(HeaderHeight).Rect
            .AddElement("Middle").Sized(FrameWidth, HeaderHeight);
        header.AddLabel("Title", "hud_shop", TextStyles.Title, Anchor.Left).Sized(340, 110).At(Anchor.Left, 44, 4);
        header.AddLootBar(LootType.Coin_1).Sized(220, 76).At(Anchor.Right, -430, 2);

        // Covers 186 to 406 from the right, which leaves 24 before the coin bar at 430.
        var gems = header.AddLootBar(LootType.Gem_1).Sized(220, 76).At(Anchor.Right, -186, 2);
        // The controller's instance must exist by now; ShopContent adds it before the menu.
        ShopGemsButtonsController.instance.gemsParticleAttractor = gems.lootAttractor;
        header.AddCloseButton().At(Anchor.Right, -32, 2).OnClick.Wire(shop, s => s.CloseUI());
    }

    private static ShopMenu AddPage(Rect pages, ShopSubMenu type)
    {
        var window = pages.Put($"{type}", new Mask()).Stretch().Hidden();
        // Starts with no height; FitSize then fits the height to the sections and leaves the width
        // alone.
        var list = window.Put("Sections", new Column { Spacing = 44, Padding = 36, Align = Anchor.Top }).AlongTop(0);
        list.Object.Add(new FitSize { FitsWidth = false });
        window.Object.Add(new PopIn { From = 0.97f, Sound = SoundKeys.PopupOpen });

        var scroll = window.Object.Add(new ScrollView { Content = list.Rect });
        return window.Object.Add(new ShopMenu { scrollRect = scroll });
    }

    private void Fill(ShopMenu page, ShopSubMenu type)
    {
        // The lowest Order comes first, and sections of equal Order keep the order in which they
        // were registered.
        var sections = Sections.Where(entry => entry.Section.Page == type).OrderBy(entry => entry.Section.Order);
        foreach (var (section, fill) in sections)
        {
            var column = page.scrollRect.Content.AddStack(section.Name);
            // The heading is added before the fill runs, since some fills place a timer or balance
            // in it. Without a title key there is none.
            if (section.TitleKey is { } title) column.AddShopHeading(title);
            fill(column);
        }
    }

    private ShopMenuSwitchButton AddTab(Row tabs, ShopUICanvas shop, ShopSubMenu type, string titleKey, Sprite icon)
    {
        var tab = tabs.Put($"{type} tab", new Image { Color = Color.Clear });
        var look = tab.Object.Add(new ShopMenuSwitchButton
        {
            aBGObject = tab.AddImage("Chosen", Skin.OrangeButton).Stretch().Object,
            dBGObject = tab.AddImage("Idle", Skin.BlueButton).Stretch().Object,
        });
        tab.AddIcon("Icon", icon, 88).At(Anchor.Top, 0, -14);
        tab.AddLabel("Title", titleKey, TextStyles.Caption).AlongBottom(42, 30, sides: 20);
        look.notificObject = tab.AddBadge().Hidden().Object;
        tab.Pressable().OnClick.Add(() => shop.EnableMenu(type));

        // Checked once, while the tab is built; a section added later would not bring the tab
        // back.
        var isEmpty = !Sections.Exists(entry => entry.Section.Page == type);
        // A hidden tab is still returned, so Build records an entry for each page in Tabs.
        if (isEmpty || (type == ShopSubMenu.Inventory && !RemoteConfigLoader.GearsRemoteConfig.IsEnable)) tab.Hidden();
        if (type != ShopSubMenu.Base) return look;

        // Only the base tab gets a toggler and joins the shop's conditional parts.
        tab.Object.Add(new SkipItsAbObjectToggler { shouldEnable = true, isBaseElement = true });
        shop.conditionalParts.Add(tab.Object);
        return look;
    }
}
