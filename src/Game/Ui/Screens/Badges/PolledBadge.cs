namespace Grimhold.Ui;

/// <summary>A badge that asks twice a second, in real time, whether something waits behind its button.</summary>
public abstract class PolledBadge : SceneComponent
{
    private const float CheckSeconds = 0.5f;

    /// <summary>Hidden at first.</summary>
    [Authored] public SceneObject notificationImage = null!;

    /// <summary>The folding column in which this object stands, if any.</summary>
    [Authored] public UINotificLayout? notifLayout;

    private float _timeBeforeNextCheck;

    protected virtual bool MayShow => true;

    protected abstract bool HasNews();

    protected override void OnEnabled() => _timeBeforeNextCheck = 0;

    protected override void OnUpdate()
    {
        _timeBeforeNextCheck -= Time.RealDelta;
        if (_timeBeforeNextCheck > 0) return;

        var hasNews = HasNews();
        notificationImage.SetActive(hasNews && MayShow);
        notifLayout?.RefreshNotifyPosition(hasNews, Object.Rect);
        _timeBeforeNextCheck = CheckSeconds;
    }
}
