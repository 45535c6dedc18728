namespace Grimhold.Gameplay;

/// <summary>The total of one kind of loot that a world asks for.</summary>
public readonly record struct WorldLootCalcData(LootType lootType, BigInteger sumAmount);

/// <summary>A designer's tool: adds up what it costs to pay every zone of a world and to use up its machines.</summary>
public static class WorldLootCalculator
{
    /// <summary>One row for each kind, in the order of first use. Machines without a limit count for nothing.</summary>
    public static List<WorldLootCalcData> Recalculate(World world)
    {
        var sums = new List<WorldLootCalcData>();
        foreach (var zone in world.FindAllBelow<LootDropArea>(includeInactive: true))
        {
            var times = zone.FindAbove<LineExchanger>(includeInactive: true)?.limitAmount
                ?? zone.countForLootCalculator;
            foreach (var wanted in zone.GetReqLootData()) Add(sums, wanted.lootType, wanted.ReqAmount * times);
        }

        foreach (var machine in world.FindAllBelow<Exchanger>(includeInactive: true))
        {
            if (machine.hasLimit)
                Add(sums, machine.sourceLootType, (BigInteger)machine.souceValuel * machine.limitAmount);
        }

        return sums;
    }

    private static void Add(List<WorldLootCalcData> sums, LootType type, BigInteger amount)
    {
        var index = sums.FindIndex(row => row.lootType == type);
        if (index < 0) sums.Add(new(type, amount));
        else sums[index] = new(type, sums[index].sumAmount + amount);
    }
}
