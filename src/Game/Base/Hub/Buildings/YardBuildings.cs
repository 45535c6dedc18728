namespace Grimhold.Base;

/// <summary>The war room, in which raids are planned.</summary>
public sealed class AttackBaseBuilding : SceneComponent
{
    [Inject] private readonly UIManager _uiManager = null!;

    public void ShowAttackMenu()
    {
        if (BaseTutorialSave.IsInGameTutorialComplete()) _uiManager.TryOpen<IBaseAttackScreen>();
    }
}

/// <summary>The workshop, in which the base is upgraded.</summary>
public sealed class UpgradeBaseBuilding : SceneComponent
{
    [Inject] private readonly UIManager _uiManager = null!;

    public void ShowMenu() => _uiManager.TryOpen<IBaseUpgradeScreen>();
}
