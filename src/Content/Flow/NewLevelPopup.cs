/*
 * Adds an object that holds both the notification and the controller of its popup, and builds the
 * popup's contents in a callback. The callback hands the title and paragraph to the controller,
 * which needs them to show any text, as both start empty.
 */
namespace Grimhold.Content;

/// <summary>The notice of a new world, for players who have seen all the old ones.</summary>
internal static class NewLevelPopup
{
    public static void AddTo(Scene scene)
    {
        var notice = scene.Add("New level notice");
        notice.Add(new NewLevelNotification());
        var view = notice.Add(new GameNotificPopupController());
        view.menu = scene.AddMenu("Notice", "", (menu, popup) =>
        {
            var body = popup.Stacked().Body;
            body.AddStage(330, raysSize: 560).AddIcon("Flag", Icons.Flag, 300);
            var plate = body.AddImage("Plate", Skin.Plate, UpgradeWidgets.Velvet).Sized(832, 700);
            plate.Object.Add(new Column { Padding = new(30, 20, 30, 34), FillsAcross = true });
            plate.Fitting();
            var text = plate.AddParagraph("Text", "").Fitting();
            text.Style = TextStyles.Note with { Size = 42, Color = Palette.Cream, LineHeight = 1.3f };
            (view.headerText, view.bodyText) = (popup.Title, text);

            // This button and the popup's own close button end in the same Close call on the menu.
            body.AddButton("Okay", "new_level_okay").Sized(440, 146)
                .OnClick.Wire(menu, it => it.Close());
            popup.Close.OnClick.Wire(menu, it => it.Close());
        });
    }
}
