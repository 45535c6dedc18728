namespace Grimhold.Gameplay;

/// <summary>Shifts the view that trails the hero towards the inside of his room, where the fight is.</summary>
public sealed class RoomFraming : SceneComponent
{
    /// <summary>Seconds in which the view makes up two thirds of a shift.</summary>
    private const float Easing = 0.35f;

    /// <summary>He stands a little below the middle of the picture, since the worlds lead upwards.</summary>
    private static readonly Vector3 LookAhead = new(0, 0, 2);

    /// <summary>Metres from the middle of the picture to the walls, with little of the outside in view.</summary>
    private static readonly Bounds Shown = new(new(-4.4f, 0, -6), new(4.4f, 0, 4.5f));

    /// <summary>How far from him the middle of the picture may lie, so that he keeps clear of its edges.</summary>
    private static readonly Bounds Leash = new(new(-2.8f, 0, -2), new(2.8f, 0, 3.5f));

    [Authored] public ViewPoint View = null!;
    [Authored] public RoomChecker Hero = null!;

    private bool _hasFramed;

    protected override void OnUpdate()
    {
        if (Hero.currentRoom.IfAlive() is not { } room) return;

        var hero = Hero.Transform.Position;
        var aim = hero + LookAhead;
        var (min, max) = (room.area.Min - Shown.Min, room.area.Max - Shown.Max);
        var shift = Leash.ClosestPoint(new Vector3(Fit(aim.X, min.X, max.X), 0, Fit(aim.Z, min.Z, max.Z)) - hero);

        View.AimOffset = _hasFramed ? Vector3.Lerp(shift, View.AimOffset, MathF.Exp(-Time.Delta / Easing)) : shift;
        _hasFramed = true;
    }

    /// <summary>A room that is smaller than the picture is centred.</summary>
    private static float Fit(float value, float min, float max) =>
        min > max ? (min + max) / 2 : Math.Clamp(value, min, max);
}
