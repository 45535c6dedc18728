/*
 * Rewrites one label when the base station's level or the energy spent changes, listening only
 * while the component is enabled.
 */
using R3;

namespace Grimhold.Base;

/// <summary>Shows the energy in use against the budget.</summary>
public sealed class BaseEnergyBudgetView : SceneComponent
{
    [Authored] public Label energyTmp = null!;

    [Inject] private readonly EnergyConsumptionManager _energy = null!;
    [Inject] private readonly IDefenceBaseSaveDataProvider _saveData = null!;

    private IDisposable? _levelSubscription;

    protected override void OnEnabled()
    {
        _levelSubscription = _saveData.GetUpgradeLevel(BaseDefence.BaseStation).Subscribe(Refresh);
        _energy.OnEnergySpentChanged += Refresh;
    }

    protected override void OnDisabled()
    {
        _levelSubscription?.Dispose();
        _energy.OnEnergySpentChanged -= Refresh;
    }

    /// <summary>
    /// The argument is a level from one source and a total from the other, so both figures are read
    /// from the manager instead.
    /// </summary>
    private void Refresh(uint _) => energyTmp.Text = $"{_energy.GetTotalConsumption()}/{_energy.GetEnergyBudget()}";
}
