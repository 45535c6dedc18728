using Gameplay.GridSystemAdapter.Save.Data.Base;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>Test shortcuts into the player's base.</summary>
public static class HubPlay
{
    /// <summary>For before the boot: the hub between the worlds, with its gear hall and its defence yard.</summary>
    public static void SwitchBaseOn(Stage stage)
    {
        var system = TestGame.Setting<BaseSystemConfig>();
        (system.IsEnable, system.UseInventory, system.UIButton) = (true, true, true);
        TestGame.Setting<BaseDefenceConfig>().IsEnabled = true;
    }

    /// <summary>For the saved game of a player who needs no introduction to his base.</summary>
    public static void SkipTutorial(DataManager data) => data.Get<BaseTutorialData>().IsTutorialComplete = true;

    /// <summary>Restarts play in the hub, and steps until its rooms stand.</summary>
    public static void GoHome(this Stage stage)
    {
        GameModeController.GoToBaseMode();
        stage.RestartWorld();
        stage.Step(5);
        stage.RunUntil(() => !RoomDropController.instance.IsBuilding);
        stage.Step(5);
    }

    /// <summary>Opens the hub's rooms and buildings as if they had been paid for.</summary>
    public static void BuildUpHub(this Stage stage)
    {
        StagedHub.BuildAll();
        stage.GoHome();
    }
}
