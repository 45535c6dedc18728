using Newtonsoft.Json;

namespace Grimhold.Store;

/// <summary>One pile of loot in a level pack.</summary>
public readonly record struct PackLootData(LootType lootType, BigInteger lootAmount);

/// <summary>
/// The pack of one world: a weapon, and loot that is rolled from the world's shelves when the player first gets there.
/// Its state is part of the saved game.
/// </summary>
[Shared]
public sealed class IAPOfferLevelPackData
{
    /// <summary>A pile is one and a half times the pack at this place of a shelf.</summary>
    private const int ShelfPlace = 2;

    private const double ShelfFactor = 1.5;

    /// <summary>The pack holds these in place of a weapon that the player owns.</summary>
    public const int GemsForOwnedWeapon = 500;

    private const string PurchaseMark = "_PrestigePurchaseLevel";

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
            var id = Saved.GetStringValue(PPPrefix + "_ProductId") ?? "";
            return IsOwn(id) ? ProductId : id;
        }
        set => Saved.SetStringValue(PPPrefix + "_ProductId", value);
    }

    public string productId => AssociatedProductId;

    public bool HasBeenGenerated
    {
        get => Saved.GetBoolValue(PPPrefix + "_Generated");
        set => Saved.SetBoolValue(PPPrefix + "_Generated", value);
    }

    /// <summary>As versions without prestige recorded it.</summary>
    public bool HasBeenPurchasedOld => Prefs.GetBool(PPPrefix + "_Purchased");

    /// <summary>In this round.</summary>
    public bool HasBeenPurchased
    {
        get => Saved.GetBoolValue(PPPrefix + PurchaseMark);
        set => Saved.SetBoolValue(PPPrefix + PurchaseMark, value);
    }

    private static GenericDataContainer Saved => DataManager.Instance.Get<GenericDataContainer>();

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

    public void SaveLoot() => Saved.SetStringValue(PPPrefix + "_Loot", string.Join(
        ' ', loots.Select(loot => $"{loot.lootType}:{int.CreateSaturating(loot.lootAmount)}")));

    public void LoadLoot()
    {
        loots = [];
        foreach (var pile in (Saved.GetStringValue(PPPrefix + "_Loot") ?? "").Split(' '))
        {
            if (pile.Split(':') is [var type, var amount] && Enum.TryParse(type, out LootType loot)
                && int.TryParse(amount, out var count))
                loots.Add(new(loot, count));
        }
    }

    /// <summary>Earlier versions kept a pack's state in the preferences, where a sign-out deletes it.</summary>
    public void TakeOldState()
    {
        if (!PlayerPrefsHelper.TryMigratePrefsBoolOut(PPPrefix + "_Generated", out var wasGenerated)) return;

        HasBeenGenerated = wasGenerated;
        HasBeenPurchased = Take(PurchaseMark) > 0;
        AssociatedProductId = Prefs.GetString(PPPrefix + "_ProductId");
        Prefs.Delete(PPPrefix + "_ProductId");
        loots =
        [
            .. Enumerable.Range(1, Math.Max(0, Take("_LootCount"))).Select(place =>
                new PackLootData((LootType)Take($"_Loot_{place}_LootType"), Take($"_Loot_{place}_LootAmount"))),
        ];
        SaveLoot();

        int Take(string field)
        {
            PlayerPrefsHelper.TryMigratePrefsIntOut(PPPrefix + field, out var value);
            return value;
        }
    }

    /// <summary>
    /// With the upgrade system it is the premium weapon of the next bench level, if that has one. Null if the player
    /// owns it already.
    /// </summary>
    public (WeaponData Weapon, int Level)? WeaponOnOffer()
    {
        var (weapon, level) =
            HeroStats.UsesUpgrades && NewUpgradeController.Instance.NextWeapon(out var nextLevel) is { } next
                ? (next, nextLevel)
                : (WeaponsController.instance.GetWeaponDataByType(WeaponType), WeaponLevel);
        return weapon is not null && weapon.weaponLevel < level ? (weapon, level) : null;
    }

    public override string ToString() =>
        $"IAPOfferLevelPackData: '{AssociatedProductId}' - Level {level} - Generated: {HasBeenGenerated} - "
        + $"Purchased: {HasBeenPurchased}"
        + string.Concat(loots.Select(loot => $"\n\t- Loot: {loot.lootType} x{loot.lootAmount}"))
        + $"\n\t- Weapon: {WeaponType} level {WeaponLevel}";

    private bool IsOwn(string id) =>
        id != "" && (id == _legacyProductId || id == _newProductId || id == _nonConsumableProductId);
}
