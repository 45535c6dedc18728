using Grimhold.Engine.Wayfinding;

namespace Grimhold.Engine;

/// <summary>Keeps the surface in step with the scene's floors, obstacles and agents, once a frame.</summary>
internal static class NavWorld
{
    /// <summary>Floor farther than this from its world's root is left out, in metres: cells cost memory.</summary>
    private const float Reach = 250;

    /// <summary>What was moved along with a rebuild needs one frame to be seen at rest.</summary>
    private const int FramesToSettle = 2;

    private static readonly List<NavSurface> Owners = [];
    private static readonly List<NavAgent> Agents = [];
    private static readonly List<SurfacePart> Changed = new(capacity: 1024);
    private static readonly List<SurfacePart> Laid = new(capacity: 1024);
    private static readonly List<(Transform Quarry, ChaseTarget Target)> Targets = [];
    private static int _framesToWait;

    public static NavSurface? Owner => Owners.Count > 0 ? Owners[^1] : null;

    /// <summary>Null until the owner's first frame.</summary>
    public static Surface? Surface { get; private set; }

    public static bool IsReady => Surface is not null && _framesToWait == 0;

    public static void Add(NavSurface owner)
    {
        Owners.Add(owner);
        Replace(null);
        Rebuild();
    }

    public static void Remove(NavSurface owner)
    {
        var wasInCharge = Owner == owner;
        Owners.Remove(owner);
        if (wasInCharge) Replace(null);
    }

    public static void Add(NavAgent agent)
    {
        Agents.Add(agent);
        agent.Enter(Surface);
    }

    public static void Remove(NavAgent agent)
    {
        Agents.Remove(agent);
        agent.Enter(null);
    }

    public static void Queue(SurfacePart part) => Changed.Add(part);

    public static void Rebuild() => _framesToWait = FramesToSettle;

    /// <summary>The one target that all chasers of a quarry share. It lasts as long as the quarry.</summary>
    public static ChaseTarget TargetFor(Transform quarry)
    {
        foreach (var known in Targets)
        {
            if (known.Quarry == quarry) return known.Target;
        }

        Targets.Add((quarry, Surface!.AddTarget(quarry.Position)));
        return Targets[^1].Target;
    }

    public static void Update(float seconds)
    {
        Physics.Sync();
        var hasNewParts = TakeInChanges();
        if (Owner is not { } owner) return;

        if (Surface is null || hasNewParts) MakeRoom(owner);
        FollowQuarries();
        foreach (var agent in Agents) agent.BeforeStep();
        Surface!.Step(seconds);
        foreach (var agent in Agents) agent.AfterStep(seconds);
        if (_framesToWait > 0) _framesToWait--;
    }

    public static void Reset()
    {
        Owners.Clear();
        Agents.Clear();
        Changed.Clear();
        Laid.Clear();
        Replace(null);
    }

    /// <summary>Removes parts that have gone and adds those at rest. Returns whether any was added.</summary>
    private static bool TakeInChanges()
    {
        var hasLaid = false;
        var waiting = 0;
        for (var i = 0; i < Changed.Count; i++)
        {
            var part = Changed[i];
            var isResting = part.CheckRest();
            if (part.IsLaid && (isResting || part.HasLeft))
            {
                part.Lift(Surface);
                Laid.Remove(part);
            }

            if (!isResting) Changed[waiting++] = part;
            if (!isResting || !part.CanBeLaid) continue;

            part.Lay(Surface);
            Laid.Add(part);
            hasLaid = true;
        }

        Changed.RemoveRange(waiting, Changed.Count - waiting);
        return hasLaid;
    }

    /// <summary>
    /// Makes a larger surface if there is floor beyond this one. Rooms that are still closed count too.
    /// </summary>
    private static void MakeRoom(NavSurface owner)
    {
        var center = owner.Transform.Position.ToGround();
        var limit = Area.Around(center, new Vector2(Reach));
        Area? floors = null;
        foreach (var part in Laid)
        {
            if (part is FloorPart floor) floors = floors?.Union(floor.Area) ?? floor.Area;
        }

        if (Surface is not null && (floors is null || Surface.Area.Contains(floors.Value.Within(limit)))) return;

        var area = floors ?? Area.Around(center, Vector2.One);
        if (Physics.BoundsOf(owner.Object, Layers.Mask(Layers.Floor), includeInactive: true) is { } planned)
        {
            area = area.Union(Area.Under(planned));
        }

        Replace(new Surface(area.Within(limit).InWholeMetres(), MathF.Max(owner.AgentRadius, CellGrid.CellSize)));
    }

    private static void Replace(Surface? surface)
    {
        Surface = surface;
        Targets.Clear();
        if (surface is not null)
        {
            foreach (var part in Laid) part.AddTo(surface);
            surface.Step(0);
        }

        foreach (var agent in Agents) agent.Enter(surface);
    }

    private static void FollowQuarries()
    {
        for (var i = Targets.Count - 1; i >= 0; i--)
        {
            var (quarry, target) = Targets[i];
            if (quarry.IsAlive())
            {
                target.Position = quarry.Position;
                continue;
            }

            Surface!.Remove(target);
            Targets.RemoveAt(i);
        }
    }
}
