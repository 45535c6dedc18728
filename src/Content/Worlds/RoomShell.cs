/*
 * Puts up the shell of one room, in coordinates that count from its centre. Build lays the floor,
 * deals with each door, closes the sides with wall stretches around the openings and sets the
 * props. Most parts to look at go under the static objects, while solid boxes go through AddBox
 * under the floor or border colliders. Two rooms share the work on the way between them: the one
 * that leads on puts up the barrier, the other builds the passage.
 */
namespace Grimhold.Content;

/// <summary>
/// Builds a room's floor, walls, doors and props. Colliders stand apart from what is seen, so that they are in place
/// while the parts are still falling.
/// </summary>
internal sealed class RoomShell(Theme theme, RoomPlan plan, IReadOnlyDictionary<RoomPlan, Room> rooms)
{
    /// <summary>The height of every wall's collider, low walls included: neither hero nor shots get over it.</summary>
    private const float BlockHeight = 3;

    private const float RugHeight = 0.003f;
    private const float CanalLevel = -0.03f;
    private const float BarrierDepth = 0.6f;

    private readonly Room _room = rooms[plan];

    private SceneObject Seen => _room.staticObjects;

    public void Build()
    {
        var description = plan.Description;
        AddFloor(description.Floor, default, plan.Size, edgeShade: 1);
        foreach (var door in plan.Doors)
        {
            if (door.LeadsOn) AddBarrier(door);
            else AddPassage(door);
        }

        foreach (var rug in description.Rugs)
        {
            Seen.Place(theme.Rug(rug.Floor, new(rug.Width, rug.Length)), new(rug.X, RugHeight, rug.Z));
        }

        foreach (var side in Enum.GetValues<Side>()) AddWall(side);
        foreach (var (key, spots) in description.Props)
        {
            foreach (var spot in spots) AddProp(key, spot);
        }
    }

    private static SceneObject AddBox(SceneObject parent, string name, int layer, Vector3 place, Bounds box, float yaw)
    {
        var solid = parent.Place(SceneObject.Template(name), place, yaw);
        solid.Layer = layer;
        solid.Add(new BoxCollider { Center = box.Center, Size = box.Size });
        return solid;
    }

    /// <summary>
    /// Centred at 1.5, half of BlockHeight, so the box stands on the floor and reaches up to 3.
    /// </summary>
    private static Bounds Upright(float length, float depth) =>
        Bounds.FromCenter(new(0, BlockHeight / 2, 0), new(length, BlockHeight, depth));

    private void AddFloor(string pattern, Vector3 place, Vector3 size, float edgeShade)
    {
        Seen.Place(theme.Floor(pattern, new(size.X, size.Z), edgeShade), place).Add(new RoomDropPartPriority());
        // Must keep step with the parts that carry RoomDropPartPriority: one for the room's own
        // floor and one for each dry passage.
        _room.bottomDropsCount++;

        // One thick and centred half below, so it runs from -1 to 0 and its top is level with the
        // floor.
        var slab = Bounds.FromCenter(-Vector3.Up / 2, size with { Y = 1 });
        AddBox(_room.floorCollides, "Floor", Layers.Floor, place, slab, yaw: 0);
    }

    /// <summary>One side of the room, from its left corner on, with an opening for each door.</summary>
    private void AddWall(Side side)
    {
        var isShore = plan.Description.Shores.Contains(side);
        // The south side is low but stays on the Wall layer, unless it is a shore; a shore is low
        // and on the Rail layer.
        var (isLow, layer) = (side == Side.South || isShore, isShore ? Layers.Rail : Layers.Wall);
        var half = side.Along * plan.Size / 2;
        var from = plan.ToWall(side) - half;
        var doors = plan.Doors.Where(door => door.Side == side);
        // The doors must come in order along the side, since each stretch begins where the last
        // opening ended. On a side from -5 to 5 with an opening from -1 to 1, the stretches run
        // from -5 to -1 and from 1 to 5.
        foreach (var door in doors.OrderBy(door => Vector3.Dot(door.Position, side.Along)))
        {
            AddStretch(from, door.Position - side.Along * Door.Width / 2, side.Yaw, isLow, layer);
            from = door.Position + side.Along * Door.Width / 2;
            // Where AddBarrier sets a gate, it takes the place of the posts.
            if (!IsGate(door)) AddDoorPosts(door, isLow);
        }

        AddStretch(from, plan.ToWall(side) + half, side.Yaw, isLow, layer);
        // The other sides set pillars at both their ends, which are the same corners; setting them
        // here too would double them.
        if (side is Side.East or Side.West) return;

        Seen.Place(theme.Pillar(), plan.ToWall(side) - half);
        Seen.Place(theme.Pillar(), plan.ToWall(side) + half);
    }

    private void AddStretch(Vector3 from, Vector3 to, float yaw, bool isLow, int layer = Layers.Wall)
    {
        var (middle, length) = ((from + to) / 2, Vector3.Distance(from, to));
        Seen.Place(theme.Wall(length, isLow), middle, yaw);
        AddObstacle("Wall", layer, middle, Upright(length, Theme.WallThickness), yaw);
    }

    private void AddDoorPosts(Door door, bool isLow)
    {
        if (!isLow)
        {
            Seen.Place(theme.Doorway(Door.Width), door.Position, door.Side.Yaw);
            return;
        }

        var toPost = door.Side.Along * (Door.Width / 2 + 0.3f);
        Seen.Place(theme.Pillar(low: true), door.Position - toPost);
        Seen.Place(theme.Pillar(low: true), door.Position + toPost);
    }

    /// <summary>The way to an earlier room, and what blocks its far end while this room is closed.</summary>
    private void AddPassage(Door door)
    {
        var side = door.Side;
        AddBox(_room.borderColliders, "Border", Layers.Wall, door.FarEnd, Upright(Door.Width, BarrierDepth), side.Yaw);
        if (door.IsWater)
        {
            AddCanal(door);
            return;
        }

        // Outwards can point against an axis, so it is made positive: (-1, 0, 0) and a length of 4
        // give 4 along X.
        var size = side.Along * Door.Width + Vector3.Abs(side.Outwards) * door.PassageLength;
        AddFloor(plan.Description.Floor, (door.Position + door.FarEnd) / 2, size, edgeShade: 0);

        // Half the opening plus half a wall, so the inner face is flush with the opening: a width
        // of 2 and walls of 0.4 put the middle at 1.2 and the face at 1.
        var toWall = side.Along * (Door.Width + Theme.WallThickness) / 2;
        // The room's wall is centred on the door's position, so half a thickness at either end
        // keeps the passage walls from running into the walls of the rooms.
        var inset = side.Outwards * Theme.WallThickness / 2;
        AddStretch(door.Position + inset - toWall, door.FarEnd - inset - toWall, side.Yaw + 90, isLow: true);
        AddStretch(door.Position + inset + toWall, door.FarEnd - inset + toWall, side.Yaw + 90, isLow: true);
    }

    /// <summary>Water for a ferry, where the world's ground is not water itself.</summary>
    private void AddCanal(Door door)
    {
        if (theme == Themes.Marsh) return;

        var size = door.Side.Along * (Door.Width + 2) + Vector3.Abs(door.Side.Outwards) * door.PassageLength;
        _room.dynamicObjects.AddChild("Canal", (door.Position + door.FarEnd) / 2 + Vector3.Up * CanalLevel)
            .Add(new FloorRenderer { Tiles = Themes.Marsh.GroundPattern, Size = new(size.X, size.Z) });
    }

    /// <summary>A boss is kept behind a proper gate, and so is what he guards.</summary>
    private bool IsGate(Door door) =>
        door.LeadsOn && (door.Other.Description.Boss ?? plan.Description.Boss) is not null;

    private void AddBarrier(Door door)
    {
        var place = Seen.Place(SceneObject.Template($"Way to {door.Other.Name}"), door.Position, door.Side.Yaw);
        var barrier = place.Add(new RoomBarrier { room = rooms[door.Other] });
        if (!IsGate(door))
        {
            barrier.onCleared.Wire(place.Adopt(theme.Barrier(Door.Width)), fence => fence.SetActive(false));
            return;
        }

        var gate = place.Adopt(theme.Gate(Door.Width));
        // RoomDoor turns the wings through their hinges, so no Animator is left to move them as
        // well.
        gate.Remove(gate.Require<Animator>());
        foreach (var (name, angle) in new[] { ("Left", -90), ("Right", 90) })
        {
            // The hinge is an object of its own, since the build-up hides and moves the wing.
            var wing = gate.FindChild(name)!;
            // Takes the wing's place before the wing moves to the hinge's origin, so the wing
            // stays where it was and swings with the hinge.
            var hinge = gate.AddChild("Hinge", wing.Transform.LocalPosition);
            hinge.Place(wing, default);
            var swing = hinge.Add(new RoomDoor { openRotAngles = new(0, angle, 0), rotSpeed = 220 });
            barrier.onCleared.Wire(swing, opening => opening.OpenDoor());
        }
    }

    private void AddProp(string key, Spot spot)
    {
        Seen.Place(Props.Create(key), spot.Position, spot.Turn);
        // The box takes the same turn as the prop, so a footprint longer one way still lies under
        // it.
        if (Props.Blocks(key)) AddObstacle(key, Layers.Prop, spot.Position, Props.FootprintOf(key), spot.Turn);
    }

    /// <summary>
    /// Walls and blocking props also get a navigation obstacle; floors and borders go straight to
    /// AddBox and have none.
    /// </summary>
    private void AddObstacle(string name, int layer, Vector3 place, Bounds box, float yaw) =>
        AddBox(_room.floorCollides, name, layer, place, box, yaw).Add(new NavMeshObstacleGenerateByCollider());
}
