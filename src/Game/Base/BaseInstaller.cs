namespace Grimhold.Base;

/// <summary>Binds what belongs to the defence yard of the player's own base.</summary>
public sealed class BaseInstaller : Installer
{
    [Authored] public BaseDefenceLayoutAnchor defenceLayoutAnchor = null!;
    [Authored] public BaseLootboxRoom? baseLootboxRoom;
    [Authored] public GridObjectResourcesContainer resourcesContainer = null!;
    [Authored] public BaseDefenceLayoutProvider layoutProvider = null!;

    protected override void InstallBindings()
    {
        BaseTutorialSignals.Declare(Container);
        Container.Bind<GridObjectResourcesContainer>().FromInstance(resourcesContainer);
        Container.Bind<PlayerBaseDataProvider>().AsSelfAndInterfaces();
        Container.Bind<BaseDefenceLayoutProvider>().FromInstance(layoutProvider);
        Container.Bind<BaseDefenceLayoutAnchor>().FromInstance(defenceLayoutAnchor);
        Container.BindService<BaseDefenceLayoutController>();
        Container.BindService<BaseAttackMatchmakingRequestHandler>();
        if (baseLootboxRoom is not null) Container.Bind<BaseLootboxRoom>().FromInstance(baseLootboxRoom);
    }
}
