namespace Grimhold.Tests;

/// <summary>Short ways to the running world.</summary>
public static class WorldPlay
{
    public static World Current => WorldsController.instance.currentWorld!;

    public static Room RoomNamed(string name) => Current.rooms.roomsArray.Single(room => room.Object.Name == name);

    /// <summary>Boots the game and steps until its world can be played.</summary>
    public static Stage Enter(Action<Stage>? arrange = null, string? userFolder = null)
    {
        var stage = TestGame.Boot(arrange, userFolder: userFolder);
        stage.RunUntilPlayable();
        return stage;
    }

    public static double RunUntilPlayable(this Stage stage) => stage.RunUntil(() => !GameController.isOnLoading);

    /// <summary>Answers the seconds that it took.</summary>
    public static double RestartWorld(this Stage stage)
    {
        GameController.instance.Restart();
        return stage.RunUntilPlayable();
    }

    public static void GoToWorld(this Stage stage, int number)
    {
        LevelController.instance.TransferToLevel(number);
        stage.RestartWorld();
    }
}
