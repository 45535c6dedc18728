/*
 * Binds the player's editable grid: first the layout, if there is save data for it, then the grid
 * with edit modes and tile views, then saving, placement rules, energy, feedback and gravestones.
 */
using Gameplay.BaseAttackDefenceFeature.OpponentGravestones;

namespace Grimhold.Base;

/// <summary>The grid of the player's own base. It comes after <see cref="BaseInstaller"/>.</summary>
public sealed class BaseGridInstaller : Installer
{
    [Authored] public ObjectInteractionPanel panelPrefab = null!;

    protected override void InstallBindings()
    {
        // Has sees only what is bound by now, so a provider bound after this point would leave the
        // layout out.
        if (Container.Has<BaseLayoutSaveDataProvider>()) BaseLayoutInstaller.Install(Container);

        Container.BindService<GridResourceProvider>();
        GridInstaller.InstallWithAllFeatures<MonoGridProvider>(Container, panelPrefab, Layers.Grid);
        Container.BindService<DefenceBaseGridSaveDataManager>();
        Container.BindService<PathBlockingPlacementRule>();
        EnergyConsumptionSystemInstaller.Install(Container);
        Container.BindService<BaseDefenceGridFeedbacksHandler>();
        Container.BindService<BaseOpponentGraveStoneHandler>();
    }
}
