namespace Grimhold.Ui;

/// <summary>
/// Finds icons for the game's logic, which cannot see the art. An icon's key is also its name in a sprite tag: the name
/// of a loot type, of a weapon, or of a symbol such as "Lock".
/// </summary>
public static class IconKeys
{
    public static string Of(LootType loot) => loot.ToString();

    public static string Of(WeaponType weapon) => weapon.ToString();

    public static string Of(NewUpgradeEnum stat) => $"Stat_{stat}";

    public static Sprite Icon(this LootType loot) => Assets.Get<Sprite>(Of(loot));
}
