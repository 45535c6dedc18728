/*
 * Registers the resupply popup with the screen catalog and builds its layout. The catalog gets
 * BuildResupply as a callback, which creates the widgets and stores those the screen works with in
 * its fields. The offer and the thank-you picture are separate children of the screen, so one can
 * go while the other appears.
 */
using Zentar.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>The screen that offers more keys or tickets to a player who is short of them.</summary>
public sealed class PayingContent : IFeatureContent
{
    private const int PackCount = 3;

    public void RegisterAssets() => ScreenCatalog.Add<CurrencyResupplyScreen>(UiLayers.Popups, BuildResupply);

    private static void BuildResupply(CurrencyResupplyScreen screen)
    {
        // It dims the game itself, so that the sheet can give way to the celebration.
        screen.AddCurtain();
        var holder = screen.Put("Offer", new Group()).Stretch();
        var popup = holder.AddPopup("resupply_title").Stacked();
        // The screen has a curtain of its own outside the holder. A second one here would dim the
        // game twice.
        popup.Curtain.Hidden();
        screen.transition = screen.Object.Add<SimpleFadeTransition>();
        screen.Object.Add<Group>();

        screen._requiredText = popup.Body.AddLabel("Required", "", TextStyles.Heading with { Size = 50 })
            .Sized(840, 120);

        // Three cards of 268 take 804 of the 840 units and leave 36 for gaps, so a larger
        // PackCount needs a wider row.
        var packs = popup.Body.AddRow("Packs").Sized(840, WalletWidgets.ShopCardSize.Y);
        screen._smallCards = [.. Enumerable.Range(1, PackCount).Select(place => packs.AddShopCard($"Pack {place}"))];
        screen._noPacksNote = packs.AddParagraph("No packs", "resupply_no_packs").Object;
        screen._requiredAmountColor = Palette.Red;
        screen._closeButtons = [popup.Close];
        screen._uiObjectsToHideAfterPurchase = [holder.Object];
        screen._purchaseSuccessfulVfx = AddThanks(screen).Object;
    }

    private static Image AddThanks(CurrencyResupplyScreen screen)
    {
        var thanks = screen.AddImage("Bought", null, Color.Clear).Stretch().Hidden();
        thanks.AddRays();
        thanks.AddIcon("Tick", Icons.Check, 320).Object.Add(new PopIn { From = 0.2f, Sound = SoundKeys.Reward });
        return thanks;
    }
}
