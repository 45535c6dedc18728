/*
 * Builds the animations with which the raid's introduction appears and disappears. Opening first
 * puts the elements into their unseen state and then lays overlapping tweens on one timeline,
 * which ends after 0.95 seconds with the dotted decor. Closing hides the elements at once and
 * wipes only the background away, ending after 0.35 seconds.
 */
namespace Grimhold.Base;

/// <summary>The background wipes in, the two opponents bounce onto it, and the badge lands between them.</summary>
public sealed class BaseInvasionStartTransition : TweenedTransition
{
    private static readonly Color Unseen = Color.White.WithAlpha(0);

    [Authored] public Group _playerProfile_1 = null!, _playerProfile_2 = null!, _infoText = null!;
    [Authored] public Image _dottedDecor = null!, _vS = null!;

    /// <summary>Shown with the wipe, and when the badge has landed.</summary>
    [Authored] public SceneObject _VfxPrep = null!, _VfxFinal = null!;

    /// <summary>Its fill is the wipe.</summary>
    [Authored] public Image _bg = null!;

    protected override Tween Opening(Transform target)
    {
        // The sequence reaches each element only later, so the starting values are set right away.
        // Without them, the look left by the last opening would show until then.
        ShowElements(true);
        (_bg.Fill, _infoText.Alpha, _dottedDecor.Color, _vS.Color) = (0, 0, Unseen, Unseen);

        // The first number is the start in seconds. The badge starts at 0.55 and takes 0.25, so
        // the final effect at 0.8 meets its landing; change these together.
        var opening = new Sequence()
            .Insert(0.15f, _bg.TweenFill(1, 0.5f))
            .Insert(0.15f, () => _VfxPrep.SetActive(true))
            .Insert(0.55f, Scale(_vS.Transform, 1.8f, 1, 0.25f, Ease.OutBack))
            .Insert(0.55f, _vS.TweenColor(Color.White, 0.25f))
            .Insert(0.8f, () => _VfxFinal.SetActive(true))
            .Insert(0.6f, Scale(_dottedDecor.Transform, 0, 1, 0.35f, Ease.OutBounce))
            .Insert(0.6f, _dottedDecor.TweenAlpha(1, 0.25f))
            .Insert(0.65f, _infoText.TweenAlpha(0.5f, 0.25f).SetEase(Ease.OutBack));
        BounceIn(_playerProfile_1, at: 0.3f);
        BounceIn(_playerProfile_2, at: 0.4f);
        return opening;

        void BounceIn(Group profile, float at)
        {
            profile.Alpha = 0;
            opening.Insert(at, Scale(profile.Transform, 1.5f, 1, 0.25f, Ease.OutBounce))
                .Insert(at, profile.TweenAlpha(1, 0.15f).SetEase(Ease.OutBounce));
        }
    }

    protected override Tween Closing(Transform target)
    {
        ShowElements(false);
        return new Sequence().Insert(0.1f, _bg.TweenFill(0, 0.25f));
    }

    private void ShowElements(bool isShown)
    {
        // Both effects go off even when opening, as the timeline switches them on at their own
        // moments.
        _VfxPrep.SetActive(false);
        _VfxFinal.SetActive(false);
        foreach (var element in (Element[])[_playerProfile_1, _playerProfile_2, _infoText, _dottedDecor, _vS])
            element.Object.SetActive(isShown);
    }
}
