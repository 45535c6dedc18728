/*
 * Fades one image, stretched over its parent, in and out. Init must come first, because it creates
 * the image that Show and Hide animate. Both go through FadeTo and share one tween, so the later
 * call takes over.
 */
namespace Corvane.UIFramework;

/// <summary>Dims all that lies behind a popup, and swallows the presses aimed at it.</summary>
public sealed class PopupBackgroundBlocker : SceneComponent, IPointerDownHandler
{
    private const float FadeDuration = 0.3f;
    private const float HideDelay = 0.1f;

    private Image _image = null!;
    private Tween? _anim;

    public event Action? OnBackgroundBlockerClick;

    public void Init(SceneObject parent, Color color)
    {
        _image = Object.Add(new Image { Color = color });
        parent.Adopt(Object).Rect.Stretch();
    }

    public void Show(Color color)
    {
        _image.Color = color.WithAlpha(0);
        Object.SetActive(true);
        FadeTo(color.A);
    }

    public void Hide(Action? onComplete) => FadeTo(0).SetDelay(HideDelay).OnComplete(() =>
    {
        // Runs after the 0.1 s delay and 0.3 s fade; until then the object stays active.
        Object.SetActive(false);
        onComplete?.Invoke();
    });

    public void OnPointerDown(PointerEvent pointer) => OnBackgroundBlockerClick?.Invoke();

    private Tween FadeTo(float alpha)
    {
        _anim?.Stop();
        return _anim = _image.TweenAlpha(alpha, FadeDuration).InRealTime().AsTransition();
    }
}
