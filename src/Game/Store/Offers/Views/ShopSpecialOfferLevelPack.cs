/*
 * Fills the card from the pack that SetData receives and keeps that pack for the buy button, whose
 * click goes on to ShopSpecialOfferLevelController. SetData first switches between the available
 * and the "soon" content, and only a pack on sale gets its title, price, loot rows and weapon
 * written. ShowWeapon draws the weapon on offer or, where there is none, an amount of gems.
 * PowerOf supplies the number under the weapon.
 */
namespace Grimhold.Store;

/// <summary>The card of one level pack: its weapon, its loot and its price.</summary>
public sealed class ShopSpecialOfferLevelPack : SceneComponent
{
    [Authored] public SceneObject availableContent = null!;
    [Authored] public Label availableTitle = null!, priceText = null!;

    /// <summary>Shown in place of a pack that cannot be bought.</summary>
    [Authored] public SceneObject soonContent = null!;

    [Authored] public Label soonTitle = null!;
    [Authored] public Image weaponImage = null!;
    [Authored] public Label weaponName = null!, weaponDPSText = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<SpecialOfferLootDescription> specialOfferLevelPackMenuLootDatas = [];

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    private IAPOfferLevelPackData? _data;

    public void SetData(IAPOfferLevelPackData pack)
    {
        _data = pack;
        Log.Info($"[Level Offer] isValid: {pack.IsValid}, HasBeenPurchased: {pack.HasBeenPurchased}");

        // Both conditions must hold: a valid pack that has been purchased already shows the "soon"
        // content too.
        var isOnSale = pack is { IsValid: true, HasBeenPurchased: false };
        availableContent.SetActive(isOnSale);
        soonContent.SetActive(!isOnSale);
        soonTitle.Text = $"{LocaHelper.GetText("l_unlocked_at_")} {pack.level}";
        // The texts and loot rows of an earlier pack stay in the available content, which is
        // hidden by now.
        if (!isOnSale) return;

        availableTitle.Text =
            $"{LocaHelper.GetText("l_advanced_pack")}\n{LocaHelper.GetText("offer_pack_world", pack.level)}";
        priceText.Text = _iapPurchaseManager.GetProductPriceText(pack.productId);
        specialOfferLevelPackMenuLootDatas.Fill(pack.loots, (row, loot) => row.SetData(loot.lootType, loot.lootAmount));
        ShowWeapon(pack);
    }

    public void OnBuyClicked()
    {
        // Before the first SetData there is no pack, and a click does nothing.
        if (_data is not null) ShopSpecialOfferLevelController.instance.Buy(_data);
    }

    private void ShowWeapon(IAPOfferLevelPackData pack)
    {
        // A null result fails the pattern as well, so weapon and level are set below this block.
        if (pack.WeaponOnOffer() is not (var weapon, var level))
        {
            weaponImage.Sprite = LootController.instance.GetLootDataByType(LootType.Gem_1)?.LootSprite;
            weaponName.Text = $"{IAPOfferLevelPackData.GemsForOwnedWeapon} {LocaHelper.GetText("l_gems")}";
            // Gems have no power, and a reused card would otherwise keep that of the previous
            // weapon.
            weaponDPSText.Text = "";
            return;
        }

        weaponImage.Sprite = weapon.DataOf(level).specialSprite;
        weaponName.Text = WeaponNames.Title(weapon.weaponType, weapon.MakesUpTo(level));
        weaponDPSText.Text =
            LocaHelper.GetText("offer_weapon_power", StringFormats.FormatBigInt(PowerOf(weapon, level)));
    }

    /// <summary>
    /// With the upgrade system it deals the damage stat, whatever its design values, and may bring a bench level along.
    /// </summary>
    private static BigInteger PowerOf(WeaponData weapon, int level)
    {
        if (!HeroStats.UsesUpgrades) return weapon.DataOf(level).GetDPS();

        var upgrades = NewUpgradeController.Instance;
        var bench = upgrades.BenchUpgrades;
        // The value after the main upgrade counts only if the bench has one and the weapon's bench
        // level is higher. With MainLevel 3, a weapon for bench level 4 shows GetValueAfter(main),
        // and one for level 3 shows the current damage.
        return new BigInteger(bench.MainConfig is { } main && weapon.BenchLevelFor(level) > bench.MainLevel
            ? upgrades.GetValueAfter(main)
            : upgrades.GetCurrentUpgrade(NewUpgradeEnum.Damage));
    }
}
