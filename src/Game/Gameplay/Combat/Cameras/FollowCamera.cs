namespace Grimhold.Gameplay;

/// <summary>The view that trails the hero, from the angle and distance that his room asks for.</summary>
public sealed class FollowCamera : SceneService<FollowCamera>
{
    /// <summary>Its initial view. Later it holds the view at which each transition began.</summary>
    [Authored] public FollowCameraSettings followCameraSettings = new();

    private ViewPoint _viewPoint = null!;
    private float transitionTime = 1;

    public Camera camera => Camera.Main!;

    public FollowCameraSettings currFollowCameraSettings { get; private set; } = null!;

    /// <summary>The angle from which it looks now, in degrees.</summary>
    public Vector3 targetFollowOffset { get; private set; }

    public float targetDist { get; private set; }

    public bool isInTransition => transitionTime < 1;

    private FollowCameraSettings lastFollowCameraSettings => followCameraSettings;

    /// <summary>A transition always starts from the camera's current view, even during another one.</summary>
    public void SetFollowCameraSettings(FollowCameraSettings roomFollowCameraSettings)
    {
        lastFollowCameraSettings.angle = targetFollowOffset;
        lastFollowCameraSettings.SetDistance(targetDist);
        currFollowCameraSettings = roomFollowCameraSettings;
        transitionTime = 0;
    }

    /// <summary>Holds angle and distance as they are.</summary>
    public void SetLastFollowCameraSettings() => SetFollowCameraSettings(lastFollowCameraSettings);

    public void SetActiveFollower(bool value) => _viewPoint.Enabled = value;

    /// <summary>Jumps to the hero, for when he has been put somewhere else.</summary>
    public void Snap() => _viewPoint.Snap();

    protected override void OnWake()
    {
        base.OnWake();
        _viewPoint = Require<ViewPoint>();
        currFollowCameraSettings = followCameraSettings;
        (targetFollowOffset, targetDist) = (followCameraSettings.angle, followCameraSettings.Distance);
    }

    protected override void OnUpdate()
    {
        if (isInTransition) Approach(lastFollowCameraSettings, currFollowCameraSettings);
        _viewPoint.FollowOffset = Quaternion.Euler(targetFollowOffset).Rotate(-Vector3.Forward) * targetDist;
    }

    private void Approach(FollowCameraSettings from, FollowCameraSettings to)
    {
        transitionTime = to.changeTime > 0 ? MathF.Min(transitionTime + Time.Delta / to.changeTime, 1) : 1;
        var share = Mathf.Clamp01(to.changeCurve.Evaluate(transitionTime));
        targetFollowOffset = Vector3.Lerp(from.angle, to.angle, share);
        targetDist = float.Lerp(from.Distance, to.Distance, share);
    }
}
