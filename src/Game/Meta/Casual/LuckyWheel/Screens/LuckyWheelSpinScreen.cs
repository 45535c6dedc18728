/*
 * Shows the regular and the premium wheel and swaps them as flows start and end. Opening builds
 * both from the properties and places them without a slide. The start of a flow brings forward the
 * wheel that matches the way of paying, and its end returns to the one that the player's remaining
 * spins call for. UpdateViews does the swap, and holds back a spin of the front wheel through
 * IsTransitioning until its slide is over.
 */
using Meta.LuckyWheel;
using R3;
using static Grimhold.Meta.LuckyWheelSignals;

namespace Grimhold.Meta;

public interface ILuckyWheelSpinScreen : IScreen
{
    /// <summary>What a tutorial would point at.</summary>
    Rect TutorialElement { get; }
}

public sealed class LuckyWheelSpinScreenProperties(
    List<LuckyWheelSegmentConfig> regularSegments, List<LuckyWheelSegmentConfig> premiumSegments) : ScreenPropertiesBase
{
    public readonly List<LuckyWheelSegmentConfig> RegularSegments = regularSegments;
    public readonly List<LuckyWheelSegmentConfig> PremiumSegments = premiumSegments;
}

/// <summary>The two wheels, of which one stands in front. It cannot be closed during a flow.</summary>
public sealed class LuckyWheelSpinScreen : UIScreen<LuckyWheelSpinScreenProperties>, ILuckyWheelSpinScreen
{
    /// <summary>Seconds for which the two slides of a swap overlap.</summary>
    private const float SwapOverlap = 0.2f;

    [Authored] public Button[] closeButtons = [];

    /// <summary>The regular wheel is built in the front position, the premium one in the back position.</summary>
    [Authored] public LuckyWheelView wheelRegular = null!, wheelPremium = null!;

    /// <summary>Shown only while that wheel is in front.</summary>
    [Authored] public SceneObject[] regularViews = [], premiumViews = [];

    [Authored] public Rect tutorialElement = null!;

    /// <summary>Pops up a little after the rest.</summary>
    [Authored] public Transform? missOutComponent;

    [Authored] public float missOutDelay = 1;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly LuckyWheelManager _manager = null!;
    [Inject] private readonly ZKAdsManager _adsManager = null!;

    private LuckyWheelType _activeWheelType;
    private Vector2 _wheelActivePos, _wheelInactivePos;
    private IDisposable? _signals;

    public Rect TutorialElement => tutorialElement;

    /// <summary>
    /// Notes both authored positions before a slide can move the wheels, as later swaps measure
    /// from them.
    /// </summary>
    protected override void OnCreated()
    {
        (_wheelActivePos, _wheelInactivePos) = (wheelRegular.Rect.Position, wheelPremium.Rect.Position);
        foreach (var button in closeButtons) button.OnClick.Add(UI_Close);
    }

    /// <summary>
    /// Meant to run once for an instance: SetUp adds to the segments already there, and _signals
    /// holds one set of subscriptions until the screen is destroyed.
    /// </summary>
    protected override void OnOpening()
    {
        _signals = Disposable.Combine(
            _signalBus.Subscribe<LuckyWheelStartFlowSignal>(OnFlowStarted),
            _signalBus.Subscribe<LuckyWheelEndFlowSignal>(OnFlowEnded));

        missOutComponent?.LocalScale = Vector3.Zero;
        missOutComponent?.TweenScale(1, 0.3f).SetDelay(missOutDelay).SetEase(Ease.OutBack).InRealTime();
        wheelRegular.SetUp(Properties.RegularSegments, LuckyWheelType.Regular);
        wheelPremium.SetUp(Properties.PremiumSegments, LuckyWheelType.Premium);
        UpdateViews(GetActiveWheelType(), animated: false);
    }

    protected override void OnDestroyed() => _signals?.Dispose();

    /// <summary>A VIP has no video spins: once his free ones are gone, only the premium wheel is left.</summary>
    private LuckyWheelType GetActiveWheelType() =>
        _adsManager.IsVip && !_manager.IsVipSpinAvailable && !_manager.IsFreeSpinAvailable
            ? LuckyWheelType.Premium
            : LuckyWheelType.Regular;

    private void OnFlowStarted(LuckyWheelStartFlowSignal signal)
    {
        foreach (var button in closeButtons) button.Interactable = false;
        UpdateViews(LuckyWheelManager.GetWheelTypeForSpin(signal.SpinType), animated: true);
    }

    private void OnFlowEnded()
    {
        foreach (var button in closeButtons) button.Interactable = true;
        // After a paid spin on the premium wheel, a player who is not a VIP is taken back to the
        // regular one. If the right wheel is already in front, no slide starts.
        if (GetActiveWheelType() != _activeWheelType) UpdateViews(GetActiveWheelType(), animated: true);
    }

    private void UpdateViews(LuckyWheelType frontType, bool animated)
    {
        _activeWheelType = frontType;
        var isRegular = frontType == LuckyWheelType.Regular;
        foreach (var view in regularViews) view.SetActive(isRegular);
        foreach (var view in premiumViews) view.SetActive(!isRegular);

        var (front, back) = isRegular ? (wheelRegular, wheelPremium) : (wheelPremium, wheelRegular);
        // Slides left from an interrupted swap would pull the wheels against the new ones.
        Tween.Stop(front.Rect);
        Tween.Stop(back.Rect);
        // Set before the slide begins, so that a spin asked for meanwhile waits in LuckyWheelView.
        front.IsTransitioning = animated;
        if (!animated)
        {
            (front.Rect.Position, back.Rect.Position) = (_wheelActivePos, _wheelInactivePos);
            return;
        }

        // The time is the share of the full way that the front wheel still has to go: 1 second
        // from the back position, 0.5 from halfway, 0 when it is already in front. The back wheel
        // leaves first and the front one follows 0.2 seconds before that ends, so a full swap has
        // a delay of 0.8 and lasts 1.8 seconds.
        var seconds = Vector2.Distance(front.Rect.Position, _wheelActivePos)
            / Vector2.Distance(_wheelInactivePos, _wheelActivePos);
        back.Rect.TweenPosition(_wheelInactivePos, seconds).SetEase(Ease.InBack).InRealTime();
        front.Rect.TweenPosition(_wheelActivePos, seconds).SetDelay(MathF.Max(seconds - SwapOverlap, 0))
            .SetEase(Ease.OutBack).InRealTime().OnComplete(() => front.IsTransitioning = false);
    }
}
