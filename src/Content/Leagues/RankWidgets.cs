namespace Grimhold.Content;

/// <summary>The list of a league and its podium.</summary>
public static class RankWidgets
{
    public const float PodiumHeight = 370;

    private const float RowHeight = 124;

    /// <summary>The list, filling its parent.</summary>
    public static PlayersScrollView AddRankList(this Element parent)
    {
        var rows = parent.AddRowList("Players", list => AddRow(list, "Row"));
        return rows.Object.Add(new PlayersScrollView
        {
            rows = rows,
            topPanel = rows.Scroll.Content.AddPodium().AlongTop(PodiumHeight, Widgets.Gap).Hidden(),
            normalPadding = (int)Widgets.Gap,
            lastLeaguePadding = (int)(PodiumHeight + 2 * Widgets.Gap),
            draggedRow = AddRow(rows.Scroll.Viewport, "Climbing").AlongTop(RowHeight, sides: Widgets.Gap).Hidden(),
            inputBlockerObject = parent.Put("Blocker", new Image { Color = Color.Clear }).Stretch().Hidden().Object,
        });
    }

    public static TopPanel AddPodium(this SceneComponent parent)
    {
        var podium = parent.Put("Podium", new TopPanel());
        podium._topPlayerViews = [AddStep(podium, 0, x: 0), AddStep(podium, 1, x: -268), AddStep(podium, 2, x: 268)];
        return podium;
    }

    /// <summary>Marks a card as the player's own. It is hidden at first.</summary>
    public static SceneObject AddHighlight(Image card)
    {
        var tint = card.AddImage("Highlight", Skin.Plate, Palette.Green.WithAlpha(0.22f)).Stretch(4).Hidden();
        tint.AddImage("Outline", Skin.Outline, Palette.Green).Stretch(-4);
        return tint.Object;
    }

    private static PlayerView AddRow(Rect parent, string name)
    {
        var row = parent.Put(name, new PlayerView { _medalColors = LeagueLooks.Medals }).Sized(800, RowHeight);
        var card = row.AddCard("Card").Stretch();
        (row.parentRect, row._playerObject) = (card.Rect, AddHighlight(card));
        row._medal = card.AddImage("Medal", Skin.Disc).Sized(76).On(Anchor.Left, 64, 3);
        row._orderText = card.AddLabel("Place", "", TextStyles.Heading).Sized(104, 70).On(Anchor.Left, 64, 4);
        row._avatarPanel = card.AddAvatar("Avatar", 100).At(Anchor.Left, 122, 3);
        row._nameText = card.AddLabel("Name", "", TextStyles.Heading with { Size = 38 }, Anchor.Left)
            .Stretch(240, 14, 220, 20);
        row._scoreText = AddStars(card).At(Anchor.Right, -18, 3).Label;
        return row;
    }

    private static CounterPill AddStars(Element parent)
    {
        var pill = parent.AddCounter("Stars", Icons.Star, "").Sized(190, 68);
        pill.Icon.Sized(68).On(Anchor.Left, 32, 2);
        pill.Label.Stretch(68, 4, 22, 8);
        return pill;
    }

    private static TopPlayerView AddStep(TopPanel podium, int place, float x)
    {
        var height = 176 - place * 18;
        var step = podium.AddImage(
            $"Place {place + 1}", Skin.Plate, LeagueLooks.Medals[place].Towards(Color.White, 0.35f))
            .Sized(256, height).At(Anchor.Bottom, x, 10);
        step.LowerColor = LeagueLooks.Medals[place];

        var highlight = AddHighlight(step);
        var avatar = step.AddAvatar("Avatar", place == 0 ? 150 : 132).On(Anchor.Top, 0, place == 0 ? 60 : 54);
        if (place == 0) avatar.AddIcon("Crown", Icons.Crown, 72).On(Anchor.Top, 0, 16);

        return step.Object.Add(new TopPlayerView
        {
            _avatarPanel = avatar,
            _nameText = step.AddLabel("Name", "", TextStyles.Heading with { Size = 32 }).AlongBottom(46, 80, sides: 10),
            _scoreText = AddStars(step).At(Anchor.Bottom, 0, 10).Label,
            _playerObject = highlight,
        });
    }
}
