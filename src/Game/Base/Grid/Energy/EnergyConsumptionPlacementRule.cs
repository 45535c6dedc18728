/*
 * Refuses a new object whose next copy costs more than the energy left, and gives all its tiles
 * the same verdict.
 */
namespace Grimhold.Base;

/// <summary>A new object needs energy. One that is loaded or moved stays, whatever the tables say by now.</summary>
public sealed class EnergyConsumptionPlacementRule(EnergyConsumptionManager energy) : IGridObjectPlacementRule
{
    private (string Pattern, long Missing) _lastRefusal;
    private string? _message;

    public bool CanPlace(GridObjectPlacementRequestData request, out string? errorMessage, Span<bool> states)
    {
        var isNew = request is { IsRestore: false, IsMove: false };
        // A price of 5 with 3 left gives 2 missing; with -2 left it gives 7.
        var missing = isNew ? energy.GetPurchaseCost(request.ObjectId) - energy.GetEnergyLeft() : 0;
        errorMessage = missing > 0 ? MessageFor(missing) : null;
        states.Fill(missing <= 0);
        return missing <= 0;
    }

    private string? MessageFor(long missing)
    {
        var refusal = (Pattern: LocaHelper.GetText("grid_error_insufficient_energy"), missing);
        // ObjectPlacementMode repeats this check while an object is held, so the text is formatted
        // only when the wording or the amount changes.
        if (refusal != _lastRefusal) (_lastRefusal, _message) = (refusal, string.Format(refusal.Pattern, missing));
        return _message;
    }
}
