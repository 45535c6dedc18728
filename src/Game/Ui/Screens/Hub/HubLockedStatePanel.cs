namespace Gameplay.NewRoomEnemyConfig.UI;

/// <summary>Locks some entries of the drawer during the very first level.</summary>
public sealed class HubLockedStatePanel : SceneComponent
{
    /// <summary>The padlocks.</summary>
    [Authored] public List<SceneObject> _lockedStates = [];

    [Authored] public List<Button> _lockedButtons = [];

    protected override void OnStarted()
    {
        var isLocked = CanvasMain.HubConfig.IsNewUIEnabled && LevelController.instance.totalLvl == 1;
        foreach (var padlock in _lockedStates) padlock.SetActive(isLocked);
        foreach (var button in _lockedButtons) button.Interactable = !isLocked;
    }
}
