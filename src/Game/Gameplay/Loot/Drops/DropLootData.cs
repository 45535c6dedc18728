namespace Grimhold.Gameplay;

/// <summary>One row of a drop table.</summary>
public record struct DropLootData()
{
    public LootType lootType;

    /// <summary>The chance in percent that the row drops at all.</summary>
    public float dropChance = 100;

    /// <summary>How many pickups, both ends included.</summary>
    public MinMaxSliderInt dropCountRange = new(1, 1);

    /// <summary>What each pickup is worth, both ends included.</summary>
    public MinMaxSliderInt amountRange = new(1, 1);

    /// <summary>Takes the place of <see cref="amountRange"/> unless both its ends are 0.</summary>
    public MinMaxSliderBigInt amountRangeBigInt = new();

    /// <summary>Whether the pickups lie there again after a restart.</summary>
    public bool saveDroped;
}

/// <summary>How pickups scatter.</summary>
public record struct DropLootSettings()
{
    /// <summary>Metres from the start to the landing point.</summary>
    public MinMaxSlider dropDisttanceRange = new();

    /// <summary>Seconds in the air.</summary>
    public MinMaxSlider dropTimeRange = new();

    /// <summary>The width in degrees of the fan in which they land.</summary>
    public float maxAngle = 360;

    /// <summary>Degrees from the world's forward direction to the middle of the fan.</summary>
    public float angleRotation;

    /// <summary>
    /// Loot that vanishes with time flies onto a heap of its kind within so many metres, and all that one table yields
    /// of a kind lies in one pickup. With 0 each piece lies by itself.
    /// </summary>
    public float heapReach;
}
