namespace Grimhold.Content;

/// <summary>A rectangle of something in the air. Without a spot and a size it fills its room.</summary>
public abstract class AirDescription : ObjectDescription
{
    public float? Width;
    public float? Length;

    public override bool NeedsSpot => false;

    public sealed override void Build(ObjectSite site)
    {
        var room = site.RoomPlan.Size;
        var size = new Vector2(Width ?? room.X, Length ?? room.Z);
        site.Expect(size is { X: >= 1, Y: >= 1 }, "a width and a length of 1 or more");

        // The air of two neighbouring rooms meets in the passage, so that it gives no respite.
        var fillsRoom = Width is null && Length is null;
        site.Root.Adopt(Create(site, size, margin: fillsRoom ? WorldPlan.Gap / 2 : 0));
    }

    protected abstract SceneObject Create(ObjectSite site, Vector2 size, float margin);
}

/// <summary>Cold, which hurts after five seconds away from a fire.</summary>
public sealed class ColdDescription : AirDescription
{
    protected override SceneObject Create(ObjectSite site, Vector2 size, float margin) =>
        HazardPieces.Cold(size, margin);
}

/// <summary>Gas, in which the hero breathes the oxygen that he carries.</summary>
public sealed class GasDescription : AirDescription
{
    /// <summary>Seconds between two breaths.</summary>
    public float Interval = 1;

    /// <summary>The oxygen that one breath takes.</summary>
    public int Oxygen = 1;

    /// <summary>Hit points that the hero loses per second without oxygen.</summary>
    public float Damage;

    protected override SceneObject Create(ObjectSite site, Vector2 size, float margin)
    {
        site.Expect(Interval > 0 && Oxygen > 0 && Damage > 0, "interval, oxygen and damage above 0");
        site.Expect(site.Plan.Description.Loot.Contains(LootType.Oxygen_1), "Oxygen_1 among the world's loot");

        var drain =
            new OxygenDrainZone { drainTimeDelay = Interval, drainAmount = Oxygen, healthLosePercPerSec = Damage };
        return HazardPieces.Gas(size, drain, margin);
    }
}
