/*
 * Builds the scrolling list of ranked players and the three-step podium, and connects their parts
 * to the view components that fill them. AddRankList uses AddRow for the list's rows and again for
 * the separate row that is dragged, so both look alike. AddPodium makes its steps with AddStep and
 * serves both this list and the ladder page, which is why PodiumHeight is public.
 */
namespace Grimhold.Content;

/// <summary>The list of a league and its podium.</summary>
public static class RankWidgets
{
    public const float PodiumHeight = 370;

    /// <summary>The list, filling its parent.</summary>
    public static PlayersScrollView AddRankList(this Element parent)
    {
        var rows = parent.AddRowList("Players", list => AddRow(list, "Row"));
        // The podium sits in the scrolled content, one gap from its top, so lastLeaguePadding is
        // its height plus a gap above and one below. The dragged row hangs on the viewport instead
        // and does not scroll with the others.
        return rows.Object.Add(new PlayersScrollView
        {
            rows = rows,
            topPanel = rows.Scroll.Content.AddPodium().AlongTop(PodiumHeight, Widgets.Gap).Hidden(),
            normalPadding = (int)Widgets.Gap,
            lastLeaguePadding = (int)(PodiumHeight + 2 * Widgets.Gap),
            draggedRow = AddRow(rows.Scroll.Viewport, "Climbing")
                .AlongTop(RankRows.Height, sides: Widgets.Gap).Hidden(),
            dragSpace = rows.Scroll.Viewport,
            inputBlockerObject = parent.Put("Blocker", new Image { Color = Color.Clear }).Stretch().Hidden().Object,
        });
    }

    public static TopPanel AddPodium(this SceneComponent parent)
    {
        var podium = parent.Put("Podium", new TopPanel());
        // The array is in order of place, not from left to right: first in the middle, second on
        // the left, third on the right. Steps 256 wide at a distance of 268 leave gaps of 12.
        podium._topPlayerViews = [AddStep(podium, 0, x: 0), AddStep(podium, 1, x: -268), AddStep(podium, 2, x: 268)];
        return podium;
    }

    private static PlayerView AddRow(Rect parent, string name)
    {
        var row = parent.Put(name, new PlayerView { _medalColors = RankRows.Medals }).Sized(800, RankRows.Height);
        var card = row.AddCard("Card").Stretch();
        (row.parentRect, row._playerObject) = (card.Rect, card.AddOwnHighlight());
        row._medal = card.AddRankMedal();
        row._orderText = card.AddRankPlace();
        row._avatarPanel = card.AddRankAvatar();
        row._nameText = card.AddLabel("Name", "", TextStyles.Heading with { Size = 38 }, Anchor.Left)
            .Stretch(RankRows.NameLeft, 14, 220, 20);
        row._scoreText = card.AddRankScore("Stars", Icons.Star).Label;
        return row;
    }

    private static TopPlayerView AddStep(TopPanel podium, int place, float x)
    {
        // Gives heights of 176, 158 and 140 for places 0, 1 and 2.
        var height = 176 - place * 18;
        var step = podium.AddImage(
            $"Place {place + 1}", Skin.Plate, RankRows.Medals[place].Towards(Color.White, 0.35f))
            .Sized(256, height).At(Anchor.Bottom, x, 10);
        // The main colour is the medal's mixed 35 % towards white; the pure medal colour below
        // makes the step darken downwards.
        step.LowerColor = RankRows.Medals[place];

        var highlight = step.AddOwnHighlight();
        var avatar = step.AddAvatar("Avatar", place == 0 ? 150 : 132).On(Anchor.Top, 0, place == 0 ? 60 : 54);
        if (place == 0) avatar.AddIcon("Crown", Icons.Crown, 72).On(Anchor.Top, 0, 16);

        return step.Object.Add(new TopPlayerView
        {
            _avatarPanel = avatar,
            _nameText = step.AddLabel("Name", "", TextStyles.Heading with { Size = 32 }).AlongBottom(46, 80, sides: 10),
            _scoreText = step.AddSmallCounter("Stars", Icons.Star, 190).At(Anchor.Bottom, 0, 10).Label,
            _playerObject = highlight,
        });
    }
}
