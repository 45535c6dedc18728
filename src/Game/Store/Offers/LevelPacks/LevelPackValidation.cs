/*
 * Turns the raw list of level packs into those that may be offered. Each pack is first checked
 * against the ones accepted so far. Rolled packs then load their loot, while an unrolled one is
 * set aside only if it belongs to the given world. That one is rolled after the loop, so it comes
 * last in the result.
 */
namespace Grimhold.Store;

/// <summary>Sorts out the level packs that can be offered.</summary>
internal static class LevelPackValidation
{
    private const string Packs = "IAP Level Pack Offers";

    /// <summary>Loads the packs that have been rolled, rolls that of the world, and logs the invalid ones.</summary>
    public static List<IAPOfferLevelPackData> ValidateOfferData(List<IAPOfferLevelPackData> packs, World? world)
    {
        List<IAPOfferLevelPackData> valid = [];
        IAPOfferLevelPackData? toGenerate = null;
        foreach (var pack in packs)
        {
            if (FaultOf(pack, valid) is { } fault)
            {
                Log.Error(fault);
                continue;
            }

            // Done ahead of the rolled check, so that the older flag carries over to unrolled
            // packs too.
            if (pack.HasBeenPurchasedOld) pack.HasBeenPurchased = true;
            if (!pack.HasBeenGenerated)
            {
                if (pack.level == world?.worldNumber) toGenerate = pack;
                continue;
            }

            pack.LoadLoot();
            if (pack.IsValid) valid.Add(pack);
            else Log.Error($"Found invalid {Packs} {pack}");
        }

        // A null world matches no level, so a pack to roll implies a world.
        if (toGenerate is not null && TryGenerate(toGenerate, world!)) valid.Add(toGenerate);
        return valid;
    }

    /// <summary>
    /// Duplicates are sought only among accepted packs: of two valid rolled packs of level 3, the
    /// first is kept and the second logged.
    /// </summary>
    private static string? FaultOf(IAPOfferLevelPackData pack, List<IAPOfferLevelPackData> accepted) =>
        pack.level < 1 ? $"Found {Packs} with level 0"
        : pack.ProductId == "" ? $"Found {Packs} with missing legacy productId"
        : accepted.Exists(other => other.level == pack.level) ? $"Found duplicate level '{pack.level}' for {Packs}"
        : accepted.Exists(other => other.AssociatedProductId == pack.ProductId)
            ? $"Found duplicate productId '{pack.ProductId}' for {Packs}"
        : null;

    private static bool TryGenerate(IAPOfferLevelPackData pack, World world)
    {
        if (world.Get<ShopResourcesWorldData>() is not { } shelves)
        {
            Log.Error($"Cannot find World with ShopResourcesWorldData for level '{pack.level}' for {Packs}");
            return false;
        }

        // A false result does not undo this roll.
        pack.Generate(shelves);
        return pack.IsValid && NewUpgradeController.Instance.HasGunUpgradeLeft();
    }
}
