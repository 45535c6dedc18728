/*
 * Builds the shared parts of the upgrade screens: sheets with a list and a wallet, buy buttons,
 * upgrade rows and a celebration that fills the screen. AsBench goes through AsUpgradeSheet, which
 * sizes the sheet, adds the wallet and makes one row for a NewUpgradeGroupView. In that row the
 * NewUpgradeElement ties the parts together: the buy button calls it, and its GenericStatesHandler
 * lists the parts that belong to each state. The element is therefore created early, and the
 * fields that depend on later parts are filled in afterwards.
 */
using static Grimhold.Progression.GenericStatesHandler;

namespace Grimhold.Content;

/// <summary>What the screens of the stations are made of.</summary>
internal static class UpgradeWidgets
{
    public const float RowHeight = 190;
    public const float RowGap = 8;

    /// <summary>The dark ground on which weapons are shown.</summary>
    public static readonly Color Velvet = 0x4B3A94;

    /// <summary>A value that an upgrade will bring, on paper.</summary>
    public static readonly Color Gain = 0x2E9E2A;

    public static readonly TextStyle PrizeName = TextStyles.Title with { Size = 80 };

    /// <summary>
    /// The picture's slot ends at 20 + 146 = 166 units, so the texts begin 20 to its right.
    /// </summary>
    private const float TextLeft = 186;
    private const float EndWidth = 250;

    /// <summary>
    /// The view is assigned to the screen while the result is taken apart, so a caller can use
    /// screen.UpgradeGroupView as soon as this returns.
    /// </summary>
    public static PopupFrame AsBench(this BenchScreen screen, string title, float headHeight, float rows)
    {
        (var popup, screen.UpgradeGroupView) = screen.AsUpgradeSheet(title, headHeight, rows);
        return popup;
    }

    /// <summary>A sheet with the player's money below it, and a list of upgrades along its lower end.</summary>
    /// <param name="headHeight">Units left free above that list.</param>
    /// <param name="rows">How many fit. With half a row, which shows that there are more, the list scrolls.</param>
    public static (PopupFrame Popup, NewUpgradeGroupView View) AsUpgradeSheet(
        this UIScreenBase screen, string title, float headHeight, float rows)
    {
        // Each row takes 190 + 8 = 198 units, so 3 rows give 594. No gap follows the last row, so
        // the list itself is made 586 high. With a head of 150 the popup asks for 150 + 594 + 190
        // = 934.
        var listHeight = rows * (RowHeight + RowGap);
        var popup = screen.AsPopup(title, headHeight + listHeight + 190);
        screen.Object.Add(new CloseScreenOnWorldRestart());

        var counter = popup.AddWallet();
        // A whole count such as 3 gives a plain column, while 2.5 gives a list that is 2.5 * 198 -
        // 8 = 487 units high. AddUpgradeRow receives the column itself or the list's content, and
        // treats both alike.
        SceneComponent list = float.IsInteger(rows)
            ? popup.Body.AddColumn("Upgrades", RowGap).AlongBottom(listHeight - RowGap)
            : popup.Body.AddList("Upgrades").AlongBottom(listHeight - RowGap).Content;
        // One row is built whatever the count of rows, which serves only to size the sheet and to
        // choose between column and list.
        return (popup, screen.Object.Add(new NewUpgradeGroupView
        {
            UpgradeElements = [AddUpgradeRow(list)],
            CurrencyCounters = [counter],
        }));
    }

    /// <summary>The first of the counters below a sheet.</summary>
    public static SimpleCurrencyCounter AddWallet(this PopupFrame popup)
    {
        // No icon is chosen here. The counter component gets both the label and the icon, so it
        // has what it needs to fill them.
        var pill = popup.Sheet.AddRow("Wallet").Sized(800, 90).On(Anchor.Bottom, 0, -36).AddCounter("Counter", null);
        return pill.Object.Add(new SimpleCurrencyCounter { QuantityText = pill.Label, Icon = pill.Icon });
    }

    /// <summary>The button that buys an element's upgrade.</summary>
    public static TextButton AddBuyButton(this SceneComponent parent, NewUpgradeElement element, ButtonColor color)
    {
        var button = parent.AddPriceButton("Buy", Icons.Coin, "", color);
        // The element passed in takes the click, and its NewUpgradeCostsLayout is overwritten
        // below. A second button for the same element would replace the first one there.
        button.OnClick.Wire(element, it => it.OnUpgradeClicked());
        var price = button.Label.Object.Add(new SimplePriceObject { Amount = button.Label, Icon = button.Icon });
        // The active sprite follows the colour argument, while the inactive one is grey for every
        // colour.
        var look = new ButtonActiveSwitch { spriteSwitchDatas = [new(button.Face, color.Face(), Skin.GreyButton)] };
        element.NewUpgradeCostsLayout = button.Object.Add(
            new NewUpgradeCostsLayout { CurrencyPrices = [price], BuyButtonLook = button.Object.Add(look) });
        return button;
    }

    /// <summary>Covers the screen with what a main level has brought. Texts go under the picture.</summary>
    public static UpgradePopup AddCelebration(
        this BenchScreen screen, UpgradePopup.UpgradeType type, string titleKey, string buttonKey)
    {
        // Starts inactive, so it stays out of sight until its object is activated.
        var stage = screen.Object.AddChild("Celebration", active: false).Rect.Stretch();
        stage.Put("Curtain", new Image { Color = Palette.Night }).Stretch(-400);
        var rays = stage.AddRays(1300).On(Anchor.Center, 0, 260);
        stage.AddLabel("Title", titleKey, TextStyles.Banner).Sized(980, 150).On(Anchor.Center, 0, 680);

        // The icon shares the rays' centre, 260 units above the middle, so the two have to be
        // moved together. It has no sprite yet and is handed over as ItemIcon.
        var icon = stage.AddIcon($"{type}", null, 560).On(Anchor.Center, 0, 260);
        icon.Object.Add(new PopIn { From = 0.1f, Sound = SoundKeys.Reward });
        var celebration = stage.Add(new UpgradePopup
        {
            upgradeType = type,
            ItemIcon = icon,
            BackgroundPerLevels = [rays.Object],
            FXPerLevels = [stage.AddEffect("Confetti", Effects.ScreenConfetti).Running().Object],
        });
        var onward = stage.AddButton("Continue", buttonKey).On(Anchor.Center, 0, -690);
        onward.OnClick.Wire(celebration, it => it.OnClose());
        onward.Object.Add<EscapeAnswer>();
        return celebration;
    }

    /// <summary>
    /// Parts are reduced to their objects, so naming a component here concerns its whole object and
    /// not that component alone.
    /// </summary>
    public static SingleStateObjects Shows(this State state, params SceneComponent[] parts) =>
        new() { State = state, EnabledObjects = Array.ConvertAll(parts, part => part.Object) };

    private static NewUpgradeElement AddUpgradeRow(SceneComponent list)
    {
        // The end column is 250 wide and stands one gap from the card's edge. The second gap keeps
        // the texts clear of it.
        const float textRight = EndWidth + 2 * Widgets.Gap;

        var card = list.AddCard("Upgrade").Sized(840, RowHeight);
        var slot = card.AddSlot("Slot", null).Sized(146).At(Anchor.Left, 20, 4);
        var levels = slot.AddBar("Levels", Palette.Gold, height: 38).AlongBottom(38, -8, sides: 6);
        levels.Label.Size = 26;
        // The insets leave 190 - 114 - 22 = 54 units, the height that AddValue gives its labels.
        // Change them together.
        var values = card.AddRow("Values", spacing: 10, Anchor.Left).Stretch(TextLeft, 114, textRight, 22);

        var element = card.Object.Add(new NewUpgradeElement
        {
            IconCurrent = slot.Icon,
            Slider = levels.Filling,
            Level = levels.Label,
            Title = card.AddLabel("Title", "", TextStyles.Heading, Anchor.Left).Stretch(TextLeft, 18, textRight, 116),
            Description = card.AddLabel("Effect", "", TextStyles.Note with { Size = 30 }, Anchor.Left)
                .Stretch(TextLeft, 70, textRight, 76),
            StatsCurrent = AddValue(values, "Now", Palette.Ink),
            UpgradeFX = slot.Rect.AddEffect("Burst", Effects.ScreenBurst),
        });
        // A row lines its parts up in the order they are added, so the arrow has to come after
        // "Now" and before "Next". That is why StatsUpgraded is set here and not in the
        // initializer above.
        var arrow = values.AddIcon("Arrow", Icons.ArrowRight, 38);
        arrow.Color = Palette.Green;
        element.StatsUpgraded = AddValue(values, "Next", Gain);

        var end = card.Rect.AddElement("End").AlongRight(EndWidth, Widgets.Gap);
        var buy = end.AddBuyButton(element, ButtonColor.Green).Sized(EndWidth, 132);
        var (locked, lockNote) = AddNotice(end, "Locked", Icons.Lock);
        var (maxed, maxedNote) = AddNotice(end, "Maxed", Icons.Check);
        (element.LockedLevel, element.MaxedNote) = (lockNote, maxedNote);
        lockNote.Style = TextStyles.Heading;

        // The arrow and the next value lie inside the row of values, yet are listed on their own,
        // so Maxed can keep the current value without them. Locked lists nothing but its notice.
        // The slot, title and description belong to no state's list. A new part that depends on
        // the state must be added to each list where it should show.
        element.GenericStatesHandler = card.Object.Add(new GenericStatesHandler
        {
            StateObjects =
            [
                State.Available.Shows(buy, levels, values, arrow, element.StatsUpgraded),
                State.Locked.Shows(locked),
                State.Maxed.Shows(maxed, levels, values),
            ],
        });
        return element;
    }

    private static Label AddValue(Row values, string name, Color color)
    {
        var label = values.AddLabel(name, "", TextStyles.Heading with { Size = 40, Color = color }).Sized(90, 54);
        // Only the width follows the text, so a long number makes its label wider while the height
        // stays at 54.
        label.Object.Add(new FitSize { FitsHeight = false });
        return label;
    }

    /// <summary>Stands in the button's place.</summary>
    private static (Rect Notice, Label Note) AddNotice(Rect end, string name, Sprite icon)
    {
        var notice = end.AddElement(name).Stretch();
        notice.AddIcon("Icon", icon, 76).At(Anchor.Top, 0, -20);
        // The icon ends at 20 + 76 = 96 units, which is where the note begins.
        var note = notice.AddParagraph("Note", "").Stretch(0, 96, 0, 22);
        note.Size = 26;
        return (notice, note);
    }
}
