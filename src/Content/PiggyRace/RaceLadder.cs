/*
 * Builds what PiggyRaceLinesView works with, in two forms: AddLadder makes the scrolling ladder
 * with its portraits, AddOwnTier a lone badge. Both get the tier's coloured faces and number from
 * AddBadges, while the opponent's and the player's portraits share AddMarker. The tier, the badge
 * and the markers are left hidden as samples with empty texts, and the view receives them through
 * its fields.
 */
namespace Grimhold.Content;

/// <summary>The ladder of the race: a track for each tier, with the participants' portraits on them.</summary>
public static class RaceLadder
{
    /// <summary>
    /// The track is measured from this height too, so a change here moves the track's top edge
    /// along with the card.
    /// </summary>
    private const float RowHeight = 224;

    /// <summary>Fills an area with the whole ladder.</summary>
    public static PiggyRaceLinesView AddLadder(this Rect area)
    {
        var list = area.AddList("Tiers");
        var tier = AddTier(list.Content);
        // The markers live inside the list's content, so they scroll along with the tracks that
        // they stand on.
        var markers = list.Content.AddElement("Markers").Stretch();
        // Without this the list would lay the markers' container out as one more row.
        markers.Add(new LayoutItem { IsIgnored = true });

        return area.Add(new PiggyRaceLinesView
        {
            scroll = list,
            tierSample = tier,
            usersContainer = markers.Object,
            userSample = AddOpponent(markers),
            userPlayer = AddPlayer(markers),
        });
    }

    /// <summary>Fills an area with the badge of the player's tier alone.</summary>
    public static PiggyRaceLinesView AddOwnTier(this Rect area)
    {
        // A parent of its own for the sample: it is switched off below, and the area that carries
        // the view stays active.
        var badge = area.AddElement("Tier").Stretch();
        var tier = AddBadges(badge, TextStyles.Caption with { Size = 26, Outline = 4 });
        badge.Object.SetActive(false);
        return area.Add(
            new PiggyRaceLinesView { tierSample = badge.Add(tier), playerTierOnly = true, ignoreUsers = true });
    }

    private static PiggyRaceRaceTierView AddTier(Rect list)
    {
        var card = list.AddCard("Tier").Sized(800, RowHeight).Hidden();
        var glow = card.AddImage("Glow", Skin.GoldCard).Stretch().Hidden();
        var tier = AddBadges(card.Rect.AddElement("Badge").Sized(104).On(Anchor.Left, 78, 32), TextStyles.Title);

        card.AddIcon("Point", RaceLooks.Point, 46).On(Anchor.Left, 44, -52);
        tier.tierThresholdLabel = card.AddLabel("Threshold", "", TextStyles.Note with { Size = 30 }, Anchor.Left)
            .Sized(76, 50).At(Anchor.Left, 70, -54);

        // The insets leave a strip 26 units high: 224 - 110 above - 88 below. The next line scales
        // the border by the same 26, so the rounded ends fit the strip.
        var track = card.AddImage("Track", Skin.Groove).Stretch(170, RowHeight - 114, 60, 88);
        track.BorderScale = 26 / Skin.Groove.Height;
        track.AddIcon("Flag", Icons.Flag, 76).On(Anchor.Right, 14, 44);
        // Start and end are points without size, 30 units inside the track's left edge and 10
        // inside its right one. They are children of the track, so they follow its width.
        tier.startPosTarget = track.Rect.AddElement("Start").Sized(0).On(Anchor.Left, 30).Transform;
        tier.endPosTarget = track.Rect.AddElement("End").Sized(0).On(Anchor.Right, -10).Transform;
        tier.currentPlayerTier = glow;

        var reward = card.Rect.AddElement("Rewards").Sized(0).On(Anchor.TopRight, -70, -22)
            .AddSmallCounter("Reward", Icons.Gem, 170, 64).Hidden();
        // The counter stays hidden as a prefab; the view sits on the counter's own object and
        // holds its label.
        tier.rewardPrefab = reward.Object.Add(new PiggyRaceTierRewardView { label = reward.Label });
        return card.Object.Add(tier);
    }

    /// <summary>
    /// Makes one face for each of RaceLooks.TierColors, in the same order, so an index into
    /// tierBadges is an index into the colours. The faces fill the same place on top of each other.
    /// The number is added after them and so is drawn over them; its bottom inset is a fifth of the
    /// text size.
    /// </summary>
    private static PiggyRaceRaceTierView AddBadges(Rect place, TextStyle style) => new()
    {
        tierBadges =
            [.. RaceLooks.TierColors.Select(color => place.AddImage("Face", Skin.RoundButton(color)).Stretch().Object)],
        tierLabel = place.AddLabel("Number", "", style).Stretch(2, 0, 2, style.Size / 5),
    };

    private static PiggyRaceRaceUserView AddOpponent(Rect markers)
    {
        var marker = AddMarker(markers, "Opponent", size: 80, isPlayers: false);
        (marker.stackOffset, marker.maxStack) = (new(0, 16), 4);
        // The label is a child of the plate, so its parent is the whole plate: number and
        // background come and go together.
        marker.noStackVisibleOnly = [marker.positionLabel!.Object.Parent!];
        return marker;
    }

    private static PiggyRaceRaceUserView AddPlayer(Rect markers)
    {
        var marker = AddMarker(markers, "Player", size: 112, isPlayers: true);
        // Reaches 8 units beyond the portrait on each side. It is added last and would cover the
        // portrait, hence the move to the first place, behind it.
        var rim = marker.offsetContainer.AddImage("Rim", Skin.Plate, Palette.Green).Stretch(-8);
        rim.Object.MoveToFirst();
        marker.positionLabel!.Style = TextStyles.Amount with { Color = 0xB6FF8A };
        marker._tierUpVfx = marker.offsetContainer.AddEffect("Tier up", Effects.ScreenBurst).Running().Object;
        // Inactive from the start, so the burst doesn't show on a marker that has just been made.
        marker._tierUpVfx.SetActive(false);
        return marker;
    }

    /// <summary>
    /// The root is a point without size that marks the place on the track, and the portrait hangs
    /// in a holder under it. Shifting the holder, as for a stack, leaves the root where it is. The
    /// plate follows the size: 64 by 40 for an opponent of 80, 89.6 by 56 for the player of 112.
    /// </summary>
    private static PiggyRaceRaceUserView AddMarker(Rect markers, string name, float size, bool isPlayers)
    {
        var marker = markers.AddElement(name).Sized(0);
        marker.Object.SetActive(false);
        var holder = marker.AddElement("Offset").Sized(size);
        var avatar = holder.AddAvatar("Avatar", size, isPlayers, canBePressed: false);

        // The plate covers the numbers of those behind, which would otherwise run together.
        var plate = holder.AddImage("Plate", Skin.Plate, Palette.Ink).Sized(size * 0.8f, size / 2)
            .On(Anchor.Bottom, 0, -8);
        return marker.Add(new PiggyRaceRaceUserView
        {
            offsetContainer = holder,
            _avatar = avatar._avatarImage,
            positionLabel = plate.AddLabel("Place", "", TextStyles.Caption with { Size = 26 }).Stretch(),
        });
    }
}
