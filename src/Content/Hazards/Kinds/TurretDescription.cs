/*
 * Puts one turret into a room. Build takes the row named by Type from the hazard table, lays the
 * set fields over it, checks the merged result and lets TurretTemplate build from that. The room
 * then stops being a safe room, and the turret's death is passed on to the wires.
 */
namespace Grimhold.Content;

/// <summary>A hostile turret. Once killed it stays dead.</summary>
public sealed class TurretDescription : ObjectDescription
{
    /// <summary>One of the turrets of <c>data/hazards.json</c>. The fields below replace those of its row.</summary>
    public string Type = "gun";

    public int? Health;
    public int? Damage;
    public float? Range;
    public Dictionary<LootType, int>? Drops;

    public override Bounds? Footprint => Bounds.Around(default, TurretTemplate.Radius);

    public override void Build(ObjectSite site)
    {
        var rows = Assets.Get<HazardTable>().turrets;
        site.Expect(rows.ContainsKey(Type), $"one of the types {string.Join(", ", rows.Keys)}, not \"{Type}\"");
        var row = rows[Type];
        // This makes a changed copy, so the table's own row stays as it was for other turrets.
        row = row with
        {
            Health = Health ?? row.Health,
            Damage = Damage ?? row.Damage,
            Range = Range ?? row.Range,
            Drops = Drops ?? row.Drops,
        };
        // Checked after merging, so a bad override fails like a bad row.
        site.Expect(row is { Health: > 0, Damage: > 0, Range: > 0 }, "health, damage and range above 0");
        site.Expect(row.Drops.Values.All(amount => amount > 0), "drops above 0");

        var turret = site.Root.Adopt(new TurretTemplate(row, $"Turret_{site.Key}_").Build());
        site.Room.isSafeRoom = false;

        var death = turret.Require<Health>().onDie;
        site.Raises("killed", death);
        // A turret found already dead reports its state here without raising "killed" again.
        site.Reports("dead", death);
        site.Reports("dead", turret.Require<Turret>().onFoundKilled);
    }
}
