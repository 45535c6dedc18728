using R3;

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

    private IDisposable? _payouts;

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
        if (!_iapPurchaseManager.WaitingForPurchase) _iapPurchaseManager.Purchase(pack.AssociatedProductId);
    }

    /// <summary>For a new round: every pack is rolled again when its world is reached.</summary>
    public void ResetAll()
    {
        foreach (var pack in rawOffers) (pack.HasBeenGenerated, pack.HasBeenPurchased) = (false, false);
    }

    protected override void OnStarted()
    {
        rawOffers.ForEach(pack => pack.TakeOldState());
        _payouts = Disposable.Combine(_payer.Register(Pay), _payer.RegisterRepeat(PayAgain));
        _iapPurchaseManager.OnRestored += IAP_OnRestore;
        Run(Begin());
    }

    protected override void OnGone()
    {
        _payouts?.Dispose();
        _iapPurchaseManager.OnRestored -= IAP_OnRestore;
        base.OnGone();
    }

    private static void CollectWeapon(WeaponData weapon, int level)
    {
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

    // By the product and not by the pressed pack: the purchase may have begun in an earlier run.
    private IAPOfferLevelPackData? Find(string bundleId) =>
        validOffers.Concat(rawOffers).FirstOrDefault(pack => pack.IsSoldAs(bundleId));

    private void Pay(string bundleId)
    {
        if (Find(bundleId) is { } bought) Pay(bought, PurchasePayer.PlacementOf(bundleId));
    }

    /// <summary>
    /// In a later round the store hands a pack back that can be bought only once. Its card is paid all the same.
    /// </summary>
    private void PayAgain(string bundleId)
    {
        if (Find(bundleId) is { HasBeenGenerated: true, HasBeenPurchased: false } owned)
            Pay(owned, PurchasePayer.PlacementOf(bundleId));
    }

    /// <summary>Gives what the card shows.</summary>
    private void Pay(IAPOfferLevelPackData pack, AnalyticsPlacement placement)
    {
        if (pack.loots is []) pack.LoadLoot();

        // The money may reach another save than the one in which the pack was offered.
        if (pack.loots is []
            && WorldsController.instance.GetWorld(pack.level - 1)?.Get<ShopResourcesWorldData>() is { } shelves)
            pack.Generate(shelves);

        foreach (var (type, amount) in pack.loots) FlyingLoot.Grant(type, amount, placement);

        if (pack.WeaponOnOffer() is (var weapon, var level)) CollectWeapon(weapon, level);
        else FlyingLoot.Grant(LootType.Gem_1, IAPOfferLevelPackData.GemsForOwnedWeapon, placement);

        pack.HasBeenPurchased = true;
        ShopSpecialOfferLevelController.instance.OfferBought(pack);
        SpecialOfferLevelPackMenuController.instance.CloseMenu();
        Log.GuardEach(OnLevelPackPurchased);
    }

    /// <summary>
    /// Gives the pack's own weapon if it is missing, and no loot. The next bench's would be a new one at every restore.
    /// </summary>
    private void IAP_OnRestore(string bundleId)
    {
        // The answer to a purchase has been paid.
        if (_iapPurchaseManager.WaitingForPurchase) return;

        if (validOffers.Find(pack => pack.AssociatedProductId == bundleId) is { } owned
            && WeaponsController.instance.GetWeaponDataByType(owned.WeaponType) is { } weapon
            && weapon.weaponLevel < owned.WeaponLevel)
            CollectWeapon(weapon, owned.WeaponLevel);
    }
}
