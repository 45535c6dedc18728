/*
 * Lays out the popup's picture, reward and two purchase buttons, and hands over the parts that
 * change by assigning them to fields of the screen passed in.
 */
namespace Grimhold.Content;

/// <summary>The layout of the popup that sells a pallet.</summary>
internal static class PalletPopup
{
    public static void Build(LootPalletScreen screen)
    {
        var body = screen.AsPopup("pallet_title", height: 1000).Body;
        body.AddRays(640).On(Anchor.Top, 0, -200);
        screen.palletIcon = body.AddIcon("Pallet", null, 400).On(Anchor.Top, 0, -200);

        var reward = body.AddImage("Reward", Skin.Hollow).At(Anchor.Top, 0, -430).Sized(520, 160);
        // Icon and amount start out blank, with null and "", so the screen has to fill them
        // through these fields.
        screen.lootIcon = reward.AddIcon("Loot", null, 130).At(Anchor.Left, 36);
        screen.lootAmountLabel = reward.AddLabel("Amount", "", TextStyles.Banner).Stretch(170, 10, 30, 14);

        var buttons = body.AddRow("Buttons").AlongBottom(PurchaseWidgets.Size.Y, 20);
        screen.purchaseButton = buttons.AddLootPurchase("Gems");
        screen.rewardedButton = buttons.AddVideoPurchase("Video", AdsPlacementType.LootPallet);
    }
}
