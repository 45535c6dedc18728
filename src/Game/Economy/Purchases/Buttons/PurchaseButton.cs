using R3;

namespace Grimhold.Economy;

/// <summary>
/// Takes a payment when it is clicked, grants its rewards and tells how that ended. One purchase runs at a time.
/// Each subclass is one way of paying.
/// </summary>
public abstract class PurchaseButton : Element
{
    [Authored] public Button button = null!;

    /// <summary>Shows the price.</summary>
    [Authored] public Label? buttonTmp;

    /// <summary>Hides the whole object while the player cannot pay.</summary>
    [Authored] public bool disableWhenNotEnough;

    /// <summary>Otherwise the rewards are granted silently.</summary>
    [Authored] public bool showRewardCards = true;

    [Authored] public AnalyticsPlacement analyticsPlacement;

    /// <summary>Keeps the button from writing its own price.</summary>
    [Authored] public bool usingCustomText;

    [Authored] public List<RewardData> rewards = [];

    [Authored] public readonly WiredEvent onPurchaseNotPossible = new();
    [Authored] public readonly WiredEvent onPurchaseAvailable = new();
    [Authored] public readonly WiredEvent onInteractionDisabled = new();
    [Authored] public readonly WiredEvent onInteractionEnabled = new();

    /// <summary>Raised right after <see cref="OnPurchaseComplete"/>.</summary>
    [Authored] public readonly WiredEvent onPurchaseComplete = new();

    [Inject] private readonly RewardManager _rewardManager = null!;

    private IDisposable? _purchaseStateSubHandle;
    private bool _isInteractable = true;

    /// <summary>Raised at every click, also one that is ignored.</summary>
    public event Action? OnBeforePurchaseStart;

    public event Action? OnPurchaseStarted;

    /// <summary>Raised when the price is paid and the rewards are granted.</summary>
    public event Action? OnPurchaseComplete;

    public event Action? OnPurchaseFailed;

    /// <summary>Whether the player can pay now. A click is still accepted when he cannot.</summary>
    public abstract ReadOnlyReactiveProperty<bool> IsPurchasableReactive { get; }

    public abstract PurchaseOption PurchaseOption { get; }

    public bool IsPurchasable => IsPurchasableReactive.CurrentValue;

    public bool IsPurchasing { get; private set; }

    /// <summary>When off, a click reports a failure and takes nothing.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>The value set by the owner. A running purchase locks the button regardless.</summary>
    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            _isInteractable = value;
            ApplyInteractable();
            RaiseInteractionState();
        }
    }

    /// <summary>For the ways of paying that are always possible.</summary>
    protected static ReadOnlyReactiveProperty<bool> AlwaysPurchasable => new ReactiveProperty<bool>(true);

    protected EventContext? EventContext { get; private set; }

    public void Initialize(PurchaseButtonData data)
    {
        _isInteractable = true;
        ApplyInteractable();
        (showRewardCards, disableWhenNotEnough) = (data.ShouldShowRewardCards, data.DisableWhenNotEnough);
        SetAnalyticsPlacement(data.AnalyticsPlacement, data.EventContext);
        OnInitialized(data);
        if (disableWhenNotEnough) Object.SetActive(IsPurchasable);
    }

    public void SetRewards(IEnumerable<RewardData> newRewards) => rewards = [.. newRewards];

    public void SetAnalyticsPlacement(AnalyticsPlacement placement, EventContext? eventContext = null) =>
        (analyticsPlacement, EventContext) = (placement, eventContext);

    /// <summary>Takes effect when the purchasability next changes.</summary>
    public void SetDisableState(bool disable) => disableWhenNotEnough = disable;

    /// <summary>Shows a text in place of the price, until <see cref="ResetCustomText"/>.</summary>
    public void SetText(string text)
    {
        if (buttonTmp is null) return;

        usingCustomText = true;
        buttonTmp.Text = text;
    }

    public void ResetCustomText()
    {
        usingCustomText = false;
        RefreshButtonText();
    }

    /// <summary>What a click does.</summary>
    public void Purchase()
    {
        Log.GuardEach(OnBeforePurchaseStart, this);
        if (!IsPurchasing) PurchaseFlow().Forget();
    }

    /// <summary>Returns true once the price is paid, even if the token was cancelled after that.</summary>
    protected abstract Task<bool> TryPurchase(CancellationToken token);

    protected abstract void RefreshButtonText();

    /// <summary>Takes the part of the data that belongs to this way of paying.</summary>
    protected abstract void OnInitialized(PurchaseButtonData data);

    protected override void OnWake()
    {
        _isInteractable = button.Interactable;
        button.OnClick.Add(Purchase);
        Localization.languageChanged += RefreshButtonText;
        _purchaseStateSubHandle = IsPurchasableReactive.Subscribe(OnPurchaseStateChanged);
    }

    protected override void OnStarted()
    {
        RefreshButtonText();
        RaiseInteractionState();
        RaisePurchaseState();
    }

    protected override void OnGone()
    {
        _purchaseStateSubHandle?.Dispose();
        Localization.languageChanged -= RefreshButtonText;
        button.OnClick.Remove(Purchase);
        IsPurchasing = false;
    }

    protected void SetButtonTextInternal(string text, Color? color = null)
    {
        if (buttonTmp is null || usingCustomText) return;

        buttonTmp.Text = text;
        buttonTmp.Color = color ?? buttonTmp.Color;
    }

    private async Task PurchaseFlow()
    {
        Log.GuardEach(OnPurchaseStarted, this);
        var isPaid = IsEnabled && await PayAndGrant();

        // A payment is announced also when the button has gone: its owner may have more to give, or to write down.
        if (IsGone && !isPaid) return;

        Log.GuardEach(isPaid ? OnPurchaseComplete : OnPurchaseFailed, this);
        if (!isPaid) return;

        // A free offer gives way to a price in its place, which a player who taps on has not seen yet.
        if (IsActiveAndEnabled) SecondTap.Expect();
        else SecondTap.ExpectOnNewPrice();
        onPurchaseComplete.Invoke();

        // A video cannot be given back: what it has paid for must not wait for the next regular save.
        DataManager.Instance?.SaveNow();
    }

    private async Task<bool> PayAndGrant()
    {
        // What was on offer at the click is granted, even if the owner shows another offer during the payment.
        var (offered, placement, isPaid) = (rewards, analyticsPlacement, false);
        IsPurchasing = true;
        ApplyInteractable();
        try
        {
            isPaid = await TryPurchase(LifeToken);
            if (isPaid && offered.Count > 0) await Grant(offered, placement);
        }
        catch (OperationCanceledException)
        {
            // The button was destroyed while it waited.
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }

        IsPurchasing = false;
        ApplyInteractable();
        return isPaid;
    }

    private async Task Grant(List<RewardData> offered, AnalyticsPlacement placement)
    {
        if (showRewardCards && !IsGone) await _rewardManager.SaveRewardsWithCardView(offered, placement);
        else _rewardManager.SaveRewardsSilently(offered, placement);
    }

    private void OnPurchaseStateChanged(bool isPurchasable)
    {
        if (disableWhenNotEnough) Object.SetActive(isPurchasable);
        RaisePurchaseState();
    }

    private void ApplyInteractable() => button.Interactable = _isInteractable && !IsPurchasing;

    private void RaisePurchaseState() => (IsPurchasable ? onPurchaseAvailable : onPurchaseNotPossible).Invoke();

    private void RaiseInteractionState() => (_isInteractable ? onInteractionEnabled : onInteractionDisabled).Invoke();
}
