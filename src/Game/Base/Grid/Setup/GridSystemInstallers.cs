namespace Grimhold.Base;

/// <summary>Binds the service that knows which tiles are free.</summary>
public static class GridAvailabilitySystemInstaller
{
    public static void Install(Container container)
    {
        container.DeclareSignal<OnGridAvailabilityChangedSignal>();
        container.BindService<GridTileAvailabilityManager>();
    }
}

/// <summary>Binds the service that follows the pointer over the tiles.</summary>
public static class GridInputSystemInstaller
{
    public static void Install(Container container)
    {
        container.DeclareSignal<OnTileSelectedSignal>();
        container.DeclareSignal<OnTilePointedSignal>();
        container.DeclareSignal<OnTileUnPointedSignal>();
        container.DeclareSignal<OnTileDragSignal>();
        container.DeclareSignal<GridObjectSelectedSignal>();
        container.BindService<GridInputHandler>();
    }
}

/// <summary>Binds the services that measure objects and put them on tiles.</summary>
public static class GridObjectPlacementInstaller
{
    public static void Install(Container container)
    {
        container.DeclareSignal<GridObjectPlacementResultSignal>();
        container.DeclareSignal<GridObjectUnplacedSignal>();
        container.BindService<ObjectFilterProvider>();
        container.BindService<GridObjectPlacementRuleProvider>();
        container.BindService<GridObjectPlacementHandler>();
    }
}

/// <summary>Binds the edit modes, and the placement that they need.</summary>
public static class GridEditSystemInstaller
{
    public static void Install(Container container)
    {
        GridObjectPlacementInstaller.Install(container);
        container.BindService<GridEditModeController>();
    }
}

/// <summary>Binds the service that draws the tiles.</summary>
public static class GridViewInstaller
{
    public static void Install(Container container) => container.BindService<GridViewHandler>();
}

/// <summary>Binds the energy budget, which brings its own placement rule.</summary>
public static class EnergyConsumptionSystemInstaller
{
    public static void Install(Container container)
    {
        if (!container.Has<EnergyConsumptionManager>()) container.BindService<EnergyConsumptionManager>();
    }
}
