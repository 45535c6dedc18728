namespace Grimhold.Content;

/// <summary>A hole in the floor that erupts under a hero who stays on it.</summary>
public class VentDescription : ObjectDescription
{
    /// <summary>Metres within which it burns.</summary>
    public float Radius = 1.6f;

    /// <summary>Seconds that the hero may stay before each hit.</summary>
    public float Interval = 0.6f;

    public int Damage;

    public override void Build(ObjectSite site) => AddField(site).AddModel("Crater", HazardMeshes.Vent);

    protected SceneObject AddField(ObjectSite site)
    {
        site.Expect(Radius > 0 && Interval > 0 && Damage > 0, "radius, interval and damage above 0");

        var field = new PeriodicAreaDamage { _radius = Radius, _interval = Interval, _damage = new(Damage) };
        return site.Root.Adopt(HazardPieces.Field(field));
    }
}

/// <summary>A glowing rock that carries such a field along a path, through everything.</summary>
public sealed class BoulderDescription : VentDescription
{
    /// <summary>Where it rolls from its spot, counted from the middle of the room. From the last it returns.</summary>
    public Spots Path = [];

    /// <summary>Metres a second.</summary>
    public float Speed = 2.5f;

    public override void Build(ObjectSite site)
    {
        site.Expect(Path.Count > 0 && Speed > 0, "a path, and a speed above 0");
        foreach (var spot in Path) site.ExpectInRoom(spot, RollingBoulder.Radius);

        var field = AddField(site);
        var start = site.Root.Transform;
        field.Add(new RollingBoulder
        {
            Rock = field.AddModel("Rock", HazardMeshes.Boulder, Vector3.Up * RollingBoulder.Radius).Transform,
            Stops = [.. Path.Select(spot => start.ToLocal(site.RoomPlan.Center + spot.Position)), Vector3.Zero],
            Speed = Speed,
        });
    }
}
