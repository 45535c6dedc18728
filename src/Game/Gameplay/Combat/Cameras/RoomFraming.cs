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

    /// <summary>From the centre to either side of the screen, in the same unit.</summary>
    private const float HalfWidth = 0.18f;

    /// <summary>How far from the hero the centre of the screen may lie, in the same unit.</summary>
    private static readonly Bounds Leash = new(new(-0.108f, 0, -0.135f), new(0.108f, 0, 0.16f));

    [Authored] public ViewPoint View = null!;
    [Authored] public RoomChecker Hero = null!;

    private Room? _room;
    private World? _world;
    private List<LootDropArea> _zones = [];
    private bool _hasFramed;

    /// <summary>
    /// The camera's distance that shows a zone to a hero who stands so many metres further west or east.
    /// </summary>
    public static float DistanceFor(float span) => (span + ZoneMargin) / (Leash.Max.X + HalfWidth);

    protected override void OnUpdate()
    {
        if (Hero.currentRoom.IfAlive() is not { } room) return;
        if (room != _room) Enter(room);

        // In a passage or on a ferry the hero belongs to a room that he is not in yet.
        var hero = Hero.Transform.Position.Flat();
        var shift = room.area.Contains(hero) ? ShiftIn(room.area, hero) : LookAhead / 2;

        View.AimOffset = _hasFramed ? Vector3.Lerp(shift, View.AimOffset, MathF.Exp(-Time.Delta / Easing)) : shift;

        // While the world loads the hero is still being positioned, and the first frame must not begin with a pan.
        _hasFramed = GameController.instance.loaded;
    }

    /// <summary>Limits that contradict each other are met halfway, which centres a small room.</summary>
    private static float Fit(float value, float min, float max, float halfway = 0.5f) =>
        min > max ? float.Lerp(max, min, halfway) : Math.Clamp(value, min, max);

    private void Enter(Room room)
    {
        _room = room;
        var world = room.FindAbove<World>();
        if (world != _world) (_world, _zones) = (world, world?.FindAllBelow<LootDropArea>(includeInactive: true) ?? []);
    }

    private Vector3 ShiftIn(Bounds area, Vector3 hero)
    {
        var distance = FollowCamera.instance.targetDist;
        var (min, max) = (area.Min - Shown.Min * distance, area.Max - Shown.Max * distance);
        var aim = hero + LookAhead;
        var x = FitZones(Fit(aim.X, min.X, max.X), area, Shown.Max.X * distance - ZoneMargin);
        var shift = new Vector3(x, 0, Fit(aim.Z, min.Z, max.Z, SpareAbove)) - hero;
        return Vector3.Clamp(shift, Leash.Min * distance, Leash.Max * distance);
    }

    /// <summary>Moves the centre of the view to within some metres of each unpaid zone of the room.</summary>
    private float FitZones(float x, Bounds area, float reach)
    {
        var (west, east) = (float.MaxValue, float.MinValue);
        foreach (var zone in _zones)
        {
            if (zone.isComplete || !zone.Object.IsActive) continue;

            var place = zone.Transform.Position.Flat();
            if (area.Contains(place)) (west, east) = (MathF.Min(west, place.X), MathF.Max(east, place.X));
        }

        return west > east ? x : Fit(x, east - reach, west + reach);
    }
}
