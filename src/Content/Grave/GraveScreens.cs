namespace Grimhold.Content;

/// <summary>The layouts of the grave's two screens.</summary>
internal static class GraveScreens
{
    private const float PictureHeight = 300, ListHeight = 240;

    public static void BuildRecovery(PlayerGravePanel screen)
    {
        var body = screen.AsPopup("grave_title", height: 1260).Body;
        screen._resourceItems = body.AddContents();

        var first = body.AddElement("First time").Stretch(0, PictureHeight + ListHeight, 0, 0);
        first.AddMessage("grave_first_time").Stretch(20, 20, 20, 190);
        screen._tutorialMessagePanel = first.Object;
        screen._tutorialFreeButton = first.AddFreePurchase("Take all").Sized(520, 150).At(Anchor.Bottom)
            .Saying("grave_take_all");

        var usual = body.AddElement("Choices").Stretch(0, PictureHeight + ListHeight, 0, 0);
        screen._normalMessagePanel = usual.Object;
        usual.AddLabel("All", "grave_offer_all", TextStyles.Heading).AlongTop(70, 24);
        var prices = usual.AddRow("Prices").AlongTop(PurchaseWidgets.Size.Y, 100);
        screen._gemButton = prices.AddLootPurchase("Gems");
        screen.rvButton = prices.AddVideoPurchase("Video", AdsPlacementType.ReviveLoot);

        usual.AddParagraph("Half", "grave_offer_half").AlongBottom(100, 150);
        screen._halfButton = usual.AddFreePurchase("Take half").Sized(460, 136).At(Anchor.Bottom)
            .Saying("grave_take_half");
        screen._halfButton.Require<TextButton>().Face.Sprite = ButtonColor.Blue.Face();
    }

    public static void BuildTooltip(PlayerGraveTooltipPanel screen)
    {
        var body = screen.AsPopup("grave_title", height: 1220, closable: false).Body;
        screen._resourceItems = body.AddContents();
        body.AddMessage("grave_explained").Stretch(20, PictureHeight + ListHeight + 20, 20, 180);

        screen._closeButton = body.AddButton("Okay", "ui_okay").Sized(480, 150).At(Anchor.Bottom);
        screen._closeButton.OnClick.Wire(screen, s => s.UI_Close());
        screen._closeButton.Object.Add<EscapeAnswer>();
    }

    private static Label AddMessage(this Rect parent, string key)
    {
        var message = parent.AddParagraph("Message", key);
        message.Style = TextStyles.Heading;
        return message;
    }

    /// <summary>Adds the picture of the grave, and below it the list of its loot.</summary>
    private static PlayerGraveResourceList AddContents(this Rect body)
    {
        var stage = body.AddStage(PictureHeight, raysSize: 460);
        stage.AddIcon("Grave", Icons.Grave, 270).Object.Add(new PopIn { From = 0.3f });

        var row = body.AddImage("Loot", Skin.Hollow).AlongTop(ListHeight, PictureHeight).AddRow("Kinds", 10).Stretch();
        var slot = row.AddSlot("Kind", null).Sized(156).Hidden();
        return row.Object.Add(new PlayerGraveResourceList
        {
            _playerGraveResourceItem =
                slot.Object.Add(new PlayerGraveResourceItem { _lootImage = slot.Icon, _amountText = slot.Amount }),
            _noLootText = row.AddParagraph("Empty", "grave_empty").Object,
        });
    }
}
