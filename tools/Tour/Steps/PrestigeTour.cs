/*
 * Finishes the last world, claims the prestige and checks that the player is back in world 1 with
 * more gems. It then restarts in story mode to show the first room.
 */
namespace Grimhold.Tour;

internal static class PrestigeTour
{
    [Step]
    public static void FinishTheLastWorld(Tourist tour)
    {
        // The number of world files serves as the level, which makes it the last one.
        tour.Start(level: WorldPlan.Files.Length, save: data =>
        {
            BaseTutorialSave.CompleteAll();
            LeaguePlay.SkipIntroduction(data);
        });
        var gems = Owned(LootType.Gem_1);

        // The world's own exit lies behind its boss.
        var exit = Current.Object.Adopt(FlowPieces.Exit()).Transform;
        // Three units from the hero, so the walk is short and avoids the boss.
        exit.Position = Hero.Position + Vector3.UnitZ * 3;
        tour.WalkTo(exit.Position);
        tour.WaitForMenu("Prestige");
        tour.Press("prestige_claim");
        tour.WaitUntil(() => Scenes.Find<WorldCompleteView>() is not null);
        tour.Stage.Run(1);
        tour.Picture("Next round");

        tour.WaitUntil(() => Levels.worldNum == 1);
        tour.Dismiss();
        tour.ExpectEqual(2, PrestigeController.instance.currPrestiegeLvl);
        tour.Expect(Owned(LootType.Gem_1) > gems);

        GameModeController.GoToStoryMode();
        GameController.instance.Restart();
        tour.WaitForRestart();
        tour.Picture("Its first room");
    }
}
