namespace Grimhold.Content;

/// <summary>The ground that a world stands on, and what grows and lies about between its rooms.</summary>
internal static class Surroundings
{
    /// <summary>How far the ground reaches beyond the rooms, in metres: further than any camera sees.</summary>
    private const float GroundMargin = 60;

    /// <summary>Each square of this size holds at most one prop.</summary>
    private const float Spacing = 3.2f;

    private const float FarthestProp = 11;
    private const float WallClearance = 1.7f;

    /// <summary>A tree on the viewer's side of a room needs more distance, or it would hide the hero.</summary>
    private const float SouthClearance = 1.4f;

    public static SceneObject Build(WorldPlan plan, int seed)
    {
        var all = plan.Rooms.Select(room => room.Area).Aggregate((a, b) => a.Encapsulating(b));
        var outside = SceneObject.Template("Surroundings");
        var ground = all.GrownBy(GroundMargin).Size;
        outside.Place(plan.Theme.Ground(new(ground.X, ground.Z)), all.Center);

        var rng = new Rng(seed);
        var keptFree = KeptFree(plan).ToList();
        var field = all.GrownBy(FarthestProp);
        for (var x = field.Min.X; x < field.Max.X; x += Spacing)
        {
            for (var z = field.Min.Z; z < field.Max.Z; z += Spacing)
            {
                var place = new Vector3(x + rng.Spread(Spacing / 3), 0, z + rng.Spread(Spacing / 3));
                var distance = keptFree.Min(area => Vector3.Distance(area.ClosestPoint(place), place));
                if (distance == 0 || !rng.Chance(0.6f * (1 - distance / FarthestProp))) continue;

                outside.Place(Props.Create(rng.Pick(plan.Theme.OutdoorProps)), place, rng.Spread(100));
            }
        }

        return outside;
    }

    private static IEnumerable<Bounds> KeptFree(WorldPlan plan)
    {
        foreach (var room in plan.Rooms)
        {
            var area = room.Area.GrownBy(WallClearance);
            yield return area.Encapsulating(area.Min - Vector3.UnitZ * SouthClearance);

            foreach (var door in room.Doors)
            {
                yield return Bounds.Around(room.Center + (door.Position + door.FarEnd) / 2, Door.Width + WallClearance);
            }
        }
    }
}
