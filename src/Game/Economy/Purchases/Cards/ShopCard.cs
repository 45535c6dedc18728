namespace Grimhold.Economy;

/// <summary>Sells one product of the store: its price, and the picture, amount and name of what it gives.</summary>
public class ShopCard : Element
{
    [Authored] public Label _priceText = null!;
    [Authored] public Label _countText = null!;
    [Authored] public Label? _nameText;
    [Authored] public Image? _icon;

    /// <summary>Shown when the product has been bought.</summary>
    [Authored] public SceneObject? _purchaseParticle;

    [Authored] public IapPurchaseButton button = null!;

    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;
    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    /// <summary>Raised once for each purchase, after the product has been granted.</summary>
    public event Action? OnPurchaseComplete;

    [field: Authored] public IAPProductConfig? Product { get; set; }

    [field: Authored] public AnalyticsPlacement Placement { get; set; }

    public virtual void Initialize(IAPProductConfig product, AnalyticsPlacement placement)
    {
        (Product, Placement) = (product, placement);
        _priceText.Text = _purchaseManager.GetProductPriceText(product.BundleId);
        _purchaseParticle?.SetActive(false);
        button.Initialize(new(new(PurchaseType.IAP, product.BundleId), placement));
    }

    /// <param name="forceShowName">Shows the name for a currency too.</param>
    /// <param name="skipSpriteSetter">Keeps the picture that the card has.</param>
    public virtual void Initialize(
        IAPProductConfig product, RewardData reward, AnalyticsPlacement placement, bool forceShowName = false,
        bool skipSpriteSetter = false)
    {
        Initialize(product, placement);
        Initialize(reward, forceShowName, skipSpriteSetter);
    }

    protected virtual void Initialize(RewardData reward, bool showForceName, bool skipSpriteSetter)
    {
        _countText.Text = $"x{reward.Amount.OnScreen("N0")}";
        _nameText?.Object.SetActive(showForceName || reward is not CurrencyReward);
        if (!_rewardableContainer.TryGetByIdentifier(reward.RewardIdentifier, out var rewardable)) return;

        _nameText?.Text = LocaHelper.GetText(rewardable.RewardCardNameLocKey);
        if (!skipSpriteSetter) _icon?.Sprite = rewardable.RewardsSprites.ShopSprite;
    }

    protected override void OnEnabled()
    {
        button.OnPurchaseComplete += PlayPurchaseAnimation;
        if (Product is not null) Initialize(Product, Placement);
    }

    protected override void OnDisabled() => button.OnPurchaseComplete -= PlayPurchaseAnimation;

    private void PlayPurchaseAnimation()
    {
        _purchaseParticle?.SetActive(true);
        OnPurchaseComplete?.Invoke();
    }
}
