/*
 * Binds the grid of an invaded base, with OpponentDataProvider as the source of its data and a
 * layout taken from the scene. It uses the read-only installation, so objects can be placed from
 * data, but no edit modes or tile views are bound.
 */
namespace Grimhold.Base;

/// <summary>The grid of an invaded base, which is built from its owner's data and never changed.</summary>
public sealed class InvasionModeGridInstaller : Installer
{
    [Authored] public GridObjectResourcesContainer resourcesContainer = null!;

    protected override void InstallBindings()
    {
        // A layout must exist below this object; an inactive one is found as well.
        var layout = FindBelow<InvasionBaseLayoutProvider>(includeInactive: true)!;
        Container.BindService<InvasionBaseLayoutProvider>().FromInstance(layout);
        Container.BindService<OpponentDataProvider>();
        Container.Bind<GridObjectResourcesContainer>().FromInstance(resourcesContainer);
        Container.BindService<GridResourceProvider>();
        GridInstaller.InstallReadonly<MonoGridProvider>(Container);
        EnergyConsumptionSystemInstaller.Install(Container);
        Container.BindService<DefenceBaseGridSaveDataManager>();
        Container.BindService<PathBlockingPlacementRule>();
    }
}
