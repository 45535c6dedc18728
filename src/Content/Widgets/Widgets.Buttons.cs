namespace Grimhold.Content;

/// <summary>
/// Green says yes or buys, orange tempts, blue is neutral, red closes or takes away, violet is special.
/// </summary>
public enum ButtonColor
{
    Green,
    Orange,
    Blue,
    Red,
    Violet,
    Grey,
}

/// <summary>Buttons. Each gives way under the finger, clicks, and turns grey while it is not interactable.</summary>
public static partial class Widgets
{
    /// <summary>The lip takes the lower end of a button, so what it shows sits above the middle.</summary>
    private static readonly Padding ButtonFace = new(34, 16, 34, 32);

    private static readonly Sprite[] Faces =
        [Skin.GreenButton, Skin.OrangeButton, Skin.BlueButton, Skin.RedButton, Skin.VioletButton, Skin.GreyButton];

    private static readonly Sprite[] RoundFaces =
    [
        .. new Color[] { Palette.Green, 0xFF9A2E, Palette.Sky, Palette.Red, Palette.Violet, Palette.Grey }
            .Select(Skin.RoundButton),
    ];

    public static Sprite Face(this ButtonColor color) => Faces[(int)color];

    public static TextButton AddButton(
        this SceneComponent parent, string name, string text, ButtonColor color = ButtonColor.Green,
        Sprite? icon = null)
    {
        const float iconSize = 68;

        var button = parent.AddControl(name, new TextButton()).Sized(420, 150);
        button.Face = button.AddFace(color.Face(), Skin.GreyButton);
        button.Icon = button.AddIcon("Icon", icon, iconSize).At(Anchor.Left, ButtonFace.Left, 8);
        button.Icon.Object.SetActive(icon is not null);
        button.Label = button.AddLabel("Label", text, TextStyles.Button)
            .Stretch(icon is null ? ButtonFace : ButtonFace with { Left = ButtonFace.Left + iconSize + 6 });
        return button;
    }

    /// <summary>The button at the end of a card: what is paid with, and how much.</summary>
    public static TextButton AddPriceButton(
        this SceneComponent parent, string name, Sprite currency, string price, ButtonColor color = ButtonColor.Green)
    {
        var button = parent.AddButton(name, price, color, currency).Sized(260, 128);
        button.Icon.Sized(58);
        button.Label.Style = TextStyles.Amount;
        return button;
    }

    public static IconButton AddIconButton(
        this SceneComponent parent, string name, Sprite icon, ButtonColor color = ButtonColor.Blue) =>
        parent.AddIconButton(name, icon, color.Face(), Skin.GreyButton).Sized(132, 136);

    public static IconButton AddRoundButton(
        this SceneComponent parent, string name, Sprite icon, ButtonColor color = ButtonColor.Blue, float size = 140) =>
        parent.AddIconButton(name, icon, RoundFaces[(int)color], RoundFaces[(int)ButtonColor.Grey]).Sized(size);

    public static IconButton AddCloseButton(this SceneComponent parent)
    {
        var button = parent.AddIconButton("Close", Icons.Close, ButtonColor.Red).Sized(120, 124);
        button.Require<PressAnswer>().Click = SoundKeys.PopupClose;
        button.Object.Add<EscapeAnswer>();
        return button;
    }

    /// <summary>Lets a card, a slot or any other element be pressed like a button.</summary>
    public static Button Pressable(this Element element)
    {
        element.Object.Add<PressAnswer>();
        return element.Object.Add(new Button { PressedScale = 0.97f });
    }

    private static IconButton AddIconButton(
        this SceneComponent parent, string name, Sprite icon, Sprite face, Sprite disabledFace)
    {
        var button = parent.AddControl(name, new IconButton());
        button.Face = button.AddFace(face, disabledFace);
        button.Icon = button.AddIcon("Icon", icon);
        button.Icon.Rect.Between(new Vector2(0.2f, 0.26f), new Vector2(0.8f, 0.84f));
        return button;
    }

    private static Image AddFace(this Control button, Sprite face, Sprite disabledFace)
    {
        // The grey face says enough: a price that is too high must still be easy to read.
        button.DisabledTint = 0xE4E0F0;

        var image = button.AddImage("Face", face).Stretch();
        image.DisabledSprite = disabledFace;
        return image;
    }

    /// <summary>
    /// The feedback component comes first, since it must see the control as it was before the click did its work.
    /// </summary>
    private static T AddControl<T>(this SceneComponent parent, string name, T control) where T : Control =>
        parent.Put(name, new PressAnswer()).Object.Add(control);
}
