namespace Grimhold.Content;

/// <summary>The land that a world stands on: its ground, its weather, and what grows where no room is yet.</summary>
internal sealed class Surroundings(WorldPlan plan, IReadOnlyDictionary<RoomPlan, Room> rooms, int seed)
{
    /// <summary>How far the ground reaches beyond the rooms, in metres: further than any camera sees.</summary>
    private const float GroundMargin = 60;

    private const float FarthestProp = 10;

    /// <summary>A tree on the viewer's side of a room needs more distance, or it would hide the hero.</summary>
    private const float SouthClearance = 1.2f;

    private readonly Rng _rng = new(seed);
    private readonly List<Bounds> _taken = [];
    private readonly SceneObject _outside = SceneObject.Template("Surroundings");
    private readonly Bounds _all = plan.Rooms.Select(room => room.Area).Aggregate((a, b) => a.Encapsulating(b));

    public SceneObject Build()
    {
        var ground = _all.GrownBy(GroundMargin).Size;
        _outside.Place(plan.Theme.Ground(new(ground.X, ground.Z)), _all.Center);

        Scatter(plan.Theme.OutdoorProps, spacing: 2.9f, chance: 0.7f, isTall: true);
        Scatter(plan.Theme.GroundCover, spacing: 2.1f, chance: 0.6f, isTall: false);

        var weather = _outside.AddEffect("Weather", plan.Theme.Weather).Running();
        weather.Object.Add(new OverTheHero());
        return _outside;
    }

    private static bool Holds(Bounds area, Vector3 place) => area.ClosestPoint(place) == place;

    /// <summary>Each square of the spacing holds at most one prop.</summary>
    private void Scatter(IReadOnlyList<string> keys, float spacing, float chance, bool isTall)
    {
        var field = _all.GrownBy(FarthestProp);
        var claims = plan.Rooms.SelectMany(room => AreasOf(room, isTall).Select(area => (room, area))).ToList();
        for (var x = field.Min.X; x < field.Max.X; x += spacing)
        {
            for (var z = field.Min.Z; z < field.Max.Z; z += spacing)
            {
                var place = new Vector3(x + _rng.Spread(spacing / 3), 0, z + _rng.Spread(spacing / 3));
                if (!_rng.Chance(chance) || !IsSeen(place) || HidesLock(place, isTall)) continue;

                // A room's borders are there just as long as it is closed: what stands in its way goes with them.
                var claimants = claims.Where(claim => Holds(claim.area, place)).Select(claim => claim.room);
                if (claimants.FirstOrDefault() is not { } first) Plant(_outside, _rng.Pick(keys), place);
                else if (first.Entrance is not null && claimants.All(room => room == first || room.LiesBehind(first)))
                    Plant(rooms[first].borderColliders, _rng.Pick(keys), place - first.Center);
            }
        }
    }

    /// <summary>The land that a room needs once it stands, with the passages that it brings along.</summary>
    private static IEnumerable<Bounds> AreasOf(RoomPlan room, bool isTall)
    {
        var clearance = isTall ? 1.5f : 0.7f;
        var area = room.Area.GrownBy(clearance);
        yield return isTall ? area.Encapsulating(area.Min - Vector3.UnitZ * SouthClearance) : area;

        foreach (var land in room.Description.Objects.SelectMany(thing => thing.Outskirts))
            yield return Bounds.FromCenter(room.Center + land.Center, land.Size);

        foreach (var door in room.Doors.Where(door => !door.LeadsOn))
        {
            var passage = Bounds.Around(room.Center + door.Position, 0).Encapsulating(room.Center + door.FarEnd);
            yield return passage.GrownBy(Door.Width / 2 + clearance);
        }
    }

    private bool IsSeen(Vector3 place) => plan.Rooms.Exists(room => Holds(room.Area.GrownBy(FarthestProp), place));

    private bool HidesLock(Vector3 place, bool isTall) => plan.Rooms.Exists(room =>
        room.Entrance is { } door && Vector3.Distance(room.Center + door.LockPlace, place) < (isTall ? 3 : 1.5f));

    private void Plant(SceneObject parent, string key, Vector3 place)
    {
        var scale = _rng.Float(0.85f, 1.15f);
        var foot = Bounds.Around(parent.Transform.Position + place, Props.FootprintOf(key).Size.X * scale / 2);
        if (_taken.Exists(other => other.Touches(foot))) return;

        if (Props.Blocks(key)) _taken.Add(foot);
        parent.Place(Props.Create(key), place, _rng.Spread(70)).Transform.LocalScale = new(scale);
    }
}
