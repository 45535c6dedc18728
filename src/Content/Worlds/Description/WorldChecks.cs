/*
 * Checks a laid out world and yields a text of what was expected wherever a rule is broken.
 * FaultsOf judges the world and its objects first, then each room by its shape and doors, its play
 * values and its furnishing, where boxes on the floor are tested for overlap in the room's own
 * space. These are lazy iterators: nothing is checked until the caller enumerates them, and all
 * rooms and doors must be in place by then.
 */
namespace Grimhold.Content;

/// <summary>Finds what would spoil a world: overlaps, blocked ways, prices nobody can pay.</summary>
internal static class WorldChecks
{
    private const float SmallestRoom = 6;
    private const float ZoneSize = LootPieces.ZoneSize;

    /// <summary>How far things may reach into each other or into a wall, in metres.</summary>
    private const float Tolerance = 0.1f;

    public static IEnumerable<(RoomPlan? Room, string Expected)> FaultsOf(WorldPlan world)
    {
        // The count is tested first, so that an empty world never reaches Rooms[0]; its fault
        // carries a null room.
        if (world.Rooms.Count == 0 || !world.Rooms[0].Description.Fixtures.ContainsKey(Fixture.Respawn))
            yield return (world.Rooms.FirstOrDefault(), "a first room with a respawn pad");
        if (world.IsStory && !HasExit(world)) yield return (null, "a room with an exit");
        if (world.Description is not { EnemyHealth: > 0, LootFactor: > 0 })
            yield return (null, "enemyHealth and lootFactor above 0");
        foreach (var expected in Objects(world)) yield return (null, expected);

        foreach (var room in world.Rooms)
        {
            var faults = Layout(world, room).Concat(Play(world, room)).Concat(Furnishing(world.Theme, room));
            foreach (var expected in faults) yield return (room, expected);
        }
    }

    private static bool HasExit(WorldPlan world) => world.Objects.OfType<ExitDescription>().Any()
        || world.Rooms.Exists(room => room.Description.Fixtures.ContainsKey(Fixture.Exit));

    private static IEnumerable<string> Objects(WorldPlan world)
    {
        // Starts with the room names, since an id must differ from those too. Objects without an
        // id are exempt.
        var names = world.Rooms.Select(room => room.Name).ToHashSet();
        foreach (var thing in world.Objects)
        {
            if (thing.Id != "" && !names.Add(thing.Id)) yield return $"an id of its own for {thing}";
            // A wire such as "gate.open bell.start" uses both characters as separators.
            if (thing.Id.AsSpan().ContainsAny(' ', '.')) yield return $"no space or dot in the id of {thing}";
            // In the world's own list, a thing that needs a spot fails even if it has one: there
            // is no room to count it from.
            if (thing.NeedsSpot && (thing.At.Count == 0 || world.Description.Objects.Contains(thing)))
                yield return $"a spot in a room for {thing}";
        }
    }

    private static IEnumerable<string> Layout(WorldPlan world, RoomPlan room)
    {
        if (MathF.Min(room.Size.X, room.Size.Z) < SmallestRoom) yield return $"at least {SmallestRoom} m each way";

        // Stops at the room itself, so each pair is tested once and the later room gets the fault.
        foreach (var other in world.Rooms.TakeWhile(other => other != room))
        {
            // Neighbours that LayOut sets exactly 2 m apart must pass, so the area grows by only
            // 1.9 m.
            if (other.Area.GrownBy(WorldPlan.Gap - Tolerance).Touches(room.Area))
                yield return $"{WorldPlan.Gap} m of space to \"{other.Name}\"";
        }

        foreach (var door in room.Doors)
        {
            // Along keeps only the part that runs with the wall. A door 3 m from the middle of a
            // 12 m wall has 6 - 3 = 3 m to the corner, and 3.4 / 2 + 1 = 2.7 m are needed; 4 m
            // from the middle would leave too little.
            var toCorner = Vector3.Dot(room.Size / 2 - Vector3.Abs(door.Position), door.Side.Along);
            if (toCorner < Door.Width / 2 + 1) yield return $"the door to \"{door.Other.Name}\" 1 m from the corner";
        }
    }

    private static IEnumerable<string> Play(WorldPlan world, RoomPlan plan)
    {
        var room = plan.Description;
        // A null entrance does not match, so the first room skips this. The ferry must be listed
        // in the room behind the water.
        if (plan.Entrance is { IsWater: true } crossing)
        {
            if (crossing.PassageLength < 2 * FerryDescription.Side) yield return "water of two ferry lengths or more";
            if (room.Objects.OfType<FerryDescription>().Count() != 1) yield return "one ferry across its water";
        }

        if (room.Withheld && room.Price.Count == 0) yield return "a price for the zone that is withheld";
        if (room.AlternatePriceShare is { } share && (share <= 0 || room.Price.Count == 0))
            yield return "a price, and an alternatePriceShare above 0";
        if (room.Price.Count > 0 && plan.Entrance is null) yield return "no price for the first room";

        foreach (var (loot, amount) in room.Price)
        {
            if (amount <= 0 || !world.Description.Loot.Contains(loot))
                yield return $"a price above 0 in the world's own loot, not {amount} {loot}";
        }

        if (room.Enemies.Count > 0 && room.Spawns.Count == 0) yield return "spawns for its enemies";
        if (room.RespawnDelay <= 0 || room.Enemies.Values.Any(count => count <= 0))
            yield return "enemy counts and a respawnDelay above 0";
    }

    private static IEnumerable<string> Furnishing(Theme theme, RoomPlan room)
    {
        foreach (var floor in room.Description.Rugs.Select(rug => rug.Floor).Prepend(room.Description.Floor))
        {
            if (!theme.Floors.ContainsKey(floor))
                yield return $"one of the floors {string.Join(", ", theme.Floors.Keys)}, not \"{floor}\"";
        }

        foreach (var key in room.Description.Props.Keys.Except(Props.Keys)) yield return $"a known prop, not \"{key}\"";

        // Size runs between the middles of the walls, so half a wall's thickness comes off to
        // reach their inner faces.
        var inside = Bounds.FromCenter(default, room.Size).GrownBy(-Theme.WallThickness / 2 + Tolerance);
        // Holds the ways from the start, so things are tested against them, but the ways not
        // against each other or the walls.
        var taken = new List<(string Name, Bounds Area)>(Ways(room));
        foreach (var (name, area) in Things(room))
        {
            var (min, max) = (area.Min, area.Max);
            if (min.X < inside.Min.X || min.Z < inside.Min.Z || max.X > inside.Max.X || max.Z > inside.Max.Z)
                yield return $"{name} inside the walls";

            foreach (var other in taken.Where(other => Overlap(area, other.Area)))
                yield return $"{name} clear of {other.Name}";
            // Added only after the comparison, or the thing would overlap itself. A clashing pair
            // is reported once, under the later thing.
            taken.Add((name, area));
        }
    }

    /// <summary>The floor in front of the doors, with the zones on it.</summary>
    private static IEnumerable<(string, Bounds)> Ways(RoomPlan room) =>
        from door in room.Doors
        let hasZone = door.LeadsOn && door.Other.Entrance?.Other == room && door.Other.Description.Price.Count > 0
        let far = hasZone ? door.ZonePlace - door.Side.Outwards * ZoneSize / 2 : door.Position - door.Side.Outwards * 2
        let across = door.Side.Along * Door.Width / 2
        let way = Bounds.Around(door.Position - across, 0).Encapsulating(far + across)
        select ($"the way to \"{door.Other.Name}\"", way);

    private static IEnumerable<(string, Bounds)> Things(RoomPlan plan)
    {
        var room = plan.Description;
        if (room.Boss is not null) yield return ("the boss", Bounds.Around(plan.BossPlace, 2));

        foreach (var spot in room.Spawns) yield return At(spot, "the spawn", Bounds.Around(default, 0.8f));
        foreach (var (fixture, spots) in room.Fixtures)
        {
            foreach (var spot in spots) yield return At(spot, $"the {fixture}", SpaceFor(fixture));
        }

        foreach (var thing in room.Objects)
        {
            foreach (var (spot, space) in thing.Spaces) yield return At(spot, thing.ToString(), space);
        }

        // Unknown keys must drop out before Blocks and FootprintOf are asked about them;
        // Furnishing reports them. Props that do not block are not tested for space.
        foreach (var (key, spots) in room.Props.Where(prop => Props.Keys.Contains(prop.Key) && Props.Blocks(prop.Key)))
        {
            foreach (var spot in spots) yield return At(spot, $"the {key}", Props.FootprintOf(key));
        }
    }

    /// <summary>
    /// The boxes are unturned, with -z towards the viewer: the bench takes 2.8 m in front and 0.5 m
    /// behind. A new Fixture needs a case here, or a room that has one throws.
    /// </summary>
    private static Bounds SpaceFor(Fixture fixture) => fixture switch
    {
        Fixture.Respawn => Bounds.Around(default, 1.1f),
        Fixture.Exit => ExitDescription.Space,
        Fixture.WeaponBench => new Bounds(new(-1.3f, 0, -2.8f), new(1.3f, 0, 0.5f)),
        _ => throw new ArgumentOutOfRangeException(nameof(fixture)),
    };

    /// <summary>
    /// Turns first and moves second; the other way round would swing the box about the room's
    /// middle. A bench at 5,2 turned by 90 degrees faces west and covers x from 2.2 to 5.5 and z
    /// from 0.7 to 3.3.
    /// </summary>
    private static (string, Bounds) At(Spot spot, string name, Bounds own) =>
        ($"{name} at {spot}", own.Transformed(
            Matrix4x4.CreateRotationY(spot.Turn * Mathf.Deg2Rad) * Matrix4x4.CreateTranslation(spot.Position)));

    /// <summary>
    /// The difference is the size of the shared box, negative on an axis where the two lie apart.
    /// It must exceed 0.1 m on both floor axes, so things may touch; height is ignored.
    /// </summary>
    private static bool Overlap(Bounds a, Bounds b) =>
        Vector3.Min(a.Max, b.Max) - Vector3.Max(a.Min, b.Min) is { X: > Tolerance, Z: > Tolerance };
}
