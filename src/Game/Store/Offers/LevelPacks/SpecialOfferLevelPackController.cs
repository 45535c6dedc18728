namespace Grimhold.Store;

/// <summary>Rolls the level pack of the current world, offers it after loading, and pays the packs.</summary>
public sealed class SpecialOfferLevelPackController : SceneService<SpecialOfferLevelPackController>
{
    /// <summary>Seconds after loading: just after the special offer, so that it comes first.</summary>
    private const float OpeningDelay = 1.1f;

    [Authored] public List<IAPOfferLevelPackData> rawOffers = [];

    /// <summary>Null until the panel of offers is built.</summary>
    [Authored] public SpecialOfferButton? specialOfferButton;

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;
    [Inject] private readonly PurchasePayer _payer = null!;

    private IAPOfferLevelPackData? _currentPurchaseWeaponOfferData;
    private IDisposable? _payout;

    public event Action? OnLevelPackPurchased;

    /// <summary>The packs that have been rolled and are valid, bought or not.</summary>
    public List<IAPOfferLevelPackData> validOffers { get; } = [];

    /// <summary>The pack of the current world.</summary>
    public IAPOfferLevelPackData? currentOffer { get; private set; }

    public bool isInitialized { get; private set; }

    public bool isLevelOfferAvailable =>
        !GameModeController.isInMissionMode && currentOffer is { HasBeenGenerated: true, HasBeenPurchased: false };

    public void UpdateMenu()
    {
        if (currentOffer is not null) specialOfferButton?.SetNewProductID(currentOffer);
    }

    public void PurchaseProduct(IAPOfferLevelPackData pack)
    {
        if (_iapPurchaseManager.WaitingForPurchase) return;

        _currentPurchaseWeaponOfferData = pack;
        _iapPurchaseManager.Purchase(pack.AssociatedProductId);
    }

    /// <summary>For a new round: every pack is rolled again when its world is reached.</summary>
    public void ResetAll()
    {
        foreach (var pack in rawOffers) (pack.HasBeenGenerated, pack.HasBeenPurchased) = (false, false);
    }

    protected override void OnStarted()
    {
        _payout = _payer.Register(Pay);
        _iapPurchaseManager.OnRestored += IAP_OnRestore;
        _iapPurchaseManager.OnPurchaseFailed += IAP_OnPurchasedFailed;
        Run(Begin());
    }

    protected override void OnGone()
    {
        _payout?.Dispose();
        _iapPurchaseManager.OnRestored -= IAP_OnRestore;
        _iapPurchaseManager.OnPurchaseFailed -= IAP_OnPurchasedFailed;
        base.OnGone();
    }

    private static void CollectWeapon(WeaponData? weapon, int level)
    {
        if (weapon is null || weapon.weaponLevel >= level) return;

        if (HeroStats.UsesUpgrades) WeaponsController.instance.OnWeaponPurchased(weapon.weaponType, level);
        else WeaponsController.instance.OnWeaponUpgraded(weapon.weaponType, level);
    }

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(static () => LevelController.IsInitialized);
        validOffers.AddRange(LevelPackValidation.ValidateOfferData(rawOffers, WorldsController.instance.currentWorld));
        currentOffer = validOffers.Find(pack => pack.level == LevelController.instance.worldNum);
        isInitialized = true;
        ShopSpecialOfferLevelController.instance.GenerateOfferList();
        if (!isLevelOfferAvailable || !SpecialOfferController.MayOpenByItself) yield break;

        yield return Wait.While(static () => GameController.isOnLoading);
        yield return Wait.RealSeconds(OpeningDelay);
        yield return ScreenOwner.Turn();
        if (isLevelOfferAvailable) SpecialOfferLevelPackMenuController.instance.OpenMenu();
    }

    // By the product and not by the pending pack: the purchase may have begun in an earlier run.
    private void Pay(string bundleId)
    {
        var bought = validOffers.Concat(rawOffers).FirstOrDefault(pack => pack.IsSoldAs(bundleId));
        if (bought is null) return;

        var placement = PurchasePayer.PlacementOf(bundleId);
        if (bought.loots is []) bought.LoadLoot();
        foreach (var (type, amount) in bought.loots) FlyingLoot.Grant(type, amount, placement);
        SaveRewards(bought);
    }

    /// <summary>Gives the weapon and no loot. The purchase of a pack that is owned also ends here.</summary>
    private void IAP_OnRestore(string bundleId)
    {
        if (validOffers.Find(pack => pack.AssociatedProductId == bundleId) is not { } owned) return;

        // A plain restore gives the pack's own weapon: the next bench's would be a new one at every press.
        if (owned == _currentPurchaseWeaponOfferData) SaveRewards(owned);
        else CollectWeapon(WeaponsController.instance.GetWeaponDataByType(owned.WeaponType), owned.WeaponLevel);
    }

    private void IAP_OnPurchasedFailed(string bundleId)
    {
        if (_currentPurchaseWeaponOfferData?.AssociatedProductId == bundleId) _currentPurchaseWeaponOfferData = null;
    }

    private void SaveRewards(IAPOfferLevelPackData pack)
    {
        var (weapon, level) = pack.WeaponOnOffer();
        (pack.HasBeenPurchased, _currentPurchaseWeaponOfferData) = (true, null);
        CollectWeapon(weapon, level);
        ShopSpecialOfferLevelController.instance.OfferBought(pack);
        SpecialOfferLevelPackMenuController.instance.CloseMenu();
        Log.GuardEach(OnLevelPackPurchased);
    }
}
