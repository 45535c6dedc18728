/*
 * Lays out the battle pass popup and hands its widgets to the controller and to smaller components
 * for offers, reward lines and season totals. Build adds the banner, the column heads and the
 * track, whose rows come from AddLine, and then the popup of a new season. Heads and rewards take
 * their x from the same constants, which keeps the columns straight. Many texts and pictures start
 * empty, because they depend on the season or on the player's progress.
 */
using static Grimhold.Meta.BattlePassUtils;
using static Grimhold.Meta.UIBattlePassIAPButton;
using RewardType = Grimhold.Meta.BattlePassUtils.RewardType;

namespace Grimhold.Content;

/// <summary>The battle pass: the season's banner with the bar, and a track with three columns.</summary>
internal static class BattlePassScreen
{
    /// <summary>
    /// The columns are 228 apart, so cards of this width leave 8 between them. A wider card needs
    /// the column positions moved too.
    /// </summary>
    private const float CardWidth = 220;

    /// <summary>Units from the middle to the levels and to each column.</summary>
    private const float LevelX = -346, FreeX = -172, PremiumX = 56, VipX = 284;

    /// <summary>
    /// The middle of the column heads, measured down from the body's top and therefore negative.
    /// The offers are 140 high, so they start 78 - 70 = 8 below the banner.
    /// </summary>
    private const float TitlesY = -(SeasonBanners.Height + 78);

    private static readonly Color VipPaper = 0xFFE08A;

    /// <summary>What the popup of a new season sums up.</summary>
    private static readonly RewardType[] Highlights =
    [
        RewardType.Gems, RewardType.Silver_Key, RewardType.Gold_Key, RewardType.Chest_Epic, RewardType.Chest_Ultimate,
        RewardType.BoostDamagePercent, RewardType.BoostLifePercent, RewardType.BoostResourcePercent,
    ];

    public static void Build(BattlePassMenuController screen)
    {
        var (body, table) = (screen.AsScenePopup("pass_title", 1700).Body, Assets.Get<BattlePassTable>());
        AddBanner(screen, body);

        body.AddLabel("Free", "l_free", TextStyles.Heading).Sized(CardWidth, 70).On(Anchor.Top, FreeX, TitlesY);
        // The two offers stand in the line of titles and serve as the heads of their columns.
        screen._iapPremiumButton =
            AddOffer(body, BattlePassIAPTypes.Premium, table.premium, PremiumX, ButtonColor.Violet);
        screen._iapPremiumVIPButton =
            AddOffer(body, BattlePassIAPTypes.PremiumVIP, table.vip, VipX, ButtonColor.Orange);
        // TitlesY is negative, so subtracting it adds: the track starts 150 below the banner, 2
        // under the foot of the offers.
        screen._rewardLines = body.AddElement("Track").Stretch(0, 72 - TitlesY, 0, 0).AddRowList("Levels", AddLine);
        AddSeasonPopup(screen);
    }

    private static void AddBanner(BattlePassMenuController screen, Rect body)
    {
        // Made without a sprite: the controller gets the image together with all the season
        // banners.
        var banner = body.AddImage("Banner", null).Sized(SeasonBanners.Width, SeasonBanners.Height).At(Anchor.Top);
        (screen._backgroundImage, screen._backgroundImages) = (banner, [.. SeasonBanners.All]);
        screen._seasonText = banner.AddLabel("Season", "", TextStyles.Title, Anchor.Left).Sized(340, 90)
            .At(Anchor.TopLeft, 30, -18);
        screen._remainingTimeText = banner.AddLabel("Time", "", TextStyles.Caption, Anchor.Right).Sized(270, 96)
            .At(Anchor.TopRight, -28, -18);

        var bar = banner.AddBar("Experience", Palette.Gold, height: 60).AlongBottom(60, 26, sides: 76);
        // Disc and star share the bar's right end, one for a next reward and one for the end being
        // reached. The level's number is added last so that it lies over them.
        var end = bar.Rect.AddElement("End").Sized(104).On(Anchor.Right, -6);
        (screen._xpSlider, screen._xpText) = (bar.Filling, bar.Label);
        screen._xpRewardStart = bar.AddIcon("Points", Icons.Bolt, 96).On(Anchor.Left, 2, 2).Object;
        screen._xpRewardEnd = end.AddImage("Next", Skin.Disc, Palette.Orange).Sized(92).Object;
        screen._xpRewardEndReached = end.AddIcon("Last", Icons.Star, 124).Object;
        screen._xpLevelEndText = end.AddLabel("Level", "", TextStyles.Amount).Sized(84, 70);

        var boosters = banner.AddRow("Boosters", 6, Anchor.Left).Sized(370, 56).At(Anchor.TopLeft, 24, -116);
        // The row lines the boosters up in the order of these calls.
        screen._boosterDamageValue = AddBooster(Icons.Blast);
        screen._boosterLifeValue = AddBooster(Icons.Heart);
        screen._boosterResourceValue = AddBooster(Icons.Magnet);

        Label AddBooster(Sprite icon)
        {
            var booster = boosters.Rect.AddElement("Booster").Sized(120, 56);
            booster.AddIcon("Icon", icon, 46).At(Anchor.Left);
            return booster.AddLabel("Sum", "", TextStyles.Caption, Anchor.Left).Stretch(44, 0, 0, 0);
        }
    }

    private static UIBattlePassIAPButton AddOffer(
        Rect body, BattlePassIAPTypes type, BattlePassIAP product, float x, ButtonColor color)
    {
        var place = body.AddElement($"{type} line").Sized(CardWidth + 14, 140).On(Anchor.Top, x, TitlesY);
        var buy = place.AddButton("Buy", "", color).Stretch();
        buy.Label.Style = TextStyles.Caption with { Size = 32 };
        // The label fills the same place as the buy button. The component gets both objects, so
        // that it can show one or the other without moving anything.
        var owned = place.AddLabel("Owned", "", TextStyles.Heading).Stretch(10, 35, 10, 35);
        var offer = place.Add(new UIBattlePassIAPButton
        {
            _iap = product,
            _type = type,
            _labelAvailable = buy.Label,
            _availableVisual = buy.Object,
            _labelBought = owned,
            _boughtVisual = owned.Object,
        });
        // Wired only now because the press is answered by the offer, which needs the button's
        // parts to be made first.
        buy.OnClick.Wire(offer, it => it.OnClick());
        return offer;
    }

    private static Element AddLine(Rect list)
    {
        var (row, highlight) = list.AddTrackRow();
        // The row is built without knowing its level or rewards; this component holds the parts
        // through which they are shown.
        row.Object.Add(new UIBattlePassRewardLine
        {
            _currentLevelHighlight = highlight,
            _levelLine = row.AddLevelMarker(LevelX),
            _freeReward = AddReward("Free", FreeX, Color.White),
            _premiumReward = AddReward("Premium", PremiumX, TrackWidgets.PremiumPaper),
            _premiumVIPReward = AddReward("VIP", VipX, VipPaper),
        });
        return row;

        UIBattlePassRewardButton AddReward(string name, float x, Color paper) =>
            row.AddTrackReward<UIBattlePassRewardButton>(name, x, CardWidth, paper);
    }

    private static void AddSeasonPopup(BattlePassMenuController screen)
    {
        var popup = screen.AddInnerPopup("New season", "").Stacked(spacing: 20);
        // Closing goes through the controller, which also holds the popup and its title, empty
        // until a season is known.
        popup.Close.OnClick.Wire(screen, it => it.CloseSeasonRewardsPopup());
        (screen._seasonRewardsPopup, screen._seasonRewardsTitlePopup) = (popup.Object, popup.Title);

        var stage = popup.Body.AddStage(280, raysSize: 340);
        stage.AddIcon("Picture", Icons.Crown, 230);
        popup.Body.AddParagraph("Line", "pass_intro").Sized(800, 120).Fitting().Style = TextStyles.Heading;

        // Three cards of 190 with two gaps of 10 fill the 590 exactly, so another tier needs a
        // taller column.
        var totals = popup.Body.AddColumn("Totals", spacing: 10).Sized(840, 590).Fitting();
        AddTotals(totals, RewardTier.Free, "l_free", Color.White);
        AddTotals(totals, RewardTier.Premium, "l_premium", TrackWidgets.PremiumPaper);
        AddTotals(totals, RewardTier.PremiumVIP, "l_vip", VipPaper);

        popup.Body.AddButton("To the tasks", "pass_to_tasks").Sized(540, 150)
            .OnClick.Wire(popup.Object.Add<BattlePassNewSeasonPopup>(), it => it.GoToMissionMenu());
    }

    private static void AddTotals(Column totals, RewardTier tier, string nameKey, Color paper)
    {
        var card = totals.AddCard($"{tier}").Sized(840, 190);
        card.Color = paper;
        card.AddLabel("Name", nameKey, TextStyles.Heading with { Size = 36 }).AlongLeft(170, 16, ends: 60);

        // The left inset of 196 clears the tier's name, which ends at 16 + 170 = 186.
        var row = card.AddRow("Rewards", spacing: 6, Anchor.Left).Stretch(196, 16, 16, 22);
        foreach (var type in Highlights)
        {
            // Each highlighted type gets a place in each tier, whatever the table holds. The
            // preview knows its tier and type, which together name the sum it stands for.
            var place = row.Rect.AddElement($"{type}").Sized(120, 150);
            place.Add(new UIBattlePassRewardPreview
            {
                _tier = tier,
                _type = type,
                _rewardIcon = place.AddIcon("Icon", null, 104).At(Anchor.Top),
                _rewardQuantity = place.AddLabel("Total", "", TextStyles.Heading with { Size = 34 }).AlongBottom(48),
            });
        }
    }
}
