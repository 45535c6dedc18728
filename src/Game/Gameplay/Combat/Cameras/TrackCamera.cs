namespace Grimhold.Gameplay;

/// <summary>A short flight of the camera. Meanwhile the hero stands still and nothing can hurt him.</summary>
public sealed class TrackCamera : SceneComponent
{
    private const float LingerSeconds = 1.25f;
    private const float WayBackSeconds = 1;

    /// <summary>The child that holds its view point.</summary>
    [Authored] public SceneObject cameraObj = null!;

    [Authored] public TrackCartMover cartMover = null!;

    public static bool isTracking { get; private set; }

    public void ActivateCamera()
    {
        SetTracking(true);
        cameraObj.SetActive(true);
    }

    public void ActivateTrack() => cartMover.Activate();

    public void Deactivate()
    {
        StopRoutines();
        Run(Return());
    }

    protected override void OnWake() => cameraObj.SetActive(false);

    protected override void OnGone() => isTracking = false;

    private IEnumerator<Wait> Return()
    {
        yield return Wait.Seconds(LingerSeconds);
        cameraObj.SetActive(false);
        yield return Wait.Seconds(WayBackSeconds);
        SetTracking(false);
    }

    private void SetTracking(bool state)
    {
        isTracking = state;
        PlayerHealth.instance.ToggleReviveLoot(state, this);
    }
}
