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
            var body = popup.Body;
            body.AddRays(560).On(Anchor.Top, 0, -160);
            body.AddIcon("Flag", Icons.Flag, 300).On(Anchor.Top, 0, -160);
            var text = body.AddImage("Plate", Skin.Plate, UpgradeWidgets.Velvet).Stretch(4, 340, 4, 170)
                .AddParagraph("Text", "").Stretch(30, 10, 30, 24);
            text.Style = TextStyles.Note with { Size = 42, Color = Palette.Cream, LineHeight = 1.3f };
            (view.headerText, view.bodyText) = (popup.Title, text);

            body.AddButton("Okay", "new_level_okay").At(Anchor.Bottom).Sized(440, 146)
                .OnClick.Wire(menu, it => it.Close());
            popup.Close.OnClick.Wire(menu, it => it.Close());
        }, height: 1400);
    }
}
