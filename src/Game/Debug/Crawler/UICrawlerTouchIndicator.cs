/*
 * Show copies the template onto the canvas at the pressed pixel, and the copy then looks after
 * itself: it starts at 0.4 of its size, grows to full size, fades its image out and destroys its
 * own object. The caller keeps no reference to it. If the template cannot be found, nothing is
 * drawn and no error is raised.
 */
namespace Corvane.Utility.UICrawler;

/// <summary>Marks the place of one of the crawler's presses: it grows, fades and is gone.</summary>
public sealed class UICrawlerTouchIndicator : SceneComponent
{
    public const string TemplateKey = "UICrawlerTouchIndicator";

    private const float Duration = 0.2f;

    [Authored] public Image image = null!;

    internal static void Show(SceneObject canvas, Vector2 pixel)
    {
        if (Assets.TryGet<SceneObject>(TemplateKey, out var template))
            template.Copy(canvas).Transform.Position = new Vector3(pixel, 0);
    }

    protected override void OnStarted()
    {
        Transform.LocalScale = new Vector3(0.4f);
        new Sequence()
            .Append(Transform.TweenScale(1, Duration).SetEase(Ease.OutSine))
            .Append(image.TweenAlpha(0, Duration).SetEase(Ease.InSine))
            .InRealTime().AsTransition().OnComplete(Object.Destroy);
    }
}
