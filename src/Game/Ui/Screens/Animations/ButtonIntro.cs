namespace Grimhold.Ui;

/// <summary>
/// Introduces a new button, in real time: it appears large over a dimmed game, flies to its place on the heads-up
/// display, and a hand points at it. It plays whenever its object is shown; hiding the object ends and resets it.
/// </summary>
public sealed class ButtonIntro : SceneComponent
{
    private const float DimSeconds = 0.5f;
    private const float DimAlpha = 0.85f;

    /// <summary>The button that is introduced.</summary>
    [Authored] public Rect uiElement = null!;

    /// <summary>Where it flies, unless it is the base, leagues or profile button, which find their places.</summary>
    [Authored] public Rect? targetElement;

    /// <summary>
    /// Seconds before it appears, in which the game can still be used. Without them, and in a game that is paused,
    /// presses are held from the start.
    /// </summary>
    [Authored] public float leadIn = 1;

    [Authored] public Effect? _particleSystem;
    [Authored] public Vector3 initialScale = new(4);
    [Authored] public float initialAlpha;

    /// <summary>Its scale in the middle of the window.</summary>
    [Authored] public Vector3 targetScale = Vector3.One;

    /// <summary>
    /// Its scale at its final position. The drink selector returns to the scale that it was built with.
    /// </summary>
    [Authored] public Vector3 endScale = Vector3.One;

    [Authored] public float scaleDuration = 0.5f;

    /// <summary>Seconds by which the effect comes before the button has settled.</summary>
    [Authored] public float particleBeforeEnd = 0.2f;

    /// <summary>Seconds for which it rests in the middle.</summary>
    [Authored] public float delayBetweenAnimations = 1;

    [Authored] public float moveDuration = 0.5f;
    [Authored] public Group tutorialBg = null!;

    /// <summary>Takes all presses beside the button, from its appearance on.</summary>
    [Authored] public Image blocker = null!;

    [Authored] public Button button = null!;
    [Authored] public Image buttonImage = null!;
    [Authored] public SceneObject tutorialHand = null!;

    /// <summary>From the button's place to the hand, in pixels.</summary>
    [Authored] public Vector3 handOffset = new(37, -37, 0);

    /// <summary>With none of these three and no target it is the profile button.</summary>
    [Authored] public bool isBaseButton;

    [Authored] public bool isDrinkSelector;
    [Authored] public bool isLeaguesButton;

    private Group _canvasGroup = null!;
    private Sequence? _sequence;

    /// <summary>Where it has landed.</summary>
    private Rect? _place;

    private static CanvasMain Hud => UI.Legacy.UIManager.canvasMain;

    private bool StaysOnItsPanel => isDrinkSelector && !isLeaguesButton;

    protected override void OnWake()
    {
        _canvasGroup = uiElement.Object.GetOrAdd<Group>();
        if (isDrinkSelector) endScale = uiElement.Transform.LocalScale;
        Rewind();
    }

    protected override void OnEnabled()
    {
        button.Interactable = buttonImage.CatchesInput = false;
        blocker.CatchesInput = leadIn <= 0 || Time.IsPaused;
        Run(Introduce());
    }

    // The window may be resized before the player has pressed it.
    protected override void OnLateUpdate()
    {
        if (_place.IfAlive() is not { } place) return;

        uiElement.Transform.Position = place.Transform.Position;
        PointAt(place.Transform.Position);
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        _sequence?.Stop();
        _place = null;
        _particleSystem?.Stop();
        uiElement.Transform.LocalPosition = Vector3.Zero;
        Rewind();
    }

    private void Rewind()
    {
        uiElement.Transform.LocalScale = initialScale;
        (_canvasGroup.Alpha, tutorialBg.Alpha) = (initialAlpha, 0);
        tutorialHand.SetActive(false);
    }

    private IEnumerator<Wait> Introduce()
    {
        // Even without a lead-in this takes a frame, in which a screen can still name the button's place.
        yield return Wait.RealSeconds(leadIn);
        blocker.CatchesInput = true;

        var place = isLeaguesButton ? Hud.LeaguesButton
            : isBaseButton ? UI.Legacy.UIManager.BaseButtonRect
            : isDrinkSelector ? targetElement
            : targetElement ?? Hud.ProfileButton;
        if (isLeaguesButton && place is not null)
        {
            // It has a position only after the column has made space for it.
            place.Object.GetOrAdd<Group>().Alpha = 0;
            place.Object.SetActive(true);
            yield return Wait.NextFrame();
        }

        var destination = (place ?? uiElement).Transform.Position;
        PointAt(destination);
        _sequence = FlyTo(destination).OnComplete(() =>
        {
            _place = place;
            tutorialHand.SetActive(true);
            if (isLeaguesButton) place?.Get<Group>()?.Alpha = 1;
            button.Interactable = buttonImage.CatchesInput = true;
        });
    }

    private void PointAt(Vector3 position)
    {
        if (!StaysOnItsPanel) tutorialHand.Transform.Position = position + handOffset;
    }

    private Sequence FlyTo(Vector3 destination)
    {
        var element = uiElement.Transform;
        var flight = new Sequence().InRealTime().AsTransition().EndWith(Object)
            .Append(tutorialBg.TweenAlpha(DimAlpha, DimSeconds).SetEase(Ease.InOutSine))
            .Append(element.TweenScale(targetScale, scaleDuration).SetEase(Ease.OutBack))
            .Join(_canvasGroup.TweenAlpha(1, scaleDuration).SetEase(Ease.OutBack))
            .Insert(DimSeconds + scaleDuration - particleBeforeEnd, () => _particleSystem?.Play())
            .Interval(delayBetweenAnimations)
            .Append(element.TweenPosition(destination, moveDuration).SetEase(Ease.InBack))
            .Join(element.TweenScale(endScale, moveDuration).SetEase(Ease.InBack));
        if (isDrinkSelector) flight.Join(tutorialBg.TweenAlpha(0, moveDuration));
        return flight.Interval(0.2f);
    }
}
