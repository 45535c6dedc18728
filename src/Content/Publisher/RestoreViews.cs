namespace Grimhold.Content;

/// <summary>A pill that shows while a purchase or a restore runs, and a sheet with the outcome of a restore.</summary>
internal static class RestoreViews
{
    public static void AddTo(Scene scene)
    {
        var bar = scene.AddScreenCanvas("IAPLoadingBar", CanvasOrders.StoreBar)
            .AddImage("Bar", Skin.Pill).Sized(760, 120).At(Anchor.Bottom, 0, 200).Hidden();
        bar.AddLabel("Text", "restore_running", TextStyles.Amount).Stretch(40, 10, 40, 14);

        var canvas = scene.AddScreenCanvas("IAPLoading", CanvasOrders.OverFrame);
        var popup = canvas.AddPopup("restore_title", 760).Hidden();
        var okay = popup.Body.AddButton("Okay", "ui_okay").At(Anchor.Bottom);
        okay.OnClick.Wire(popup, p => p.Object.SetActive(false));
        popup.Close.OnClick.Wire(popup, p => p.Object.SetActive(false));

        canvas.Object.Add(new IAPLoading
        {
            loadingBar = bar.Object,
            restorePurchasesPopupObj = popup.Object,
            successRestorePurchasesTextObj = AddOutcome(popup, "restore_success", Icons.Check),
            failedRestorePurchasesTextObj = AddOutcome(popup, "restore_failure", Icons.Warning),
        });
    }

    private static SceneObject AddOutcome(PopupFrame popup, string key, Sprite icon)
    {
        var outcome = popup.Body.AddElement(key).Stretch(0, 0, 0, 170);
        outcome.AddIcon("Icon", icon, 180).At(Anchor.Top, 0, -10);
        outcome.AddParagraph("Text", key).AlongBottom(190, sides: 20).Style = TextStyles.Heading;
        return outcome.Object;
    }
}
