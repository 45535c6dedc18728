/*
 * Gains enough experience for a level, claims its free reward, then buys the premium track and
 * waits until the manager reports it as owned.
 */
namespace Grimhold.Tour;

internal static class PlayerLevelTour
{
    [Step(Profile.Classic)]
    public static void ClaimLevelRewards(Tourist tour)
    {
        tour.Start(level: 2);
        PlayerLevelManager.instance.IncreaseExperience(100);
        tour.Stage.Run(2);
        tour.Picture("level up");

        tour.Press(HudSlot.PlayerLevel);
        var screen = tour.WaitFor<PlayerLevelMenuController>();
        tour.Press("Free", within: screen._rewardLines);
        // Exactly one key proves that the free reward was paid out once.
        tour.ExpectEqual(1, Owned(LootType.GearSilverKey));

        tour.Press("Premium/Buy");
        tour.Stage.AnswerStore();
        tour.WaitUntil(() => PlayerLevelManager.instance.IsPremium);
        tour.Stage.Run(1);
        tour.Picture("premium track");
    }
}
