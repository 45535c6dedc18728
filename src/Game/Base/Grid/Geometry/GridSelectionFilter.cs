namespace Grimhold.Base;

/// <summary>The footprint of an object: the tiles that it covers, counted from the one on which it stands.</summary>
public sealed class GridSelectionFilter(IEnumerable<GridCoordinate> filter) : IEquatable<GridSelectionFilter>
{
    public static readonly GridSelectionFilter Empty = new([]);

    private readonly GridCoordinate[] _offsets = [.. filter];

    public IReadOnlyList<GridCoordinate> Filter => _offsets;

    public int FilterLength => _offsets.Length;

    /// <summary>Writes the tiles covered around an anchor, and returns their number.</summary>
    public int GetFilterNonAlloc(Span<GridCoordinate> filterBuffer, GridCoordinate center)
    {
        if (filterBuffer.Length < FilterLength)
            Log.Error("Please provide a same-sized span for filter to get the exact filter!");

        var count = Math.Min(filterBuffer.Length, FilterLength);
        for (var i = 0; i < count; i++) filterBuffer[i] = center + _offsets[i];
        return count;
    }

    public GridCoordinate[] GetFilter(GridCoordinate center)
    {
        var tiles = new GridCoordinate[FilterLength];
        GetFilterNonAlloc(tiles, center);
        return tiles;
    }

    public bool Equals(GridSelectionFilter? other) => other is not null && _offsets.SequenceEqual(other._offsets);

    public override bool Equals(object? obj) => Equals(obj as GridSelectionFilter);

    public override int GetHashCode() => _offsets.Aggregate(0, HashCode.Combine);
}
