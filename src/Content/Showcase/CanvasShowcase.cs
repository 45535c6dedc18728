/*
 * Draws samples of what canvases can do, for checking by eye. Build sets three signs in the world
 * and then a panel on the screen, to which the helpers add lines of text, a row of fills, a row of
 * controls and a scrolling list. The panel's column stacks them in the order of the calls. Sizes
 * are left at 0 where a layout component works them out.
 */
namespace Grimhold.Content;

/// <summary>What the canvas can draw: text in several scripts, fills, masks, and canvases in the world.</summary>
internal static class CanvasShowcase
{
    private static readonly TextStyle OnPaper = new() { Size = 36, Color = Palette.Ink };

    private static readonly TextStyle Inked = new()
    {
        Size = 50,
        LowerColor = 0xFFE9C2,
        Ink = Palette.Ink,
        Outline = 8,
        Drop = 4,
    };

    public static void Build(Scene scene)
    {
        Showcases.AddCamera(scene, new Vector3(0, 0, 7));
        AddSigns(scene.Add("Signs"));

        var canvas = scene.Add("Interface").AddCanvas("Canvas");
        var panel = canvas.AddElement("Panel").At(Anchor.Top, y: -30).Sized(1000, 0);
        panel.Add(new Image { Sprite = Skin.Panel });
        panel.Add(new Column { Padding = 70, Spacing = 20, FillsAcross = true });
        // The width stays at 1000 while the height, given as 0, grows with the children in the
        // column.
        panel.Add(new FitSize { FitsWidth = false });

        AddText(panel, "Treasure <color=yellow>1,250</color> <sprite name=\"Coin_1\"> <size=30>x3</size>", Inked);
        AddText(panel, "Сокровище · 宝箱を開く · 보물 상자", Inked);
        AddText(panel, "Loot opens <color=#1E8FE0>further rooms</color>. Größere Räume, énormes trésors!", OnPaper);
        AddText(panel, "戦利品を運ぶと、次の部屋が開きます。もっと強い武器を手に入れよう！", OnPaper);
        // The direction belongs to the label and not to the style, so it is set on the label that
        // AddText returns.
        AddText(panel, "الكنز 120 ذهب", OnPaper).RightToLeft = true;
        AddFills(AddRow(panel));
        AddControls(AddRow(panel));
        // The height is fixed because it is the window through which the far longer content
        // scrolls; the width comes from the panel's column.
        AddList(panel.AddElement("List").Sized(0, 260));
    }

    private static void AddSigns(SceneObject signs)
    {
        foreach (var mode in (CanvasMode[])[CanvasMode.FacingCamera, CanvasMode.OnFloor, CanvasMode.Upright])
        {
            // The mode's numeric value decides the place: value 2 stands in the middle and a step
            // of one moves the sign 2.6 metres sideways. Renumbering the enum would therefore move
            // the signs.
            var place = new Vector3(((int)mode - 2) * 2.6f, 0.5f, 1.5f);
            var sign = signs.AddWorldCanvas("Sign", place, mode).Sized(240, 160);
            sign.Add(new Image { Sprite = Skin.Card });
            sign.Add(new Label { Text = "25 <sprite name=\"Coin_1\">", Style = Inked });
        }
    }

    private static Label AddText(Rect parent, string text, TextStyle style)
    {
        var line = parent.AddElement("Text");
        // The column gives the line its width, the text wraps within it, and the height follows
        // from the wrapped lines.
        line.Add(new FitSize { FitsWidth = false });
        return line.Add(new Label { Text = text, Style = style, Wraps = true });
    }

    private static Rect AddRow(Rect parent) =>
        parent.AddElement("Row").Sized(0, 120).Add(new Row { Spacing = 24 }).Rect;

    private static void AddFills(Rect row)
    {
        row.AddElement("Round").Add(new Image { Sprite = Icons.Coin, FillMode = FillMode.Clockwise, Fill = 0.7f });
        row.AddElement("Cut").Add(new Image { Sprite = Icons.Coin, FillMode = FillMode.FromBottom, Fill = 0.6f });
        row.AddElement("Gradient").Add(new Image { Color = Palette.Sky, LowerColor = Palette.Violet });

        var bar = row.AddElement("Bar").Sized(420, 52).Add(new Image { Sprite = Skin.Groove }).Rect;
        // A margin of 6 on all sides leaves 408 by 40 of the groove, and the filling shows 0.6 of
        // that.
        bar.AddElement("Filling").Stretch(6)
            .Add(new Image { Sprite = Skin.Filling, Color = Palette.Green, Fill = 0.6f });
    }

    private static void AddControls(Rect row)
    {
        AddButton(row, "A text that shrinks");
        AddButton(row, "Off").Interactable = false;

        var field = row.AddElement("Field").Sized(260, 100);
        field.Add(new Image { Sprite = Skin.Hollow });
        var label = field.AddElement("Text").Stretch(20).Add(new Label { Style = OnPaper, MinSize = 20 });
        field.Add(new TextField { Label = label, Text = "Name", CharacterLimit = 16 });
    }

    private static Button AddButton(Rect parent, string text)
    {
        var button = parent.AddElement("Button").Sized(270, 120);
        button.Add(new Image { Sprite = Skin.GreenButton });
        // The margins leave 222 by 78 of the button for its text, which may shrink from the
        // style's 50 down to 24 to fit.
        button.AddElement("Text").Stretch(24, 14, 24, 28)
            .Add(new Label { Text = text, Style = Inked, MinSize = 24, Wraps = true });
        return button.Add<Button>();
    }

    private static void AddList(Rect window)
    {
        // A template that the list copies for its rows. Image and label sit on the same object,
        // which is why the callback below can require the label from the row itself.
        var row = SceneObject.Template("Row").Rect;
        row.Add(new Image { Sprite = Skin.Card });
        row.Add(new Label { Style = OnPaper });

        window.Add<Mask>();
        var scroll = window.Add(new ScrollView { Content = window.AddElement("Content") });
        // Indices start at 0, so the rows read from 1 to 1000.
        window.Add(new RowList { Scroll = scroll, RowTemplate = row.Object, Spacing = 8 })
            .Show(1000, (shown, index) => shown.Require<Label>().SetNumber(index + 1));
    }
}
