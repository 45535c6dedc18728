namespace Grimhold.Gameplay;

/// <summary>Turns the camera to a point of interest until it is told to stop.</summary>
public sealed class CameraFocuser : SceneComponent
{
    /// <summary>The child that holds its view point.</summary>
    [Authored] public SceneObject focusVirtualCam = null!;

    private TransformData? _initialLocalTData;

    /// <summary>The one that began last, unless it has stopped.</summary>
    public static CameraFocuser? ActiveFocuser { get; private set; }

    public void BeginFocus()
    {
        focusVirtualCam.SetActive(true);
        ActiveFocuser = this;
    }

    public void StopFocus()
    {
        focusVirtualCam.SetActive(false);
        if (ActiveFocuser == this) ActiveFocuser = null;
    }

    public void ResetOrientation() => _initialLocalTData?.ApplyLocalPR(focusVirtualCam.Transform);

    protected override void OnWake()
    {
        _initialLocalTData = focusVirtualCam.Transform.GetLocalTransformData();
        if (ActiveFocuser != this) StopFocus();
    }

    protected override void OnGone() => StopFocus();
}
