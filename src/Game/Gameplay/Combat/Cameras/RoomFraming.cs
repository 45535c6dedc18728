namespace Grimhold.Gameplay;

/// <summary>Shifts the view that trails the hero towards the inside of his room, where the fight is.</summary>
public sealed class RoomFraming : SceneComponent
{
    /// <summary>Seconds in which the view covers two thirds of a shift.</summary>
    private const float Easing = 0.4f;

    /// <summary>Metres by which the middle of a zone stays inside the free floor, so that all of it is seen.</summary>
    private const float ZoneMargin = 1.3f;

    /// <summary>The hero stands a little below the centre of the screen, since the worlds lead upwards.</summary>
    private static readonly Vector3 LookAhead = new(0, 0, 2);

    /// <summary>
    /// The floor around the centre of the screen that the heads-up display leaves free, per metre of the camera's
    /// distance.
    /// </summary>
    private static readonly Bounds Shown = new(new(-0.165f, 0, -0.25f), new(0.165f, 0, 0.195f));

    /// <summary>The share of the height that a small room leaves free which lies beyond its north wall.</summary>
    private const float SpareAbove = 0.25f;

    /// <summary>
    /// From the centre to either side of the screen, and to the display above. The room behind a zone may lie beyond.
    /// </summary>
    private static readonly Vector3 ToEdge = new(0.18f, 0, 0.27f);

    /// <summary>How far from the hero the centre of the screen may lie, in the same unit.</summary>
    private static readonly Bounds Leash = new(new(-0.108f, 0, -0.135f), new(0.108f, 0, 0.16f));

    [Authored] public ViewPoint View = null!;
    [Authored] public RoomChecker Hero = null!;

    private readonly List<Vector3> _openGoals = new(capacity: 16);
    private Room? _room;
    private World? _world;
    private SceneComponent[] _goals = [];
    private bool _hasFramed;

    /// <summary>The camera's distance that shows a zone to a hero who stands so many metres away from it.</summary>
    public static float DistanceFor(Vector3 way)
    {
        var across = (MathF.Abs(way.X) + ZoneMargin) / (Leash.Max.X + ToEdge.X);
        var along = way.Z > 0
            ? (way.Z + ZoneMargin) / (Leash.Max.Z + ToEdge.Z)
            : (ZoneMargin - way.Z) / -(Leash.Min.Z + Shown.Min.Z);
        return MathF.Max(across, along);
    }

    /// <summary>What a player pays and presses on his way through a world, done or not.</summary>
    public static SceneComponent[] GoalsOf(SceneObject world) =>
    [
        .. world.FindAllBelow<LootDropArea>(includeInactive: true),
        .. world.FindAllBelow<GuideMark>(includeInactive: true).Where(mark => mark.Button is not null),
    ];

    /// <summary>From the hero to the centre of the view.</summary>
    /// <param name="area">The room that he is in.</param>
    /// <param name="goals">What he has still to pay or to press there.</param>
    /// <param name="distance">The camera's, in metres.</param>
    public static Vector3 ShiftFor(Vector3 hero, Bounds area, List<Vector3> goals, float distance)
    {
        var aim = Fit(hero + LookAhead, area.Min - Shown.Min * distance, area.Max - Shown.Max * distance, SpareAbove);
        if (goals.Count > 0)
        {
            var box = new Bounds(goals[0], goals[0]);
            foreach (var goal in goals) box = box.Encapsulating(goal);

            box = box.GrownBy(ZoneMargin);
            aim = Fit(aim, box.Max - (Shown.Max with { Z = ToEdge.Z }) * distance, box.Min - Shown.Min * distance);
        }

        return Vector3.Clamp(aim - hero, Leash.Min * distance, Leash.Max * distance);
    }

    protected override void OnUpdate()
    {
        if (Hero.currentRoom.IfAlive() is not { } room) return;
        if (room != _room) Enter(room);

        // In a passage or on a ferry the hero belongs to a room that he is not in yet.
        var hero = Hero.Transform.Position.Flat();
        ListOpenGoals(room.area);
        var shift = room.area.Contains(hero)
            ? ShiftFor(hero, room.area, _openGoals, FollowCamera.instance.targetDist)
            : LookAhead / 2;

        View.AimOffset = _hasFramed ? Vector3.Lerp(shift, View.AimOffset, MathF.Exp(-Time.Delta / Easing)) : shift;

        // While the world loads the hero is still being positioned, and the first frame must not begin with a pan.
        _hasFramed = GameController.instance.loaded;
    }

    /// <summary>Limits that contradict each other are met halfway, which centres a small room.</summary>
    /// <param name="above">The share of the spare height that goes to the north.</param>
    private static Vector3 Fit(Vector3 aim, Vector3 min, Vector3 max, float above = 0.5f)
    {
        return new(FitOne(aim.X, min.X, max.X, 0.5f), 0, FitOne(aim.Z, min.Z, max.Z, above));

        static float FitOne(float value, float min, float max, float halfway) =>
            min > max ? float.Lerp(max, min, halfway) : Math.Clamp(value, min, max);
    }

    private void Enter(Room room)
    {
        _room = room;
        var world = room.FindAbove<World>();
        if (world != _world) (_world, _goals) = (world, world is null ? [] : GoalsOf(world.Object));
    }

    private void ListOpenGoals(Bounds area)
    {
        _openGoals.Clear();
        foreach (var goal in _goals)
        {
            var place = goal.Transform.Position.Flat();
            if (IsOpen(goal) && area.Contains(place)) _openGoals.Add(place);
        }
    }

    private static bool IsOpen(SceneComponent goal) => goal.Object.IsActive && goal switch
    {
        LootDropArea zone => !zone.isComplete,
        GuideMark { Button: { } button } => button.isActive,
        _ => false,
    };
}
