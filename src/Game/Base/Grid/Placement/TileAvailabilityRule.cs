/*
 * Refuses an object unless all its tiles can be claimed together.
 */
namespace Grimhold.Base;

/// <summary>An object needs free tiles.</summary>
public sealed class TileAvailabilityRule(GridTileAvailabilityManager availability) : IGridObjectPlacementRule
{
    public bool CanPlace(GridObjectPlacementRequestData request, out string? errorMessage, Span<bool> states)
    {
        var tiles = request.OccupiedCoordinates;
        var allowed = availability.CanClaim(request.Grid, tiles);
        errorMessage = allowed ? null : LocaHelper.GetText("grid_error_no_space");

        // The span may be shorter than the footprint, or empty when nobody wants details: 4 tiles
        // and room for 2 fill 2 states.
        for (var i = 0; i < Math.Min(states.Length, tiles.Length); i++)
            states[i] = allowed || availability.IsAvailable(request.Grid, tiles[i]);

        return allowed;
    }
}
