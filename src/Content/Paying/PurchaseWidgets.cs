/*
 * Builds purchase buttons by putting a purchase component on a plain text button. Each kind goes
 * through AddPurchase, which makes the button, links it and its label to the component and wires
 * the coin sound. Kinds paid from the wallet pass AddWalletPurchase first, which sets their two
 * looks. AddPurchaseOptions makes one button of each kind as a template for a
 * PurchaseOptionsHandler. Silent and Saying adjust a finished button, and Saying relies on the
 * label that AddPurchase has set.
 */
namespace Grimhold.Content;

/// <summary>
/// A button for each way of paying, all of one shape: an icon and a price. Green takes what the player owns and turns
/// grey while he is short, orange takes a video, violet money. Place them like any element:
/// <c>popup.Body.AddLootPurchase("Buy").At(Anchor.Bottom)</c>.
/// </summary>
public static class PurchaseWidgets
{
    public static readonly Vector2 Size = new(340, 140);

    private static readonly Color TooDear = 0xFFB4AC;

    /// <summary>Sells nothing until <see cref="LootPurchaseButton.SetPrice"/> or an option prices it.</summary>
    public static LootPurchaseButton AddLootPurchase(
        this SceneComponent parent, string name, LootType type = LootType.Gem_1) =>
        parent.AddWalletPurchase(name, new LootPurchaseButton { lootType = type });

    /// <summary>For keys and tickets. Keys show the balance too: "1 / 3".</summary>
    public static PurchaseButtonCurrency AddCurrencyPurchase(this SceneComponent parent, string name) =>
        parent.AddWalletPurchase(name, new PurchaseButtonCurrency());

    public static FreePurchaseButton AddFreePurchase(this SceneComponent parent, string name) =>
        parent.AddPurchase(name, new FreePurchaseButton(), ButtonColor.Green);

    public static IapPurchaseButton AddStorePurchase(this SceneComponent parent, string name) =>
        parent.AddPurchase(name, new IapPurchaseButton(), ButtonColor.Violet);

    public static ShardedPurchaseButton AddShardPurchase(this SceneComponent parent, string name)
    {
        var shards = new ShardedPurchaseButton { showExistingAmount = true };
        // AddPurchase returns the component, so the button it made is fetched back from the same
        // object for its label and face.
        var button = parent.AddPurchase(name, shards, ButtonColor.Green).Require<TextButton>();
        var price = button.Label;
        // The price label moves into this container beside the icon, so that the normal state is
        // one object that can be swapped for the "Free" label.
        var normal = shards.Rect.AddElement("Price").Stretch();
        // The left inset of 104 clears the shard icon, which starts at 28 and is 72 wide, so ends
        // at 100.
        normal.Object.Adopt(price.Stretch(104, 16, 30, 32).Object);

        shards.shardImage = normal.AddIcon("Shard", null, 72).At(Anchor.Left, 28, 8);
        shards.normalStateObject = normal.Object;
        shards.freeStateObject = shards.AddLabel("Free", "game_FREE", price.Style)
            .Stretch(30, 16, 30, 32).Hidden().Object;
        // This button does not pass through AddWalletPurchase, so its green and grey looks are
        // switched here, face and text colour together.
        shards.onPurchaseAvailable.Wire(button, b => (b.Face.Sprite, b.Label.Color) = (Skin.GreenButton, Color.White));
        shards.onPurchaseNotPossible.Wire(button, b => (b.Face.Sprite, b.Label.Color) = (Skin.GreyButton, TooDear));
        return shards;
    }

    /// <summary>Takes a skip-it ticket in place of the video while the player has one.</summary>
    public static PurchaseButtonRewardedVideo AddVideoPurchase(
        this SceneComponent parent, string name, AdsPlacementType placement = AdsPlacementType.None)
    {
        var video = new PurchaseButtonRewardedVideo { adsPlacementType = placement };
        var label = parent.AddPurchase(name, video, ButtonColor.Orange).buttonTmp!;
        label.Sprites = [Icons.Ads];

        // Hidden at first. It is handed over as the loading object while the label goes on the
        // list to disable, so the two take turns on the face.
        var spinner = video.AddIcon("Loading", Icons.Restart, 72).On(Anchor.Center, 0, 8).Hidden();
        spinner.Turning(240);
        (video.loadingObject, video.disableInCaseOfLoading) = (spinner.Object, [label.Object]);
        video.skipItView = video.Rect.AddElement("Tickets").Add<SkipItView>();
        // Wire passes its first argument on to the handler, so the animation made by
        // AddSpentTicket is what gets played when a ticket is spent.
        video.skipItView.onSkipItSpent.Wire(AddSpentTicket(video), it => it.ShowAndAnimateUIElement());
        return video;
    }

    /// <summary>A row with one button for each request of <see cref="PurchaseOptionsHandler.Initialize"/>.</summary>
    /// <param name="buttonSize">Of each button, if not the usual <see cref="Size"/>.</param>
    public static PurchaseOptionsHandler AddPurchaseOptions(
        this SceneComponent parent, string name, Vector2? buttonSize = null)
    {
        var size = buttonSize ?? Size;
        // Room for two buttons and one gap: 680 units plus the gap at the usual size.
        var row = parent.AddRow(name).Sized(2 * size.X + Widgets.Gap, size.Y);
        // The templates hang under an object of their own and not in the row, which therefore
        // starts empty.
        var shelf = SceneObject.Template("Purchase buttons").Rect;
        var handler = new PurchaseOptionsHandler
        {
            buttonContainer = row.Object,
            buttonPrefabs = new(
                (PurchaseType.Currency, shelf.AddCurrencyPurchase("Currency")),
                (PurchaseType.Shard, shelf.AddShardPurchase("Shards")),
                (PurchaseType.IAP, shelf.AddStorePurchase("Store")),
                (PurchaseType.Loot, shelf.AddLootPurchase("Loot")),
                (PurchaseType.Free, shelf.AddFreePurchase("Free")),
                (PurchaseType.RewardedVideo, shelf.AddVideoPurchase("Video"))),
        };
        // The Add methods give the usual Size, so a caller's own size has to be applied to the
        // templates afterwards.
        foreach (var button in handler.buttonPrefabs.Values) button.Rect.Size = size;
        return row.Object.Add(handler);
    }

    /// <summary>Grants its rewards without showing their cards.</summary>
    public static T Silent<T>(this T purchase) where T : PurchaseButton
    {
        // Turns off the cards only; the coin sound wired in AddPurchase still plays.
        purchase.showRewardCards = false;
        return purchase;
    }

    /// <summary>Shows the text of a key in place of its price.</summary>
    public static T Saying<T>(this T purchase, string key) where T : PurchaseButton
    {
        purchase.usingCustomText = true;
        purchase.buttonTmp!.Object.Add(new Translator { key = key });
        return purchase;
    }

    private static ResourceSpentAnimation AddSpentTicket(PurchaseButton button)
    {
        // The tag picks entry 0 of Sprites, so the label reads "-1" followed by the ticket icon.
        var label = SceneObject.Template("Feedback").Rect.AddLabel("Spent", "-1<sprite=0>", TextStyles.Button);
        label.Sprites = [Icons.SkipIts];
        return button.Object.Add(new ResourceSpentAnimation
        {
            uiPrefab = label.Object,
            uiParent = button.Transform,
            startPosition = new(0, 40),
        });
    }

    private static T AddWalletPurchase<T>(this SceneComponent parent, string name, T purchase)
        where T : WalletPurchaseButton
    {
        (purchase.useCurrencySymbol, purchase.hasButtonSwap, purchase.deactiveColor) = (true, true, TooDear);
        (purchase.activeSprite, purchase.deactivatedSprite) = (Skin.GreenButton, Skin.GreyButton);
        // The background can only be set after AddPurchase, which creates the button that has the
        // face. The other fields are set before it, because it also adds the component to the
        // object.
        purchase.buttonBg = parent.AddPurchase(name, purchase, ButtonColor.Green).Require<TextButton>().Face;
        return purchase;
    }

    private static T AddPurchase<T>(this SceneComponent parent, string name, T purchase, ButtonColor color)
        where T : PurchaseButton
    {
        // The text is left empty for the purchase component, or Saying, to fill.
        var button = parent.AddButton(name, "", color).Sized(Size.X, Size.Y);
        button.Label.Style = TextStyles.Button with { LowerColor = null };
        (purchase.button, purchase.buttonTmp) = (button, button.Label);
        // The button and label are linked before this, so the component already has them when it
        // joins the object.
        button.Object.Add(purchase);
        purchase.onPurchaseComplete.Wire(button, _ => Sound.Play(SoundKeys.Coin));
        return purchase;
    }
}
