namespace Grimhold.Content;

/// <summary>Paper and what lies on it: panels, popups, cards, slots and lists.</summary>
public static partial class Widgets
{
    public const float SlotSize = 196;

    private const float PopupWidth = 960;
    private const float CardHeight = 172;

    private static readonly Padding BodyMargin = new(60, 126, 60, 64);

    /// <summary>Dims what lies behind it, and blocks presses.</summary>
    public static Image AddCurtain(this SceneComponent parent) =>
        parent.Put("Curtain", new Image { Color = Palette.Night.Faded(0.62f), LowerColor = Palette.Night.Faded(0.78f) })
            .Stretch();

    /// <summary>Fills its parent, so that nothing can be seen of the world.</summary>
    public static Image AddBackdrop(this SceneComponent parent, Color color, Color lowerColor)
    {
        var backdrop = parent.Put("Backdrop", new Image { Color = color, LowerColor = lowerColor }).Stretch();
        backdrop.Object.Add<WorldCover>();
        return backdrop;
    }

    /// <summary>A sheet of paper. Its rim and shadow take about 40 units on each side.</summary>
    public static Image AddPanel(this SceneComponent parent, string name) =>
        parent.Put(name, new Image { Sprite = Skin.Panel }).Sized(PopupWidth, 600);

    /// <summary>A red ribbon with a title. The label's parent is the ribbon.</summary>
    public static Label AddRibbon(this SceneComponent parent, string title, float width = 660) =>
        parent.AddImage("Ribbon", Skin.Ribbon).Sized(width, 168).On(Anchor.Top, 0, -16)
            .AddLabel("Title", title, TextStyles.Title).Stretch(62, 18, 62, 46);

    /// <summary>
    /// Fills its parent with a curtain, and a sheet in the middle that has a title and a close button.
    /// </summary>
    /// <param name="height">
    /// The sheet's height, unless it is <see cref="Stacked"/>; the body has 190 units less and is 840 wide.
    /// </param>
    public static PopupFrame AddPopup(
        this SceneComponent parent, string title, float height = 1100, bool closable = true)
    {
        var popup = parent.Put("Popup", new PopupFrame()).Stretch();
        popup.Curtain = popup.AddCurtain();
        popup.Sheet = popup.AddPanel("Sheet").Sized(PopupWidth, height).Rect;
        popup.Body = popup.Sheet.AddElement("Body").Stretch(BodyMargin);
        popup.Title = popup.Sheet.AddRibbon(title);
        popup.Close = popup.Sheet.AddCloseButton().On(Anchor.TopRight, -42, -36);
        popup.Close.Object.SetActive(closable);
        popup.Sheet.Object.Add(new PopIn { Sound = SoundKeys.PopupOpen });
        return popup;
    }

    /// <summary>
    /// Stacks what is added to the body, and makes the sheet as tall as that needs. Hidden things leave no gap.
    /// </summary>
    /// <param name="fills">Makes all things as wide as the body; otherwise each keeps its width.</param>
    public static PopupFrame Stacked(this PopupFrame popup, float spacing = Gap, bool fills = false)
    {
        // Title and close button keep their places on the rim.
        foreach (var part in popup.Sheet.Object.Children)
        {
            if (part != popup.Body.Object) part.Add(new LayoutItem { IsIgnored = true });
        }

        popup.Sheet.Object.Add(new Column { Padding = BodyMargin, FillsAcross = true });
        popup.Sheet.Object.Add(new FitSize { FitsWidth = false });
        popup.Body.Object.Add(new Column { Spacing = spacing, FillsAcross = fills });
        popup.Body.Object.Add(new FitSize { FitsWidth = false });
        return popup;
    }

    /// <summary>An empty white card.</summary>
    public static Image AddCard(this SceneComponent parent, string name) =>
        parent.Put(name, new Image { Sprite = Skin.Card }).Sized(800, CardHeight);

    /// <summary>A row of a list: icon, title, note, and space on the right for a button or a switch.</summary>
    public static ListCard AddListCard(
        this SceneComponent parent, string name, Sprite? icon, string title, string note = "")
    {
        const float textLeft = 172;
        const float endWidth = 260;
        const float textRight = endWidth + 2 * Gap;

        var card = parent.AddCard(name).Object.Add(new ListCard());
        card.Icon = card.AddSlot("Slot", icon).Sized(132).At(Anchor.Left, 20, 3).Icon;
        card.Title = card.AddLabel("Title", title, TextStyles.Heading, Anchor.Left)
            .Stretch(textLeft, 24, textRight, note == "" ? 30 : 88);
        card.Note = card.AddLabel("Note", note, TextStyles.Note, Anchor.Left).Stretch(textLeft, 84, textRight, 32);
        card.End = card.Rect.AddElement("End").AlongRight(endWidth, Gap);
        card.Selection = card.AddImage("Selection", Skin.Outline, Palette.Green).Stretch().Hidden().Object;
        return card;
    }

    /// <summary>A square hollow with an icon, and an amount in its corner.</summary>
    public static ItemSlot AddSlot(this SceneComponent parent, string name, Sprite? icon, string amount = "")
    {
        var slot = parent.AddImage(name, Skin.Slot).Sized(SlotSize).Object.Add(new ItemSlot());
        slot.Icon = slot.AddIcon("Icon", icon);
        slot.Icon.Rect.Between(new Vector2(0.14f), new Vector2(0.86f));
        slot.Amount = slot.AddLabel("Amount", amount, TextStyles.Amount, Anchor.Right).AlongBottom(56, 6, sides: 16);
        return slot;
    }

    /// <summary>A hollow in which a column scrolls. Add the rows to its <see cref="ScrollView.Content"/>.</summary>
    public static ScrollView AddList(this SceneComponent parent, string name)
    {
        var list = parent.AddHollow(name);
        list.Content.Object.Add(new Column { Spacing = 10, Padding = Gap, FillsAcross = true, Align = Anchor.Top });
        list.Content.Object.Add(new FitSize { FitsWidth = false });
        return list;
    }

    /// <summary>The same for many rows, of which only the visible ones are built.</summary>
    /// <param name="addRow">Adds the row that is copied to the parent that it is given.</param>
    public static RowList AddRowList(this SceneComponent parent, string name, Func<Rect, Element> addRow)
    {
        var list = parent.AddHollow(name);
        var row = addRow(list.Rect).Hidden();
        return list.Object.Add(new RowList { Scroll = list, RowTemplate = row.Object, Spacing = 10, Padding = Gap });
    }

    private static ScrollView AddHollow(this SceneComponent parent, string name)
    {
        var hollow = parent.Put(name, new Image { Sprite = Skin.Hollow }).Stretch();
        var window = hollow.Put("Window", new Mask()).Stretch(0, 8, 0, 6);
        var (paper, clear) = (Skin.HollowFloor, Skin.HollowFloor.WithAlpha(0));

        // Rows fade into the paper instead of ending at a hard edge.
        hollow.AddImage("UpperFade", null, paper).AlongTop(Gap, 8, sides: 20).LowerColor = clear;
        hollow.AddImage("LowerFade", null, clear).AlongBottom(Gap, 6, sides: 20).LowerColor = paper;

        return hollow.Object.Add(new ScrollView { Content = window.Rect.AddElement("Content").AlongTop(0) });
    }
}
