/*
 * Lays out four screens of the leagues and two pieces for other screens: the star line of the
 * prestige menu and the hat slot of the hat station. Register gives ScreenCatalog one builder for
 * each screen type. A builder adds the widgets and stores those that change later in fields of the
 * screen or of a view component, which then fill them. Pictures and names of leagues come from
 * LeagueLooks, and the rewards from LeagueConfiguration.
 */
using Meta.Leagues.Configuration;

namespace Grimhold.Content;

/// <summary>The small screens of the leagues: their introduction, the star rules and the promotion.</summary>
public static class LeaguePopups
{
    /// <summary>
    /// Has to run before one of these four screens is asked for. The intro of the button lies on
    /// the panel layer and the other three on the popup layer.
    /// </summary>
    public static void Register()
    {
        ScreenCatalog.Add<LeagueButtonIntro>(UiLayers.Panels, BuildButtonIntro).DestroyOnClose = true;
        ScreenCatalog.Add<LeaguesIntroPanel>(UiLayers.Popups, BuildIntro).DestroyOnClose = true;
        ScreenCatalog.Add<LeagueInfoPanel>(UiLayers.Popups, BuildInfo).DestroyOnClose = true;
        ScreenCatalog.Add<PlayerRankUpPanel>(UiLayers.Popups, BuildRankUp).DestroyOnClose = true;
    }

    /// <summary>
    /// The line of the prestige menu that tells of the star multiplier. It is hidden until it is filled.
    /// </summary>
    public static Image AddPrestigeStars(this SceneComponent parent)
    {
        // The widths add up from the left: the amount begins at 84 and is 120 wide, so it ends at
        // 204, just before the info text at 208.
        var line = parent.AddImage("Stars", Skin.Pill).Sized(640, 84).Hidden();
        line.AddIcon("Star", Icons.Star, 84).On(Anchor.Left, 40, 2);
        line.Object.Add(new PrestigeStarsInfoView
        {
            _starAmount = line.AddLabel("Amount", "", TextStyles.Amount).AlongLeft(120, 84, ends: 10),
            _starInfo = line.AddLabel("Info", "league_prestige_stars", TextStyles.Caption).Stretch(208, 8, 26, 10),
        });
        return line;
    }

    /// <summary>The hat that the last league gives, for the hat station. A press opens the leagues.</summary>
    public static ItemSlot AddLeagueHat(this SceneComponent parent)
    {
        // Flattens the rewards of all entries in the order of the configuration and keeps the last
        // hat. Moving entries there can therefore change which hat is shown. Without a hat in the
        // list the result is null.
        var hat = ConfigManager.Instance.Get<LeagueConfiguration>().GetDeserialized().LeagueRewardConfiguration
            .RewardData.SelectMany(entry => entry.Rewards).OfType<HatReward>().LastOrDefault();
        var slot = parent.AddSlot("League hat", hat?.GetSpriteForReward()).Sized(104);
        slot.Require<Image>().CatchesInput = true;
        // Both marks lie on the same corner of the slot, and the toggler gets one for each state:
        // the emblem of the highest league while the hat is not owned, and a check once it is.
        slot.Object.Add(new LeagueItemToggler
        {
            rewardData = hat,
            openScreenOnTap = true,
            button = slot.Pressable(),
            nonPurchasedStateItems = [AddMark("League", LeagueLooks.Skins[^1].Sprite)],
            purchasedStateItems = [AddMark("Owned", Icons.Check)],
        });
        // Without a hat the slot is still built in full and only hidden, so the caller gets a slot
        // to place in either case.
        return hat is null ? slot.Hidden() : slot;

        SceneObject AddMark(string name, Sprite icon) =>
            slot.AddIcon(name, icon, 56).On(Anchor.BottomRight, -8, 10).Object;
    }

    private static void BuildButtonIntro(LeagueButtonIntro screen)
    {
        var intro = screen.AddButtonIntro(LeagueLooks.Skins[0].Sprite, ButtonColor.Orange);
        (intro.isLeaguesButton, screen._introButton) = (true, intro.button);
    }

    private static void BuildIntro(LeaguesIntroPanel screen)
    {
        // The sheet's button does not close the sheet by itself. It goes to the screen as
        // _completeButton, which decides what follows.
        var sheet = screen.AsIntro("league_title", LeagueLooks.Skins[3].Sprite, "league_intro", buttonCloses: false);
        // The emblem of league 3 stands in the middle, with a lower league on its left and a
        // higher one on its right.
        foreach (var (league, x) in (ReadOnlySpan<(int, float)>)[(1, -300), (5, 300)])
            sheet.Picture.AddIcon($"Emblem {league}", LeagueLooks.Skins[league].Sprite, 210).On(Anchor.Center, x, -60);

        // With the close button hidden, the sheet's own button is the way out, so it also gets the
        // EscapeAnswer.
        sheet.Popup.Close.Hidden();
        sheet.Button.Object.Add<EscapeAnswer>();
        screen._completeButton = sheet.Button;
    }

    private static void BuildInfo(LeagueInfoPanel screen)
    {
        var body = screen.AsPopup("league_info_title", height: 1320).Body;
        body.AddParagraph("Line", "league_info").AlongTop(130, sides: 10);
        // The list begins at 140, which leaves a gap of 10 below the paragraph of 130.
        var list = body.AddList("Rules").Stretch(0, 140, 0, 0).Content;

        // The only rule whose task text is kept as well, because the view also fills in the number
        // of kills. The calls of AddRule add the cards, so their order here and in the initialiser
        // below is the order on the screen.
        var kills = AddRule(list, StarUpgradeType.KillMob);
        screen.Object.Add(new LeagueStarInfoView
        {
            _killMobCountText = kills.Task,
            _killMobStarText = kills.Stars,
            _finishLevelsText = AddRule(list, StarUpgradeType.Level).Stars,
            _bossText = AddRule(list, StarUpgradeType.Boss).Stars,
            _upgradeText = AddRule(list, StarUpgradeType.Upgrade).Stars,
            _hatText = AddRule(list, StarUpgradeType.Hat).Stars,
            _helpersText = AddRule(list, StarUpgradeType.Helpers).Stars,
            _upgradeBaseText = AddRule(list, StarUpgradeType.BaseUpgrade).Stars,
            _baseText = AddRule(list, StarUpgradeType.BaseInvasion).Stars,
            _piggyText = AddRule(list, StarUpgradeType.Piggy).Stars,
        });
    }

    /// <summary>
    /// Adds one card and returns its two labels. The source must have an entry in
    /// LeagueLooks.Tasks, or reading its icon throws.
    /// </summary>
    private static (Label Task, Label Stars) AddRule(Rect list, StarUpgradeType source)
    {
        var entry = LeagueLooks.Tasks.GetEntry(source)!;
        var card = list.AddCard($"{source}").Sized(800, 122);
        card.AddIcon("Icon", entry.icon, 92).At(Anchor.Left, 20, 3);
        card.AddIcon("Star", Icons.Star, 66).At(Anchor.Right, -20, 3);

        // The benches of the upgrade system pay no stars; only the older weapon, hat and helper stations do.
        if (source is StarUpgradeType.Upgrade or StarUpgradeType.Hat or StarUpgradeType.Helpers)
            card.Object.SetActive(!ConfigManager.Instance.Get<UpgradeSystemConfig>().enabled);

        // The labels are made even for a card that was switched off above, so the view has a label
        // for every rule and needs no check for null. The task's right inset of 290 clears the
        // stars text, which takes 190 from 94 on.
        return (
            card.AddLabel("Task", entry.textKey, TextStyles.Heading with { Size = 36 }, Anchor.Left)
                .Stretch(130, 14, 290, 20),
            card.AddLabel("Stars", "", TextStyles.Note, Anchor.Right).AlongRight(190, 94, ends: 20));
    }

    private static void BuildRankUp(PlayerRankUpPanel screen)
    {
        var popup = screen.AddSheet("league_promoted").Stacked(spacing: 20);
        popup.Close.OnClick.Wire(screen, s => s.UI_Close());
        var stage = popup.Body.AddStage(560, raysSize: 620);
        // The emblem has no picture yet; the screen gets the image through this field. The twinkle
        // is added to the emblem's own rectangle and so moves along with it.
        screen._rankImage = stage.AddIcon("Emblem", null, 440);
        screen._rankImage.Rect.AddEffect("Twinkle", Effects.ScreenTwinkle).Running();
        screen._leagueText = popup.Body.AddLabel("League", "league_name", TextStyles.Banner with { Size = 76 })
            .Sized(820, 120);
        screen._rankUpText = popup.Body.AddParagraph("Line", "league_top").Sized(800, 110).Fitting();
        screen._rankUpText.Style = TextStyles.Heading;

        var onward = popup.Body.AddButton("Continue", "ui_okay").Sized(480, 150);
        onward.OnClick.Wire(screen, s => s.UI_Close());
        // Comes last because it takes the finished parts, from the emblem down to the button.
        screen.Celebrates(popup, screen._rankImage, screen._leagueText, screen._rankUpText, onward);
    }
}
