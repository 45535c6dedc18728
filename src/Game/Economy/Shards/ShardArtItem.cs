using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Economy;

/// <summary>The pictures and the name of one type of base unit.</summary>
public sealed class ShardArtItem : DataAsset
{
    public required string UnitType { get; init; }

    public required Sprite ArtMain { get; init; }

    /// <summary>The unit on a shard, for lists and prices.</summary>
    public required Sprite ArtThumbnail { get; init; }

    public Sprite? Flag { get; init; }

    public Sprite? FlagAnimated { get; init; }

    /// <summary>The key of the unit's name.</summary>
    public required string LocaKey { get; init; }
}

/// <summary>The art of all base units.</summary>
public sealed class ShardArtItemContainer(IReadOnlyList<ShardArtItem> items) : DataAsset
{
    public IReadOnlyList<ShardArtItem> Items => items;

    public bool GetArtWithType(string unitType, [NotNullWhen(true)] out ShardArtItem? item)
    {
        item = items.FirstOrDefault(art => art.UnitType == unitType);
        if (item is null) Log.Error($"Art asset for the type {unitType}was not found!");
        return item is not null;
    }
}
