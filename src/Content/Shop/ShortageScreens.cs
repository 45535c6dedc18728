namespace Grimhold.Content;

/// <summary>The popups that offer gems or loot when a price cannot be paid.</summary>
internal static class ShortageScreens
{
    private const float Height = 1010;
    private const float BannerHeight = 188;

    public static void Register()
    {
        ScreenCatalog.Add<NoGemsScreen>(UiLayers.Popups, BuildGems);
        ScreenCatalog.Add<NoLootScreen>(UiLayers.Popups, BuildLoot);
    }

    private static void BuildGems(NoGemsScreen screen)
    {
        var hasBanner = ShouldDisplayAdsAfterAnyPurchaseController.IsEnabled;
        var goods = AddFrame(screen, "shop_need_gems", Height - 110 + (hasBanner ? BannerHeight : 0));
        goods.AddRemoveAdsPanel();

        var row = goods.AddCardRow("Packs");
        screen.shopGemsButtons = [.. Enumerable.Range(0, GemPacks.Count).Select(row.AddGemPack)];
    }

    private static void BuildLoot(NoLootScreen screen) =>
        screen.shopResourcesShelf = AddFrame(screen, "resupply_title", Height).AddShelf();

    /// <summary>Returns the space for the goods.</summary>
    private static Column AddFrame(NoLootScreenBase screen, string titleKey, float height)
    {
        var body = screen.AsPopup(titleKey, height).Body;
        screen._missingText = body.AddLabel("Missing", "", TextStyles.Heading with { Size = 50 }).AlongTop(100);
        body.AddButton("To the shop", "shop_more_offers", ButtonColor.Blue).Sized(520, 136).At(Anchor.Bottom)
            .OnClick.Wire(screen, s => s.OpenShop());

        var goods = body.AddColumn("Goods").Stretch(0, 110, 0, 150);
        goods.Align = Anchor.Center;
        return goods;
    }
}
