/*
 * Builds the boss attack's menu, results and season reward, and wires them to the components that
 * run them. The menu is a popup with two pages, which FillFight and AddRankBar fill. The other two
 * are each made by a callback given to AddMenu, and each callback stores its labels, bars and
 * buttons in a component that was added beforehand. Several texts and icons start empty here and
 * are left for those components to fill, so a part that is not stored in its field can't be
 * updated by them.
 */
namespace Grimhold.Content;

/// <summary>The boss attack's menu, the results of an attempt, and the reward of a season.</summary>
internal static class BossAttackScreens
{
    private static Sprite Token => LootType.BossAttackToken.Icon();

    public static void BuildMenu(BossAttackMenu screen)
    {
        var body = screen.AsPopup("mission_boss", height: 1500).Body;
        var tabs = body.AddTabs("Tabs", "mission_boss_fight", "mission_boss_rewards").At(Anchor.Top);
        // Both pages take the same space: 140 stay free above for the tabs and 90 below for the
        // season line, which is 70 high.
        var fight = body.AddElement("Fight").Stretch(0, 140, 0, 90);
        var rewards = body.AddElement("Rewards").Stretch(0, 140, 0, 90);
        tabs.Pages = [fight.Object, rewards.Object];
        // The pages lie on top of each other, so the one that isn't open first has to start
        // hidden.
        rewards.Object.SetActive(false);
        screen.seasonTime = body.AddElement("Season").AlongBottom(70).AddDailyTime("mission_season_ends");

        FillFight(fight, screen);
        var list = rewards.AddList("Ranks").WithArrows();
        // Makes one bar for each row of the table, in the table's order. The row's values are not
        // used here, so the bars start without range or reward. BossAttackTable.Read refuses an
        // empty list of ranks, so there is at least one bar.
        screen.bossAttackRankBars = rewards.Add(new BossAttackRankBars
        {
            bossAttackRankBars = [.. Assets.Get<BossAttackTable>().Ranks.Select(_ => AddRankBar(list.Content))],
            scrollView = list,
            layoutRefresher = list.Content.Object.Add<UpdateLayoutOnEnable>(),
        });
    }

    public static CanvasBossAttackResults AddResults(Scene scene, SceneObject owner)
    {
        // The component has to exist before the menu, because the menu's callback writes into it.
        var results = owner.Add(new CanvasBossAttackResults());
        results.menu = scene.AddMenu("Boss results", "", (_, popup) =>
        {
            var body = popup.Stacked(spacing: 24).Body;
            results.statusText = popup.Title;
            body.AddEmblem(MissionBossAttackPresets.instance.GetCurrentMenuBossSprite()).Sized(350);
            results.healthFill = body.AddBar("Health", Palette.Red, height: 60).Filling;
            results.resourcesRewardBar = body.AddResourcesBar("Tokens");
            body.AddParagraph("Note", "mission_boss_carries_over").Sized(800, 150).Fitting();

            // The place holds the button's space in the stack, so the parts above stay put when
            // nextButtonObj is switched on or off. The menu isn't closable, so this button is the
            // way out that the sheet offers.
            var next = body.AddLeavePlace().AddLeave("Next", "mission_continue", ButtonColor.Green);
            next.OnClick.Wire(results, it => it.LeaveMission());
            results.nextButtonObj = next.Object;
        }, closable: false);

        return results;
    }

    public static BossAttackRewardUI AddSeasonReward(Scene scene, SceneObject owner)
    {
        var reward = owner.Add(new BossAttackRewardUI());
        reward.uIMenu = scene.AddMenu("Boss season", "mission_boss", (_, popup) =>
        {
            var body = popup.Stacked(spacing: 24).Body;
            body.AddEmblem(Icons.Trophy);
            body.AddParagraph("Note", "mission_season_over").Sized(800, 130).Fitting();
            reward.uIResourcesReward = body.AddResourcesBar("Gems");

            var okay = body.AddLeave("Okay", "ui_okay", ButtonColor.Green);
            // The shower is 20 gems whatever the season paid; the prize itself belongs to the Gems
            // bar above.
            var gems = okay.Object.Add(new UI.Vfx.UiLootDropCaller { sprite = Icons.Gem, amount = 20 });
            okay.OnClick.Wire(gems, it => it.MakeItRain());
            okay.OnClick.Wire(reward, it => it.CloseMenu());
        }, closable: false);

        return reward;
    }

    private static void FillFight(Rect page, BossAttackMenu screen)
    {
        // Counted from the top, the stage runs from 70 to 570, the health bar from 580 to 652 and
        // the attempts from 690 to 770, so a change to one height moves the others. The mask cuts
        // the rays, whose size of 700 exceeds the stage's height of 500.
        var stage = page.Put("Stage", new Mask()).AlongTop(500, 70);
        stage.AddRays(700);
        screen.bossImage = stage.AddIcon("Boss", null, 480);
        screen.levelText = page.AddLabel("Level", "", TextStyles.Heading with { Size = 52 }, Anchor.Left)
            .Sized(480, 88).At(Anchor.TopLeft, 20);

        screen.tokensAmountText = page.AddCounter("Tokens", Token).At(Anchor.TopRight, -10).Label;

        var health = page.AddBar("Health", Palette.Red, height: 72).Sized(760, 72).At(Anchor.Top, 0, -580);
        (screen.hpFill, screen.hpProgressText) = (health.Filling, health.Label);
        screen.attemptsText = page.AddLabel("Attempts", "", TextStyles.Heading).AlongTop(80, 690);

        var buttons = page.AddRow("Buttons").AlongBottom(150, 120);
        screen.playButton = buttons.AddButton("Go", "mission_boss_fight").Sized(400, 150);
        screen.playButton.OnClick.Wire(screen, it => it.OnPlay());

        // AdsReset hangs on the completed purchase, not on the click, so a video that doesn't
        // complete it resets nothing.
        var video = buttons.AddMissionVideo("Video", AdsPlacementType.BossAttackResetMission).Sized(400, 150);
        video.onPurchaseComplete.Wire(screen, it => it.AdsReset());
        screen.adsResetButton = video.Object;
        screen.playTime = page.AddElement("Day").AlongBottom(70).AddDailyTime("mission_new_attempts");
    }

    private static BossAttackRankBar AddRankBar(Rect list)
    {
        var card = list.AddCard("Rank").Sized(800, 196);
        // The place and score labels below are children of this outline, so switching selectedObj
        // off hides them with it.
        var selected = card.AddImage("Selected", Skin.Outline, Palette.Green).Stretch();
        var own = TextStyles.Note with { Color = 0x2F8A2A };
        var bar = card.Object.Add(new BossAttackRankBar
        {
            selectedObj = selected.Object,
            rangeText = card.AddLabel("Range", "", TextStyles.Heading, Anchor.Left).Stretch(36, 50, 370, 60),
            placeImage = card.AddIcon("Crown", Icons.Crown, 120).At(Anchor.Left, 36, 4).Object,
            rewardText = card.AddLabel("Gems", "", TextStyles.Button, Anchor.Right).Sized(210, 90)
                .At(Anchor.Right, -36, 4),
            skinImage = card.AddIcon("Skin", null, 150).At(Anchor.Right, -240, 4),
            rankText = selected.AddLabel("Place", "", own, Anchor.Left).Stretch(36, 128, 420, 20),
            scoreText = selected.AddLabel("Score", "", own, Anchor.Right).Stretch(390, 128, 36, 20),
        });

        (bar.rewardText.Sprites, bar.scoreText.Sprites) = ([Icons.Gem], [Token]);
        return bar;
    }
}
