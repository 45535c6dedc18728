/*
 * Plays one piggy race from its introduction to the claimed prize and the queue for the next.
 * Points come first from opening a room and then straight from the save, while skipped hours move
 * the race along and finally end it. The order matters: score is added before the clock is moved,
 * so that the last 400 points count when the race closes.
 */
using static Grimhold.Tests.CasualPlay;

namespace Grimhold.Tour;

internal static class PiggyRaceTour
{
    [Step]
    public static void RunARace(Tourist tour)
    {
        tour.Start(level: 7, dismiss: false, save: data =>
        {
            HubPlay.SkipTutorial(data);
            LeaguePlay.SkipIntroduction(data);
            WheelSave.SetIntroduced(true);
        });
        EnemyArena.HardenHero();
        tour.Press("Continue", within: tour.DismissUntil<PiggyRaceIntroScreen>());
        tour.Press("Close", within: tour.WaitFor<PiggyRaceRaceScreen>());

        tour.Stage.Run(0.5);
        AllRooms.First(room => !room.IsOpen).OpenRoom();
        tour.Expect(RaceSave.PlayerScore > 0);
        tour.Stage.Run(0.4);
        tour.Picture("points");

        tour.Stage.SkipHours(30);
        RaceSave.PlayerScore += 150;
        tour.Press(HudSlot.PiggyRace);
        var screen = tour.WaitFor<PiggyRaceRaceScreen>();
        tour.Stage.Run(0.9);
        tour.Picture("moving");
        tour.WaitUntil(() => screen.switchStateButton.Interactable);
        tour.Stage.Run(5.5);
        tour.Picture("moved");
        tour.Press("Switch", within: screen);
        tour.Stage.Run(0.3);
        tour.Picture("prizes");

        RaceSave.PlayerScore += 400;
        var gems = Owned(LootType.Gem_1);
        tour.Stage.SkipHours(23);
        // The old race screen has to go first, or the wait below could return it instead of the
        // one with the prize.
        tour.WaitUntil(() => !screen.IsAlive());
        tour.Press("Claim", within: tour.WaitFor<PiggyRaceRaceScreen>());
        tour.ClaimCards();
        tour.Expect(Owned(LootType.Gem_1) > gems);

        var queue = tour.WaitFor<PiggyRaceQueueScreen>();
        // Given only after the prize is checked, so these gems can't pass for winnings.
        Give(LootType.Gem_1, 1000);
        tour.Press("Skip", within: queue);
        tour.WaitFor<PiggyRaceIntroScreen>();
    }
}
