/*
 * Runs the hero out of lives twice in one game and recovers in two ways: a video that returns one
 * life, then a refill that brings five. LoseLastLife leads to the out-of-lives screen both times,
 * and it fits the second time because the video leaves exactly one life again.
 */
namespace Grimhold.Tour;

internal static class LivesTour
{
    private static uint LivesLeft => Service<LimitedLivesSystemController>().GetTotalLivesForActiveMode();

    /// <summary>
    /// Reads the last animation found; with none in the scenes the index throws.
    /// </summary>
    private static string LastGain => Scenes.FindAll<PlusAnimation>()[^1]._livesCount.Text;

    [Step(Profile.Classic)]
    public static void RunOutAndRefill(Tourist tour)
    {
        tour.Start(
            arrange: _ => SwitchObjectivesOff(),
            save: _ => LimitedLivesSystemController.Data.SetLife(GameMode.Story, 1));
        Assets.Get<HealthDrop>().Copy(Hero.Position + new Vector3(-2, 0, 2), Quaternion.Identity).Initialize(0.25, 60);
        tour.Stage.Run(0.2);
        tour.Picture("last-life");

        tour.Press("One/Buttons/Video", within: LoseLastLife(tour));
        tour.Stage.WatchAd();
        tour.ExpectEqual(1u, LivesLeft);
        tour.ExpectEqual("+1", LastGain);

        Give(LootType.Gem_1, 500);
        var screen = LoseLastLife(tour);
        tour.Picture("video-used");
        // The video was used after the first loss, so now it must not be pressable.
        tour.Expect(!tour.CanPress("One/Buttons/Video"));
        tour.Press("Refill", within: screen);
        tour.ExpectEqual(5u, LivesLeft);
        tour.ExpectEqual("+5", LastGain);
        tour.Stage.Run(0.5);
        tour.Picture("refilled");
        tour.WaitUntil(() => !PlayerHealth.instance.isDead);
    }

    private static OutOfLivesScreen LoseLastLife(Tourist tour)
    {
        // A hero still reviving from the previous loss must be alive before the hit counts. Damage
        // equal to total health then kills in one blow.
        tour.WaitUntil(() => !PlayerHealth.instance.isDead);
        PlayerHealth.instance.GetDamage(PlayerHealth.instance.totalHealth, useHaptic: false);
        return tour.WaitFor<OutOfLivesScreen>();
    }
}
