/*
 * Builds a popup whose tabs run along the bottom and whose pages share the space above them. Build
 * makes the empty NavBar_Interaction first, then calls AddTab for one page after another: it
 * creates the page, lets a Fill method furnish it, and ties it to a button from AddTabButton. The
 * Fill methods lay out widgets and finish by adding a page component that holds references to
 * them. Tabs are found by their index in bar.buttons, so the order of the AddTab calls matters.
 */
using Zentar.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>The leagues screen: three pages over a bar of tabs.</summary>
public static class LeaguesScreen
{
    private const float TabHeight = 124;
    /// <summary>
    /// One active tab, two inactive ones and two gaps of 12 come to 440 + 376 + 24 = 840 across, so
    /// a further tab needs new widths.
    /// </summary>
    private const float ActiveTabWidth = 440, InactiveTabWidth = 188;
    private const float HeaderHeight = 104;

    public static void Build(LeaguesPanel screen)
    {
        var body = screen.AsPopup("league_title", height: 1740).Body;
        var row = body.AddRow("Tabs", spacing: 12).AlongBottom(TabHeight);
        var bar = row.Object.Add(new NavBar_Interaction
        {
            activeGradient = new(0xFFC94D, Palette.Orange),
            inactiveGradient = new(0x7CC6FF, 0x3F86E0),
            activeWidth = ActiveTabWidth,
            inactiveWidth = InactiveTabWidth,
        });

        // The calls run in order and each appends to bar.buttons, so this order sets both the
        // places in the row and the indices. The first tab is also the one built at the active
        // width.
        screen._leaderboardViews =
        [
            AddTab(LeaderboardType.PlayerRank, Icons.Star, "league_tab_rank", FillRankPage),
            AddTab(LeaderboardType.LeagueRank, Icons.Trophy, "league_tab_ladder", FillLadderPage),
            AddTab(LeaderboardType.Base, Icons.Of(LootType.BrainOrb), "league_tab_base", FillBasePage),
        ];

        // Index 1 is the LeagueRank tab, the second one added above, so this must follow the array
        // and change with its order.
        var ladderIcon = bar.buttons[1].Require<ButtonHelper>().icon;
        ladderIcon.Object.Add(new LeagueTabIconView { _rankImage = ladderIcon });

        LeaderboardViewData AddTab(LeaderboardType type, Sprite icon, string titleKey, Action<Rect> fillPage)
        {
            // The bottom inset keeps the page clear of the tab row; the pages otherwise lie on top
            // of one another.
            var page = body.AddElement($"{type}Page").Stretch(0, 0, 0, TabHeight + Widgets.Gap);
            // Pages start inactive, so none shows until its leaderboardObject is activated.
            page.Object.SetActive(false);
            page.Add(new LeagueTransitionPlayer { transition = page.Add<SimpleFadeTransition>() });
            fillPage(page);

            var button = AddTabButton(bar, $"{type}", icon, titleKey);
            var tab = button.Object.Add(new LeaderboardTab { _tabButton = button, _leaderboardType = type });
            return new() { leaderboardType = type, leaderboardObject = page.Object, leaderboardTab = tab };
        }
    }

    private static Button AddTabButton(NavBar_Interaction bar, string name, Sprite icon, string titleKey)
    {
        // The list is still empty only while the first tab is built, which gives that one 440 and
        // the later ones 188. The test therefore has to come before the button is added below.
        var rim = bar.Put(name, new Image { Sprite = Skin.Plate, Color = Palette.Ink })
            .Sized(bar.buttons is [] ? ActiveTabWidth : InactiveTabWidth, TabHeight);
        var face = rim.AddImage("Face", Skin.Plate).Stretch(6, 6, 6, 12);
        face.BorderScale = 0.8f;

        var content = face.AddRow("Content", spacing: 10).Stretch();
        rim.Object.Add(new ButtonHelper
        {
            bgImage = face,
            icon = content.AddIcon("Icon", icon, 88),
            text = content.AddLabel("Title", titleKey, TextStyles.Amount).Sized(260, 80),
        });
        bar.buttons.Add(rim.Pressable());
        return bar.buttons[^1];
    }

    /// <summary>A line of text, with the button that explains the page at its end.</summary>
    private static (Label Title, Button Info) AddHeader(Rect page, string titleKey) => (
        page.AddLabel("Heading", titleKey, TextStyles.Heading with { Size = 50 }).AlongTop(HeaderHeight, sides: 110),
        page.AddRoundButton("Info", Icons.Info, size: 96).At(Anchor.TopRight, 0, -4));

    private static void FillRankPage(Rect page)
    {
        var (title, info) = AddHeader(page, "league_name");
        var column = page.AddColumn("Column", spacing: 8).Stretch(0, HeaderHeight, 0, 0);
        var progress = column.Rect.AddElement("Progress").Sized(840, 140);
        // Inside the 840 by 140 panel these insets leave a bar of 600 by 60. The league icons at
        // both ends are 140 wide, so they overlap it by 20 on each side.
        var bar = progress.AddBar("Bar", Palette.Gold, height: 60).Stretch(120, 40, 120, 40);
        var offline = column.AddParagraph("Offline", "league_offline").Sized(800, 110).Hidden();
        // The list grows into whatever height the progress panel and the offline note leave in the
        // column.
        var list = column.Put("List", new Group()).Growing().AddRankList();

        // Mirrors the info button in the other corner. The heading's side insets of 110 leave room
        // for both, at 96 each.
        list.focusButton = page.AddRoundButton("Focus", Icons.Target, size: 96).At(Anchor.TopLeft, 0, -4);
        page.Add(new PlayerPage
        {
            _infoButton = info,
            _progressPanel = progress.Object,
            _currentLeagueImage = progress.AddIcon("Current", null, 140).At(Anchor.Left),
            _nextLeagueImage = progress.AddIcon("Next", null, 140).At(Anchor.Right),
            _fillImage = bar.Filling,
            _ratingText = bar.Label,
            _playersScrollView = list,
            _leagueNameView = title.Object.Add(new LeagueNameView { _leagueName = title }),
            _offlineNote = offline.Object,
        });
    }

    private static void FillLadderPage(Rect page)
    {
        var (title, info) = AddHeader(page, "league_top");
        // Starts below the heading and the podium, 104 + 370 = 474 from the top.
        var ladder = page.AddList("Ladder").Stretch(0, HeaderHeight + RankWidgets.PodiumHeight, 0, 0);
        // Rungs are created from the last skin to the first, which puts the last at the top, and
        // the list is then turned back so that views[i] belongs to Skins[i]. Skins A, B, C give
        // rungs C, B, A but views A, B, C. ToList creates the rungs once, before the list is
        // reversed in place.
        var views = LeagueLooks.Skins.AsEnumerable().Reverse().Select(skin => AddRung(ladder.Content, skin)).ToList();
        views.Reverse();

        page.Add(new LeaguePage
        {
            _topText = title,
            _infoButton = info,
            _leagueRankViews = [.. views],
            _ladder = ladder,
            _topPanel = page.AddPodium().AlongTop(RankWidgets.PodiumHeight, HeaderHeight),
        });
    }

    private static LeagueRankView AddRung(Rect ladder, LeagueTierSkin skin)
    {
        var card = ladder.AddCard(skin.Identifier).Sized(800, 164);
        var highlight = card.AddOwnHighlight();
        // Only what lies in this group is dimmed to half. The highlight and the reward shelf hang
        // on the card itself and keep their full strength.
        var content = card.Put("Content", new Group { Alpha = 0.5f }).Stretch();
        content.AddIcon("Emblem", skin.Sprite, 132).At(Anchor.Left, 16, 3);
        content.AddLabel("Name", skin.LocaKey, TextStyles.Heading, Anchor.Left).Stretch(160, 22, 350, 80);
        content.AddIcon("Players", Icons.Helper, 48).At(Anchor.BottomLeft, 158, 30);

        // The shelf is 330 wide and 16 from the right edge, 346 in all, so the texts' right inset
        // of 350 just clears it.
        return card.Object.Add(new LeagueRankView
        {
            _scoreText = content.AddLabel("Count", "", TextStyles.Note, Anchor.Left).Stretch(214, 84, 350, 28),
            _canvasGroup = content,
            _selectedObjects = [highlight],
            _rewardsShelfView = card.AddRewardShelf(slotSize: 116).Sized(330, 116).At(Anchor.Right, -16, 2),
        });
    }

    private static void FillBasePage(Rect page)
    {
        // Locked and unlocked content fill the same area, so one must be inactive whenever the
        // other shows. The page starts out locked.
        var locked = page.AddElement("Locked").Stretch();
        locked.AddIcon("Lock", Icons.Lock, 300).At(Anchor.Center, 0, 140);
        var unlocked = page.AddElement("Unlocked").Stretch();
        unlocked.Object.SetActive(false);
        var (info, rewards) = unlocked.AddDefenceLeagueTable();

        page.Add(new BasePage
        {
            _infoButton = info,
            _rewardsButton = rewards,
            _lockedObject = locked.Object,
            _unlockedObject = unlocked.Object,
            _baseUnlockText = locked.AddLabel("Level", "", TextStyles.Heading).Sized(760, 80).At(Anchor.Center, 0, -80),
        });
    }
}
