namespace UI.Legacy;

/// <summary>The canvas of the prestige button.</summary>
public sealed class CanvasPrestige : SceneComponent
{
    public void OnPrestige() => PrestigeController.instance.OnPrestiege();
}

/// <summary>The canvas of the button that shows and hides the choice of weapons.</summary>
public sealed class CanvasWeaponSelect : SceneComponent
{
    public void SwitchOpen() => WeaponsSelectorMenuController.instance?.SwitchOpen();
}

/// <summary>The canvas of the bar that fills while waves of enemies come.</summary>
public sealed class CanvasWaveSpawner : SceneComponent
{
    [Authored] public EnemiesWaveSpawnUIBar enemiesWaveSpawnUIBar = null!;
}

/// <summary>Marks the canvas on which the finds of a helper are collected.</summary>
public sealed class CanvasHelperCollect : SceneComponent;

/// <summary>Marks the canvas on which a chest is emptied.</summary>
public sealed class CanvasChestCollect : SceneComponent;
