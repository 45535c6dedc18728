namespace UI;

/// <summary>Sweeps a light across a button, in real time.</summary>
public sealed class ButtonMaskedFlasher : SceneComponent, ITransitionable
{
    /// <summary>The button.</summary>
    [Authored] internal Rect _rect = null!;

    /// <summary>The light, below a mask.</summary>
    [Authored] internal Transform? _flash;

    /// <summary>Pops in just before the light comes.</summary>
    [Authored] internal Transform? _multiplier;

    /// <summary>Seconds for one sweep.</summary>
    [Authored] internal float _flashDuration = 0.25f;

    [Authored] internal bool _overwriteStartPos;

    /// <summary>Units from the middle at which the light starts, if it is not to start left of the button.</summary>
    [Authored] internal float _startPos = 500;

    [Authored] internal bool _looping;

    /// <summary>Seconds of rest after each sweep of a loop.</summary>
    [Authored] internal float _loopIntervals = 1;

    private Sequence? _seq;

    private float StartX => _overwriteStartPos ? _startPos : -0.8f * _rect.Width;

    public void PlayFlash()
    {
        if (_flash is null) return;

        _seq?.Finish();
        _flash.Object.SetActive(true);
        ResetFlash();

        _seq = new Sequence().InRealTime().EndWith(_flash.Object).Interval(0.25f);
        if (_multiplier is not null) _seq.Append(_multiplier.TweenScale(1, 0.15f).SetEase(Ease.OutBack));
        _seq.Interval(0.1f).Append(_flash.TweenLocalX(-StartX, _flashDuration).SetEase(Ease.Linear));
        if (_looping) _seq.Interval(_loopIntervals).Loop();
    }

    public void StopFlash()
    {
        ResetFlash();
        _seq?.Finish();
    }

    public void ResetFlash()
    {
        if (_flash is null) return;

        _flash.LocalPosition = new Vector3(StartX, 0, 0);
        _multiplier?.LocalScale = Vector3.Zero;
    }

    public TransitionCallbackStruct StartTransitions(bool isIntro = false) => default;

    public void OnTransitionFinished() => PlayFlash();

    protected override void OnDisabled() => StopFlash();
}
