namespace Grimhold.Progression;

/// <summary>Stand-in for the hero's gear: the feature is off, and nothing is worn.</summary>
public sealed class GearsManager : StandIn<GearsManager>
{
    private readonly Dictionary<ShopBonusType, float> _improvements = [];
    private bool _isActivated;

    public static GearsManager Instance => instance;

    public static bool IsActivated
    {
        get => instance._isActivated;
        set => instance._isActivated = value;
    }

    /// <summary>The factor that the worn gear puts on a stat.</summary>
    public float GetStatImprovement(ShopBonusType statType) => _improvements.GetValueOrDefault(statType, 1);

    /// <summary>The gear chests that a kill drops during a mission: never any.</summary>
    public bool TryGetLoot(out DropLootData[] loot)
    {
        loot = [];
        return false;
    }

    public bool HasStuffToMerge() => false;

    public bool HasUpgradeToDo() => false;

    public void SetStatImprovement(ShopBonusType statType, float factor) => _improvements[statType] = factor;
}
