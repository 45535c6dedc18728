using Grimhold.Debug;

namespace Grimhold.Base;

/// <summary>Binds what belongs to the defence yard of the player's own base.</summary>
public sealed class BaseInstaller : Installer
{
    public const string LayoutEditModeKey = "is_layout_edit_enabled";

    [Authored] public BaseDefenceLayoutAnchor defenceLayoutAnchor = null!;
    [Authored] public BaseLootboxRoom? baseLootboxRoom;
    [Authored] public GridObjectResourcesContainer resourcesContainer = null!;
    [Authored] public BaseDefenceLayoutProvider layoutProvider = null!;

    /// <summary>Whether the grid edits a bot's base instead of the player's, which takes an open debug gate.</summary>
    public static bool IsLayoutEditModeActivated => Prefs.GetBool(LayoutEditModeKey) && CMMenuController.IsAllowed;

    protected override void InstallBindings()
    {
        Container.Bind<GridObjectResourcesContainer>().FromInstance(resourcesContainer);
        if (IsLayoutEditModeActivated) Container.BindService<BaseLayoutSaveDataProvider>();
        else Container.Bind<PlayerBaseDataProvider>().AsSelfAndInterfaces();

        Container.Bind<BaseDefenceLayoutProvider>().FromInstance(layoutProvider);
        Container.Bind<BaseDefenceLayoutAnchor>().FromInstance(defenceLayoutAnchor);
        Container.BindService<BaseDefenceLayoutController>();
        Container.BindService<BaseAttackMatchmakingRequestHandler>();
        Container.BindService<BaseTutorialHandler>();
        if (baseLootboxRoom is not null) Container.Bind<BaseLootboxRoom>().FromInstance(baseLootboxRoom);
    }
}
