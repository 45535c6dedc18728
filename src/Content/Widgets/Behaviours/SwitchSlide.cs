namespace Grimhold.Content;

/// <summary>Slides the knob of a switch to the side that its toggle says, in real time.</summary>
public sealed class SwitchSlide : SceneComponent
{
    private const float Seconds = 0.12f;

    /// <summary>Units from the middle to either side.</summary>
    private const float Reach = 44;

    [Authored] public Toggle Toggle = null!;
    [Authored] public Rect Knob = null!;
    [Authored] public Image Filling = null!;

    /// <summary>0 is off and 1 is on. Null when it has just been shown: the knob then jumps into place.</summary>
    private float? _side;

    protected override void OnEnabled() => _side = null;

    protected override void OnLateUpdate()
    {
        var goal = Toggle.IsOn ? 1 : 0;
        if (_side == goal) return;

        var side = Mathf.MoveTowards(_side ?? goal, goal, Time.RealDelta / Seconds);
        _side = side;
        Knob.Position = new Vector2(float.Lerp(-Reach, Reach, Ease.InOutQuad.At(side)), 0);
        Filling.Alpha = side;
    }
}
