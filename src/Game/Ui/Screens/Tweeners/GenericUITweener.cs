namespace Grimhold.Ui;

/// <summary>Moves one element once, or lets it pulse for ever, in real time.</summary>
public sealed class GenericUITweener : Element
{
    [Authored] internal UITransitionType _transitionType;
    [Authored] internal UITransitionTriggerType _transitionTriggerType;

    /// <summary>In seconds.</summary>
    [Authored] internal float _initialDelay, _transitionDuration = 0.5f;

    [Authored] internal Ease _easeType = Ease.OutQuad;

    /// <summary>The anchored position or the scale at which it begins; zero keeps the present one.</summary>
    [Authored] internal Vector3 _startFrom;

    /// <summary>The anchored position at which a move ends.</summary>
    [Authored] internal Vector3 _moveTo;

    /// <summary>A pulse also fades <see cref="_canvasGroup"/> from <see cref="_fadeTarget"/> to opaque.</summary>
    [Authored] internal bool _hasFade;

    [Authored] internal Group? _canvasGroup;
    [Authored] internal float _fadeTarget;

    private Sequence? _sequence;

    public enum UITransitionType
    {
        Move,
        Scale,
        Fade,
    }

    public enum UITransitionTriggerType
    {
        OnSignal,
        OnEnable,
        OnPublicCall,
    }

    private bool HasStart => _startFrom.LengthSquared() >= 1e-10f;

    public void TriggerStateTransition() => StartOn(UITransitionTriggerType.OnPublicCall);

    protected override void OnEnabled() => StartOn(UITransitionTriggerType.OnEnable);

    protected override void OnDisabled()
    {
        // A pulse has no end, and starts anew with the next showing.
        if ((_transitionType, _transitionTriggerType) is (UITransitionType.Scale, UITransitionTriggerType.OnEnable))
            _sequence?.Stop();
    }

    private void StartOn(UITransitionTriggerType trigger)
    {
        if (trigger != _transitionTriggerType || _transitionType == UITransitionType.Fade) return;

        _sequence?.Finish();
        _sequence = new Sequence().InRealTime().EndWith(this);
        if (_transitionType == UITransitionType.Move) Move();
        else Pulse();
    }

    private void Move()
    {
        if (HasStart) Rect.Position = _startFrom.AsVector2();
        Add(Rect.TweenPosition(_moveTo.AsVector2(), _transitionDuration));
    }

    private void Pulse()
    {
        if (HasStart)
        {
            Transform.LocalScale = _startFrom;
            _canvasGroup?.Alpha = _fadeTarget;
        }

        _sequence!.Loop(mode: LoopMode.ToAndFro);
        Add(Transform.TweenScale(1, _transitionDuration));
        if (_hasFade && _canvasGroup is not null) Add(_canvasGroup.TweenAlpha(1, _transitionDuration));
    }

    private void Add(Tween tween) => _sequence!.Insert(_initialDelay, tween.SetEase(_easeType));
}
