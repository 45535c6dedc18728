/*
 * Builds the popup of a chest and hands its live parts to the controller behind it. AddTo creates
 * that controller with the free share and gem price from the object table, then adds the menu with
 * Fill as its callback. Fill lays out the popup and stores the reward label, purchase options and
 * free button on the controller.
 */
namespace Grimhold.Content;

/// <summary>The menu of a chest: what it holds, and the ways to take it.</summary>
internal static class ChestMenu
{
    public static void AddTo(Scene scene)
    {
        var table = Assets.Get<ObjectTable>();
        // The price has to be set before the menu is added, because Fill reads it back from the
        // controller.
        var chests = scene.Add("Chests").Add(
            new ChestsCollectController { freeCollectPerc = table.ChestFreeShare, gemsCollectPrice = table.ChestGems });
        chests.menu = scene.AddMenu("Chest", "chest_title", (_, popup) => Fill(popup, chests), height: 1130);
        chests.menu.Object.Add<CanvasChestCollect>();
    }

    private static void Fill(PopupFrame popup, ChestsCollectController chests)
    {
        var body = popup.Body;
        popup.Close.OnClick.Wire(chests, it => it.Leave());

        body.AddRays(640).On(Anchor.Top, 0, -200);
        body.AddIcon("Chest", Icons.Chest, 380).On(Anchor.Top, 0, -200)
            .Rect.AddEffect("Twinkle", Effects.ScreenTwinkle).Running();

        var reward = body.AddImage("Reward", Skin.Hollow).At(Anchor.Top, 0, -410).Sized(520, 160);
        chests.rewardText = reward.AddLabel("Amount", "", TextStyles.Banner).Stretch(30, 10, 30, 14);
        chests.rewardText.Sprites = [Icons.Coin];

        chests.PurchaseOptionsHandler = body.AddPurchaseOptions("Options").At(Anchor.Bottom, 0, 170);
        var place = new AnalyticsPlacement(Placement.chest_in_game);
        // The three options share one placement object. The gem price is cast to unsigned, so it
        // must be 0 or more.
        chests.PurchaseOptionsHandler.purchaseConfig =
        [
            new LootPurchaseOptionData(LootType.Gem_1, (uint)chests.gemsCollectPrice) { AnalyticsPlacement = place },
            new FreePurchaseOptionData { AnalyticsPlacement = place },
            new RewardedVideoPurchaseOptionData(AdsPlacementType.TakeFullChest) { AnalyticsPlacement = place },
        ];

        var free = chests.FreePurchaseButton = body.AddFreePurchase("Part").At(Anchor.Bottom, 0, 20).Sized(440, 124);
        free.buttonTmp!.Sprites = [Icons.Coin];
        free.Require<TextButton>().Face.Sprite = ButtonColor.Blue.Face();
        free.Object.Add(new PopIn());
    }
}
