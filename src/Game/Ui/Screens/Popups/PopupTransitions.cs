namespace UI.GenericPopup;

/// <summary>Fades the fade panel's image, at the pace that its opener asks for.</summary>
public sealed class FadePopupTransition : TweenedTransition
{
    [Authored] internal FadePanel _fadePanel = null!;
    [Authored] internal Image _bg = null!;

    protected override Tween Opening(Transform target)
    {
        _bg.Alpha = 0;
        return _bg.TweenAlpha(1, _fadePanel.ShowDuration).SetEase(Ease.Linear);
    }

    protected override Tween Closing(Transform target) =>
        _bg.TweenAlpha(0, _fadePanel.HideDuration).SetEase(Ease.Linear);
}

/// <summary>Springs up, and before it shrinks gives the pressed button a moment to come back.</summary>
public sealed class OneButtonPopupTransition : TweenedTransition
{
    private const float Duration = 0.25f;
    private const float CloseDelay = 0.1f;

    protected override Tween Opening(Transform target) => Scale(target, 0, 1, Duration, Ease.OutBack);

    protected override Tween Closing(Transform target) =>
        Scale(target, 1, 0, Duration, Ease.InQuad).SetDelay(CloseDelay);
}

/// <summary>Takes no time: the busy indicator must be there at once.</summary>
public sealed class LoadingPopupTransition : TweenedTransition
{
    protected override Tween? Opening(Transform target) => null;

    protected override Tween? Closing(Transform target) => null;
}
