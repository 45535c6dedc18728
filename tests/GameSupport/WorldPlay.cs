namespace Grimhold.Tests;

/// <summary>Short ways to the running world.</summary>
public static class WorldPlay
{
    public static World Current => WorldsController.instance.currentWorld!;

    public static Room RoomNamed(string name) => Current.rooms.roomsArray.Single(room => room.Object.Name == name);

    /// <summary>Boots the game and steps until its world can be played.</summary>
    public static Stage Enter(Action<Stage>? arrange = null)
    {
        var stage = TestGame.Boot(arrange);
        stage.RunUntil(() => !GameController.isOnLoading);
        return stage;
    }

    public static void RestartWorld(this Stage stage)
    {
        GameController.instance.Restart();
        stage.RunUntil(() => !GameController.isOnLoading);
    }

    public static void GoToWorld(this Stage stage, int number)
    {
        LevelController.instance.TransferToLevel(number);
        stage.RestartWorld();
    }
}
