/*
 * Gets drinks from the machine in three ways, for free, for a video and for gems, then drinks two
 * kinds and expects both to work. The offer has to be closed before the selection introduces
 * itself, and that introduction has to be pressed away before the drinks are.
 */
namespace Grimhold.Tour;

internal static class DrinkTour
{
    [Step]
    public static void ClaimBuyAndDrink(Tourist tour)
    {
        tour.Start(level: 4, arrange: _ => SwitchObjectivesOff());
        tour.OpenAllRooms();
        PlayerHealth.instance.MakeImmortal();
        // Skip-its are dropped before the video is chosen, so that there is an ad for WatchAd to
        // watch.
        tour.Stage.DropSkipIts();
        var machine = tour.WaitFor<PowerUpDrinksMachine>();
        tour.WalkTo(machine);
        tour.Press("Continue", within: tour.WaitFor<PowerUpDrinksIntroPanel>());

        var offer = tour.WaitFor<PowerUpDrinksBuyPanel>();
        tour.Press("Fire/Free", within: offer);
        tour.Press("Magneto/Free", within: offer);
        tour.Press("Fire/Video", within: offer);
        tour.Stage.WatchAd();
        tour.Stage.Run(UIScreenBase.TimeToRead);
        tour.Picture("choices");
        Give(LootType.Gem_1, PowerUpsHelper.GetPowerUpPrice(PowerUpDrinkType.Fire));
        tour.Press("Fire/Gems", within: offer);
        // One free, one for the video and one for gems make 3. The Magneto drink is counted apart.
        tour.ExpectEqual(3, PowerUpsHelper.GetPowerUpAmount(PowerUpDrinkType.Fire));
        tour.Press("Close", within: offer);

        var intro = tour.WaitFor<PowerUpDrinksSelectAnimationPanel>();
        tour.WaitUntil(() => tour.CanPress("Introduction/Button"));
        tour.Picture("hint");
        tour.Press("Button", within: intro);

        tour.Press("Items/Fire");
        tour.Press("Items/Magneto");
        tour.Stage.Run(2);
        tour.Picture("drunk");
        tour.Expect(PowerUpDrinksStatsHandler.IsFireActive && PowerUpDrinksStatsHandler.IsMagnetoActive);
    }
}
