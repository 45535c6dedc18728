using Newtonsoft.Json;
using static Grimhold.Store.ShopResourcesWorldData;

namespace Grimhold.Store;

/// <summary>The terms of one place on a shelf. The world decides how much it holds.</summary>
[Shared]
public sealed class ShopResourcesShelfItem
{
    /// <summary>It can be taken once a day for each kind of loot.</summary>
    [JsonProperty] public bool usesTimer;

    /// <summary>In gems; 0 is free.</summary>
    [JsonProperty] public ulong price;

    /// <summary>Icons that fly when it is bought.</summary>
    [JsonProperty] public int particlesCount;
}

/// <summary>Sells the current world's loot for gems, and remembers whose daily offer has been taken.</summary>
public sealed class ShopResourcesController : SceneService<ShopResourcesController>
{
    private const string ClaimedKey = "claimedLootTypesToday";

    [Authored] public ShopResourcesShelfItem[] shopResourcesShelfItems = [];

    /// <summary>Used in the base mode.</summary>
    [Authored] public ShopResourcesShelfItem[] shopBaseResourcesShelfItems = [];

    [Inject] private readonly LootSpendRequestHandler _lootSpend = null!;

    private readonly List<LootType> claimedLootTypesToday = [];
    private bool _isSelling;

    public event Action? onClaimsChanged;

    public ShopResourcesShelfItem[] ShopResourcesShelfItems =>
        GameModeController.isInBaseMode ? shopBaseResourcesShelfItems : shopResourcesShelfItems;

    /// <summary>One for each shelf; none until the world is built.</summary>
    public static ShopResourcesData[] Stock =>
        WorldsController.instance?.currentWorld?.shopResourcesWorldData?.shopResourcesDatas ?? [];

    public static bool Sells(LootType lootType) =>
        WorldsController.instance?.currentWorld?.shopResourcesWorldData?.GetDataByLootType(lootType) is not null;

    public int OfferCount(ShopResourcesData packs) => Math.Min(packs.amounts.Length, ShopResourcesShelfItems.Length);

    public bool IsLootTypeClaimedToday(LootType lootType) => claimedLootTypesToday.Contains(lootType);

    public bool IsAvailable(ShopResourcesData packs, int offer) =>
        !ShopResourcesShelfItems[offer].usesTimer || !IsLootTypeClaimedToday(packs.lootType);

    /// <summary>Whether some shelf's daily offer has not been taken yet.</summary>
    public bool ShouldNotif()
    {
        foreach (var packs in Stock)
        {
            for (var offer = 0; offer < OfferCount(packs); offer++)
            {
                if (ShopResourcesShelfItems[offer].usesTimer && IsAvailable(packs, offer)) return true;
            }
        }

        return false;
    }

    /// <summary>Returns whether it was sold. One sale runs at a time, so a daily offer is never sold twice.</summary>
    public async Task<bool> Sell(ShopResourcesData packs, int offer)
    {
        if (_isSelling || !IsAvailable(packs, offer)) return false;

        var (item, placement) = (ShopResourcesShelfItems[offer], new AnalyticsPlacement(Placement.shop));
        _isSelling = true;
        try
        {
            var request = LootUtility.GetSpendRequest(LootType.Gem_1, item.price, placement);
            if (!(await _lootSpend.RequestSpend(request, LifeToken)).Result) return false;
        }
        finally
        {
            _isSelling = false;
        }

        var wallet = PlayerLootCollector.instance.lootContainer;
        wallet.AddLoot(packs.lootType, packs.amounts[offer].Value, placement);
        ZKAnalytics.SendShopResourcePurchased(
            $"{packs.lootType}", offer + 1, $"{item.price}", $"{wallet.GetContainerLootData(LootType.Gem_1).amount}");
        if (item.usesTimer) AddLootToClaimedToday(packs.lootType);

        DataManager.Instance.SaveNextFrame(localOnly: true);
        return true;
    }

    public void OnCompleteDailyTimer()
    {
        claimedLootTypesToday.Clear();
        StoreClaims();
    }

    protected override void OnStarted()
    {
        foreach (var name in Prefs.GetString(ClaimedKey).Split(' '))
        {
            if (Enum.IsDefined(typeof(LootType), name)) claimedLootTypesToday.Add(Enum.Parse<LootType>(name));
        }
    }

    private void AddLootToClaimedToday(LootType lootType)
    {
        claimedLootTypesToday.Add(lootType);
        StoreClaims();
    }

    private void StoreClaims()
    {
        Prefs.SetString(ClaimedKey, string.Join(' ', claimedLootTypesToday));
        onClaimsChanged?.Invoke();
    }
}
