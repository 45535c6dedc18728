/*
 * Offers two ways to bind a grid, one read-only and one for editing, which share InstallCommon.
 * Both return early if an IGridProvider is bound, so the first call decides the mode and a later
 * one changes nothing, not even the edit flag.
 */
namespace Grimhold.Base;

/// <summary>Binds the services of a grid. A container that has them already is left alone.</summary>
public static class GridInstaller
{
    /// <summary>
    /// A plain bool and int say nothing of their purpose, so they are bound under these ids and
    /// must be requested with them.
    /// </summary>
    public const string IsEditMode = nameof(IsEditMode);
    public const string GridLayerIndex = nameof(GridLayerIndex);

    /// <summary>Enough to put saved objects on the grid.</summary>
    public static void InstallReadonly<TProvider>(Container container) where TProvider : class, IGridProvider
    {
        if (container.Has<IGridProvider>()) return;

        InstallCommon<TProvider>(container, isEditMode: false);
        GridObjectPlacementInstaller.Install(container);
    }

    /// <summary>With edit modes and tile views.</summary>
    public static void InstallWithAllFeatures<TProvider>(
        Container container, ObjectInteractionPanel interactionPanel, int gridLayerIndex)
        where TProvider : class, IGridProvider
    {
        if (container.Has<IGridProvider>()) return;

        // InstallReadonly binds neither this index nor the panel, so a service used in both modes
        // can't count on them.
        container.Bind<int>().FromInstance(gridLayerIndex).WithId(GridLayerIndex);
        container.Bind<ObjectInteractionPanel>().FromInstance(interactionPanel);
        InstallCommon<TProvider>(container, isEditMode: true);
        // This installs the object placement too, which is why GridObjectPlacementInstaller is
        // called directly only in the read-only case.
        GridEditSystemInstaller.Install(container);
        GridViewInstaller.Install(container);
    }

    private static void InstallCommon<TProvider>(Container container, bool isEditMode) where TProvider : class
    {
        container.Bind<bool>().FromInstance(isEditMode).WithId(IsEditMode);
        container.BindService<TProvider>();
        GridAvailabilitySystemInstaller.Install(container);
        GridInputSystemInstaller.Install(container);
    }
}
