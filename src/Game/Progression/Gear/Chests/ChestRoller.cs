using static Grimhold.Progression.ChestLoot;

namespace Grimhold.Progression;

/// <summary>Rolls what a chest holds.</summary>
public sealed class ChestRoller(ChestsGlobalConfig chests, Rng rng)
{
    /// <summary>As many cards as the opening screen has places for.</summary>
    public const int MaxEntries = 8;

    private const float MostCoinLuck = 1.1f;

    /// <summary>The share of a rarity's pieces that luck may raise; it may always raise one.</summary>
    private const float RaisedShare = 0.25f;

    /// <param name="designs">Those that the player has unlocked. Without any, the chest holds money only.</param>
    public ChestLoot Roll(ChestConfig chest, int level, IEnumerable<GearGenericConfig> designs)
    {
        if (chest.ForcedLoot.Count > 0) return new ChestLoot(chest, [.. chest.ForcedLoot]);

        List<Loot> loots = [];
        var gems = rng.Int(chest.MinHard, chest.MaxHard);
        if (gems > 0) loots.Add(new Loot(gems, chests.HardConfig));

        var coins = new BigInteger(chest.SoftAmountCurve.Evaluate(level) * rng.Float(1, MostCoinLuck));
        if (coins > 0) loots.Add(new Loot(coins, chests.SoftConfig));

        var candidates = designs.Where(design => design.CanBeLooted()).ToList();
        if (candidates.Count > 0)
            loots.AddRange(RollRarities(chest).Select(rarity => new Loot(1, rng.Pick(candidates), rarity)));

        while (loots.Count > MaxEntries)
        {
            Log.Error("Too much reward for current system, removing first non-currency one");
            loots.RemoveAt(2);
        }

        return new ChestLoot(chest, loots);
    }

    /// <summary>One rarity for each piece, the lowest first.</summary>
    private IEnumerable<Rarity> RollRarities(ChestConfig chest)
    {
        var counts = new int[(int)Rarity.Ultimate + 1];
        for (var i = 0; i < chest.GearAmountCurve; i++) counts[(int)RollRarity(chest)]++;
        if (chest.CanIncreaseRarity) RaiseByLuck(counts);
        return counts.SelectMany((count, rarity) => Enumerable.Repeat((Rarity)rarity, count));
    }

    private Rarity RollRarity(ChestConfig chest)
    {
        var rest = rng.Float();
        foreach (var (rarity, chance) in chest.ForcedRarities)
        {
            if ((rest -= chance) <= 0) return rarity;
        }

        return Rarity.Common;
    }

    private void RaiseByLuck(int[] counts)
    {
        for (var rarity = 0; rarity < counts.Length - 1; rarity++)
        {
            var allowed = (int)MathF.Max(counts[rarity] * RaisedShare, 1);
            for (var attempt = 0; attempt < counts[rarity] && allowed > 0; attempt++)
            {
                if (rng.Float() >= chests.LootUpgradePercent) continue;

                counts[rarity]--;
                counts[rarity + 1]++;
                allowed--;
            }
        }
    }
}
