/*
 * Builds the cards for no-ads products, VIP and skip-it packs. FillNoAds makes one hidden card for
 * each offer and hands the set to NoAdsConfigApplier, then adds the terms below. Permanent and
 * subscription cards go through AddOffer for the ground and text, then AddFace for the title and
 * buy button, and last get the component that sells the product; the renewable card has a right
 * side of its own. Lookups by child name tie these steps together, so their order and the names
 * "Bonus" and "Title" matter.
 */
using HelperSystems.IapSystem.Configuration;
using Legacy.Shop.NoAds;
using static Grimhold.Store.NoAdsButton;

namespace Grimhold.Content;

/// <summary>What spares the player ads: the no-ads products, VIP in its forms, and skip-its.</summary>
internal static class PremiumSections
{
    /// <summary>
    /// A card's text stands in three bands of this height: title from 22 to 84, notes from 84 to
    /// 166, bonus from 166 to 222. The bands are set by insets from top and bottom, so a new height
    /// means checking all three.
    /// </summary>
    private const float OfferHeight = 250;
    /// <summary>
    /// The ground ends at 18 + 212 = 230 from the left and the buy button begins 270 + 20 = 290
    /// from the right, which leaves the text 1000 - 250 - 310 = 440 clear of both.
    /// </summary>
    private const float TextLeft = 250;
    private const float TextRight = 310;

    private static readonly TextStyle Line = TextStyles.Note with { Size = 32 };

    public static void FillNoAds(Column section)
    {
        // AddOffer hides each card, so none shows until something switches it on. The first two
        // are built alike and differ only in name and in the field they fill.
        section.Object.Add(new NoAdsConfigApplier
        {
            _baseNoAdsButton = AddPermanent(section, "Plain", AdsType.Forced),
            _baseNoAdsGemsButton = AddPermanent(section, "Plain beside gems", AdsType.Forced),
            _baseVIPButton = AddPermanent(section, "VIP", AdsType.All),
            _baseVIPVariantButton = AddPermanent(section, "VIP variant", AdsType.All),
            _noAdsWithGemsButton = AddPermanent(section, "With gems", AdsType.GemsVip),
            _baseVIPSkipitsButton = AddPermanent(section, "With skip-its", AdsType.SkipItsVip),
            _renewableVIPButton = AddRenewable(section),
            _weeklyVIPButton = AddSubscription(section, "Weekly", NoAdsProducts.WeeklyVip),
            _monthlyVIPButton = AddSubscription(section, "Monthly", NoAdsProducts.MonthlyVip),
        });
        AddTerms(section);
    }

    public static void FillSkipIts(Column section)
    {
        var balance = section.Heading().AddCurrencyBar(CurrencyType.SkipIts);
        balance.Require<Image>().At(Anchor.Right, -14);
        AddFootnote(section, "shop_skip_its_note");

        var row = section.AddCardRow("Packs");
        // The icon of the balance must carry a receiver; the packs share it as their counter.
        var counter = balance.currencyImage!.Require<DooberRewardReceiverMono>();
        var products = ConfigManager.Instance.Get<PurchaseConfiguration>().GetDeserialized()
            .GetFilteredByReward(1, RewardIdentifier.Of(CurrencyType.SkipIts));
        // Fewer than three matching products give fewer cards, and none leaves the row empty.
        foreach (var (place, product) in products.Take(3).Index()) AddSkipItPack(row, place, product, counter);
    }

    private static void AddSkipItPack(Row row, int place, IAPProductConfig product, DooberRewardReceiverMono counter)
    {
        // First throws if the product grants no skip-its; FillSkipIts passes only products
        // filtered by this same reward.
        var tickets = product.GetRewards<CurrencyReward>(RewardIdentifier.Of(CurrencyType.SkipIts)).First();
        var goods = row.AddGoodsCard($"Ticket pack {place + 1}", Palette.Teal);
        goods.Stage.AddHeap(Icons.SkipIts, place + 1);
        goods.Caption.Text = $"x{tickets.Amount}";

        var buy = goods.Card.AddStorePurchase("Buy").AlongBottom(118, 20, sides: 16);
        var purchase = new PurchaseOptionsHandler
        {
            buttonPrefabs = new((PurchaseType.IAP, buy)),
            purchaseConfig = [new IapPurchaseOptionData(product.BundleId) { AnalyticsPlacement = new(Placement.shop) }],
        };
        goods.Stage.Add(new SkipItPack
        {
            tickets = tickets,
            purchaseOptionsHandler = goods.Card.Object.Add(purchase),
            counter = counter,
        });
    }

    private static SceneObject AddPermanent(Column section, string name, AdsType type)
    {
        var card = AddOffer(section, name, type, BonusOf(type));
        var face = AddFace(card, LookOf(type).Title);
        if (type == AdsType.Forced)
        {
            // Found by the exact name AddFace gave it. The second title takes the same place on
            // the card, so it starts hidden to keep the two from overlapping.
            face.titleNoAds = card.Object.Children.First(child => child.Name == "Title");
            face.titleNoBreaks = AddTitle(card, "Title without ads", "shop_no_breaks").Hidden().Object;
        }

        var product = card.Object.Add(new NoAdsButton { adsType = type, noAdsButtonUI = face });
        face.button.OnClick.Wire(product, p => p.PurchaseProduct());
        return card.Object;
    }

    private static SceneObject AddSubscription(Column section, string name, string productId)
    {
        // The bonus text stays empty here because SkipRewardedAmountLabel receives that label.
        // AdsType.All gives subscriptions the look and notes of VIP.
        var card = AddOffer(section, name, AdsType.All, bonus: "");
        var videos = card.Object.Children.First(child => child.Name == "Bonus").Require<Label>();
        card.Object.Add(new SkipRewardedAmountLabel { skipRewardedAmountText = videos, isVIP = true });

        var face = AddFace(card, PurchaseBox.TitleKey(productId));
        var product = card.Object.Add(new NoAdsSubscriptionButton { _productID = productId, noAdsButtonUI = face });
        // Opens a popup, where the button of a permanent product starts the purchase directly.
        face.button.OnClick.Wire(product, p => p.OpenSubscriptionPopup());
        return card.Object;
    }

    private static SceneObject AddRenewable(Column section)
    {
        // AddFace is not used, because the right side has two states in one place: the offer with
        // price and duration, and the hidden paragraph for the time remaining. Both fit in the 310
        // that the text leaves free, at 290 + 10 and 260 + 30.
        var card = AddOffer(section, "Renewable", AdsType.All, BonusOf(AdsType.All));
        AddTitle(card, "Title", "vip_title");

        var available = card.Rect.AddElement("Available").AlongRight(TextRight - 20, 10);
        var buy = available.AddButton("Buy", "", ButtonColor.Violet).Sized(270, 128).At(Anchor.Center, 0, -22);
        var running = card.AddParagraph("Running", "").AlongRight(TextRight - 50, 30, ends: 30).Hidden();
        var product = card.Object.Add(new NoAdsRenewableButtonUI
        {
            _productID = NoAdsProducts.RenewableVip,
            availableContent = available.Object,
            activeContent = running.Object,
            durationText = available.AddLabel("Duration", "", Line).AlongTop(50, 30, sides: 10),
            priceText = buy.Label,
            timeRemainingText = running,
        });
        buy.OnClick.Wire(product, p => p.PurchaseProduct());
        return card.Object;
    }

    /// <summary>
    /// The amounts are read once, when the card is built; a later change of config does not reach
    /// the text. The last case, the skip-its bundle, names two rewards, gems and tickets.
    /// </summary>
    private static string BonusOf(AdsType type)
    {
        var gem = TextHelper.GetSprite(LootType.Gem_1);
        return type switch
        {
            AdsType.Forced => $"+ {gem}{ShopPayouts.NoAdsGems.OnScreen("N0")}",
            AdsType.All => $"+ {gem}{ShopPayouts.VipGems.OnScreen("N0")}",
            AdsType.GemsVip => $"+ {gem}{ConfigManager.Instance.Get<GemsRVConfig>().ShopGemsAmount.OnScreen("N0")}",
            _ => $"+ {gem}{ShopPayouts.SkipItsBundleGems.OnScreen("N0")}  "
                + $"+ {TextHelper.GetSprite(CurrencyType.SkipIts)}{ShopPayouts.SkipItsBundleTickets}",
        };
    }

    /// <summary>
    /// The fallback is the plain no-ads look, while BonusOf falls back to the skip-its bundle, so a
    /// new AdsType needs a case in both.
    /// </summary>
    private static (string Title, Sprite Icon, Color Color) LookOf(AdsType type) => type switch
    {
        AdsType.All => ("vip_title", Icons.Crown, Palette.Gold),
        AdsType.GemsVip => ("shop_gem_bundle", Icons.Gem, Palette.Violet),
        AdsType.SkipItsVip => ("shop_skip_it_bundle", Icons.SkipIts, Palette.Teal),
        _ => ("product_no_ads", Icons.NoAds, Palette.Sky),
    };

    private static Image AddOffer(Column section, string name, AdsType type, string bonus)
    {
        var isVip = type == AdsType.All;
        var (_, icon, color) = LookOf(type);
        var card = section.AddCard(name).Sized(ShopSection.Width, OfferHeight).Hidden();
        var ground = card.AddGround(color).Sized(212).At(Anchor.Left, 18, 3);
        // Relies on AddGround having made a child; 200 centred in 212 leaves a rim of 6.
        ground.Object.ChildAt(0).Rect.Sized(200).At(Anchor.Center);
        ground.AddIcon("Icon", icon, 160);

        // 250 - 84 - 84 = 82 units, just enough for two lines of 41.
        var notes = card.AddColumn("Notes", spacing: 0).Stretch(TextLeft, 84, TextRight, 84);
        notes.Align = Anchor.Left;
        // VIP drops this line when there are no forced ads and keeps only the one about videos;
        // other offers show this line alone.
        if (!isVip || ZentarKit.HasForcedAds) notes.AddLabel("Ads", "no_ads_plain_note", Line, Anchor.Left).Sized(0, 41);
        if (isVip) notes.AddLabel("Videos", "no_ads_vip_note", Line, Anchor.Left).Sized(0, 41);

        card.AddLabel("Bonus", bonus, TextStyles.Heading, Anchor.Left).Stretch(TextLeft, 166, TextRight, 28);
        return card;
    }

    private static Label AddTitle(Image card, string name, string key) =>
        card.AddLabel(name, key, TextStyles.Heading with { Size = 46 }, Anchor.Left)
            .Stretch(TextLeft, 22, TextRight, OfferHeight - 84);

    private static NoAdsButtonUI AddFace(Image card, string titleKey)
    {
        AddTitle(card, "Title", titleKey);
        var buy = card.AddButton("Buy", "", ButtonColor.Violet).Sized(270, 128).At(Anchor.Right, -20);
        buy.Label.Style = TextStyles.Amount with { Size = 44 };
        // AddOffer must have run on this card, since First throws when no child has the name.
        var bonus = card.Object.Children.First(child => child.Name == "Bonus");
        return card.Object.Add(new NoAdsButtonUI { priceText = buy.Label, button = buy, bonus = bonus });
    }

    /// <summary>The line that says for how long a purchase holds.</summary>
    private static void AddTerms(Column section)
    {
        // Opposite flags on the two togglers make this line and the stack below alternatives.
        AddFootnote(section, "shop_terms_period").Add(new NoAdsRenewableABButton { activeWhenABEnabled = true });

        var others = section.AddStack("Terms");
        others.Object.Add(new NoAdsRenewableABButton { activeWhenABEnabled = false });
        others.Object.Add(new NoAdsSubscriptionConfigApplier
        {
            _baseVIPButton = AddFootnote(others, "shop_terms_for_good"),
            _weeklyVIPButton = AddFootnote(others, "shop_terms_weekly"),
            _monthlyVIPButton = AddFootnote(others, "shop_terms_monthly"),
        });
    }

    /// <summary>
    /// The key doubles as the name of the object.
    /// </summary>
    private static SceneObject AddFootnote(Column parent, string key) =>
        parent.AddLabel(key, key, Line with { Color = 0xE4DCFF }).Sized(ShopSection.Width, 48).Object;
}
