namespace Grimhold.Content;

/// <summary>Gives the control on its object feedback: a click, or a refusing shake while it cannot be used.</summary>
public sealed class PressAnswer : Element, IPointerClickHandler
{
    /// <summary>The key of the sound of a click.</summary>
    [Authored] public string Click = SoundKeys.Click;

    private Tween? _shake;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Require<Control>().IsInteractable)
        {
            Sound.Play(Click);
        }
        else if (Group.Allow(Object))
        {
            // Not for a whole screen that is locked while it comes or goes: that is no refusal.
            Sound.Play(SoundKeys.Denied);
            _shake?.Finish();
            _shake = Transform.PunchRotation(new Vector3(0, 0, 4), 0.3f).InRealTime().AsTransition();
        }
    }
}
