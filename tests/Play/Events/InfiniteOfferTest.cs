/*
 * Boots a stage whose settings hold one offer with one queue of steps, and carries the moves to
 * open that offer and buy through it. EnterWith has to come first, because the finders look up
 * live scene objects and saved data at each call. Open then presses the widget, after which Steps
 * and Shown have a screen to read, and BuyStep works on whichever step is first at that moment.
 * The identifier "fair" ties Standing to Saved, and the queue id "steps" ties it to EnterWith, so
 * each pair must change together.
 */
using Meta.InfiniteOffer.Data;
using Meta.InfiniteOffer.Data.Save;

namespace Grimhold.Tests;

/// <summary>Boots the game with an offer of the test's own, and buys its steps.</summary>
public abstract class InfiniteOfferTest
{
    protected const string Product = "com.zentar.grimhold.offer_step_1";

    protected static readonly InfiniteOfferEventConfiguration Standing = new()
    {
        Identifier = "fair",
        QueueIds = ["steps"],
        StepsToReveal = 2,
        OfferDurationInSeconds = 3600,
        OfferCooldownInSeconds = 7200,
    };

    /// <summary>
    /// Dates are written day first: 20 October to 14 November. The rest is copied from Standing, so
    /// a change there reaches both offers.
    /// </summary>
    protected static readonly InfiniteOfferEventConfiguration Autumn =
        Standing with { IsTimeLimited = true, StartDate = "20.10", EndDate = "14.11", OncePerYear = true };

    protected static readonly PurchaseConfigurationData Free = new(), InStore = new(PurchaseType.IAP, Product);

    protected static InfiniteOfferEventData Saved =>
        DataManager.Instance.Get<InfiniteOfferEventDataContainer>().GetEventData("fair");

    protected static InfiniteOfferScreenWidget? Widget => Scenes.Find<InfiniteOfferScreenWidget>();

    protected static InfiniteOfferScreen? Offer => Scenes.Find<InfiniteOfferScreen>();

    protected static List<InfiniteOfferStepView> Steps => Offer!.FindAllBelow<InfiniteOfferStepView>();

    protected static CoreWeaponProgressData Weapons => DataManager.Instance.Get<CoreWeaponProgressData>();

    protected static LootReward Gems(int amount) => new(LootType.Gem_1, amount);

    protected static InfiniteOfferStepData Step(PurchaseConfigurationData price, params RewardData[] rewards) =>
        new([.. rewards], [price]);

    protected static Button ButtonOf(InfiniteOfferStepView step) => step.FindBelow<PurchaseButton>()!.button;

    /// <summary>The gems of each shown step, and whether it can be bought.</summary>
    protected static IEnumerable<(int, bool)> Shown() =>
        Steps.Select(step => (step.rewardsShelfView.rewardsToDisplay[0].Amount, ButtonOf(step).Interactable));

    protected static Stage EnterWith(
        InfiniteOfferEventConfiguration offer, string utc, InfiniteOfferStepData[] steps, int zone = 0,
        int unlockLevel = 1, string? folder = null)
    {
        var stage = Enter(booting =>
        {
            booting.Clock.UtcNow = DateTimeOffset.Parse(utc);
            booting.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far", TimeSpan.FromHours(zone), "Far", "Far");
            SwitchObjectivesOff();
            var config = Setting<InfiniteOfferConfiguration>();
            (config.IsEnabled, config.UnlockLevel) = (true, unlockLevel);
            // The lists are replaced whole, so no shipped event or queue can turn up beside the
            // offer under test.
            config.GetDeserialized().EventData = new([offer]);
            config.GetDeserialized().QueueData = new([new("steps", [.. steps])]);
        }, folder);
        stage.Step(5);
        return stage;
    }

    protected static void SkipTo(Stage stage, string utc)
    {
        // The skip is the gap between the stage's clock and the target, so the target must lie
        // ahead. From 23:00 to 01:30 on the next day it is 2.5 hours.
        stage.SkipHours((DateTimeOffset.Parse(utc) - stage.Clock.UtcNow).TotalHours);
        stage.Run(1);
    }

    protected static void Open(Stage stage)
    {
        stage.Press(Widget!.button);
        stage.Run(0.6);
    }

    protected static void BuyStep(Stage stage)
    {
        // Held before the press, because Steps is looked up afresh each time and its first entry
        // is another step once this one is bought.
        var step = Steps[0];
        stage.Press(ButtonOf(step));
        // A step with a store button below it waits for the store's answer; a free one goes
        // straight on.
        if (step.FindBelow<IapPurchaseButton>() is not null) stage.AnswerStore();
        DismissUntil(stage, () => !step.IsAlive());
        stage.Run(1.1);
    }

    /// <summary>Steps past the thanks of the store and past reward cards.</summary>
    protected static void DismissUntil(Stage stage, Func<bool> isDone) => stage.RunUntil(() =>
    {
        if (Scenes.Find<OneButtonPopupV2>() is { IsStaying: true } thanks) thanks.UI_Close();
        if (Scenes.Find<RewardCardsView>() is { CanClaim: true } cards) stage.Press(cards);
        return isDone();
    });
}
