namespace Grimhold.Tests;

/// <summary>The steps of play that the tests of the game's flow share.</summary>
public static class Flow
{
    public static LevelController Levels => LevelController.instance;

    public static Room[] Rooms => WorldsController.instance.currentWorld!.rooms.roomsArray;

    public static Transform Hero => PlayerController.instance.Transform;

    /// <summary>Starts the game and steps until it can be played.</summary>
    public static Stage Start(Action<Stage>? arrange = null, string? userFolder = null)
    {
        var stage = TestGame.Boot(arrange, userFolder: userFolder);
        stage.RunUntilPlayable();
        return stage;
    }

    public static double RunUntilPlayable(this Stage stage) => stage.RunUntil(() => !GameController.isOnLoading);

    public static double Restart(this Stage stage)
    {
        GameController.instance.Restart();
        return stage.RunUntilPlayable();
    }

    public static void GoToWorld(this Stage stage, int world)
    {
        Levels.TransferToLevel(world);
        stage.Restart();
    }

    /// <summary>Puts an exit under the hero's feet, and steps until he has noticed it.</summary>
    public static void ReachExit(this Stage stage)
    {
        WorldsController.instance.currentWorld!.Object.Adopt(Content.FlowPieces.Exit()).Transform.Position = Hero.Position;
        stage.RunUntil(() => PlayerFinishActions.instance.isOnFinish);
    }

    /// <summary>Steps through the hero's way out and the restart that follows.</summary>
    public static void RunIntoNextWorld(this Stage stage)
    {
        stage.RunUntil(() => GameController.isOnLoading);
        stage.RunUntilPlayable();
    }

    public static Button ClaimButton() => PrestiegeUIController.instance.menu.FindAllBelow<Button>().Last();

    public static void Give(LootType loot, int amount) =>
        PlayerLootCollector.instance.lootContainer.AddLoot(loot, amount, new AnalyticsPlacement(Placement.enemy_drop));

    public static int Owned(LootType loot) => (int)LootUtility.GetLoot(DataManager.Instance.Get<LootDataContainer>(), loot);
}
