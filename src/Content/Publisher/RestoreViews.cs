/*
 * Builds a progress bar and a result popup, both hidden, and hands them to one IAPLoading that can
 * switch them. The popup holds a success and a failure column over a shared Okay button. Closing
 * it only deactivates it, so the same popup can be shown again.
 */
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
        var popup = canvas.AddPopup("restore_title").Stacked(spacing: 30).Hidden();
        var success = AddOutcome(popup, "restore_success", Icons.Check);
        var failure = AddOutcome(popup, "restore_failure", Icons.Warning);
        var okay = popup.Body.AddButton("Okay", "ui_okay");
        okay.OnClick.Wire(popup, p => p.Object.SetActive(false));
        popup.Close.OnClick.Wire(popup, p => p.Object.SetActive(false));

        // The component sits on the canvas, which is not hidden, so it stays active while the bar
        // and the popup are off.
        canvas.Object.Add(new IAPLoading
        {
            loadingBar = bar.Object,
            restorePurchasesPopupObj = popup.Object,
            successRestorePurchasesTextObj = success,
            failedRestorePurchasesTextObj = failure,
        });
    }

    /// <summary>
    /// The key serves as both the object's name and the text key. The column itself is not hidden
    /// here.
    /// </summary>
    private static SceneObject AddOutcome(PopupFrame popup, string key, Sprite icon)
    {
        var outcome = popup.Body.AddColumn(key).Sized(800, 390).Fitting();
        outcome.AddIcon("Icon", icon, 180);
        outcome.AddParagraph("Text", key).Fitting(least: 190).Style = TextStyles.Heading;
        return outcome.Object;
    }
}
