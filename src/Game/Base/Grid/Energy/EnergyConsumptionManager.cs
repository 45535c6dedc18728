/*
 * Keeps a count per object id, and derives prices, the total and the energy left from it and the
 * configured tables. OnInitFinishedFor counts the objects already placed, registers the rule that
 * asks this class for prices, and then listens for changes. Each change passes through Count,
 * which updates the observable price of that id and raises the new total.
 */
using R3;

namespace Grimhold.Base;

/// <summary>Counts the energy that the placed objects take. Each further copy of an object may cost more.</summary>
public sealed class EnergyConsumptionManager(
    SignalBus signalBus,
    GridObjectPlacementRuleProvider ruleProvider,
    IDefenceBaseSaveDataProvider saveData,
    ConfigManager configManager) : IInitializableAfter<GridObjectPlacementHandler>, IDisposable
{
    private readonly Dictionary<string, uint> _idToCount = [];
    /// <summary>
    /// Holds only ids whose price was asked for through GetSubscriptionHandle; Count keeps the
    /// values current.
    /// </summary>
    private readonly Dictionary<string, ReactiveProperty<uint>> _idToProperty = [];
    private readonly CompositeDisposable _subscriptions = [];
    private GridObjectPlacementHandler? _placement;

    /// <summary>Raised with the new total.</summary>
    public event Action<uint>? OnEnergySpentChanged;

    private EnergyConsumptionSystemConfigurationDeserialized Costs =>
        field ??= configManager.Get<EnergyConsumptionSystemConfiguration>().GetDeserialized();

    private BaseDefenceConfigDeserialized BaseTables =>
        field ??= configManager.Get<BaseDefenceConfig>().GetDeserialized();

    public void OnInitFinishedFor(GridObjectPlacementHandler source)
    {
        _placement = source;
        foreach (var handle in source.PlacedObjects) Count(handle.ObjectId, 1);

        ruleProvider.RegisterRule(new EnergyConsumptionPlacementRule(this));
        source.OnObjectDropped += OnDropped;
        _subscriptions.Add(signalBus.Subscribe<GridObjectUnplacedSignal>(removal => Count(removal.ObjectId, -1)));
        _subscriptions.Add(signalBus.Subscribe<GridObjectPlacementResultSignal>(result =>
        {
            // Restored and moved objects are counted too; only failed results are passed over.
            if (result.IsSuccessful) Count(result.ObjectId, 1);
        }));
    }

    public uint GetObjectCount(string objectId) => _idToCount.GetValueOrDefault(objectId);

    /// <summary>The cost of one copy, counted from 0. The last cost of the list applies to all further ones.</summary>
    public uint GetCost(string objectId, uint count)
    {
        var costs = Costs.GetConfigDataOrDefault(objectId).Costs;
        // With costs 2, 3 and 5, count 0 gives 2, and count 4 is cut to index 2, which gives 5.
        // With an empty list each copy costs 1.
        return costs.Count == 0 ? 1 : costs[(int)Math.Min(count, costs.Count - 1)];
    }

    /// <summary>The cost of the next copy.</summary>
    public uint GetPurchaseCost(string objectId) => GetCost(objectId, GetObjectCount(objectId));

    /// <summary>The cost of the next copy, as an observable value.</summary>
    public ReadOnlyReactiveProperty<uint> GetSubscriptionHandle(string objectId) =>
        _idToProperty.TryGetValue(objectId, out var cost)
            ? cost
            : _idToProperty[objectId] = new(GetPurchaseCost(objectId));

    public uint GetTotalConsumption()
    {
        var total = 0u;
        foreach (var (id, count) in _idToCount)
        {
            // Copies are priced one by one: four copies at 2, 3 and 5 take 2 + 3 + 5 + 5 = 15.
            for (var copy = 0u; copy < count; copy++) total += GetCost(id, copy);
        }

        return total;
    }

    public uint GetEnergyBudget() => (uint)BaseTables.GetUpgradeValue(
        BaseDefence.BaseStation, BaseDefence.EnergyCapacity, (int)saveData.BaseLevel, 0);

    /// <summary>Negative for a base that was built when energy was cheaper.</summary>
    public long GetEnergyLeft() => (long)GetEnergyBudget() - GetTotalConsumption();

    /// <summary>
    /// Compared as long, so a negative remainder refuses even a cost of 0.
    /// </summary>
    public bool HasEnoughEnergy(uint energyCost) => GetEnergyLeft() >= energyCost;

    public void Dispose()
    {
        _placement?.OnObjectDropped -= OnDropped;
        _subscriptions.Dispose();
        _idToProperty.Clear();
    }

    private void OnDropped(IGridObjectHandle handle) => Count(handle.ObjectId, -1);

    private void Count(string objectId, int change)
    {
        // The sum of uint and int is a long, so taking one from a count of 0 gives -1, which
        // saturates to 0 instead of wrapping.
        _idToCount[objectId] = uint.CreateSaturating(GetObjectCount(objectId) + change);
        // Comes after the count is stored, since the new price is derived from it.
        if (_idToProperty.TryGetValue(objectId, out var cost)) cost.Value = GetPurchaseCost(objectId);
        OnEnergySpentChanged?.Invoke(GetTotalConsumption());
    }
}
