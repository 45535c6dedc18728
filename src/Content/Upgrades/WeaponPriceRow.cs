using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>A weapon on the bench without the upgrade system, as <c>data/weapon-prices.json</c> has it.</summary>
public sealed class WeaponPriceRow
{
    private const string FileName = "weapon-prices.json";

    [JsonProperty] public WeaponType type;

    /// <summary>The first world whose "weaponLimits" list it.</summary>
    [JsonProperty] public int world;

    /// <summary>In coins, of each of its levels.</summary>
    [JsonProperty] public BigInteger[] prices = [];

    /// <exception cref="InvalidDataException">A weapon is listed twice, or lacks the price of a level.</exception>
    public static WeaponPriceRow[] ReadAll()
    {
        var rows = DataFiles.Read<WeaponPriceRow[]>(FileName);
        foreach (var row in rows)
        {
            var levels = Assets.Get<WeaponRow[]>()[(int)row.type].levels.Length;
            if (row.prices.Length != levels || rows.Count(other => other.type == row.type) > 1)
                throw DataFiles.Fault(FileName, row.type, $"one row, with {levels} prices");
        }

        return rows;
    }
}
