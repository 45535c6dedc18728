/*
 * Reports what the player buys, upgrades, equips or unlocks. Each method starts a context with its
 * own keys, adds a shared block and sends one custom event. Plain shop events add the room block,
 * while weapon purchases go through AddUpgrade, which the base upgrade events also use and which
 * brings in the larger player block. The methods only report: price and balance are sent as the
 * caller hands them over, so the caller decides whether the balance is from before or after the
 * purchase.
 */
namespace Grimhold.Publisher;

// The events of the shop and of the benches. Prices and balances are strings, since they can have any size.
public static partial class ZKAnalytics
{
    public static void SendAdsDisabled() => With().AddRoom().Send("AdsDisabled");

    public static void SendShopUpgradePurchased(
        string upgradeType, int upgradeLevel, string price, string gemBalance) =>
        With(("upgrade_type", upgradeType), ("upgrade_level", upgradeLevel), ("price", price),
            ("gem_balance", gemBalance)).AddRoom().Send("ShopUpgradePurchased");

    public static void SendShopSkinPurchased(string skinName, string price, string gemBalance) =>
        With(("skin_name", skinName), ("price", price), ("gem_balance", gemBalance))
            .AddRoom().Send("ShopSkinPurchased");

    public static void SendShopResourcePurchased(
        string resourceType, int buttonNumber, string price, string gemBalance) =>
        With(("resource_type", resourceType), ("button_number", buttonNumber), ("price", price),
            ("gem_balance", gemBalance)).AddRoom().Send("ShopResourcePurchased");

    /// <summary>
    /// The balance goes under currency_balance because the currency varies. AddUpgrade uses
    /// coin_balance for the same purpose, whatever the currency.
    /// </summary>
    public static void SendNewUpgradePurchase(
        string upgradeType, int upgradeLevel, string price, string coinBalance, string currencyType) =>
        With(("upgrade_type", upgradeType), ("upgrade_level", upgradeLevel), ("price", price),
            ("currency_balance", coinBalance), ("currency_type", currencyType)).AddRoom().Send("newUpgradePurchased");

    /// <summary>
    /// The defaults describe a purchase without a timer: duration 0, not skipped and no skip price.
    /// Unlocking is told by the caller here, not derived from level 1 as in Expansion.
    /// </summary>
    public static void SendWeaponPurchase(
        bool isBase, string weaponType, int upgradeLevel, bool isUnlock, string currencyType, string price,
        string balance, int duration = 0, bool isSkipped = false, int skipPrice = 0) =>
        With(("weapons_progression", isBase ? "base" : "world"), ("expansion_type", isUnlock ? "unlock" : "upgrade"),
                ("weapon_type", weaponType))
            .AddUpgrade(upgradeLevel, currencyType, price, balance, duration, isSkipped, skipPrice)
            .Send("WeaponPurchased");

    /// <summary>
    /// Turns the currency into its enum name and calls the overload above, so both send the same
    /// keys.
    /// </summary>
    public static void SendWeaponPurchase(
        bool isBase, string weaponType, int upgradeLevel, bool isUnlock, Enum currencyType, string price,
        string balance, int duration = 0, bool isSkipped = false, int skipPrice = 0) => SendWeaponPurchase(
        isBase, weaponType, upgradeLevel, isUnlock, $"{currencyType}", price, balance, duration, isSkipped, skipPrice);

    /// <summary>
    /// Base or world is taken from the current game mode here, whereas a purchase is told by its
    /// caller. Call it while the mode in which the weapon was equipped is still active.
    /// </summary>
    public static void SendWeaponEquipped(string weaponType, int weaponLevel) =>
        With(("weapons_progression", GameModeController.isInBaseMode ? "base" : "world"), ("weapon_type", weaponType),
            ("weapon_level", weaponLevel)).AddRoom().Send("WeaponEquipped");

    /// <summary>
    /// Adds the player block and not just the room, so the last damage and the base and league
    /// values go along.
    /// </summary>
    public static void SendHatPurchase(int hatNumber, string price, string coinBalance) =>
        With(("hat_number", hatNumber), ("price", price), ("coin_balance", coinBalance))
            .AddPlayer().Send("HatPurchase");

    public static void SendHelpersUpgrade(int upgradeLevel, int price, string gemBalance) =>
        With(("upgrade_level", upgradeLevel), ("price", price), ("gem_balance", gemBalance))
            .AddRoom().Send("HelpersUpgrade");

    /// <summary>
    /// Writes the keys that upgrades have in common. The sign of the duration is dropped, so -30 is
    /// sent as 30.
    /// </summary>
    private static EventContext AddUpgrade(
        this EventContext context, int upgradeLevel, string currencyType, string price, string balance, int duration,
        bool isSkipped, int skipPrice)
    {
        (context["upgrade_level"], context["currency_type"]) = (upgradeLevel, currencyType);
        (context["price"], context["coin_balance"], context["duration"]) = (price, balance, Math.Abs(duration));
        (context["isSkipped"], context["skip_price"]) = (isSkipped, skipPrice);
        // The player block already contains the room, base and league blocks, so callers need not
        // add them.
        return context.AddPlayer();
    }
}
