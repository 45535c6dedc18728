namespace Grimhold.Content;

/// <summary>A fire against the cold, with the zone in front of it at which it is fed.</summary>
public sealed class FireDescription : ObjectDescription
{
    private const float Radius = 0.7f;

    /// <summary>What one feeding takes.</summary>
    public Dictionary<LootType, int> Price = [];

    /// <summary>How long that burns.</summary>
    public float Seconds = 40;

    /// <summary>It is a bowl on a pillar instead of a campfire.</summary>
    public bool Beacon;

    public override Bounds? Footprint => Bounds.Around(default, Radius)
        .Encapsulating(Bounds.Around(-Vector3.Forward * HazardPieces.FireZoneDistance, LootPieces.ZoneSize / 2));

    public override void Build(ObjectSite site)
    {
        site.Expect(Seconds > 0, "seconds above 0");
        site.Expect(
            Price.Count > 0 && Price.All(part => part.Value > 0 && site.Plan.Description.Loot.Contains(part.Key)),
            "a price above 0 in the world's own loot");

        var fire = site.Root.Adopt(HazardPieces.Fire($"Fire_{site.Key}", Price, Seconds, Beacon)).Require<FirePlace>();
        site.AddObstacle(Bounds.FromCenter(Vector3.Up, new(2 * Radius, 2, 2 * Radius)));

        site.Reports("lit", fire.lootDropArea.onComplete);
        site.Reports("out", fire.lootDropArea.onNotComplete);
    }
}
