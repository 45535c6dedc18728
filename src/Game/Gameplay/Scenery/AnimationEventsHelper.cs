namespace Grimhold.Gameplay;

/// <summary>Marks a moment of a motion with a jolt of the camera, an effect and a knock.</summary>
public sealed class AnimationEventsHelper : SceneComponent
{
    /// <summary>Hidden at first, and restarted by each event.</summary>
    [Authored] public SceneObject _vfxObject = null!;

    /// <summary>Without it an event only knocks.</summary>
    [Authored] public CameraImpulse? _cmImpulseSource;

    /// <summary>The effect stays behind where it was set off.</summary>
    [Authored] public bool _useWorldSpace;

    [Authored] public bool _hasHapticsFb;

    private Vector3 _localPosition;

    public void OnAnimEventTriggered()
    {
        if (_cmImpulseSource is not null)
        {
            _cmImpulseSource.Generate();
            if (_useWorldSpace) LeaveBehind();
            _vfxObject.Restart();
            if (_useWorldSpace) return;
        }

        if (_hasHapticsFb) Haptics.Light();
    }

    protected override void OnWake()
    {
        _localPosition = _vfxObject.Transform.LocalPosition;
        _vfxObject.SetActive(false);
    }

    private void LeaveBehind()
    {
        _vfxObject.SetParent(null);
        _vfxObject.Transform.Position = Transform.ToWorld(_localPosition);
    }
}
