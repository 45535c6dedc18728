/*
 * Plays a wired world through without running it and turns what is left undone into fault
 * messages. Faults sweeps the sites again and again: Advance enters a room or pays for an object,
 * then hands out its loot and counts the calls that its events make, which may unlock sites
 * earlier in the list. Shared sets remember what is done and only grow, so the sweeps come to an
 * end. The wires must be joined beforehand, since calls spread through the targets of events.
 */
namespace Grimhold.Content;

/// <summary>
/// Simulates a world's progression: it does all that can be done until nothing is left, and then names the rooms that
/// stayed shut, the prices that could not be paid and an exit that never appeared.
/// </summary>
internal sealed class Rehearsal(List<ObjectSite> sites)
{
    /// <summary>
    /// Counted in long, because adding an endless amount, int.MaxValue, to a stock would overflow
    /// an int.
    /// </summary>
    private readonly Dictionary<LootType, long> _stock = new() { [LootType.Gem_1] = ObjectRole.Endless };
    private readonly Dictionary<(ObjectSite, string), long> _calls = [];
    private readonly HashSet<RoomPlan> _reached = [];
    private readonly HashSet<ObjectSite> _paid = [], _emptied = [];
    private readonly HashSet<ObjectEvent> _raised = [];

    /// <summary>
    /// Stock and calls change only along with one of these sets, so an unchanged sum means that a
    /// whole sweep did nothing.
    /// </summary>
    private int Progress => _reached.Count + _paid.Count + _emptied.Count + _raised.Count;

    public IEnumerable<string> Faults()
    {
        for (var before = -1; before < Progress;)
        {
            before = Progress;
            foreach (var site in sites) Advance(site);
        }

        return
            from site in sites
            let expected = Lack(site)
            where expected is not null
            select site.Fault(expected).Message;
    }

    private void Advance(ObjectSite site)
    {
        if (!(site.Description is null ? TryEnter(site) : IsThere(site) && TryPay(site))) return;

        var role = site.Role;
        // The site is marked last, so one that still waits for its action gets another try in the
        // next sweep.
        if ((role.YieldsAfter is null || Calls(site, role.YieldsAfter) > 0) && _emptied.Add(site))
        {
            foreach (var (loot, amount) in role.Yields) _stock[loot] = _stock.GetValueOrDefault(loot) + amount;
        }

        foreach (var (name, source) in site.Events)
        {
            var isDue = !role.Conditions.TryGetValue(name, out var need) || Calls(site, need.Action) >= need.Times;
            if (!isDue || !_raised.Add(source)) continue;

            // A repeating site adds int.MaxValue calls at once, which meets any number that a
            // condition can ask for.
            foreach (var (owner, action) in source.Targets)
                _calls[(owner, action)] = Calls(owner, action) + (role.Repeats ? ObjectRole.Endless : 1);
        }
    }

    private bool TryEnter(ObjectSite site)
    {
        var room = site.RoomPlan;
        if (room.Entrance is not null && !(IsOpened(site) && room.Doors.Exists(door => LeadsIn(room, door.Other))))
            return false;

        _reached.Add(room);
        return true;
    }

    /// <summary>
    /// Asking also pays: a priced room is bought here once the room before it is reached, its zone
    /// is offered and the stock suffices. A call of "open" opens it for nothing.
    /// </summary>
    private bool IsOpened(ObjectSite site)
    {
        if (Calls(site, "open") > 0) return true;

        var room = site.RoomPlan;
        return _reached.Contains(room.Entrance!.Other)
            && (room.Description.Price.Count == 0 ? !site.IsWired("open") : IsOffered(site) && TryPay(site));
    }

    private bool IsOffered(ObjectSite room) => !room.RoomPlan.Description.Withheld || Calls(room, "offer") > 0;

    /// <summary>
    /// A bar blocks its doorway from both sides until its action is called.
    /// </summary>
    private bool LeadsIn(RoomPlan room, RoomPlan from) => _reached.Contains(from) && !sites.Exists(site =>
        site.Role.Bars is var (to, until) && Calls(site, until) == 0
        && ((site.Home == room && to == from) || (site.Home == from && to == room)));

    private bool IsThere(ObjectSite site) => (site.Home is null || _reached.Contains(site.Home))
        && (!site.Description!.Hidden || Calls(site, "show") > 0);

    private bool TryPay(ObjectSite site)
    {
        if (_paid.Contains(site)) return true;
        // The whole price is checked before any of it is taken, so a site is never half paid. One
        // that asks nothing counts as paid at once.
        if (Unpaid(site) != "") return false;

        foreach (var (loot, amount) in site.Role.Asks) _stock[loot] -= amount;
        return _paid.Add(site);
    }

    /// <summary>
    /// Gives the full price, not the shortfall: 10 asked with 4 in stock reads as 10.
    /// </summary>
    private string Unpaid(ObjectSite site) => string.Join(" and ", site.Role.Asks
        .Where(price => _stock.GetValueOrDefault(price.Key) < price.Value)
        .Select(price => $"{price.Value} {price.Key}"));

    private long Calls(ObjectSite site, string action) => _calls.GetValueOrDefault((site, action));

    /// <summary>Names only causes: what lies behind a shut room is left out.</summary>
    private string? Lack(ObjectSite site)
    {
        var room = site.Home;
        if (site.Description is { } thing)
        {
            if (IsThere(site)) return _paid.Contains(site) ? null : $"a way to get {Unpaid(site)}";
            return thing is ExitDescription && _reached.Contains(room!) ? "a wire that comes to show it" : null;
        }

        if (_reached.Contains(room!) || !_reached.Contains(room!.Entrance!.Other)) return null;
        // Opened but never entered: the doors to reached rooms are all still barred.
        if (IsOpened(site)) return "a wire that comes to clear the way to it";
        if (room.Description.Price.Count == 0) return "a wire that comes to open it";
        return IsOffered(site) ? $"a way to get {Unpaid(site)}" : "a wire that comes to offer its zone";
    }
}
