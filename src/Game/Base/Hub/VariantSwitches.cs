namespace Grimhold.Base;

/// <summary>Hides an object that the base system replaces.</summary>
public sealed class HideOnBaseAB : SceneComponent
{
    protected override void OnEnabled()
    {
        if (RemoteConfigLoader.BaseSystemConfig.IsEnable) Object.SetActive(false);
    }
}

/// <summary>Hides an object that belongs to the other variant of the hub.</summary>
public sealed class ToggleOnInventoryAB : SceneComponent
{
    /// <summary>It belongs to the variant with an inventory.</summary>
    [Authored] public bool InventoryNeededFlag;

    protected override void OnEnabled()
    {
        if (InventoryNeededFlag != RemoteConfigLoader.BaseSystemConfig.UseInventory) Object.SetActive(false);
    }
}

/// <summary>Keeps an object only in the base, or only outside it.</summary>
[HookOrder(1000)]
public sealed class BaseUIElement : SceneComponent
{
    [Authored] internal bool _isBaseElement;

    protected override void OnStarted() => Object.SetActive(GameModeController.isInBaseMode == _isBaseElement);
}
