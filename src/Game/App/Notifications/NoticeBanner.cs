namespace Grimhold;

/// <summary>Slides each notice that has fallen due in from the top edge, one after the other.</summary>
public sealed class NoticeBanner : SceneComponent
{
    private const float SlideSeconds = 0.3f;

    /// <summary>How long a notice is shown unless it is tapped away, in seconds of real time.</summary>
    [Authored] public float Duration = 5;

    /// <summary>How far above its place the card starts and ends, in canvas units.</summary>
    [Authored] public float Travel = 360;

    [Authored] public Rect Card = null!;
    [Authored] public Label Title = null!;
    [Authored] public Label Body = null!;

    private Notice? _notice;
    private Vector2 _place;
    private float _age;

    public void Dismiss() => _age = MathF.Max(_age, Duration - SlideSeconds);

    protected override void OnWake() => _place = Card.Position;

    protected override void OnUpdate()
    {
        if (_notice is null && Notices.Shown.Count > 0) Show(Notices.Shown[0]);
        if (_notice is null) return;

        // What is withdrawn is no longer true.
        if (!Notices.IsShown(_notice)) _age = Duration;
        _age += Time.RealDelta;
        var arrived = Math.Clamp(MathF.Min(_age, Duration - _age) / SlideSeconds, 0, 1);
        Card.Position = _place + new Vector2(0, Travel * (1 - Ease.OutQuad.At(arrived)));
        if (_age < Duration) return;

        Notices.Dismiss(_notice);
        _notice = null;
        Card.Object.SetActive(false);
    }

    private void Show(Notice notice)
    {
        (_notice, _age) = (notice, 0);
        Title.SetPlain(notice.Title);
        Body.SetPlain(notice.Body);
        Card.Object.SetActive(true);
    }
}
