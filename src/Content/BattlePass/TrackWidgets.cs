namespace Grimhold.Content;

/// <summary>The parts of a track of levels, which the battle pass and the player level share.</summary>
internal static class TrackWidgets
{
    public static readonly Color PremiumPaper = 0xDCC8FF;

    private const float RowHeight = 200;

    /// <summary>An empty row, and the glow that marks the current level.</summary>
    public static (Image Row, SceneObject Highlight) AddTrackRow(this Rect list)
    {
        var row = list.AddImage("Line", null, Color.Clear).Sized(808, RowHeight);
        return (row, row.AddImage("Current", Skin.Plate, Palette.Gold.Faded(0.35f)).Stretch().Object);
    }

    /// <param name="x">Units from the middle of the row.</param>
    public static TrackLevelMarker AddLevelMarker(this Image row, float x)
    {
        var place = row.Rect.AddElement("Marker").Sized(100, RowHeight).On(Anchor.Center, x);

        // From the rim of this level's disc to the rim of the next one's.
        var groove = place.AddImage("Way", null, Palette.Ink.Faded(0.25f)).Sized(20, 114).On(Anchor.Bottom, 0, -5);
        return place.Add(new TrackLevelMarker
        {
            _experienceSlider = groove.AddImage("Filling", null, Palette.Orange).Rect,
            _levelLockedIcon = place.AddImage("Ahead", Skin.Disc, Palette.Grey).Sized(100).Object,
            _levelUnlockedIcon = place.AddImage("Reached", Skin.Disc, Palette.Orange).Sized(100).Object,
            _levelText = place.AddLabel("Level", "", TextStyles.Amount).Sized(90, 70),
        });
    }

    /// <summary>A wide card has the quantity beside the picture, a narrow one below it.</summary>
    public static T AddTrackReward<T>(this Image row, string name, float x, float width, Color paper)
        where T : TrackRewardButton, new()
    {
        var card = row.AddCard(name).Sized(width, 180).On(Anchor.Center, x);
        card.Color = paper;
        var glow = card.AddImage("Waiting", Skin.Outline, Palette.Green).Stretch();
        glow.AddBadge();

        var isWide = width > 250;
        var (icon, quantity) = (card.AddIcon("Icon", null), card.AddLabel("Quantity", "", TextStyles.Heading));
        var reward = card.Object.Add(new T
        {
            _rewardIcon = isWide ? icon.Sized(124).At(Anchor.Left, 20, 4) : icon.Sized(110).At(Anchor.Top, 0, -10),
            _rewardQuantity = isWide ? quantity.Stretch(148, 30, 16, 34) : quantity.AlongBottom(54, 14, sides: 14),
            _availableVisual = glow.Object,
            _claimedVisualIcon = card.AddIcon("Claimed", Icons.Check, 80).On(Anchor.TopRight, -26, -26).Object,
            _lockedVisual = card.AddIcon("Locked", Icons.Lock, 60).On(Anchor.TopRight, -24, -24).Object,
            _claimPS = card.Rect.AddEffect("Burst", Effects.ScreenBurst),
        });
        card.Pressable().OnClick.Wire(reward, it => it.OnClick());
        return reward;
    }
}
