using Newtonsoft.Json;

namespace Grimhold.Store;

/// <summary>One pile of loot in a level pack.</summary>
public readonly record struct PackLootData(LootType lootType, BigInteger lootAmount);

/// <summary>
/// The pack of one world: a weapon, and loot that is rolled from the world's shelves when the player first gets there.
/// Its state lives in the preferences.
/// </summary>
[Shared]
public sealed class IAPOfferLevelPackData
{
    /// <summary>A pile is one and a half times the pack at this place of a shelf.</summary>
    private const int ShelfPlace = 2;

    private const double ShelfFactor = 1.5;

    /// <summary>The number of its world.</summary>
    [JsonProperty] public int level;

    /// <summary>Sold while prices are flat. It is also part of the pack's keys.</summary>
    [JsonProperty("product")] public string _legacyProductId = "";

    /// <summary>Never sold, but recognised in a saved game.</summary>
    [JsonProperty("formerProduct")] public string _newProductId = "";

    /// <summary>Sold while prices rise with the worlds.</summary>
    [JsonProperty("risingProduct")] public string _nonConsumableProductId = "";

    [JsonProperty("weapon")] public WeaponType WeaponType;
    [JsonProperty("weaponLevel")] public int WeaponLevel = 1;

    /// <summary>Empty until it is generated or loaded.</summary>
    public List<PackLootData> loots { get; private set; } = [];

    public string PPPrefix => $"IAPOfferLevelPackData_{_legacyProductId}_{level}";

    public string ProductId =>
        ConfigManager.Instance.Get<ProgressivePriceConfig>().IsEnabled ? _nonConsumableProductId : _legacyProductId;

    /// <summary>What is sold. Empty before the pack is generated; any of its own ids means the current one.</summary>
    public string AssociatedProductId
    {
        get
        {
            var id = Prefs.GetString(PPPrefix + "_ProductId");
            return IsOwn(id) ? ProductId : id;
        }
        set => Prefs.SetString(PPPrefix + "_ProductId", value);
    }

    public string productId => AssociatedProductId;

    public bool HasBeenGenerated
    {
        get => Prefs.GetInt(PPPrefix + "_Generated") == 1;
        set => Prefs.SetInt(PPPrefix + "_Generated", value ? 1 : 0);
    }

    /// <summary>As versions without prestige recorded it.</summary>
    public bool HasBeenPurchasedOld => Prefs.GetInt(PPPrefix + "_Purchased") == 1;

    /// <summary>Above 0 once it has been bought in this round.</summary>
    public int PrestigePurchaseLevel
    {
        get => Prefs.GetInt(PPPrefix + "_PrestigePurchaseLevel");
        set => Prefs.SetInt(PPPrefix + "_PrestigePurchaseLevel", value);
    }

    public bool HasBeenPurchased { get => PrestigePurchaseLevel > 0; set => PrestigePurchaseLevel = value ? 1 : 0; }

    public bool IsValid => HasBeenGenerated && loots.Count > 0 && WeaponLevel > 0;

    /// <summary>Whether that is its id today, or was before the kind of price changed.</summary>
    public bool IsSoldAs(string id) => IsOwn(id) || id == AssociatedProductId;

    public void Generate(ShopResourcesWorldData shelves)
    {
        AssociatedProductId = ProductId;
        loots =
        [
            .. from shelf in shelves.shopResourcesDatas
               where LootController.instance.GetLootDataByType(shelf.lootType)?.PalletSprite is not null
               let amount = shelf.amounts.Take(ShelfPlace + 1).LastOrDefault()?.Value ?? 0
               select new PackLootData(shelf.lootType, amount.MulByDouble(ShelfFactor)),
        ];
        SaveLoot();
        HasBeenGenerated = true;
    }

    public void SaveLoot()
    {
        Prefs.SetInt(PPPrefix + "_LootCount", loots.Count);
        foreach (var (index, loot) in loots.Index())
        {
            Prefs.SetInt(LootKey(index, "LootType"), (int)loot.lootType);
            Prefs.SetInt(LootKey(index, "LootAmount"), int.CreateSaturating(loot.lootAmount));
        }
    }

    public void LoadLoot() => loots =
    [
        .. Enumerable.Range(0, Math.Max(0, Prefs.GetInt(PPPrefix + "_LootCount"))).Select(index => new PackLootData(
            (LootType)Prefs.GetInt(LootKey(index, "LootType")), Prefs.GetInt(LootKey(index, "LootAmount")))),
    ];

    /// <summary>With the upgrade system it is the premium weapon of the next bench level, if that has one.</summary>
    public (WeaponData? Weapon, int Level) WeaponOnOffer() =>
        HeroStats.UsesUpgrades && NewUpgradeController.Instance.NextWeapon(out var nextLevel) is { } next
            ? (next, nextLevel)
            : (WeaponsController.instance.GetWeaponDataByType(WeaponType), WeaponLevel);

    public override string ToString() =>
        $"IAPOfferLevelPackData: '{AssociatedProductId}' - Level {level} - Generated: {HasBeenGenerated} - "
        + $"Purchased: {HasBeenPurchased}"
        + string.Concat(loots.Select(loot => $"\n\t- Loot: {loot.lootType} x{loot.lootAmount}"))
        + $"\n\t- Weapon: {WeaponType} level {WeaponLevel}";

    private bool IsOwn(string id) =>
        id != "" && (id == _legacyProductId || id == _newProductId || id == _nonConsumableProductId);

    private string LootKey(int index, string field) => $"{PPPrefix}_Loot_{index + 1}_{field}";
}
