/*
 * Builds the shared pieces of the gear screens as extension methods on their parent components.
 * Most methods follow one path: they add child images, icons and labels, then a view component
 * whose fields point at those children, so the view can fill them later without searching. Many
 * labels and icons therefore start empty here. AddGearGrid leaves the cards to its caller, and
 * only supplies the rows and the note.
 */
namespace Grimhold.Content;

/// <summary>What the gear screens are made of, and what other features show of gear.</summary>
public static class GearWidgets
{
    internal const float CardSize = 190;

    private const int Columns = 4;

    /// <summary>The strip on a mission's results. Give it the sizes of its parent, and call its refresh.</summary>
    public static GearMissionRewardsVisual AddMissionShards(this SceneComponent parent)
    {
        var row = parent.AddRow("Shards").Sized(800, 90);
        row.Object.Add<HideOnNoInventory>();
        return row.Object.Add(new GearMissionRewardsVisual { ShardItems = [row.AddShardCounter()] });
    }

    internal static GearItemView AddGearCard(this SceneComponent parent, string name, float size = CardSize)
    {
        // The icon's bounds are fractions of the card, so it grows with the size: at 190 it is
        // about 125 units square. The level strip stays 42 high whatever the size.
        var card = parent.Put(name, new GearItemView()).Sized(size);
        card.CardBackground = card.AddImage("Ground", null).Stretch();
        card.Icon = card.AddIcon("Icon", null);
        card.Icon.Rect.Between(new Vector2(0.17f, 0.2f), new Vector2(0.83f, 0.86f));
        card.LevelText = card.AddLabel("Level", "", TextStyles.Caption with { Size = 28 }, Anchor.Left)
            .AlongTop(42, 4, sides: 14);
        return card;
    }

    /// <summary>An element of a card's size that can be pressed, whatever it shows.</summary>
    internal static (Image Place, Button Button) AddCardPlace(this SceneComponent parent, string name)
    {
        // Alpha zero keeps the image unseen while it still gives the button an area to be pressed.
        var place = parent.Put(name, new Image { Color = Color.White.WithAlpha(0) }).Sized(CardSize);
        return (place, place.Pressable());
    }

    /// <summary>The hollow in which a card is missing.</summary>
    internal static Image AddEmptyPlace(this SceneComponent parent, Sprite? hint)
    {
        // The icon is returned and not the hollow, so switching off the returned image's object
        // leaves the plate in place.
        var hollow = parent.AddImage("Empty", Skin.Plate, Palette.Night.Faded(0.45f)).Stretch(4);
        var icon = hollow.AddIcon("Hint", hint, 110);
        icon.Color = Color.White.WithAlpha(0.3f);
        return icon;
    }

    internal static SceneObject AddWornMark(this SceneComponent card) =>
        card.AddIcon("Worn", Icons.Outfit, 60).On(Anchor.TopRight, -28, -28).Object;

    internal static GearShardItemView AddShardCounter(this SceneComponent parent)
    {
        var pill = parent.AddCounter("Shards", null);
        return pill.Object.Add(new GearShardItemView { Amount = pill.Label, TypeIcon = pill.Icon });
    }

    internal static CounterPill AddBalance(this SceneComponent parent, LootType currency)
    {
        var pill = parent.AddCounter($"{currency}", Icons.Of(currency));
        // The type argument is spelled out because the three arms share no type that could be
        // inferred. Only the fallback is told its currency, and it gets the icon too.
        pill.Object.Add<SceneComponent>(currency switch
        {
            LootType.Gem_1 => new HardCounter { Text = pill.Label },
            LootType.Coin_1 => new SoftCounter { Text = pill.Label },
            _ => new SimpleCurrencyCounter { QuantityText = pill.Label, Icon = pill.Icon, Currency = currency },
        });
        return pill;
    }

    /// <param name="addCard">Adds one card to the row that it is given.</param>
    internal static GearGrid AddGearGrid(this SceneComponent parent, string emptyKey, Action<Row> addCard)
    {
        var rows = parent.AddRowList("Pieces", list =>
        {
            // Four cards of 190 take 760 of the 808 units, which leaves 48 for the gaps between
            // them.
            var row = list.AddRow("Row", align: Anchor.Left).Sized(808, CardSize);
            // The callback runs Columns times for every row that is built, so it must add one new
            // card on each call and keep no state that assumes a single run.
            for (var column = 0; column < Columns; column++) addCard(row);
            return row;
        });
        return rows.Object.Add(new GearGrid { Rows = rows, EmptyNote = rows.AddParagraph("Note", emptyKey).Object });
    }

    internal static GearStatsInfo AddStatLine(this Column lines, Color text, Color gain)
    {
        var style = TextStyles.Heading with { Size = 38, Color = text };
        // The fixed widths are 54, 200, 120, 38 and 120, and four gaps add 40: 572 of 700. The
        // title is the part that grows, so it takes up the other 128.
        var line = lines.AddRow("Stat", spacing: 10).Sized(700, 58);
        var icon = line.AddIcon("Icon", null, 54);
        var title = line.AddLabel("Title", "", style, Anchor.Left).Sized(200, 56).Growing();
        var current = line.AddLabel("Now", "", style, Anchor.Right).Sized(120, 56);
        var arrow = line.AddIcon("Arrow", Icons.ArrowRight, 38);
        arrow.Color = gain;
        // StatIcons follows the order of Enum.GetValues, which sorts by number. An icon's index
        // equals its stat's number only while ShopBonusType counts up from 0 without gaps.
        return line.Object.Add(new GearStatsInfo
        {
            Icon = icon,
            Title = title,
            Current = current,
            Arrow = arrow.Object,
            Next = line.AddLabel("Next", "", style with { Color = gain }, Anchor.Left).Sized(120, 56),
            StatIcons = [.. Enum.GetValues<ShopBonusType>().Select(IconOf)],
        });
    }

    /// <summary>
    /// The two enums are matched by name, so a ShopBonusType without a namesake in NewUpgradeEnum
    /// throws here. AddStatLine asks for all of them, so one missing name stops every stat line
    /// from being built.
    /// </summary>
    internal static Sprite IconOf(ShopBonusType stat) => Icons.Of(Enum.Parse<NewUpgradeEnum>($"{stat}"));

    /// <summary>A popup that does not outlast the scene whose gear it shows.</summary>
    internal static PopupFrame AsScenePopup(this UIScreenBase screen, string title, float height)
    {
        screen.Object.Add(new CloseScreenOnWorldRestart());
        return screen.AsPopup(title, height);
    }
}
