namespace Grimhold.Progression;

/// <summary>A design of gear. Its class is its kind, and that class's name is part of the saved game.</summary>
public abstract class GearGenericConfig : ItemConfig
{
    /// <summary>Higher rarities keep the last one.</summary>
    public List<Sprite> IconPerRarity = [];

    public List<StatConfig> Stats = [];

    /// <summary>
    /// Writes a share as per cent, truncated to tenths. Single precision keeps 0.29 from becoming 28.9%.
    /// </summary>
    public static string PercentText(float share) => ((int)(share * 1000) / 10f).Percent();

    public override void Collect(BigInteger amount, Rarity rarity)
    {
        GearsManager.Instance.CollectGear(ID, rarity, (int)amount);
        GearsManager.TrackGearCollected(this, rarity, (int)amount);
    }

    public Sprite? GetIcon(Rarity rarity) => IconPerRarity.Count == 0 ? null : IconPerRarity.AtOrLast((int)rarity);

    public Sprite? GetTypeIcon() => GearsManager.Instance.GetGearTypeIcon(GetType());

    public virtual string TypeToText() => "";

    /// <summary>What a piece of this design adds to a stat: 0.05 for five per cent.</summary>
    public float GetValue(ShopBonusType type, int level, Rarity rarity)
    {
        foreach (var stat in Stats)
        {
            if (stat.ValueType == type && stat.HasValues) return stat.At(level, rarity);
        }

        return 0;
    }

    public virtual List<StatInfo> GetStats(int level, Rarity rarity) =>
    [
        .. Stats.Where(stat => stat.HasValues).Select(stat => new StatInfo(
            stat.ValueType, PercentText(stat.At(level, rarity)), PercentText(stat.At(level + 1, rarity)))),
    ];
}

public sealed class GearGlassesConfig : GearGenericConfig;

public sealed class GearBootsConfig : GearGenericConfig;

public sealed class GearWatchConfig : GearGenericConfig;

/// <summary>One stat that a design improves.</summary>
/// <param name="ValueImprovementPerRarity">The share by level from 0. Higher rarities keep the last curve.</param>
public sealed record StatConfig(ShopBonusType ValueType, params Curve[] ValueImprovementPerRarity)
{
    public bool HasValues => ValueImprovementPerRarity.Length > 0;

    public float At(int level, Rarity rarity) => ValueImprovementPerRarity.AtOrLast((int)rarity).Evaluate(level);
}

/// <summary>A stat of a piece as text, at its level and at the next.</summary>
public sealed record StatInfo(ShopBonusType Type, string Current, string Next)
{
    public string Title => Type.ToString();

    public string LocalizedTitle => TitleOf(Type);

    public static string TitleOf(ShopBonusType type) => LocaHelper.GetText($"l_{type}".ToLowerInvariant());
}

internal static class OpenEndedLists
{
    /// <summary>The last entry of a table serves every index beyond it.</summary>
    public static T AtOrLast<T>(this IReadOnlyList<T> table, int index) => table[Math.Min(index, table.Count - 1)];
}
