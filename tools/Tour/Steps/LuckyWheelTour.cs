/*
 * Tours the lucky wheel from its introduction through a free, a video and a gem spin, and
 * separately buys a spin in the store. Won cards are claimed after each spin before the next
 * button on the spin screen is pressed. The purchase step skips the introduction by starting from
 * a prepared save.
 */
using static Grimhold.Tests.CasualPlay;
using WheelRates = Meta.LuckyWheel.UI.Screens.ProbabilitiesScreen;

namespace Grimhold.Tour;

internal static class LuckyWheelTour
{
    private const int UnlockLevel = 5;

    [Step]
    public static void SpinBothWheels(Tourist tour)
    {
        // Automatic dismissal is off so that DismissUntil can stop at the wheel's arrival widget
        // instead of losing it.
        tour.Start(level: UnlockLevel, dismiss: false);
        EnemyArena.HardenHero();
        var arrival = tour.DismissUntil<LuckWheelTutorialWidgetScreen>().intro;
        tour.WaitUntil(() => arrival.button.Interactable);
        tour.Picture("arrived");
        tour.Press(arrival.button);
        tour.Press("Continue", within: tour.WaitFor<LuckyWheelIntroScreen>());

        var screen = tour.WaitFor<LuckyWheelSpinScreen>();
        tour.Press("Free", within: screen);
        tour.Stage.Run(4.3);
        tour.Picture("stopped");
        tour.ClaimCards();

        tour.Stage.Run(0.5);
        tour.Picture("cooling down");
        tour.Stage.DropSkipIts();
        tour.Press("Video", within: screen);
        tour.Stage.WatchAd();
        tour.ClaimCards();

        Give(LootType.Gem_1, 500);
        tour.Press("Gems", within: screen);
        // The gem spin gets 6.1 seconds before its picture, against 4.3 for the free one.
        tour.Stage.Run(6.1);
        tour.Picture("premium");
        tour.ClaimCards();

        tour.Press("Rates", within: screen);
        tour.Press("Close", within: tour.WaitFor<WheelRates>());
        tour.Press("Close", within: screen);
        tour.Stage.Run(0.5);
        tour.Picture("widget");
    }

    [Step(Profile.Classic)]
    public static void BuyASpin(Tourist tour)
    {
        tour.Start(level: UnlockLevel, save: data =>
        {
            HubPlay.SkipTutorial(data);
            // Puts the free spin's return three hours ahead of the game's clock, so the wheel
            // opens with it still pending.
            WheelSave.SetFreeSpinRestoreTime(Service<ITimeProvider>().Instant.AddHours(3));
        });
        tour.Press(HudSlot.LuckyWheel);
        tour.Press("Store", within: tour.WaitFor<LuckyWheelSpinScreen>());
        tour.Stage.AnswerStore();
        tour.ClaimCards();
        // Claiming the purchase must leave exactly one premium spin in the save.
        tour.ExpectEqual(1, WheelSave.PremiumSpinsCount);
    }
}
