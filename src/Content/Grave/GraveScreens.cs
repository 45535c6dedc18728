/*
 * Lays out the popup that offers lost loot back and the one that explains the grave, and stores
 * the built parts in the fields of the panel that is passed in. Both begin with AddContents, which
 * makes the picture and the loot list. The recovery popup then gets two columns, one for the first
 * time and one with the usual choices, and the panel receives the root of each.
 */
namespace Grimhold.Content;

/// <summary>The layouts of the grave's two screens.</summary>
internal static class GraveScreens
{
    public static void BuildRecovery(PlayerGravePanel screen)
    {
        var body = screen.AsPopup("grave_title").Stacked(spacing: 24).Body;
        screen._resourceItems = body.AddContents();

        // Nothing here hides either column. The panel holds both roots, and which one is seen is
        // decided outside this method.
        var first = body.AddChoices("First time");
        first.AddMessage("grave_first_time");
        screen._tutorialMessagePanel = first.Object;
        screen._tutorialFreeButton = first.AddFreePurchase("Take all").Sized(520, 150).Saying("grave_take_all");

        var usual = body.AddChoices("Choices");
        screen._normalMessagePanel = usual.Object;
        usual.AddLabel("All", "grave_offer_all", TextStyles.Heading).Sized(840, 70);
        // The height comes from PurchaseWidgets, so the row follows if the purchase buttons change
        // their size.
        var prices = usual.AddRow("Prices").Sized(840, PurchaseWidgets.Size.Y);
        screen._gemButton = prices.AddLootPurchase("Gems");
        screen.rvButton = prices.AddVideoPurchase("Video", AdsPlacementType.ReviveLoot);

        usual.AddParagraph("Half", "grave_offer_half").Sized(800, 100).Fitting();
        screen._halfButton = usual.AddFreePurchase("Take half").Sized(460, 136).Saying("grave_take_half");
        // Take all and take half come from the same AddFreePurchase. The face is replaced
        // afterwards, on this one only, which tells the two apart.
        screen._halfButton.Require<TextButton>().Face.Sprite = ButtonColor.Blue.Face();
    }

    public static void BuildTooltip(PlayerGraveTooltipPanel screen)
    {
        // The frame is asked for without a way to close it, so the okay button below carries both
        // the call to UI_Close and the EscapeAnswer. Without that button the popup would have no
        // exit built here.
        var body = screen.AsPopup("grave_title", closable: false).Stacked(spacing: 24).Body;
        screen._resourceItems = body.AddContents();
        body.AddMessage("grave_explained");

        screen._closeButton = body.AddButton("Okay", "ui_okay").Sized(480, 150);
        screen._closeButton.OnClick.Wire(screen, s => s.UI_Close());
        screen._closeButton.Object.Add<EscapeAnswer>();
    }

    /// <summary>A part of the sheet that is there only when it is wanted.</summary>
    private static Column AddChoices(this Rect body, string name)
    {
        var choices = body.AddColumn(name, spacing: 24).Sized(840, 400).Fitting();
        // The children have widths of their own, such as 520 for a button and 800 for a message,
        // and are not to be stretched to the column's 840.
        choices.FillsAcross = false;
        return choices;
    }

    private static void AddMessage(this SceneComponent parent, string key) =>
        parent.AddParagraph("Message", key).Sized(800, 200).Fitting().Style = TextStyles.Heading;

    /// <summary>Adds the picture of the grave, and below it the list of its loot.</summary>
    private static PlayerGraveResourceList AddContents(this Rect body)
    {
        var stage = body.AddStage(300, raysSize: 460);
        stage.AddIcon("Grave", Icons.Grave, 270).Object.Add(new PopIn { From = 0.3f });

        var row = body.AddImage("Loot", Skin.Hollow).Sized(840, 240).AddRow("Kinds", 10).Stretch();
        // This is the only slot built, and it starts hidden, so the row shows no blank item before
        // the list component has loot to show.
        var slot = row.AddSlot("Kind", null).Sized(156).Hidden();
        return row.Object.Add(new PlayerGraveResourceList
        {
            _playerGraveResourceItem =
                slot.Object.Add(new PlayerGraveResourceItem { _lootImage = slot.Icon, _amountText = slot.Amount }),
            _noLootText = row.AddParagraph("Empty", "grave_empty").Object,
        });
    }
}
