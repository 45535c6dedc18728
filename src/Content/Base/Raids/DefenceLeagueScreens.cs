/*
 * Builds the screens around the defence league: the table, its rules, its rewards and the profile
 * of the player's base. Each Build method opens a popup, fills its body and stores in the screen
 * the parts it needs later. The table and the name editor are extension methods on a rectangle, so
 * they can be put on any page. Rows of the table come from AddRankRow, which is passed on as a
 * builder.
 */
using Gameplay.NewRoomEnemyConfig.UI;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The base's profile, the table of the defence league and the two sheets that explain it.</summary>
public static class DefenceLeagueScreens
{
    /// <summary>
    /// Enforced by the text field's character limit.
    /// </summary>
    private const int LongestName = 16;

    /// <summary>
    /// Drawn once for the class and shared by all rows. The order is that of RankRows.Medals, and
    /// each row gets its own array of the same sprites.
    /// </summary>
    private static readonly Sprite[] Medals = [.. RankRows.Medals.Select(MedalOf)];

    /// <summary>Fills a page with the season, the buttons for its rules and rewards, and the table.</summary>
    public static (Button Info, Button Rewards) AddDefenceLeagueTable(this Rect page)
    {
        // The caption stops at the middle of the 440 and the season's id starts there, each
        // keeping 220 free for the other.
        var season = page.AddImage("Season", Skin.Pill).Sized(440, 88).At(Anchor.Top, 0, -14);
        season.AddLabel("Caption", "raid_season", TextStyles.Caption, Anchor.Left).Stretch(36, 6, 220, 10);
        var table = new BaseLeaderboardUI
        {
            _titleLabel = season.AddLabel("Id", "", TextStyles.Amount, Anchor.Right).Stretch(220, 6, 36, 10),
        };
        // The table object is made first because AddRows takes it along with the builder of a row.
        // The 132 at the top clears the two buttons, which are 120 high.
        page.AddRows(table, AddRankRow, "raid_no_table", new Padding(0, 132, 0, 0));
        return (page.AddIconButton("Info", Icons.Info).Sized(116, 120).At(Anchor.TopLeft),
            page.AddIconButton("Rewards", Icons.Gift, ButtonColor.Orange).Sized(116, 120).At(Anchor.TopRight));
    }

    /// <summary>Puts the field for the base's name and its button along the top.</summary>
    internal static void AddBaseNameEditor(this Rect body, float left)
    {
        var field = body.AddTextField("Name", "raid_name").Sized(540, 120).At(Anchor.TopLeft, left, -4);
        field.CharacterLimit = LongestName;
        body.Add(new BaseNameEditUI
        {
            _nameInput = field,
            _nameEditButton = body.AddIconButton("Edit", Icons.Pencil).Sized(124, 128).At(Anchor.TopRight),
            _forbiddenNameView = body.AddLabel("Refused", "raid_name_blank", TextStyles.Note with { Color = 0xC8372F })
                .AlongTop(48, 128).Object,
        });
    }

    /// <summary>
    /// The pair is taken apart by position: info first, then rewards.
    /// </summary>
    internal static void BuildLeaderboard(BaseLeaderboardScreen screen) =>
        (screen._infoButton, screen._rewardsButton) =
        screen.AsPopup("raid_league", height: 1640).Body.AddDefenceLeagueTable();

    /// <summary>
    /// No height is given here, and the body stacks the rules in the order of the calls.
    /// </summary>
    internal static void BuildInfo(BaseLeaderboardInfoScreen screen)
    {
        var rules = screen.AsPopup("raid_league").Stacked(spacing: 10, fills: true).Body;
        AddRule(RaidWidgets.Swords, "raid_rule_attack");
        AddRule(Icons.Shield, "raid_rule_defend");
        AddRule(Icons.Skull, "raid_rule_revenge");
        AddRule(Icons.Trophy, "raid_rule_rank");

        // The key names the card and is its text too. The slot ends at 164, and the text begins at
        // 188.
        void AddRule(Sprite icon, string key)
        {
            var card = rules.AddCard(key).Sized(800, 208);
            card.AddSlot("Slot", icon).Sized(140).At(Anchor.Left, 24, 3);
            card.AddParagraph("Text", key, Anchor.Left).Stretch(188, 18, 28, 26);
        }
    }

    internal static void BuildRewards(BaseLeaderboardRewardsScreen screen)
    {
        var body = screen.AsPopup("raid_rewards_title", height: 1480).Body;
        body.AddParagraph("Line", "raid_rewards_line").AlongTop(160, sides: 16);

        var list = body.AddList("Steps").Stretch(0, 172, 0, 0);
        // The spread runs the query at once, so the cards are made here in the order of Steps.
        // Factor i therefore belongs to step i, and whoever fills in the factors can rely on that.
        screen.Factors = [.. BaseLeaderboardRewardsScreen.Steps.Select(step =>
        {
            var card = list.Content.AddCard($"Step {step.EfficientCells}").Sized(800, 98);
            card.AddLabel("Power", $"{BaseInfoUI.BrainOrbTag} {step.EfficientCells}", TextStyles.Heading, Anchor.Left)
                .Stretch(40, 6, 480, 14);
            // The factor's label reaches 28 + 130 = 158 from the right edge, so the coin at 170
            // stands 12 to its left.
            card.AddIcon("Loot", Icons.Coin, 60).At(Anchor.Right, -170, 3);
            return card.AddLabel("Factor", "", TextStyles.Heading, Anchor.Left).Sized(130, 78).At(Anchor.Right, -28, 4);
        })];
    }

    internal static void BuildProfile(BaseProfileScreen screen)
    {
        var body = screen.AsPopup("raid_profile", height: 1240).Body;
        // The avatar at the left is 152 wide, and 12 more separate it from the field.
        body.AddBaseNameEditor(left: 164);

        // The offsets put it outside the body, to the left and above its top edge. A click closes
        // this screen, and BaseProfileSettings gets the same button.
        var settings = body.AddRoundButton("Settings", Icons.Settings, size: 104).At(Anchor.TopLeft, -66, 145);
        settings.OnClick.Wire(screen, s => s.UI_Close());
        body.Add(new BaseProfileSettings { _settingsButton = settings });

        // Holds whatever needs an unlocked base, so the toggler can show or hide the plate, the
        // facts and the league together.
        var unlocked = body.AddElement("Base").Stretch();
        // The avatar and the base's icon share one corner and one centre: 76 from the left for
        // both, and 68 below the top, from 76 - 8 and 136 / 2.
        body.Add(new AvatarProfileScreenToggler
        {
            _avatarWidget = body.AddAvatar("Avatar", 152, isPlayers: true).At(Anchor.TopLeft, 0, 8).Object,
            _baseIcon = body.AddIcon("Icon", Icons.Of(LootType.BrainOrb), 136).At(Anchor.TopLeft, 8).Object,
            _baseUnlocked = unlocked.Object,
            _baseUnlockText = body.AddLabel("Locked", "", TextStyles.Heading),
        });

        // Begins just below the name editor, which ends at 176, and reaches 180 + 400 = 580. The
        // facts follow at 596.
        var info = unlocked.AddElement("Info").AlongTop(BaseWidgets.BaseInfoHeight, 180);
        screen._info = info.AddBaseInfo();
        screen._multiplierButton = info.AddRoundButton("Explain", Icons.Info, size: 88).At(Anchor.TopRight, -14, -6);

        var facts = unlocked.AddColumn("Facts", spacing: 8).Stretch(0, 596, 0, 0);
        facts.Object.Add(new BasePower
        {
            powerText = AddFact(facts, Icons.Shield, "raid_own_power"),
            powerRangeText = AddFact(facts, RaidWidgets.Swords, "raid_power_range"),
        });

        // The title starts empty because it is the label for the player's position. The caption of
        // the league is the note below it.
        var league = facts.AddListCard("League", Icons.Trophy, "", note: "raid_league").Sized(800, 184);
        screen._positionLabel = league.Title;
        var open = league.End.AddButton("Table", "raid_table", ButtonColor.Violet).Sized(250, 128);
        open.Label.Style = TextStyles.Amount;
        screen._leaderboardButton = open;
    }

    /// <summary>
    /// Returns only the label of the value, for the caller to store. It reaches 36 + 260 = 296 from
    /// the right edge, and the title stops at 300.
    /// </summary>
    private static Label AddFact(Column facts, Sprite icon, string key)
    {
        var card = facts.AddCard(key).Sized(800, 124);
        card.AddIcon("Icon", icon, 80).At(Anchor.Left, 44, 3);
        card.AddLabel("Title", key, TextStyles.Note, Anchor.Left).Stretch(172, 6, 300, 14);
        return card.AddLabel("Value", "", TextStyles.Heading, Anchor.Right).Sized(260, 100).At(Anchor.Right, -36, 4);
    }

    /// <summary>
    /// Builds one row of the table. Measured from the right, the pill ends at 138, the score runs
    /// from 146 to 262, the orb from 268 to 316, and the name stops at 324. A wider score needs the
    /// orb and the name moved too.
    /// </summary>
    private static BaseLeaderboardItemUI AddRankRow(Rect page)
    {
        var card = page.AddCard("Row").Sized(800, 112);
        // Has the same centre as the rank, 30 + 42 = 14 + 58 = 72 from the left, so the number
        // stands in the middle of the medal.
        var medal = card.AddIcon("Medal", null, 84).At(Anchor.Left, 30, 3);
        card.AddIcon("Orb", Icons.Of(LootType.BrainOrb), 48).At(Anchor.Right, -268, 3);
        var pill = card.AddRoundPill("Multiplier", 116, 60).At(Anchor.Right, -22, 3);
        var multiplier = pill.AddMultiplier("Value", size: 32);
        // Replaces the default box of 96 x 48 with the inside of the pill.
        multiplier._label.Stretch(10, 0, 10, 4);

        var heading = TextStyles.Heading with { Size = 36 };
        return card.Object.Add(new BaseLeaderboardItemUI
        {
            _positionLabel = card.AddLabel("Rank", "", heading).Sized(116, 70).At(Anchor.Left, 14, 4),
            _nameLabel = card.AddLabel("Name", "", heading, Anchor.Left).Stretch(136, 8, 324, 16),
            _ratingLabel = card.AddLabel("Score", "", heading, Anchor.Left).Sized(116, 70).At(Anchor.Right, -146, 4),
            _multiplierLabel = multiplier,
            _bg = card,
            _playerColor = 0xC6F5A8,
            _rankBg = medal,
            _rankBgs = [.. Medals],
        });
    }

    /// <summary>
    /// A disc of radius 42 in a picture of 100 x 100. With the outline of 6 it reaches 48 at most,
    /// so it is not cut off at the edge.
    /// </summary>
    private static Sprite MedalOf(Color metal) =>
        new(100, 100, canvas => canvas.DrawSolid(Circle(50, 50, 42), metal, outline: 6));
}
