namespace Grimhold.Content;

/// <summary>A deposit zone that opens no room by itself, most often for a key item. It stays paid.</summary>
public sealed class ZoneDescription : ObjectDescription
{
    public Dictionary<LootType, int> Price = [];

    public override Bounds? Footprint => Bounds.Around(default, LootPieces.ZoneSize / 2);

    public override void Build(ObjectSite site)
    {
        site.ExpectPrice(Price);

        var zone = site.Root.Adopt(LootPieces.DepositZone(Price)).Require<LootDropArea>();
        (zone.key, zone.resetOnComplete) = (site.Key, false);
        zone.Object.Add(new GuideMark { Zone = zone });

        // Also in a closed room: quests and fixers ask whether it is paid.
        site.OnLoaded.Wire(zone, it => it.CustomInit());
        site.Reports("done", zone.onComplete);
        foreach (var (loot, amount) in Price) site.Role.Asks[loot] = amount;
    }
}
