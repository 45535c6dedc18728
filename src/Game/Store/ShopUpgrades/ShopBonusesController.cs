namespace Grimhold.Store;

/// <summary>Stand-in for the bonuses bought in the shop: every factor is 1.</summary>
public sealed class ShopBonusesController : StandIn<ShopBonusesController>
{
    private readonly ShopBonus[] _bonuses = [new(), new(), new(), new()];

    public ShopBonus GetShopBonusByType(ShopBonusType type) => _bonuses[(int)type];

    /// <summary>The next world is made for a hero who has what he has now.</summary>
    public void OnLevelComplete()
    {
        foreach (var bonus in _bonuses) bonus.lastLevelBonusValue = bonus.currBonusValue;
    }
}

/// <summary>The stats that shop bonuses and gear improve.</summary>
public enum ShopBonusType
{
    Damage = 0,
    Health = 1,
    Resources = 2,
    Speed = 3,
}

/// <summary>The factor that the shop puts on one stat.</summary>
public sealed class ShopBonus
{
    public float currBonusValue = 1;

    /// <summary>The factor as it stood when the last world was finished: the enemies have caught up with it.</summary>
    public float lastLevelBonusValue = 1;
}
