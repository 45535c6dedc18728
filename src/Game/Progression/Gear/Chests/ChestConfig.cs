namespace Grimhold.Progression;

/// <summary>A kind of chest, and what is rolled when one is opened.</summary>
public sealed class ChestConfig : DataAsset
{
    public string ID = "";

    /// <summary>Its title, or the key of one.</summary>
    public string Name = "";

    /// <summary>Whether luck may raise the rolled rarities.</summary>
    public bool CanIncreaseRarity = true;

    /// <summary>Coins by gameplay level.</summary>
    public Curve SoftAmountCurve = Curve.Constant(0);

    /// <summary>The number of pieces.</summary>
    public int GearAmountCurve;

    /// <summary>The range of gems; the maximum is exclusive.</summary>
    public int MinHard, MaxHard;

    public Sprite? IconClosed;
    public Sprite? IconOpened;

    /// <summary>Pieces that get none of these rarities are common.</summary>
    public List<ForcedRarity> ForcedRarities = [];

    /// <summary>If this list is not empty, the chest holds exactly its contents.</summary>
    public List<ChestLoot.Loot> ForcedLoot = [];
}

/// <param name="percent">The chance of each piece, from 0 to 1.</param>
public readonly record struct ForcedRarity(Rarity Rarity, float percent);

/// <summary>What one chest held.</summary>
[Shared]
public sealed record ChestLoot(ChestConfig Config, List<ChestLoot.Loot> Loots)
{
    public readonly record struct Loot(BigInteger Amount, ItemConfig Config, Rarity Rarity = Rarity.Common);
}
