using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>One skin of <c>data/skins.json</c>.</summary>
public sealed class SkinRow
{
    private const string FileName = "skins.json";

    /// <summary>Names its model, its text and its place in the saved game.</summary>
    [JsonProperty] public string key = "";

    [JsonProperty] public ShopSkinBonusType bonus;
    [JsonProperty] public int percent;

    /// <summary>Its price, and what the skins offer pays in its place to a player who owns it.</summary>
    [JsonProperty] public ulong gems;

    /// <summary>It is sold from this world of the round <see cref="prestige"/> on.</summary>
    [JsonProperty] public int world = 1;

    [JsonProperty] public int prestige = 1;
    [JsonProperty] public SkinType type;

    /// <summary>Every player has it from the start.</summary>
    [JsonProperty] public bool owned;

    public string NameKey => $"skin_{key}";

    /// <exception cref="InvalidDataException">A skin has no model, stands twice, or takes something away.</exception>
    public static SkinRow[] ReadAll()
    {
        var rows = DataFiles.Read<SkinRow[]>(FileName);
        foreach (var row in rows)
        {
            if (!HeroSkins.Has(row.key) || rows.Count(other => other.key == row.key) > 1 || row.percent < 0)
                throw DataFiles.Fault(FileName, row.key, "the key of a skin's model, once, and no negative bonus");
        }

        return rows;
    }

    internal ShopSkin ToSkin() => new()
    {
        key = key,
        title = key,
        titleLocalizationKey = NameKey,
        icoSprite = HeroSkins.IconOf(key),
        mesh = new(() => HeroSkins.For(key)),
        shopSkinBonusType = bonus,
        bonusValue = percent,
        GemsPrice = gems,
        UnlockWorld = world,
        UnlockPrestige = prestige,
        skinType = type,
        isPurchased = owned,
    };
}
