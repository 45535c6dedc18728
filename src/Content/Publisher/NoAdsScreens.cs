/*
 * Builds the places where ads can be bought off: the menu of offers, the subscription popup, an
 * explanation and a banner for other screens. Register adds the popups to the screen catalogue,
 * while AddMenu puts the menu straight into a scene and gives it to NoAdsPopup. The offers in the
 * menu come from AddOffer, which ties name, price and button to one product; the caller wires the
 * purchase.
 */
using Legacy.Shop.NoAds;

namespace Grimhold.Content;

/// <summary>The screens that sell the game without ads, and the strip that says that any purchase does.</summary>
public static class NoAdsScreens
{
    /// <summary>For the shop and the missing-gems screen, which show it while any purchase ends the ads.</summary>
    public static NoAdsBannerPanel AddNoAdsBanner(this SceneComponent parent)
    {
        var card = parent.AddListCard("No-ads banner", Icons.NoAds, "no_ads_any_purchase");
        // The title holds a whole sentence and has no note under it, so it may run over several
        // lines.
        card.Title.Wraps = true;
        var info = card.End.AddRoundButton("Info", Icons.Info, size: 110).At(Anchor.Right, -10, 4);
        // Sits on the card's own object, so showing or hiding the panel's object takes the entire
        // banner with it.
        return card.Object.Add(new NoAdsBannerPanel { _infoButton = info });
    }

    internal static void Register()
    {
        ScreenCatalog.Add<SubscriptionPopup>(UiLayers.Popups, BuildSubscription);
        ScreenCatalog.Add<NoAdsInfoPanel>(
            UiLayers.Popups, screen => screen.AsIntro("product_no_ads", Icons.NoAds, "no_ads_any_purchase_info"));
    }

    internal static void AddMenu(Scene scene)
    {
        var menu = scene.AddMenu("NoAdsMenu", "product_no_ads", FillMenu, order: CanvasOrders.OverFrame);
        // FillMenu looks this component up with Require, so it has to be on the menu by the time
        // the menu is filled.
        menu.Object.Add<DisableAdsPopup>();
        scene.Add("NoAdsPopup").Add(new NoAdsPopup { menu = menu });
    }

    private static void FillMenu(UIMenu menu, PopupFrame popup)
    {
        popup.Close.OnClick.Wire(menu, m => m.Close());
        var offers = popup.Stacked(spacing: 10, fills: true).Body;
        // Goes in before the offers, because the stacked body keeps the order in which things are
        // added.
        AddPicture(popup, Icons.NoAds);

        AddOffer(offers, "Plain", Icons.NoAds, NoAdsProducts.Simple, "no_ads_plain_note").OnClick
            .Wire(menu.Require<DisableAdsPopup>(), p => p.Purchase(NoAdsProducts.Simple));

        // Matches any product but the plain one and names it variant. When the setting is the
        // plain product, the second card is left out, as it would repeat the first.
        if (NoAdsVariantIdSetter.ProductId is not NoAdsProducts.Simple and var variant)
        {
            var buy = AddOffer(offers, "Vip", Icons.Crown, variant, "no_ads_vip_note");
            // This purchase goes through a component on the button itself, whereas the plain offer
            // calls the menu's DisableAdsPopup with its product.
            buy.OnClick.Wire(buy.Object.Add<NoAdsVariantIdSetter>(), s => s.PurchaseProduct());
        }

        // The row about daily gems appears for an amount above 0. The amount is read while the
        // menu is being filled, so a later change does not add or remove the row.
        if (ConfigManager.Instance.Get<GemsRVConfig>().RegularFreeGems > 0)
        {
            var gems = offers.AddLabel("Daily gems", "", TextStyles.Heading);
            gems.Object.Add(new DailyGemsLabel { label = gems });
        }
    }

    /// <summary>
    /// Title and price are both looked up by productId, so they can't speak of different products.
    /// The button's text is empty until PriceLabel sets it. Nothing happens on a press until the
    /// caller wires the returned button.
    /// </summary>
    private static TextButton AddOffer(
        Rect offers, string name, Sprite icon, string productId, string noteKey)
    {
        var card = offers.AddListCard(name, icon, PurchaseBox.TitleKey(productId), noteKey);

        var buy = card.End.AddButton("Buy", "", ButtonColor.Violet).Sized(260, 128);
        buy.Label.Style = TextStyles.Amount;
        buy.Object.Add(new PriceLabel { label = buy.Label, productId = productId });
        return buy;
    }

    private static void BuildSubscription(SubscriptionPopup screen)
    {
        var popup = screen.AsPopup("vip_title").Stacked(spacing: 10);
        AddPicture(popup, Icons.Crown);
        AddPerk("No ads", Icons.NoAds, "no_ads_plain_note");
        AddPerk("Videos", Icons.Ads, "vip_free_videos");

        screen._productText = popup.Body.AddLabel("Product", "", TextStyles.Heading).Sized(800, 64);
        var buy = popup.Body.AddButton("Buy", "", ButtonColor.Violet);
        buy.OnClick.Wire(screen, s => s.Purchase());
        // The buy button has no text of its own; its label is the price that the screen writes.
        screen._priceText = buy.Label;

        // Two links of 390 fit the row's 800 units with 20 to spare.
        var links = popup.Body.AddRow("Links").Sized(800, 64);
        AddLink(links, "privacy_title").OnClick.Wire(screen, s => s.OnEulaClicked());
        AddLink(links, "vip_terms").OnClick.Wire(screen, s => s.OnTermsClicked());

        // These cards have no note, so the title is stretched over the space that a note would
        // share, from 172 units on, past the icon.
        void AddPerk(string name, Sprite icon, string key) =>
            popup.Body.AddListCard(name, icon, key).Sized(840, 172).Title.Stretch(172, 24, 30, 30);
    }

    /// <summary>
    /// The key serves as both the element's name and its text. A label is made to catch input
    /// first, since a press has to land on it before Pressable can turn it into a button.
    /// </summary>
    private static Button AddLink(Row links, string key)
    {
        var link = links.AddLabel(key, key, TextStyles.Link).Sized(390, 64);
        link.CatchesInput = true;
        return link.Pressable();
    }

    /// <summary>
    /// The rays are 30 units wider than the stage is high, so they reach a little past it behind
    /// the picture.
    /// </summary>
    private static void AddPicture(PopupFrame popup, Sprite picture)
    {
        var stage = popup.Body.AddStage(410, raysSize: 440);
        stage.AddIcon("Picture", picture, 300);
    }
}
