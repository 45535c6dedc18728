namespace Grimhold.Base;

/// <summary>
/// Sells the base's pack: two days of what the farms make. Every core scene has one, since a purchase that was
/// interrupted is paid in whatever world comes first, and since the farms fill in all of them.
/// </summary>
public sealed class BaseController : SceneService<BaseController>
{
    private const string LastPurchaseKey = "ZT_Base_IAP_Date";
    private const double HoursOfIncome = 50;

    [Authored] public string IAP_ID = "";

    /// <summary>The least that the pack pays of each kind.</summary>
    [Authored] public LootPackData[] MinimumIAPLoots = [];

    /// <summary>Days until it can be bought again.</summary>
    [Authored] public int PurchaseRepeatDelay = 3;

    /// <summary>Part of the pack in the variant with an inventory.</summary>
    [Authored] public ChestConfig IAPChest = null!;

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;
    [Inject] private readonly PurchasePayer _payer = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private List<LootPackData> _currentIAPLoots = [];
    private IDisposable? _payout;

    static BaseController() => Statics.OnReset(() => OnPurchaseDone = null);

    public static event Action? OnPurchaseDone;

    public static BaseController Instance => instance;

    /// <summary>The smallest date if it was never bought.</summary>
    public DateTimeOffset LastIAPDate
    {
        get => LocalDay.Read(LastPurchaseKey);
        set => LocalDay.Write(LastPurchaseKey, value);
    }

    public bool IsAvailable() => LastIAPDate <= LocalDay.Now.AddDays(-PurchaseRepeatDelay);

    /// <summary>What the pack holds now. A purchase pays the list that was last asked for.</summary>
    public List<LootPackData> GetCurrentLoots() =>
        _currentIAPLoots = NewUpgradeController.Instance.FarmConfigs.ConvertAll(ShareOf);

    public void PurchaseIAP() => _iapPurchaseManager.Purchase(IAP_ID);

    protected override void OnWake()
    {
        base.OnWake();
        _payout = _payer.Register(IAP_ID, Pay);
    }

    protected override void OnUpdate() => FarmController.FollowClock();

    protected override void OnGone()
    {
        _payout?.Dispose();
        base.OnGone();
    }

    private LootPackData ShareOf(FarmGroupConfig farm)
    {
        var income = new BigInteger(FarmController.GetFarmIncome(farm.FarmConfig) * HoursOfIncome);
        var least = Array.Find(MinimumIAPLoots, loot => loot.lootType == farm.Currency)?.amount.Value ?? 0;
        return new LootPackData { lootType = farm.Currency, amount = new(BigInteger.Max(income, least)) };
    }

    private void Pay(AnalyticsPlacement placement)
    {
        LastIAPDate = LocalDay.Now;
        foreach (var loot in _currentIAPLoots is [] ? GetCurrentLoots() : _currentIAPLoots)
            FlyingLoot.Grant(loot.lootType, loot.amount.Value, placement);

        _uiManager.TryClose<IShopSpecialOfferBasePack>();
        if (RemoteConfigLoader.BaseSystemConfig.UseInventory) ChestsManager.Instance.OpenAndShow(IAPChest);
        OnPurchaseDone?.Invoke();
    }
}
