/*
 * Forwards button clicks: the special level goes to the missions controller's singleton, while the
 * other menus are requested by interface type from the injected screen manager.
 */
namespace UI.Legacy;

/// <summary>What the menu buttons of the heads-up display open.</summary>
public sealed class UIMenuButtonsLayout : SceneComponent
{
    [Inject] private readonly Management.UIManager _uiManager = null!;

    public void OpenSpecialLevel() => UIMissionsController.instance.EnableMenu();

    public void OpenMissionAchievement() => _uiManager.TryOpen<IMissionAchievementMenu>();

    public void OpenBattlePass() => _uiManager.TryOpen<IBattlePassMenu>();

    public void OpenPlayerLevel() => _uiManager.TryOpen<IPlayerLevelMenuController>();
}
