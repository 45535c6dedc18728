using Gameplay.Core.Data.Skins;

namespace Grimhold.Store;

/// <summary>Sells and gives the skins, sums up their bonuses, and knows which one is worn.</summary>
public sealed class ShopSkinsController : SceneService<ShopSkinsController>
{
    private const string SelectedKey = "CurrShopSkinKey_";
    private const LootType Gem = LootType.Gem_1;

    /// <summary>In the order of the page. The first is the default.</summary>
    [Authored] public List<ShopSkin> shopSkins = [];

    [Authored] public List<ShopSkinData> shopSkinDatas = [];

    public readonly ShopSkinBonus damageSkinBonus = new(), speedSkinBonus = new(), resourcesSkinBonus = new();

    [Inject] private readonly LootSpendRequestHandler _lootSpend = null!;

    private bool _isBuying;

    public event Action<ShopSkin>? onShopSkinSelected;

    public event Action<ShopSkin>? onShopSkinPurchased;

    public static SkinProgressData SkinProgressData => DataManager.Instance.Get<SkinProgressData>();

    public ShopSkin? currShopSkin { get; private set; }

    /// <summary>The place of the worn skin in the catalogue.</summary>
    public int currSkinID => shopSkins.IndexOf(currShopSkin!);

    /// <summary>Whether the gems at hand buy a skin.</summary>
    public bool canBuyAny => shopSkins.Exists(static skin => skin.IsForSale && skin.GemsPrice <= Gems);

    private static BigInteger Gems => NewUpgradeController.GetCurrency(Gem);

    public ShopSkin? GetShopSkinByKey(string key)
    {
        var skin = Find(key);
        if (skin is null) Log.Warning("Can't find shop skin with key: " + key);
        return skin;
    }

    public ShopSkinData? GetShopSKinDataByType(ShopSkinBonusType type) =>
        shopSkinDatas.Find(data => data.shopSkinBonusType == type);

    public ShopSkinBonus GetSkinBonusByType(ShopSkinBonusType type) => type switch
    {
        ShopSkinBonusType.Damage => damageSkinBonus,
        ShopSkinBonusType.Speed => speedSkinBonus,
        _ => resourcesSkinBonus,
    };

    /// <summary>Another ordinary skin that is not owned; failing that the current one, unless it is owned.</summary>
    public ShopSkin? GetRandomNotPurchasedShopSkin(ShopSkin? current)
    {
        var others =
            shopSkins.FindAll(skin => skin.skinType == SkinType.Normal && !skin.isPurchased && skin != current);
        if (others.Count > 0) return others[Rng.Shared.Int(0, others.Count)];

        return current is { isPurchased: false } ? current : null;
    }

    /// <summary>Puts an owned skin on, or buys one that is for sale. Presses are ignored during a purchase.</summary>
    public async Task OnShopSkinButtonPressed(ShopSkin skin)
    {
        if (skin.isPurchased) SelectShopSkin(skin);
        if (_isBuying || !skin.IsForSale) return;

        _isBuying = true;
        try
        {
            var request = LootUtility.GetSpendRequest(Gem, skin.GemsPrice, new(Placement.skin));
            if (!await _lootSpend.SpendIfStillWanted(request, () => !IsGone && !skin.isPurchased)) return;
        }
        finally
        {
            _isBuying = false;
        }

        PurchaseSkin(skin, select: true);
        Haptics.Medium();
    }

    /// <summary>Gives a skin that is not owned yet, and reports it as bought.</summary>
    public void PurchaseSkin(ShopSkin skin, bool select)
    {
        if (UnlockSkin(skin, select)) ZKAnalytics.SendShopSkinPurchased(skin.title, $"{skin.GemsPrice}", $"{Gems}");
    }

    /// <summary>Returns false, and does nothing, if it is owned already.</summary>
    public bool UnlockSkin(ShopSkin skin, bool select)
    {
        if (skin.isPurchased) return false;

        skin.isPurchased = true;
        SkinProgressData.SetUnlocked(skin.key);
        DataManager.Instance.SaveNextFrame();
        if (select) SelectShopSkin(skin);

        UpdateBonuses();
        ShopBonusesController.instance.AddToBonus(StatOf(skin.shopSkinBonusType), skin.bonusValue / 100f);
        Log.GuardEach(onShopSkinPurchased, skin);
        return true;
    }

    public void UnlockSkinByKey(string key, bool select)
    {
        if (GetShopSkinByKey(key) is { } skin) UnlockSkin(skin, select);
    }

    public void UnlockAllSkins() => shopSkins.ForEach(skin => UnlockSkin(skin, select: true));

    // Before any start, since the shop's bonuses and the offers read what is owned.
    protected override void OnWake()
    {
        base.OnWake();
        SkinMigrationHelper.Migrate(shopSkins.Select(skin => (skin.key, skin.isPurchased)), SkinProgressData);
        foreach (var skin in shopSkins) skin.isPurchased = SkinProgressData.IsSkinUnlocked(skin.key);
        UpdateBonuses();
        LoadCurrentSkin();
    }

    private static ShopBonusType StatOf(ShopSkinBonusType type) => type switch
    {
        ShopSkinBonusType.Damage => ShopBonusType.Damage,
        ShopSkinBonusType.Speed => ShopBonusType.Speed,
        _ => ShopBonusType.Resources,
    };

    private ShopSkin? Find(string key) => shopSkins.Find(skin => skin.key == key);

    private void UpdateBonuses()
    {
        foreach (var type in Enum.GetValues<ShopSkinBonusType>())
        {
            GetSkinBonusByType(type).bonusPerc = shopSkins
                .Where(skin => skin.isPurchased && skin.shopSkinBonusType == type).Sum(skin => skin.bonusValue);
        }
    }

    private void LoadCurrentSkin()
    {
        if (shopSkins is not [var standard, ..])
        {
            Log.Error("Default skin data does not exist!");
            return;
        }

        var key = Prefs.GetString(SelectedKey, standard.key);
        var stored = Find(key);
        if (stored is null) Log.Error($"Couldn't find skin data for {key}! Will try to use default[{standard.key}]");
        SelectShopSkin(stored is { isPurchased: true } ? stored : standard);
    }

    private void SelectShopSkin(ShopSkin skin)
    {
        if (skin == currShopSkin) return;

        currShopSkin = skin;
        foreach (var each in shopSkins) each.isSelected = each == skin;
        Prefs.SetString(SelectedKey, skin.key);
        Log.GuardEach(onShopSkinSelected, skin);
    }
}
