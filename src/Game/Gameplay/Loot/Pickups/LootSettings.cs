namespace Legacy.Loot;

/// <summary>How a pickup is collected. Each pickup has its own copy.</summary>
public record struct LootSettings
{
    /// <summary>Metres from which it can be collected, before bonuses.</summary>
    public float collectMinRadius;

    /// <summary>Whether it begins its flight into a zone turned any way.</summary>
    public bool randomRotationOnDropToDropArea;

    /// <summary>A key item: it is shown off when collected, takes no bonus and never vanishes.</summary>
    public bool isQuestLoot;

    /// <summary>The player lost it when he died.</summary>
    public bool isDeathLoot;

    public readonly float CollectMinRadius => collectMinRadius * LootRange.DrinkFactor * LootRange.PerkFactor;
}

/// <summary>The bonuses on the distance from which loot is collected.</summary>
internal static class LootRange
{
    public static float DrinkFactor =>
        PowerUpDrinksController.IsEnabled ? PowerUpDrinksStatsHandler.MagnetoRangeFactor : 1;

    public static float PerkFactor =>
        HeroStats.Run is { } run && HeroStats.Perk(RogueliteBuffType.LootRange) is { } bonus
            ? (bonus + 1) * (1 - run.BaseLootRangeDecreasePercentage)
            : 1;
}
