/*
 * Builds the player level's screen: a head with the experience bar and boosters, the two column
 * titles, and the scrolling track below. Build hands the changing texts to
 * PlayerLevelMenuController. AddPremium makes the right column's title, which is also the
 * purchase, and AddLine is the row builder that the track's list is given.
 */
namespace Grimhold.Content;

/// <summary>The player level: its bar and boosters, and the track between two columns of rewards.</summary>
internal static class PlayerLevelScreen
{
    /// <summary>
    /// With the columns 230 from the middle, a card reaches from 85 to 375 on its side. That leaves
    /// 170 units between the two for the level's marker.
    /// </summary>
    private const float CardWidth = 290;

    /// <summary>Units from the middle to each column.</summary>
    private const float ColumnX = 230;

    public static void Build(PlayerLevelMenuController screen)
    {
        // The title is empty because it becomes the level text, handed over below as _levelText.
        var popup = screen.AsScenePopup("", 1640);
        var head = popup.Body.AddImage("Head", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(250, sides: 4);
        var bar = head.AddBar("Experience", Palette.Gold, height: 64).AlongTop(64, 40, sides: 60);
        // The star at the bar's end carries the text for the level that the bar leads to.
        screen._xpLevelEndText = bar.AddIcon("Next", Icons.Star, 124).On(Anchor.Right, -10, 4)
            .AddLabel("Level", "", TextStyles.Amount).Stretch(20, 14, 20, 4);
        (screen._levelText, screen._xpSlider, screen._xpText) = (popup.Title, bar.Filling, bar.Label);

        var boosters = head.AddRow("Boosters").AlongBottom(88, 24);
        screen._boosterDamageValue = boosters.AddCounter("Damage", Icons.Blast).Sized(240, 88).Label;
        screen._boosterLifeValue = boosters.AddCounter("Health", Icons.Heart).Sized(240, 88).Label;
        screen._boosterResourceValue = boosters.AddCounter("Resources", Icons.Magnet).Sized(240, 88).Label;

        popup.Body.AddLabel("Free", "l_free", TextStyles.Heading).Sized(340, 70).On(Anchor.Top, -ColumnX, -336);
        // Hangs on the sheet rather than the body, so it straddles the popup's lower edge and
        // takes no room from the track.
        popup.Sheet.AddBalance(LootType.Gem_1).On(Anchor.Bottom, 0, -36);
        screen._iapPremiumButton =
            AddPremium(popup.Body.AddElement("Premium").Sized(360, 140).On(Anchor.Top, ColumnX, -336));
        // Starts at 416, below the premium button: its centre is at 336 and half its height is 70,
        // so it ends at 406.
        screen._rewardLines = popup.Body.AddElement("Track").Stretch(0, 416, 0, 0).AddRowList("Levels", AddLine);
    }

    /// <summary>
    /// The buy button and the owned label fill the same place, and the component gets both as its
    /// two visuals. The button's label starts empty and is handed over as the text for the
    /// available state.
    /// </summary>
    private static UIPlayerLevelIAPButton AddPremium(Rect place)
    {
        var buy = place.AddButton("Buy", "", ButtonColor.Violet, Icons.Crown).Stretch();
        buy.Label.Style = TextStyles.Caption with { Size = 32 };
        var owned = place.AddLabel("Owned", "l_premium", TextStyles.Heading with { Color = Palette.Violet }).Stretch();
        var premium = place.Add(new UIPlayerLevelIAPButton
        {
            _labelAvailable = buy.Label,
            _availableVisual = buy.Object,
            _boughtVisual = owned.Object,
        });
        // Comes after the component is created, since a press is passed on to it.
        buy.OnClick.Wire(premium, it => it.OnClick());
        return premium;
    }

    /// <summary>
    /// The sign of ColumnX picks the side: free on the left, premium on the right. The two rewards
    /// differ otherwise in name and paper colour. The marker starts at level 0, a value that no row
    /// of the table has, as levels count from 1.
    /// </summary>
    private static Element AddLine(Rect list)
    {
        var (row, highlight) = list.AddTrackRow();
        row.Object.Add(new UIPlayerLevelRewardLine
        {
            _currentLevelHighlight = highlight,
            _levelLine = row.AddLevelMarker(0),
            _freeReward = row.AddTrackReward<UIPlayerLevelRewardButton>("Free", -ColumnX, CardWidth, Color.White),
            _premiumReward =
                row.AddTrackReward<UIPlayerLevelRewardButton>("Premium", ColumnX, CardWidth, TrackWidgets.PremiumPaper),
        });
        return row;
    }
}
