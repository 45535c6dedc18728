/*
 * Works through the game's free offers by calling its managers and pressing its buttons. Prepare
 * runs during the boot, Arrive after a scene has started, and TakeAll or a single method after
 * that. Many of the methods give Repeat a question and an action; it asks again after each take,
 * so the game itself has to say when an offer is used up. Buy, Spin and OpenBoxes add the waits
 * that videos, spins and boxes need.
 */
using System.Runtime.CompilerServices;
using DailyRewards;
using Meta.LuckyWheel;
using Meta.PiggyRace;
using Meta.SkipIts.Data;
using static Grimhold.Meta.BattlePassUtils;
using static Grimhold.Meta.LuckyWheelSignals;
using static Grimhold.Tests.CasualPlay;

namespace Grimhold.Tests;

/// <summary>
/// Takes what costs neither gems nor money, each thing for as long as the game offers it. One that is offered without
/// end fails the test.
/// </summary>
internal sealed class FreeThings(Stage stage)
{
    /// <summary>
    /// Forty takes in a row are allowed; if the thing is still offered after the fortieth, Repeat
    /// fails the test.
    /// </summary>
    private const int MostInARow = 40;

    private static MissionAchievementController Tasks => MissionAchievementController.instance;

    private static LuckyWheelManager Wheel => Service<LuckyWheelManager>();

    /// <summary>For the boot: a player who knows every feature, and whose videos end at once.</summary>
    public static void Prepare(DataManager save)
    {
        // An offer that opened by itself could cover the screens that are driven here.
        Setting<SpecialOfferConfig>().OpensByItself = false;
        Level11AnnouncementPopupState.MarkAsSeen();
        BaseTutorialSave.SetBaseButtonAsShown();
        HubPlay.SkipTutorial(save);
        LeaguePlay.SkipIntroduction(save);
        save.Get<SkipItsIntroductionDataContainer>().IsSkipItsIntroduced = true;
        WheelSave.SetIntroduced(true);
        RaceSave.IsIntroduced = true;
    }

    /// <summary>Call it after each start of a scene.</summary>
    public void Arrive()
    {
        // The scene runs on during the waits, so the player is kept from harm and from shooting
        // while he collects.
        PlayerHealth.instance.Protect(this);
        MissionPlay.HoldFire();
        HouseAds.Instance.Answer = AdAnswer.Watched;
        stage.Step(3);
    }

    /// <summary>Everything that needs no fight. Returns the gems that it brings.</summary>
    public int TakeAll()
    {
        // The result is the net change in gems: loot of other kinds does not count, and gems spent
        // on the way would lower it.
        var before = Holdings.Gems;
        // ShelfGifts is not among these; a test that wants them has to call it separately.
        Action[] ways =
        [
            RacePrize, LeagueRewards, Login, DailyTasks, WeeklyTasks, TaskChests, Achievements, BattlePass, FreeSpins,
            VideoSpins, FreeGems, FreeBoxes, VideoBoxes, GearChests, OfferSteps,
        ];
        foreach (var take in ways) take();
        return Holdings.Gems - before;
    }

    public void Login() => DailyRewardsManager.instance.CollectReward();

    public void DailyTasks() => Collect(Tasks.dailyMission);

    public void WeeklyTasks() => Collect(Tasks.weeklyMission);

    public void TaskChests() => Repeat(Tasks.CanCollectCurrentDailyChest, Tasks.CollectDailyChest);

    /// <summary>
    /// One achievement may have more than one reward due, so each is collected until it says no.
    /// </summary>
    public void Achievements() =>
        Tasks.achievementsList.ForEach(one => Repeat(one.CanRewardBeCollected, () => Tasks.CollectReward(one)));

    public void BattlePass()
    {
        var pass = BattlePassManager.instance;
        // Below this level the player does not see the pass, so nothing is claimed from it.
        if (Levels.totalLvl < RemoteConfigLoader.BattlePassConfig.visibleAtLevel) return;

        // FirstUnclaimedLevel is asked anew for each claim, so the claims move on from level to
        // level until it gives null. Only the free tier is taken.
        Repeat(
            () => pass.FirstUnclaimedLevel() is not null,
            () => pass.ClaimReward(pass.FirstUnclaimedLevel()!.Value, RewardTier.Free));
    }

    /// <summary>
    /// The free spin and the VIP spin share one kind, so the spinning goes on until neither is
    /// available.
    /// </summary>
    public void FreeSpins() =>
        Spin(LuckyWheelSpinType.Free, () => Wheel.IsFreeSpinAvailable || Wheel.IsVipSpinAvailable);

    public void VideoSpins() => Spin(LuckyWheelSpinType.RV, () => Wheel.IsRvSpinAvailable);

    public void FreeGems() =>
        Repeat(() => !ShopAdGemsController.instance.soldOut, ShopAdGemsController.instance.Collect);

    public void ShelfGifts()
    {
        var shop = ShopResourcesController.instance;
        // Takes entry 0 of each shelf while it is available, and waits for a sale to end before
        // asking again.
        foreach (var shelf in ShopResourcesController.Stock)
            Repeat(() => shop.IsAvailable(shelf, 0), () => stage.Await(shop.Sell(shelf, 0)));
    }

    public void FreeBoxes() => OpenBoxes(card => card.CanGetForFree(), card => card.FreeButtonClicked());

    public void VideoBoxes() => OpenBoxes(card => card.CanGetForRv(), card => Buy(card.rvButton));

    public void GearChests()
    {
        foreach (var offer in ChestsManager.Instance.Config.ShopChests)
        {
            Repeat(offer.IsFreeAvailable, () =>
            {
                // Uses up the free offer. Without it IsFreeAvailable could stay true, and the loop
                // would run into its limit.
                offer.OnFreeTaken();
                ChestsManager.Instance.OpenChest(offer.ChestConfig, ChestsManager.GetPlayerLevel());
            });
        }
    }

    /// <summary>Up to the first step that has a price.</summary>
    public void OfferSteps()
    {
        if (Scenes.Find<InfiniteOfferScreenWidget>() is not { } widget) return;

        // Screens left by earlier takes are closed first, so that the offer opens on a free
        // screen.
        CloseScreens();
        widget.button.OnClick.Invoke();
        stage.Run(0.5);
        Repeat(() => FreeButton() is not null, () =>
        {
            // Held in a variable because FirstStep gives the next step as soon as this one has
            // gone; the wait below must watch the step that was taken.
            var step = FirstStep()!;
            Buy(FreeButton()!);
            stage.RunUntil(() => step.IsGone);
            stage.Run(0.2);
        });
        CloseScreens();

        static InfiniteOfferStepView? FirstStep() => Scenes.Find<InfiniteOfferQueueView>()?.ShownSteps.FirstOrDefault();

        // Null when the first step has neither a free nor a video button, which ends the loop.
        // Later steps are not looked at, even if they are free.
        static PurchaseButton? FreeButton() => FirstStep()?.FindAllBelow<PurchaseButton>()
            .Find(button => button is FreePurchaseButton or PurchaseButtonRewardedVideo);
    }

    /// <summary>Claims the prize of a race that is over, and joins one that is ready.</summary>
    public void RacePrize()
    {
        // Claiming comes before joining, so a race that turns Ready through the claim is joined in
        // the same call.
        if (Race.GetState() == PiggyRaceState.Finished)
        {
            Service<PiggyRaceViewController>().ShowResult();
            // The claim button may become active only some time after the result opens, so
            // pressing it at once could be too early.
            stage.RunUntil(() => Scenes.Find<PiggyRaceRaceScreen>() is { claimRewardButton.Object.IsActive: true }, 30);
            Scenes.Find<PiggyRaceRaceScreen>()!.claimRewardButton.OnClick.Invoke();
            stage.Step(2);
        }

        if (Race.GetState() == PiggyRaceState.Ready) Race.ResetAndJoin();
    }

    public void LeagueRewards()
    {
        Service<LeagueRewardsHandler>().CheckLeagueRewards();
        // Gives a reward screen time to appear; otherwise CloseScreens could find nothing open and
        // return before it comes up.
        stage.Run(0.2);
        CloseScreens();
    }

    /// <summary>Until nothing is open, and nothing waits in the queue.</summary>
    public void CloseScreens() => stage.RunUntil(
        () =>
        {
            // The search runs again at each check, since closing one screen can let the next one
            // out of the queue.
            foreach (var owner in Scenes.FindAll<ScreenOwner>())
            {
                if (owner.Get<UIScreenBase>() is { IsStaying: true } screen) screen.UI_Close();
                else owner.Get<UIMenu>()?.Close();
            }

            return !ScreenOwner.IsScreenTaken && !Service<ActionQueue>().IsActive;
        },
        limit: 20);

    /// <summary>
    /// The compiler fills in the name of the calling method, so a failure reads, for example,
    /// "FreeGems is offered without end." Spins and boxes are reported as Spin and OpenBoxes,
    /// because those make the call.
    /// </summary>
    private static void Repeat(Func<bool> isOffered, Action take, [CallerMemberName] string what = "")
    {
        for (var count = 0; isOffered(); count++)
        {
            Assert.True(count < MostInARow, $"{what} is offered without end.");
            take();
        }
    }

    private static void Collect(MissionAchievementController.MissionsData period)
    {
        // Missions go first, as collecting them can make rewards of the same period collectable.
        period.missionDataList.ForEach(Tasks.CollectMission);
        foreach (var reward in period.validRewardList)
        {
            if (reward.currentState != MissionRewardData.State.Collectable) continue;

            RewardUtils.CollectReward(
                reward.rewards, new(Placement.mission_daily_weekly), RewardUtils.ShardKindsOfChests);
            // Paying above and closing here belong together: a reward left Collectable would be
            // paid again at the next visit.
            reward.Collect();
        }
    }

    private void Buy(PurchaseButton button)
    {
        // Waits for a video even for buttons that show none, so one Buy serves both kinds.
        stage.RunUntil(ZentarKit.IsRewardedVideoAvailable);
        button.Purchase();
    }

    private void Spin(LuckyWheelSpinType kind, Func<bool> isOffered)
    {
        if (!Service<ILuckyWheelUnlockChecker>().IsUnlocked()) return;

        Repeat(isOffered, () =>
        {
            // The two signals take the place of the presses on the wheel: the flow starts, then
            // one spin counts as purchased.
            Service<SignalBus>().Fire(new LuckyWheelStartFlowSignal(kind));
            Service<SignalBus>().Fire(new LuckyWheelSpinPurchasedSignal(kind, 1));
            // The spin is settled once no unpaid one is left. Asking for the next before that
            // could count the same spin twice.
            stage.RunUntil(() => WheelSave.UnpaidSpins.Count == 0);
            CloseScreens();
        });
    }

    private void OpenBoxes(Func<ShopLootBoxCard, bool> isOffered, Action<ShopLootBoxCard> open)
    {
        if (!BaseDefence.Config.ShouldDisplayBaseItems) return;

        stage.OpenShop(ShopSubMenu.Base);
        foreach (var card in Scenes.FindAll<ShopLootBoxCard>())
        {
            // The same card is asked again after each box, so it is emptied before the next card
            // has its turn.
            Repeat(() => isOffered(card), () =>
            {
                open(card);
                stage.OpenBoxAndClaim();
            });
        }

        CloseScreens();
    }
}
