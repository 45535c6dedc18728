using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>Test shortcuts into, through and out of the running world.</summary>
public static class WorldPlay
{
    public static World Current => WorldsController.instance.currentWorld!;

    public static LevelController Levels => LevelController.instance;

    public static Room[] AllRooms => Current.rooms.roomsArray;

    /// <summary>The button of the prestige menu, while that is shown.</summary>
    public static Button? ClaimButton => PrestiegeUIController.instance.menu.FindBelow<Button>();

    public static Room RoomNamed(string name) => AllRooms.Single(room => room.Object.Name == name);

    /// <summary>The zone that opens a room.</summary>
    public static LootDropArea ZoneOf(Room room) => room.openerDatas[0].lootDropArea;

    public static LootDropArea ZoneOf(string room) => ZoneOf(RoomNamed(room));

    /// <summary>Boots the game and steps until its world can be played.</summary>
    public static Stage Enter(
        Action<Stage>? arrange = null, string? userFolder = null, Profile profile = Profile.Plain, int? level = null,
        Action<DataManager>? save = null)
    {
        var stage = TestGame.Boot(arrange, userFolder: userFolder, profile: profile, level: level, save: save);
        stage.RunUntilPlayable();
        return stage;
    }

    /// <summary>For before the boot: the look at the first zone would take the camera and protect the hero.</summary>
    public static void SwitchObjectivesOff() => TestGame.Setting<WorldObjectivesConfiguration>().IsEnabled = false;

    public static SceneObject BuildWall(Vector3 middle, Vector3 size, bool isTrigger = false)
    {
        var wall = new SceneObject("Wall") { Layer = Layers.Wall };
        wall.Transform.Position = middle;
        wall.Add(new BoxCollider { Size = size, IsTrigger = isTrigger });
        return wall;
    }

    public static double RunUntilPlayable(this Stage stage) => stage.RunUntil(() => !GameController.isOnLoading);

    /// <summary>Returns the seconds that it took.</summary>
    public static double RestartWorld(this Stage stage)
    {
        GameController.instance.Restart();
        return stage.RunUntilPlayable();
    }

    public static void GoToWorld(this Stage stage, int number)
    {
        Levels.TransferToLevel(number);
        stage.RestartWorld();
    }

    /// <summary>Finishes the last world without playing it, so that the chain begins again.</summary>
    public static void BeginNextRound(this Stage stage)
    {
        Levels.UpdateWorld(Levels.worldsCount);
        Levels.FinishLvl();
        stage.RestartWorld();
    }

    /// <summary>Puts an exit under the hero's feet, and steps until he has noticed it.</summary>
    public static void ReachExit(this Stage stage)
    {
        Current.Object.Adopt(FlowPieces.Exit()).Transform.Position = HeroPlay.Hero.Position;
        stage.RunUntil(() => PlayerFinishActions.instance.isOnFinish);
    }

    /// <summary>Steps through the hero's way out and the restart that follows.</summary>
    public static void RunIntoNextWorld(this Stage stage)
    {
        stage.RunUntil(() => GameController.isOnLoading);
        stage.RunUntilPlayable();
    }

    public static void LeaveAndTakeAnyReward(this Stage stage)
    {
        stage.ReachExit();
        stage.Run(0.5);
        if (ClaimButton is { } claim) stage.Press(claim);
        stage.RunIntoNextWorld();
    }
}
