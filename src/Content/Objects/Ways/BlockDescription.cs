namespace Grimhold.Content;

/// <summary>Something that blocks a way: in a doorway of its room, or free on a spot, where it runs along x.</summary>
public abstract class BlockDescription : ObjectDescription
{
    /// <summary>The neighbouring room whose doorway it stands in. It then needs no spot.</summary>
    public string To = "";

    /// <summary>In metres.</summary>
    public float Width = Door.Width;

    public override bool NeedsSpot => To == "";

    public override Bounds? Footprint => ObjectPieces.Block(Width, Depth);

    protected abstract float Depth { get; }

    /// <summary>Tells the routes through the world that its doorway is shut while its collider is there.</summary>
    public override void Connect(ObjectSite site)
    {
        if (To == "") return;

        foreach (var way in site.Room.PassagesWith(site.Find<Room>(To))) way.Barrier = site.Root.FindChild("Collider");
    }

    /// <summary>Moves the object into its doorway, and returns its collider.</summary>
    /// <param name="action">The one that clears the way.</param>
    protected SceneObject AddBlock(ObjectSite site, string action, bool isShut)
    {
        site.Expect(Width >= 1, "a width of 1 or more");
        if (To != "")
        {
            var door = site.RoomPlan.Doors.Find(door => door.Other.Name == To);
            site.Expect(door is { IsWater: false } && At.Count == 0, $"a passage to \"{To}\", and no spot");
            site.Root.Transform.LocalPosition = door!.Position + door.Side.Outwards * WorldPlan.Gap / 2;
            site.Root.Transform.LocalEuler = new Vector3(0, door.Side.Yaw, 0);
            if (isShut && !Hidden) site.Role.Bars = (door.Other, action);
        }

        var block = site.AddObstacle(Footprint!.Value);
        block.Layer = Layers.Wall;
        block.SetActive(isShut);
        return block;
    }
}
