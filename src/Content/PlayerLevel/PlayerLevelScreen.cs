namespace Grimhold.Content;

/// <summary>The player level: its bar and boosters, and the track that runs down between two columns of rewards.</summary>
internal static class PlayerLevelScreen
{
    private const float RowHeight = 200;

    /// <summary>Units from the middle to each column.</summary>
    private const float ColumnX = 230;

    public static void Build(PlayerLevelMenuController screen)
    {
        var popup = screen.AsScenePopup("", 1700);
        var head = popup.Body.AddImage("Head", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(250, sides: 4);
        var bar = head.AddBar("Experience", Palette.Gold, height: 64).AlongTop(64, 40, sides: 60);
        screen._xpLevelEndText = bar.AddIcon("Next", Icons.Star, 124).On(Anchor.Right, -10, 4)
            .AddLabel("Level", "", TextStyles.Amount).Stretch(20, 14, 20, 4);
        (screen._levelText, screen._xpSlider, screen._xpText) = (popup.Title, bar.Filling, bar.Label);

        var boosters = head.AddRow("Boosters").AlongBottom(88, 24);
        screen._boosterDamageValue = boosters.AddCounter("Damage", Icons.Blast).Sized(240, 88).Label;
        screen._boosterLifeValue = boosters.AddCounter("Health", Icons.Heart).Sized(240, 88).Label;
        screen._boosterResourceValue = boosters.AddCounter("Resources", Icons.Magnet).Sized(240, 88).Label;

        popup.Body.AddLabel("Free", "l_free", TextStyles.Heading).Sized(340, 70).On(Anchor.Top, -ColumnX, -336);
        screen._iapPremiumButton = AddPremium(popup.Body.AddElement("Premium").Sized(360, 140).On(Anchor.Top, ColumnX, -336));
        screen._rewardLines = popup.Body.AddElement("Track").Stretch(0, 416, 0, 0).AddRowList("Levels", AddLine);
    }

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
        buy.OnClick.Wire(premium, it => it.OnClick());
        return premium;
    }

    private static Element AddLine(Rect list)
    {
        var row = list.AddImage("Line", null, Color.Clear).Sized(808, RowHeight);
        var highlight = row.AddImage("Current", Skin.Plate, Palette.Gold.Faded(0.35f)).Stretch();

        // From the rim of this level's disc to the rim of the next one's.
        var groove = row.AddImage("Way", null, Palette.Ink.Faded(0.25f)).Sized(20, 114).On(Anchor.Bottom, 0, -5);
        var marker = row.Object.Add(new UIPlayerLevelLineLevel
        {
            _experienceSlider = groove.AddImage("Filling", null, Palette.Orange).Rect,
            _levelLockedIcon = row.AddIcon("Ahead", Skin.Disc, 100).Tinted(Palette.Grey),
            _levelUnlockedIcon = row.AddIcon("Reached", Skin.Disc, 100).Tinted(Palette.Orange),
            _levelText = row.AddLabel("Level", "", TextStyles.Amount).Sized(90, 70),
        });
        row.Object.Add(new UIPlayerLevelRewardLine
        {
            _currentLevelHighlight = highlight.Object,
            _levelLine = marker,
            _freeReward = AddReward(row, "Free", -ColumnX, Color.White),
            _premiumReward = AddReward(row, "Premium", ColumnX, 0xDCC8FF),
        });
        return row;
    }

    private static SceneObject Tinted(this Image image, Color color)
    {
        image.Color = color;
        return image.Object;
    }

    private static UIPlayerLevelRewardButton AddReward(Image row, string name, float x, Color paper)
    {
        var card = row.AddCard(name).Sized(290, 180).On(Anchor.Center, x);
        card.Color = paper;
        var glow = card.AddImage("Waiting", Skin.Outline, Palette.Green).Stretch();
        glow.AddBadge();
        var reward = card.Object.Add(new UIPlayerLevelRewardButton
        {
            _rewardIcon = card.AddIcon("Icon", null, 124).At(Anchor.Left, 20, 4),
            _rewardQuantity = card.AddLabel("Quantity", "", TextStyles.Heading).Stretch(148, 30, 16, 34),
            _availableVisual = glow.Object,
            _claimedVisualIcon = card.AddIcon("Claimed", Icons.Check, 80).On(Anchor.TopRight, -26, -26).Object,
            _lockedVisual = card.AddIcon("Locked", Icons.Lock, 60).On(Anchor.TopRight, -24, -24).Object,
            _claimPS = card.Rect.AddEffect("Burst", Effects.ScreenBurst),
        });
        card.Pressable().OnClick.Wire(reward, it => it.OnClick());
        return reward;
    }
}
