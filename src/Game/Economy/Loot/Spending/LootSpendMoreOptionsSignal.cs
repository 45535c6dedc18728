namespace Grimhold.Economy;

/// <summary>A player who is short of loot asks for more ways to get it: this place in the shop.</summary>
public readonly record struct LootSpendMoreOptionsSignal(ShopSubMenu ShopSubMenu, float ShopScrollValue);
