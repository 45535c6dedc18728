namespace Grimhold.Base;

/// <summary>A new object needs energy. One that comes back from a save stays, whatever the tables say by now.</summary>
public sealed class EnergyConsumptionPlacementRule(EnergyConsumptionManager energy) : IGridObjectPlacementRule
{
    private (string Pattern, long Missing) _lastRefusal;
    private string? _message;

    public bool CanPlace(GridObjectPlacementRequestData request, out string? errorMessage, Span<bool> states)
    {
        var missing = request.IsRestore ? 0 : energy.GetPurchaseCost(request.ObjectId) - energy.GetEnergyLeft();
        errorMessage = missing > 0 ? MessageFor(missing) : null;
        states.Fill(missing <= 0);
        return missing <= 0;
    }

    private string? MessageFor(long missing)
    {
        var refusal = (Pattern: LocaHelper.GetText("grid_error_insufficient_energy"), missing);
        if (refusal != _lastRefusal) (_lastRefusal, _message) = (refusal, string.Format(refusal.Pattern, missing));
        return _message;
    }
}
