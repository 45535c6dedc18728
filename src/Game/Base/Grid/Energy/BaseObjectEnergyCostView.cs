using R3;

namespace Grimhold.Base;

/// <summary>Shows the energy that an object costs.</summary>
public sealed class BaseObjectEnergyCostView : SceneComponent
{
    [Authored] public Label energyCostTmp = null!;

    /// <summary>Shows the cost of the next copy; otherwise that of the last one placed.</summary>
    [Authored] public bool showBuyCost = true;

    /// <summary>Turns red while there is too little energy.</summary>
    [Authored] public bool showIfOutOfBudget;

    [Inject] private readonly EnergyConsumptionManager _energy = null!;
    [Inject] private readonly IDefenceBaseSaveDataProvider _saveData = null!;

    private string _objectId = "";
    private IDisposable? _subscriptions;

    public void Initialize(string objectId)
    {
        _objectId = objectId;
        _subscriptions?.Dispose();

        // Not in lifecycle hooks: a view that is never shown runs none, but must still unsubscribe when it is
        // destroyed.
        var spending = Observable.FromEvent<uint>(
            listener => _energy.OnEnergySpentChanged += listener, listener => _energy.OnEnergySpentChanged -= listener);
        _subscriptions = Observable.Merge(spending, _saveData.GetUpgradeLevel(BaseDefence.BaseStation))
            .Subscribe(_ => Refresh());
        _subscriptions.RegisterTo(LifeToken);
    }

    private void Refresh()
    {
        var count = _energy.GetObjectCount(_objectId);
        var cost = _energy.GetCost(_objectId, showBuyCost || count == 0 ? count : count - 1);
        if (showIfOutOfBudget) energyCostTmp.Color = _energy.HasEnoughEnergy(cost) ? Color.White : new Color(1, 0, 0);
        energyCostTmp.Text = cost + TmpSpriteHelper.Energy;
    }
}
