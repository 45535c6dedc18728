namespace Grimhold.Base;

/// <summary>Shows its object only in base mode, or only outside it.</summary>
public sealed class BaseOnlyCondition : SceneComponent
{
    /// <summary>Whether it is base mode in which the object shows.</summary>
    [Authored] public bool _isVisible;

    protected override void OnEnabled() => Object.SetActive(GameModeController.isInBaseMode == _isVisible);
}
