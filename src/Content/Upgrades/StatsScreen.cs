/*
 * Names the stats to list and builds their screen, together with a hidden sheet for the breakdown.
 * Build makes one category with one stat row and hands them over as prefabs, while Categories
 * supplies the titles and stats to display. A click on a row goes to its UpgradeStatsElement, and
 * the breakdown's close button hides that sheet again. AddCategory serves both lists, so a change
 * to it shows in both.
 */
using static Grimhold.Progression.NewUpgradeEnum;

namespace Grimhold.Content;

/// <summary>The hero's stats as a list, and the sheet that breaks one of them down.</summary>
internal static class StatsScreen
{
    /// <summary>
    /// Each entry is a title key followed by its stats. A stat left out here is not handed to the
    /// screen, even if an upgrade raises it.
    /// </summary>
    public static readonly StatsCategoryData[] Categories =
    [
        new("stats_attack", Damage, Radius, Spread),
        new("stats_hero", NewUpgradeEnum.Health, Regen, Armor, Speed, Resources),
        new("stats_helpers", HelperTime, Helper2Power, Helper1Power, Helper4Power, Helper3Power),
    ];

    public static void Build(NewUpgradeStatsPopup screen)
    {
        var body = screen.AsScenePopup("hud_stats", 1640).Body;
        var head = body.AddImage("Weapon", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(170, sides: 4);
        screen.Weapon = head.Object.Add(new WeaponPortrait
        {
            Icon = head.AddIcon("Icon", null, 140).At(Anchor.Left, 26),
            Name = head.AddLabel("Name", "", TextStyles.Amount, Anchor.Left).Stretch(190, 22, 20, 88),
        });
        screen.Hits = head.AddLabel("Hits", "", TextStyles.Note with { Color = Palette.Cream }, Anchor.Left)
            .Stretch(190, 86, 20, 26);

        // The list starts 186 units down, 16 below the plate, which is 170 high.
        var (category, title) = AddCategory(body.AddElement("All").Stretch(0, 186, 0, 0));
        // Added after the category's title, so the row stands below it in the column.
        var stat = AddStat(category);
        screen.CategoriesPrefab =
            [category.Object.Add(new UpgradeStatsCategory { Title = title, StatsElementPrefabs = [stat] })];
        screen.StatsToDisplay = Categories;
        screen.MoreStatsPopup = AddBreakdown(screen);
    }

    /// <summary>A list, and its first category.</summary>
    private static (Column Category, Label Title) AddCategory(Rect place)
    {
        var category = place.AddList("List").Content.AddColumn("Category", spacing: 4);
        category.Object.Add(new FitSize { FitsWidth = false });
        return (category, category.AddLabel("Title", "", TextStyles.Heading).Sized(800, 70));
    }

    private static UpgradeStatsElement AddStat(Column category)
    {
        var card = category.AddCard("Stat").Sized(800, 108);
        card.AddIcon("More", Icons.ArrowRight, 44).At(Anchor.Right, -24, 3).Color = Palette.Sky;
        // On a card 800 wide the title ends at 800 - 270 = 530 and the value begins at 540, so a
        // long title can't run into the number.
        var element = card.Object.Add(new UpgradeStatsElement
        {
            Icon = card.AddIcon("Icon", null, 72).At(Anchor.Left, 22, 3),
            Title = card.AddLabel("Title", "", TextStyles.Note, Anchor.Left).Stretch(112, 10, 270, 18),
            Value = card.AddLabel("Value", "", TextStyles.Heading, Anchor.Right).Stretch(540, 10, 80, 18),
        });
        // The whole card takes the click, and the arrow is only a sign.
        card.Pressable().OnClick.Wire(element, it => it.OnClicked());
        return element;
    }

    private static MoreStatsPopup AddBreakdown(NewUpgradeStatsPopup screen)
    {
        // Starts hidden, so the screen opens on the list alone. The title is empty here because
        // its label is passed to MoreStatsPopup below.
        var popup = screen.AddPopup("", 1200).Hidden();
        // A negative inset makes the curtain reach 400 units past each edge of its parent.
        popup.Curtain.Stretch(-400);
        // The 100 units left free at the bottom hold the summary, which is 80 high, and a gap of
        // 20.
        var (category, title) = AddCategory(popup.Body.AddElement("Sources").Stretch(0, 0, 0, 100));
        var card = category.AddCard("Source").Sized(800, 132);
        var gain = TextStyles.Heading with { Color = UpgradeWidgets.Gain };
        var source = card.Object.Add(new UpgradeMoreStatsElement
        {
            StatTitle = card.AddLabel("Name", "", TextStyles.Heading with { Size = 36 }, Anchor.Left)
                .Stretch(30, 14, 260, 66),
            SourceTitle = card.AddLabel("Source", "", TextStyles.Note with { Size = 30 }, Anchor.Left)
                .Stretch(30, 64, 260, 24),
            ValueText = card.AddLabel("Value", "", gain, Anchor.Right).Stretch(550, 10, 30, 18),
        });

        var breakdown = popup.Object.Add(new MoreStatsPopup
        {
            Title = popup.Title,
            Summary = popup.Body.AddLabel("Summary", "", TextStyles.Heading).AlongBottom(80),
            CategoriesPrefab =
                [category.Object.Add(new UpgradeMoreStatsCategory { Title = title, StatsElementPrefabs = [source] })],
        });
        // The click goes to the breakdown, not to the stats screen behind it.
        popup.Close.OnClick.Wire(breakdown, it => it.Hide());
        return breakdown;
    }
}
