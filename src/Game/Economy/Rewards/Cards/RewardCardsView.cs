/*
 * Runs a popup through one cycle: dealing, claimable, clearing away, closed. OnOpening creates the
 * cards hidden and starts the sequence from Reveal, whose completion calls OnRevealed and sets
 * CanClaim. Until then Claim ignores taps; afterwards it plays Hide, which closes the view when it
 * ends. OnClosed destroys the cards and raises the event in the properties. The methods share
 * _cards, whose order sets the timing of each card, and _sequence, which holds the latest
 * animation so that Claim and OnClosed can stop it.
 */
namespace Grimhold.Economy;

public interface IRewardCardsView : IScreen;

/// <summary>The rewards to deal, one card each.</summary>
public sealed class RewardCardsViewProperties(List<(RewardData main, RewardData[]? bundled)> rewards, bool showDimmer)
    : ScreenPropertiesBase
{
    /// <summary>Raised once, when the view has closed.</summary>
    public new ObservableEvent OnClosed = new();

    public List<(RewardData main, RewardData[]? bundled)> Rewards => rewards;

    public bool ShowDimmer => showDimmer;
}

/// <summary>
/// Deals a card for each reward onto a glowing band, and clears them away at a tap. The game waits meanwhile.
/// </summary>
public sealed class RewardCardsView : UIScreen<RewardCardsViewProperties>, IRewardCardsView
{
    private const float DimmerAlpha = 0.93f;
    private const float LeadIn = 0.15f;
    private const float DealInterval = 0.15f;
    private const float DealSeconds = 0.35f;
    private const float DealtFromScale = 3;
    private const float FlashDelay = 0.25f;
    private const float HideInterval = 0.025f;

    /// <summary>The band behind the cards, which unfolds from its middle.</summary>
    [Authored] public Transform? _cardsBg;

    [Authored] public Image? _cardsGlowImage;
    [Authored] public Button _claimButton = null!;

    /// <summary>Covers the window: a tap anywhere claims.</summary>
    [Authored] public Button _bgButton = null!;

    [Authored] public Image? _dimmer;
    [Authored] public CardSpread _cardParent = null!;
    [Authored] public SceneObject? _claimInfo;
    [Authored] public SceneObject? _newParticle;

    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    private readonly List<RewardCard> _cards = [];

    /// <summary>The dealing or the clearing away, while one is under way.</summary>
    private Sequence? _sequence;

    public override ScreenType ScreenType => ScreenType.Popup;

    public override bool ShowBackground => false;

    public IReadOnlyList<RewardCard> Cards => _cards;

    /// <summary>All cards lie in their places, and a tap will claim them.</summary>
    public bool CanClaim { get; private set; }

    protected override void OnCreated()
    {
        _claimButton.OnClick.Add(Claim);
        _bgButton.OnClick.Add(Claim);
    }

    protected override void OnStarted() => _newParticle?.SetActive(true);

    protected override void OnOpening()
    {
        _claimInfo?.SetActive(false);
        _claimButton.Transform.LocalScale = Vector3.Zero;
        _cardsBg?.LocalScale = new Vector3(1, 0, 1);
        _cardsGlowImage?.Alpha = 0;
        // Cleared even when ShowDimmer is false, since Reveal then leaves the dimmer alone and it
        // must stay invisible.
        _dimmer?.Alpha = 0;

        foreach (var (main, bundled) in Properties.Rewards) Log.Guard(() => AddCard(main, bundled), this);
        _cardParent.Arrange(_cards);
        _sequence = Reveal().OnComplete(OnRevealed);
    }

    protected override void OnClosed()
    {
        // Stops an animation still under way, whose later callbacks would otherwise reach cards
        // destroyed below.
        _sequence?.Stop();
        CanClaim = false;
        foreach (var card in _cards) card.Object.Destroy();
        _cards.Clear();
        Properties.OnClosed.SafeInvoke();
    }

    private void AddCard(RewardData reward, RewardData[]? bundled)
    {
        var rewardable = _rewardableContainer.GetByIdentifier(reward.RewardIdentifier);
        if (rewardable?.GetRewardCard() is not { } template)
        {
            Log.Error($"No reward card for {reward.GetCombinedId()}!");
            return;
        }

        var card = template.Copy(_cardParent.Object, active: false);
        card.Transform.LocalScale = new Vector3(DealtFromScale);
        card.CanvasGroup.Alpha = 0;
        // The count is read before this card is added, so the first card passes 0 and a skipped
        // reward leaves no gap in the pitches.
        card.RevealPitch = SoundScale.PitchOf(_cards.Count);
        // Listed before InitializeCard, so that a card whose setup throws is still destroyed in
        // OnClosed.
        _cards.Add(card);
        card.InitializeCard(reward, rewardable, bundled);
    }

    private Sequence Reveal()
    {
        var reveal = NewSequence();
        if (Properties.ShowDimmer && _dimmer is not null) reveal.Insert(0, _dimmer.TweenAlpha(DimmerAlpha, 0.2f));
        if (_cardsBg is not null) reveal.Insert(LeadIn, _cardsBg.TweenScaleY(1, 0.25f).SetEase(Ease.OutBack));
        if (_cardsGlowImage is not null) reveal.Insert(LeadIn, _cardsGlowImage.TweenAlpha(1, 0.15f));

        foreach (var (index, card) in _cards.Index())
        {
            // Three cards start at 0.15, 0.30 and 0.45 seconds, each before the previous one has
            // landed; OnRevealed follows once the last lands at 0.80.
            var start = LeadIn + DealInterval * index;
            reveal.Insert(start, () => Deal(card))
                .Insert(start, card.Transform.TweenScale(1, DealSeconds).SetEase(Ease.OutQuint))
                .Insert(start, card.CanvasGroup.TweenAlpha(1, DealSeconds).SetEase(Ease.OutQuint))
                .Insert(start + DealSeconds, () => card.OnRevealCompleted(FlashDelay));
        }

        return reveal;
    }

    private static void Deal(RewardCard card)
    {
        card.Object.SetActive(true);
        card.OnRevealStarted();
    }

    private void OnRevealed()
    {
        // A scene load finishes the sequence without running its callbacks.
        foreach (var card in _cards) card.Object.SetActive(true);

        // Set before the button has grown in, so a tap on the background can already claim during
        // those 0.25 seconds.
        CanClaim = true;
        _claimInfo?.SetActive(true);
        _claimButton.Object.SetActive(true);
        _sequence = NewSequence().Append(_claimButton.Transform.TweenScale(1, 0.25f).SetEase(Ease.OutBack));
    }

    private void Claim()
    {
        // Both buttons lead here; the flag drops taps during the dealing and a second tap during
        // the clearing away.
        if (!CanClaim) return;

        CanClaim = false;
        _claimInfo?.SetActive(false);
        Sound.Play(SoundKeys.Reward);
        foreach (var card in _cards) card.PlayClaimParticle();

        // The claim button may still be growing, and that tween would work against the shrinking
        // one in Hide.
        _sequence?.Stop();
        _sequence = Hide().OnComplete(UI_Close);
    }

    private Sequence Hide()
    {
        var hide = NewSequence().Insert(0, _claimButton.Transform.TweenScale(0, 0.1f).SetEase(Ease.InQuad));
        foreach (var (index, card) in _cards.Index())
        {
            // The lead of 0.15 seconds lets the button shrink first; the fifth card then starts at
            // 0.25 and is gone at 0.50.
            var start = LeadIn + HideInterval * index;
            hide.Insert(start, card.Transform.TweenScale(0, 0.25f).SetEase(Ease.InBack))
                .Insert(start, card.CanvasGroup.TweenAlpha(0, 0.15f));
        }

        // Append starts each tween after everything before it has ended, so glow, band and dimmer
        // go one after another behind the last card, adding up to 0.65 seconds.
        if (_cardsGlowImage is not null) hide.Append(_cardsGlowImage.TweenAlpha(0, 0.15f));
        if (_cardsBg is not null) hide.Append(_cardsBg.TweenScaleY(0, 0.2f));
        if (Properties.ShowDimmer && _dimmer is not null) hide.Append(_dimmer.TweenAlpha(0, 0.3f));
        return hide;
    }

    /// <summary>The view outlives scenes, so a scene load must finish its animation and not stop it halfway.</summary>
    private Sequence NewSequence() => new Sequence().InRealTime().AsTransition().EndWith(Object);
}
