namespace Grimhold.Base;

/// <summary>Stand-in for what a good base adds to the loot of the worlds: nothing.</summary>
public static class BaseMultiplierUtil
{
    static BaseMultiplierUtil() => Statics.OnReset(() => Multiplier = 1);

    public static float Multiplier { get; set; } = 1;

    public static float GetBaseCurrentMultiplier() => Multiplier;

    public static float GetLevelLootDropModifier() => Multiplier;
}
