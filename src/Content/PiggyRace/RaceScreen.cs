/*
 * Lays out the race screen and hands its parts to PiggyRaceRaceScreen. Build stacks three bands:
 * the bank and timer on top, a middle area that the ladder and the prize table share, and the
 * score, share and buttons at the bottom. The prize table starts inactive, so the ladder is what
 * shows first; the switch button goes to the screen, which has both views to choose from.
 */
namespace Grimhold.Content;

/// <summary>The race screen: the bank on top, then the ladder or the prize table, then the player's share.</summary>
public static class RaceScreen
{
    /// <summary>
    /// Keeps the middle clear of both bands. The bank takes 280 at the top; at the bottom the share
    /// card ends at 154 + 120 = 274.
    /// </summary>
    private static readonly Padding AroundLists = new(0, 290, 0, 290);

    public static void Build(PiggyRaceRaceScreen screen)
    {
        var popup = screen.AsPopup("piggy_race_title", height: 1760);
        var body = popup.Body;
        screen.infoButton = popup.Sheet.AddIconButton("Info", Icons.Info).Sized(120, 124).On(Anchor.TopLeft, 42, -36);
        screen.bank = AddBank(body);
        AddScore(screen, body);
        // Begins 10 units below the gold card, which ends at 6 + 196 = 202, and ends at 274, above
        // the lists. The screen gets the whole pill as an object besides the timer in it, so the
        // pill can be switched as one.
        screen.preliminal = body.AddTimerPill("Timer", 540, 62, out screen.timer, usesFormat: true)
            .At(Anchor.TopRight, 0, -212).Object;

        screen.race = body.AddElement("Ladder").Stretch(AroundLists).AddLadder();
        screen.leaderboard = AddLeaderboard(body.AddElement("Prizes").Stretch(AroundLists));
        AddShare(screen, body);

        var buttons = body.AddRow("Buttons").AlongBottom(140);
        // Has no text of its own: the screen receives the label along with the button and can name
        // the view that a press leads to.
        var toggle = buttons.AddButton("Switch", "", ButtonColor.Blue).Sized(400, 140);
        (screen.switchStateButton, screen.switchStateLabel) = (toggle, toggle.Label);
        screen.claimRewardButton = buttons.AddButton("Claim", "reward_claim").Sized(400, 140);
    }

    private static PiggyRaceBankView AddBank(Rect body)
    {
        var bank = body.AddElement("Bank").AlongTop(280);
        var piggy = bank.AddIcon("Piggy", RaceLooks.Piggy, 270).At(Anchor.Left, 6);
        var card = bank.AddImage("Total", Skin.GoldCard).Sized(540, 196).At(Anchor.TopRight, 0, -6);
        card.AddLabel("Title", "piggy_race_bank", TextStyles.Note, Anchor.Left).Stretch(34, 16, 170, 126);
        // Ends 162 units from the card's right edge, within the 170 that the title and the gems
        // leave free on that side.
        var hat = card.AddSlot("Hat", null).Sized(140).At(Anchor.Right, -22, 4);

        // The reward view sits on the card, while the burst and the shake belong to the piggy, so
        // shaking it leaves the total readable.
        return bank.Add(new PiggyRaceBankView
        {
            _totalReward = card.Object.Add(new PiggyRaceRewardView
            {
                _rewardLabel = card.AddLabel("Gems", "", TextStyles.Amount with { Size = 72, Outline = 9 }, Anchor.Left)
                    .Stretch(30, 66, 170, 26),
                _mainRewardIcon = hat.Icon,
                _mainRewardContainer = hat.Object,
            }),
            _vfxPrefab = piggy.Rect.AddEffect("Burst", Effects.ScreenBurst),
            _rewardShake = piggy.Object.Add(new RewardShake { _object = piggy.Transform }),
        });
    }

    private static void AddScore(PiggyRaceRaceScreen screen, Rect body)
    {
        // Takes up heights 172 to 260 from the bottom: above the buttons, which are 140 high, and
        // below the lists at 290.
        var score = body.AddCounter("Score", RaceLooks.Point).Sized(220, 88).At(Anchor.BottomLeft, 4, 172);
        (screen._scoreContainer, screen._scoreLabel) = (score.Object, score.Label);
        screen._scoreVfx = score.Rect.AddEffect("Burst", Effects.ScreenBurst);
    }

    private static void AddShare(PiggyRaceRaceScreen screen, Rect body)
    {
        var card = body.AddCard("Share").Sized(600, 120).At(Anchor.BottomRight, 0, 154);
        screen._playerShareLabel = card.AddLabel("Percentage", "", TextStyles.Heading with { Size = 34 }, Anchor.Left)
            .Stretch(28, 12, 220, 20);
        // The same view as the bank's total, but with the gems alone: this card has no slot for
        // the main prize. The gems take 26 + 190 = 216 units on the right, inside the 220 that the
        // percentage leaves.
        screen._playerReward = card.Object.Add(new PiggyRaceRewardView
        {
            _rewardLabel = card.AddLabel("Gems", "", TextStyles.Amount with { Size = 46 }, Anchor.Right)
                .AlongRight(190, 26, ends: 18),
        });
    }

    /// <summary>
    /// AddPrizeRow is passed as the builder of a row, so the list gets its row from there. The area
    /// is switched off at the end, with the view on it; whoever shows the table has to activate
    /// this area.
    /// </summary>
    private static PiggyRaceLeaderboardView AddLeaderboard(Rect area)
    {
        var view = area.Add(new PiggyRaceLeaderboardView
        {
            _scroll = area.AddRowList("Rows", AddPrizeRow),
            _playerPositionOffset = -3,
        });
        area.Object.SetActive(false);
        return view;
    }

    /// <summary>
    /// Builds a row with the parts for any rank at once, medals and plain place number alike;
    /// nothing here chooses between them. The texts are empty and the hat has no picture until the
    /// view fills them.
    /// </summary>
    private static PiggyRaceLeaderboardItemView AddPrizeRow(Rect list)
    {
        var row = list.Put("Row", new PiggyRaceLeaderboardItemView()).Sized(800, RankRows.Height);
        var card = row.AddCard("Card").Stretch();
        (row.container, row.playerHighlights) = (card.Object, [card.AddOwnHighlight()]);
        // One medal for each of RankRows.Medals, in the same order, so the index tells the rank's
        // metal.
        row.topPlaces = [.. RankRows.Medals.Select(metal => card.AddRankMedal(metal).Object)];
        row.placeTexts = [card.AddRankPlace()];
        row.avatar = card.AddRankAvatar();
        row.profileNameText = card.AddLabel("Name", "", TextStyles.Heading with { Size = 36 }, Anchor.Left)
            .Stretch(RankRows.NameLeft, 12, 300, 56);
        row.sharePercentageText = card.AddLabel("Share", "", TextStyles.Note with { Size = 28 }, Anchor.Left)
            .Stretch(RankRows.NameLeft, 64, 300, 18);
        row.mainPrize = card.AddIcon("Hat", null, 92).At(Anchor.Right, -210, 3);
        row.rewardValueText = card.AddRankScore("Gems", Icons.Gem).Label;
        return row;
    }
}
