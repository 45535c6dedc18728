using static Grimhold.Ui.LootSources;

namespace Grimhold.Ui;

// Which zone is to be paid next, and where its price comes from.
public sealed partial class StepFinder
{
    private readonly List<(LootDropArea Zone, WorldGoal Goal)> _offered = new(16);

    /// <summary>How many pieces the hero has still to find, beyond those that he has delivered or carries.</summary>
    private static int Lacking(LootDropArea.ReqLootData wanted) => Math.Max(0, Owed(wanted) - Carried(wanted.lootType));

    /// <summary>Pieces on their way count as paid, since he no longer carries them.</summary>
    private static int Owed(LootDropArea.ReqLootData wanted) =>
        (int)BigInteger.Max(0, wanted.reqAmount - BigInteger.Max(wanted.currAmount, wanted.currAmountForCheck));

    private static bool CanBePaid(LootDropArea zone) =>
        Array.TrueForAll(zone.GetReqLootData(), static wanted => Lacking(wanted) == 0);

    /// <summary>
    /// The first zone that can be paid, otherwise the first whose price can be had. Those of rooms come before others.
    /// </summary>
    private GuideStep? Pay()
    {
        ListOfferedZones();
        foreach (var (zone, goal) in _offered)
        {
            if (CanBePaid(zone)) return new(goal, zone.Transform);
        }

        foreach (var (zone, _) in _offered)
        {
            if (CanBeEarned(zone)) return Earn(zone.GetReqLootData());
        }

        return null;
    }

    private void ListOfferedZones()
    {
        _offered.Clear();
        foreach (var room in _world.rooms.roomsArray)
        {
            foreach (var opener in room.openerDatas)
            {
                if (opener.lootDropArea.Object.IsActive) _offered.Add((opener.lootDropArea, WorldGoal.OpenRoom));
            }
        }

        foreach (var mark in _marks)
        {
            if (mark.Zone is { Object.IsActive: true, isComplete: false } zone) _offered.Add((zone, WorldGoal.Deliver));
        }
    }

    private bool CanBeEarned(LootDropArea zone)
    {
        foreach (var wanted in zone.GetReqLootData())
        {
            if (Lacking(wanted) > 0 && !Sources.Offers(wanted.lootType)) return false;
        }

        return true;
    }

    /// <summary>First all that can be gathered, then what a machine makes of it.</summary>
    private GuideStep Earn(LootDropArea.ReqLootData[] price)
    {
        foreach (var wanted in price)
        {
            if (Lacking(wanted) > 0) _lacks.Add(new(wanted.lootType, Lacking(wanted)));
        }

        var made = Step is { Goal: WorldGoal.Exchange, Loot: { } product } ? AmongLacks(product) : null;
        if (made is null && Gather() is { } gathering) return gathering;

        var (loot, amount) = made ?? _lacks[0];
        var maker = Sources.MakerOf(loot)!;
        var (input, batch) = (maker.sourceLootType, maker.souceValuel);
        var needed = (amount + maker.resultValuel - 1) / maker.resultValuel * batch;
        foreach (var wanted in price) needed += wanted.lootType == input ? Owed(wanted) : 0;

        // Once he has set out for the machine, he goes on for as long as he can feed it.
        _lacks.Clear();
        if (maker.IsBusy || Carried(input) >= (made is null ? needed : batch))
            return new(WorldGoal.Exchange, maker.Transform, loot);

        _lacks.Add(new(input, needed - Carried(input)));
        return Gather()!.Value;
    }

    private Lack? AmongLacks(LootType loot)
    {
        foreach (var lack in _lacks)
        {
            if (lack.Loot == loot) return lack;
        }

        return null;
    }

    /// <summary>Leads to the nearest source of something that he lacks, unless he is in such a room.</summary>
    private GuideStep? Gather()
    {
        var (step, shortest) = ((GuideStep?)null, float.PositiveInfinity);
        foreach (var (loot, _) in _lacks)
        {
            var (place, metres, isHere) = Sources.Nearest(loot);
            if (isHere) return new(WorldGoal.Collect);
            if (metres < shortest) (step, shortest) = (new(WorldGoal.Collect, place, loot), metres);
        }

        return step;
    }
}
