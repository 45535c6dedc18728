namespace Grimhold.Ui;

/// <summary>Knows where in a world each loot can be had: from enemies, from beds and from exchangers.</summary>
public sealed class LootSources(World world, RoomRoutes routes)
{
    /// <summary>A bare bed counts as so many metres further away than a full one.</summary>
    private const float BareBedMetres = 90;

    private readonly Crowd[] _crowds =
        [.. world.FindAllBelow<EnemieRoomSpawner>(includeInactive: true).SelectMany(CrowdsOf).Distinct()];

    public GrowingLootObject[] Beds { get; } = [.. world.FindAllBelow<GrowingLootObject>(includeInactive: true)];

    public Exchanger[] Exchangers { get; } = [.. world.FindAllBelow<Exchanger>(includeInactive: true)];

    public static int Carried(LootType loot) =>
        (int)BigInteger.Min(PlayerLootCollector.instance.lootContainer.GetContainerLootData(loot).amount, int.MaxValue);

    /// <summary>Whether it can be had in the rooms that are open.</summary>
    public bool Offers(LootType loot) => Nearest(loot).Place is not null
        || (MakerOf(loot) is { } maker && Nearest(maker.sourceLootType).Place is not null);

    /// <summary>The nearest room whose enemies drop it, or the bed that is most worth the walk.</summary>
    public Source Nearest(LootType loot)
    {
        var best = new Source(null, float.PositiveInfinity, IsHere: false);
        foreach (var (spawner, drop) in _crowds)
        {
            if (drop != loot) continue;

            var route = routes.To(spawner.Position);
            var isHere = route is { First: null, Metres: < float.PositiveInfinity };
            if (isHere) return new(spawner, 0, IsHere: true);
            if (route.Metres < best.Metres) best = new(spawner, route.Metres, IsHere: false);
        }

        foreach (var bed in Beds)
        {
            if (bed.lootType != loot || !bed.Object.IsActive) continue;

            var bareness = 1 - (float)bed.currCount / bed.targetDatas.Length;
            var metres = routes.To(bed.Transform.Position).Metres + BareBedMetres * bareness;
            if (metres < best.Metres) best = new(bed.Transform, metres, IsHere: false);
        }

        return best;
    }

    /// <summary>The nearest exchanger that still gives it.</summary>
    public Exchanger? MakerOf(LootType loot)
    {
        var (nearest, shortest) = ((Exchanger?)null, float.PositiveInfinity);
        foreach (var exchanger in Exchangers)
        {
            var gives = exchanger.resultLootType == loot && (!exchanger.isOnLimit || exchanger.IsBusy);
            if (!gives || !exchanger.Object.IsActive) continue;

            var metres = routes.To(exchanger.Transform.Position).Metres;
            if (metres < shortest) (nearest, shortest) = (exchanger, metres);
        }

        return nearest;
    }

    private static IEnumerable<Crowd> CrowdsOf(EnemieRoomSpawner spawner) => spawner.enemySpawnDatas
        .SelectMany(line => EnemiesController.instance.GetEnemieByType(line.enemieType).enemieData.dropLootDatas)
        .Select(drop => new Crowd(spawner.Transform, drop.lootType));

    /// <param name="Place">Null if the loot cannot be had.</param>
    /// <param name="IsHere">The enemies of the hero's own room drop it.</param>
    public readonly record struct Source(Transform? Place, float Metres, bool IsHere);

    private sealed record Crowd(Transform Spawner, LootType Drop);
}
