/*
 * Registers the builders of two popups for a payment that falls short. Both builders call
 * AddFrame, which stacks a line for what is missing, a column for goods and a button to the shop,
 * and returns the column for the builder to fill.
 */
namespace Grimhold.Content;

/// <summary>The popups that offer gems or loot when a price cannot be paid.</summary>
internal static class ShortageScreens
{
    public static void Register()
    {
        ScreenCatalog.Add<NoGemsScreen>(UiLayers.Popups, BuildGems);
        ScreenCatalog.Add<NoLootScreen>(UiLayers.Popups, BuildLoot);
    }

    private static void BuildGems(NoGemsScreen screen)
    {
        var goods = AddFrame(screen, "shop_need_gems");
        goods.AddRemoveAdsPanel();

        var row = goods.AddCardRow("Packs");
        // The pack's index is the argument, so the buttons stand in the array in the order of the
        // gem packs.
        screen.shopGemsButtons = [.. Enumerable.Range(0, GemPacks.Count).Select(row.AddGemPack)];
    }

    private static void BuildLoot(NoLootScreen screen)
    {
        screen.shopResourcesShelf = AddFrame(screen, "resupply_title").AddShelf();
        screen.shopResourcesShelf.Object.Add<Group>();
    }

    /// <summary>Returns the space for the goods.</summary>
    private static Column AddFrame(NoLootScreenBase screen, string titleKey)
    {
        var body = screen.AsPopup(titleKey).Stacked().Body;
        screen._missingText = body.AddLabel("Missing", "", TextStyles.Heading with { Size = 50 }).Sized(800, 100);
        // The column joins the stack before the button, so goods added to it later still come
        // ahead of the button.
        var goods = body.AddColumn("Goods").Sized(840, 600).Fitting();
        body.AddButton("To the shop", "shop_more_offers", ButtonColor.Blue).Sized(520, 136)
            .OnClick.Wire(screen, s => s.OpenShop());
        return goods;
    }
}
