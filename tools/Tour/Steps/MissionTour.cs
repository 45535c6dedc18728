/*
 * Plays the three mission types from the missions menu: survival, the protector ladder and the
 * boss attack. Entering or finishing a mission restarts the game, so the steps wait for a restart
 * before they touch the new scene. OpenMissions, OpenLadder and Fight share the way in, and each
 * returns or uses the menu that the next press is limited to. Besides winning, the steps cover
 * leaving early, losing, reviving and clearing a cooldown.
 */
using static Grimhold.Tests.MissionPlay;

namespace Grimhold.Tour;

internal static class MissionTour
{
    [Step(Profile.Shipped, Profile.Classic)]
    public static void Survive(Tourist tour)
    {
        tour.Start(level: 3);
        tour.Stage.DropSkipIts();
        tour.Press("survival/Playable/Go", within: OpenMissions(tour));
        // Without dismissal, whatever opens the mission stays on screen for the picture of the
        // count.
        tour.WaitForRestart(dismiss: false);
        tour.Stage.Run(0.4);
        tour.Picture("count");

        // The baseline is read before the fight, so gems collected during it are not part of it.
        var gems = Owned(LootType.Gem_1);
        tour.Stage.Run(26);
        tour.Picture("fight");
        FellHero();
        tour.Press("Video", within: tour.WaitForMenu("Revive"));
        tour.Stage.WatchAd();
        // Loot is collected only once the hero is alive again after the video.
        tour.WaitUntil(() => !PlayerHealth.instance.isDead);
        PlayerLootCollector.instance.CollectAll();
        tour.Stage.Run(1);

        Leave(tour);
        tour.Press("Double", within: tour.WaitFor<CanvasDMResult>());
        tour.Stage.WatchAd();
        tour.Stage.Run(0.4);
        tour.Picture("doubled");
        // Read while the mission's controller is still there, before the restart. With 10 gems at
        // first and 7 collected, the doubled reward must give 10 + 2 * 7 = 24.
        var collected = (int)DMProgressController.instance.totalGemsCollected;
        tour.WaitForRestart();
        tour.ExpectEqual(gems + 2 * collected, Owned(LootType.Gem_1));

        Give(LootType.Gem_1, 50);
        var menu = OpenMissions(tour);
        tour.Picture("cooldown");
        tour.Press("Reset/Gems", within: menu);
        tour.WaitUntil(() => Survival.canPlay);
    }

    [Step]
    public static void Protect(Tourist tour)
    {
        tour.Start(level: 7);
        tour.Stage.DropSkipIts();
        tour.Press("Level 1/Go", within: OpenLadder(tour));
        tour.WaitForRestart(dismiss: false);
        tour.Stage.Run(8);
        tour.Picture("yard");

        Give(LootType.MProtector_Loot_1, 30);
        var yard = Current.mProtectorWorld!;
        // Index 2 is the third drop area, so the yard needs at least three. The loot is given
        // first so that the hero has something to drop there.
        tour.WalkTo(yard.FindAllBelow<LootDropArea>()[2], within: 0.8f);
        tour.WaitUntil(() => yard.ActiveTurrets == 1);
        tour.Stage.Run(14);
        tour.Picture("turret");

        // Enemies arrive over time, so one kill is not enough: the loop clears them, runs a second
        // for more to appear, and ends when the game leaves the mission mode.
        while (GameModeController.isInMissionProtector)
        {
            KillAll();
            tour.Stage.Run(1);
        }

        tour.Press("Double", within: tour.WaitForMenu("Protector results"));
        tour.Stage.WatchAd();
        // The result menu needs a moment after the ad before Next can be pressed.
        tour.WaitUntil(() => tour.CanPress("Next"));
        tour.Picture("won");
        tour.Press("Next");
        tour.WaitForRestart();

        tour.Press("Level 2/Go", within: OpenLadder(tour));
        tour.WaitForRestart(dismiss: false);
        tour.Stage.Run(0.5);
        // Level 2 is lost on purpose and the revive refused, which leads to the cooldown that the
        // video clears.
        DestroyBrain();
        tour.Press("No thanks", within: tour.WaitForMenu("Revive"));
        tour.Press("Next", within: tour.WaitForMenu("Protector results"));
        tour.WaitForRestart();

        var ladder = OpenLadder(tour);
        tour.Picture("cooldown");
        tour.Press("Level 2/Video", within: ladder);
        tour.Stage.WatchAd();
        // The level must still be 2, because the lost attempt does not advance the ladder.
        tour.Expect(Ladder is { canPlay: true, currLvl: 2 });
    }

    [Step(Profile.Classic)]
    public static void AttackTheBoss(Tourist tour)
    {
        tour.Start(level: 2);
        var box = tour.WaitFor<EnemyBossAttackFlyingBox>();
        tour.Stage.Run(1.5);
        tour.Picture("box");
        EnemyArena.Kill(box.Require<Enemie>());

        Fight(tour);
        tour.Stage.Run(5);
        tour.Picture("fight");
        Leave(tour);
        tour.Press("Next", within: tour.WaitForMenu("Boss results"));
        tour.WaitForRestart();

        // The first fight was abandoned, this one is won by killing everything. The later check
        // expects level 2 and a positive score after the pair.
        Fight(tour);
        tour.Stage.Run(2);
        KillAll();
        tour.Press("Next", within: tour.WaitForMenu("Boss results"));
        tour.WaitForRestart();

        tour.Press("boss/Playable/Go", within: OpenMissions(tour));
        tour.Press("mission_boss_rewards", within: tour.WaitFor<BossAttackMenu>());
        tour.Stage.Run(0.3);
        tour.Picture("ranks");
        tour.Expect(MissionBossAttack.instance is { currLvl: 2, score: > 0 });

        // Calls the timer's completion directly, so the season ends without its duration being
        // played out.
        MissionBossAttack.instance.seasonTimer.OnComplete();
        tour.Press("Close", within: tour.WaitFor<BossAttackMenu>());
        tour.Press("Okay", within: tour.WaitForMenu("Boss season"));
        tour.Stage.Run(0.3);
        tour.Picture("gems");
    }

    private static UIMenu OpenMissions(Tourist tour)
    {
        tour.Press(HudSlot.Missions);
        return tour.WaitForMenu("Missions menu");
    }

    private static UIMenu OpenLadder(Tourist tour)
    {
        tour.Press("protector/Playable/Go", within: OpenMissions(tour));
        return tour.WaitForMenu("Protector ladder");
    }

    private static void Fight(Tourist tour)
    {
        tour.Press("boss/Playable/Go", within: OpenMissions(tour));
        tour.Press("Buttons/Go", within: tour.WaitFor<BossAttackMenu>());
        tour.WaitForRestart(dismiss: false);
    }

    private static void Leave(Tourist tour)
    {
        tour.Press("Exit", within: tour.WaitFor<CanvasOnMission>());
        // Exit only asks; the mission is left once this confirmation is pressed.
        tour.Press("ui_yes");
    }
}
