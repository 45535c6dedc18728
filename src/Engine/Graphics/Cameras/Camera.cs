namespace Grimhold.Engine;

/// <summary>Follows the live <see cref="ViewPoint"/>; without one it stays where it is put.</summary>
public sealed class Camera : SceneComponent
{
    /// <summary>A long lens from far away: bodies keep their proportions, and a room fills a tall window.</summary>
    public const float UsualFieldOfView = 36;

    /// <summary>In a narrower window the field of view widens, so that nothing is lost at the sides.</summary>
    private const float NarrowestAspect = 9f / 16;

    private static readonly Latest<Camera> All = new();

    /// <summary>Vertical field of view in degrees.</summary>
    [Authored] public float FieldOfView = UsualFieldOfView;

    /// <summary>Metres to the nearest thing that is drawn.</summary>
    [Authored] public float NearPlane = 1;

    /// <summary>Metres to the farthest thing that is drawn.</summary>
    [Authored] public float FarPlane = 120;

    private ViewPoint? _followed;
    private (Vector3 Position, Quaternion Rotation, float FieldOfView) _blendStart;
    private float _blendLength;
    private float _blendLeft;
    private Tremor _tremor;

    /// <summary>The camera through which the world is drawn. It dies with its scene: ask for it each time.</summary>
    public static Camera? Main => All.Current;

    public float Aspect => Screen.Width / (float)Screen.Height;

    /// <summary>It is on its way from one view point to another.</summary>
    public bool IsBlending => _blendLeft > 0;

    public View View
    {
        get
        {
            var slope = MathF.Tan(FieldOfView / 2 * Mathf.Deg2Rad) * MathF.Max(1, NarrowestAspect / Aspect);
            var opening = 2 * MathF.Atan(slope) * Mathf.Rad2Deg;
            var position = Transform.Position + Transform.Rotation.Rotate(_tremor.Offset);
            return new View(position, Transform.Rotation, opening, Screen.Size, NearPlane, FarPlane);
        }
    }

    /// <summary>Pixels from the lower left, and the depth in metres, which is negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point) => View.WorldToScreen(point);

    /// <summary>The point that lies this many metres deep behind a pixel.</summary>
    public Vector3 ScreenToWorld(Vector2 pixel, float depth) => View.ScreenToWorld(pixel, depth);

    public Ray ScreenRay(Vector2 pixel)
    {
        var view = View;
        return new Ray(view.Position, view.ScreenToWorld(pixel, 1) - view.Position);
    }

    /// <summary>Places it above and in front of a point, looking down at it.</summary>
    /// <param name="pitch">Degrees against the floor.</param>
    public void LookDownAt(Vector3 point, float pitch, float distance)
    {
        var rotation = Quaternion.Euler(pitch, 0, 0);
        Transform.SetPose(point - rotation.Rotate(Vector3.Forward) * distance, rotation);
    }

    /// <summary>Shakes the picture. Shakes do not add up: the stronger one holds.</summary>
    /// <param name="strength">Metres at the first jolt.</param>
    public void Shake(float strength, float seconds) => _tremor.Begin(strength, seconds);

    protected override void OnEnabled() => All.Add(this);

    protected override void OnDisabled() => All.Remove(this);

    /// <summary>Moves in real time, since a screen that pauses the game may turn the camera to something.</summary>
    internal void Step(float delta)
    {
        _tremor.Step(delta);

        var live = ViewPoint.Live;
        if (live != _followed) BeginBlend(live);
        if (live is null) return;

        live.Track(delta);
        _blendLeft = MathF.Max(0, _blendLeft - delta);

        var share = IsBlending ? 1 - _blendLeft / _blendLength : 1;
        share *= share * (3 - 2 * share);

        Transform.SetPose(
            Vector3.Lerp(_blendStart.Position, live.Transform.Position, share),
            Quaternion.Slerp(_blendStart.Rotation, live.Transform.Rotation, share));
        FieldOfView = float.Lerp(_blendStart.FieldOfView, live.FieldOfView, share);
    }

    /// <summary>
    /// Leaving a view point takes as long as blending to it. The first view point is reached by a cut.
    /// </summary>
    private void BeginBlend(ViewPoint? next)
    {
        _blendLeft = _blendLength = (_followed, next) switch
        {
            (null, _) or (_, null) => 0,
            ({ IsActiveAndEnabled: false }, _) => _followed.BlendTime,
            _ => next.BlendTime,
        };

        _blendStart = (Transform.Position, Transform.Rotation, FieldOfView);
        _followed = next;
        next?.Snap();
    }
}
