namespace Grimhold.Gameplay;

/// <summary>Turns drop tables and exact orders into pickups that fly out and land where the player can walk.</summary>
public sealed class GeneralLootDropController : SceneService<GeneralLootDropController>
{
    internal const float BigScale = 2;

    private const float BigLift = 1.6f;
    private const float SnapRadius = 5;
    private const float DeckRayStart = 0.2f;
    private const float DeckRayLength = 2;

    /// <summary>The usual spread.</summary>
    [Authored] public DropLootSettings dropLootSettings = new();

    /// <summary>Its first segment is the shape of every drop.</summary>
    [Authored] public PathCurve dropBazierCurve = null!;

    /// <summary>Metres above the floor at which pickups come to rest.</summary>
    [Authored] public float plusY;

    /// <summary>Seconds that a pickup needs to reach its collector.</summary>
    [Authored] public MinMaxSlider playerCollectTimeRange = new();

    /// <summary>Its first segment is the shape of every flight to a collector, who stands in front of it.</summary>
    [Authored] public PathCurve collectBazierCurve = null!;

    /// <summary>The layers of moving decks, which carry what lands on them.</summary>
    [Authored] public uint ferryLayer;

    /// <summary>Rolls a table with the usual spread.</summary>
    public void DropLoot(
        ReadOnlySpan<DropLootData> dropLootDatas, AnalyticsPlacement analyticsPlacement, bool hasTimer,
        bool userBonuses, bool useWorldMul, bool bisSize, Vector3 startPos, float modifier = 1, int lootExp = 0) =>
        DropLoot(
            dropLootDatas, dropLootSettings, analyticsPlacement, hasTimer, userBonuses, useWorldMul, startPos, modifier,
            bisSize, lootExp);

    /// <param name="modifier">A factor on the rolled amounts of all but quest loot.</param>
    /// <param name="isOwned">Pays it now, so that the player need not pick it up.</param>
    public void DropLoot(
        ReadOnlySpan<DropLootData> dropLootDatas, in DropLootSettings dropLootSettings,
        AnalyticsPlacement analyticsPlacement, bool hasTimer, bool userBonuses, bool useWorldMul, Vector3 startPos,
        float modifier = 1, bool bisSize = false, int lootExp = 0, bool isOwned = false)
    {
        var order = new Order(
            dropLootSettings, startPos, analyticsPlacement, hasTimer, userBonuses, useWorldMul, bisSize, lootExp,
            isOwned);
        LootView? last = null;
        foreach (ref readonly var row in dropLootDatas)
        {
            if (Rng.Shared.Float(0, 100) > row.dropChance) continue;

            var (count, amount) = Roll(row, modifier);
            last = Drop(row.lootType, count, amount, row.saveDroped, order, last);
        }
    }

    /// <param name="hasTimer">Whether the pickups vanish when they lie too long. Quest loot never does.</param>
    /// <param name="lootExp">Experience that the pickups share.</param>
    /// <param name="delivery">Given if it has been paid already.</param>
    public void DropExactLoot(
        bool saveDropped, in DropLootSettings dropLootSettings, LootType lootType, int count, BigInteger amount,
        Vector3 startPos, AnalyticsPlacement analyticsPlacement, bool hasTimer, bool userBonuses, bool useWorldMul,
        bool bigSize = false, int lootExp = 0, LootDelivery? delivery = null)
    {
        var order = new Order(
            dropLootSettings, startPos, analyticsPlacement, hasTimer, userBonuses, useWorldMul, bigSize, lootExp,
            IsOwned: false, delivery);
        Drop(lootType, count, amount, saveDropped, order, last: null);
    }

    /// <summary>Starts a pickup's drop and returns where it will land.</summary>
    /// <param name="lift">A factor on <see cref="plusY"/>.</param>
    internal Vector3 Throw(LootView loot, Vector3 start, in DropLootSettings spread, float lift)
    {
        var turn = Quaternion.Around(Vector3.Up, spread.angleRotation + Rng.Shared.Spread(spread.maxAngle));
        var landing = start + turn.Rotate(Vector3.Forward) * spread.dropDisttanceRange.getRandomValue();

        // What falls on a deck stays on board, and does not go over its edge.
        var deck = DeckBelow(start, out var onDeck);
        if (deck is null) NavSurface.TryNearest(landing, SnapRadius, out landing);
        else landing = DeckBelow(landing, out var beside) == deck ? beside : onDeck;
        landing.Y += plusY * lift;

        if (deck is not null) loot.Object.SetParent(deck);
        if (LootRegistry.FindHeapFor(loot, start, spread.heapReach) is { } lying) landing = lying.Transform.Position;

        loot.DropFromEnemy(start, landing, spread.dropTimeRange, onCollected: null, deck?.Transform);
        return landing;
    }

    /// <param name="last">The pickup that the same table dropped before.</param>
    /// <returns>The last pickup of the table so far.</returns>
    private LootView? Drop(
        LootType type, int count, BigInteger amount, bool isSaved, in Order order, LootView? last)
    {
        if (count < 1) return last;

        var isQuestLoot = LootController.instance.IsQuestLoot(type);
        var bonuses = order.UserBonuses ? LootBonuses.For(type) : LootBonuses.None;
        float? divisor = order.UseWorldMul ? LootAmounts.WorldDivisor : null;
        var worth = LootAmounts.Of(type, isQuestLoot, amount, bonuses, divisor);
        var vanishes = order.HasTimer && !isQuestLoot;

        // A saved pickup is kept by its own record.
        var delivery = order.Delivery;
        if (order.IsOwned && !isSaved)
            delivery = PlayerLootCollector.instance.lootContainer.SendLoot(type, worth * count, order.Placement, count);

        for (var i = 0; i < count; i++)
        {
            if (last is { isHeap: true } heap && heap.lootType == type)
            {
                heap.AddPiece(worth, order.Exp / count);
                continue;
            }

            var loot = last = LootDropController.instance.SpawnLoot(type, order.Placement);
            (loot.amount, loot.lootExp, loot.delivery) = (worth, order.Exp / count, delivery);
            loot.isHeap = vanishes && !isSaved && delivery is null && order.Spread.heapReach > 0;
            loot.Transform.LocalScale = new Vector3(order.BigSize ? BigScale : 1);

            var landing = Throw(loot, order.Start, order.Spread, order.BigSize ? BigLift : 1);
            if (isSaved) loot.Save(landing);
            if (vanishes) loot.EnableDeactivateTimer();
        }

        return last;
    }

    private static (int Count, BigInteger Amount) Roll(in DropLootData row, float modifier)
    {
        var big = row.amountRangeBigInt;
        var isSmall = big.minVal.Value.IsZero && big.maxVal.Value.IsZero;
        var amount = isSmall ? row.amountRange.GetRandomValue() : big.GetRandomValue();
        var count = row.dropCountRange.GetRandomValue();

        if (!LootController.instance.IsQuestLoot(row.lootType))
        {
            // Chance must not double a boss's gems.
            amount = row.lootType == LootType.Gem_1 ? amount.Times(modifier) : amount.TimesOnAverage(modifier);
            if (PowerUpDrinksController.IsEnabled)
                count = Mathf.RoundToInt(count * PowerUpDrinksStatsHandler.MagnetoLootFactor);
        }

        return (count, BigInteger.Max(amount, 1));
    }

    private SceneObject? DeckBelow(Vector3 point, out Vector3 onDeck)
    {
        var from = point + Vector3.Up * DeckRayStart;
        var isOverDeck = Physics.Ray(from, -Vector3.Up, DeckRayLength, out var hit, ferryLayer);
        onDeck = hit.Point;
        return isOverDeck ? hit.Collider.Object : null;
    }

    /// <summary>What all pickups of one drop have in common.</summary>
    private readonly record struct Order(
        DropLootSettings Spread, Vector3 Start, AnalyticsPlacement Placement, bool HasTimer, bool UserBonuses,
        bool UseWorldMul, bool BigSize, int Exp, bool IsOwned, LootDelivery? Delivery = null);
}
