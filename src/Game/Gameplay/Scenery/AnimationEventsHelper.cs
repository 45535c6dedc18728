namespace Grimhold.Gameplay;

/// <summary>Reacts to an animation event with a camera shake, an effect and a knocking sound.</summary>
public sealed class AnimationEventsHelper : SceneComponent
{
    /// <summary>Hidden at first, and restarted by each event.</summary>
    [Authored] public SceneObject _vfxObject = null!;

    /// <summary>Without it an event only plays the sound.</summary>
    [Authored] public CameraImpulse? _cmImpulseSource;

    /// <summary>The effect stays behind where it was triggered.</summary>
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
