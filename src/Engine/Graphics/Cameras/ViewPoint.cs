namespace Grimhold.Engine;

/// <summary>
/// A place for the camera: fixed where its object stands, or trailing something. The one activated last is live,
/// and when it goes the one before it returns.
/// </summary>
public sealed class ViewPoint : SceneComponent
{
    private static readonly Latest<ViewPoint> All = new();

    /// <summary>What it trails and looks at; without one it keeps its object's pose.</summary>
    [Authored] public Transform? Follow;

    /// <summary>From the point that it looks at to the camera, in metres along the world's axes.</summary>
    [Authored] public Vector3 FollowOffset = new(0, 21.4f, -13.9f);

    /// <summary>From the followed object to the point that it looks at, in metres along the world's axes.</summary>
    [Authored] public Vector3 AimOffset;

    /// <summary>Seconds in which it makes up two thirds of its lag; 0 follows rigidly.</summary>
    [Authored] public float Damping = 0.12f;

    /// <summary>Something else to look at, wherever the view point is.</summary>
    [Authored] public Transform? LookAt;

    /// <summary>Vertical field of view in degrees.</summary>
    [Authored] public float FieldOfView = Camera.UsualFieldOfView;

    /// <summary>Seconds of real time that the camera takes to come here, and to leave again; 0 cuts.</summary>
    [Authored] public float BlendTime = 1;

    private Vector3? _trailed;

    public static ViewPoint? Live => All.Current;

    /// <summary>The point that it looks at once it has made up its lag.</summary>
    private Vector3 Goal => (Follow?.Position ?? Transform.Position) + AimOffset;

    /// <summary>Drops the lag, for when the followed object has been put somewhere else.</summary>
    public void Snap() => _trailed = null;

    protected override void OnEnabled() => All.Add(this);

    protected override void OnDisabled() => All.Remove(this);

    internal void Track(float delta)
    {
        if (Follow is { Object.IsGone: false })
        {
            var lagLeft = Damping > 0 ? MathF.Exp(-delta / Damping) : 0;

            _trailed = Vector3.Lerp(Goal, _trailed ?? Goal, lagLeft);
            Transform.SetPose(_trailed.Value + FollowOffset, Quaternion.LookAlong(-FollowOffset));
        }

        if (LookAt is { Object.IsGone: false }) Transform.LookAt(LookAt.Position);
    }
}
