using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The level packs, as <c>data/level-packs.json</c> has them.</summary>
public sealed class LevelPackTable
{
    private const string FileName = "level-packs.json";

    [JsonProperty] public IAPOfferLevelPackData[] packs = [];

    /// <exception cref="InvalidDataException">A pack's weapon lacks the level that it promises.</exception>
    public static LevelPackTable Read()
    {
        var table = DataFiles.Read<LevelPackTable>(FileName);
        foreach (var pack in table.packs)
        {
            var levels = Array.Find(Assets.Get<WeaponRow[]>(), row => row.type == pack.WeaponType)?.levels.Length ?? 0;
            if (pack.WeaponLevel < 1 || pack.WeaponLevel > levels)
                throw DataFiles.Fault(FileName, pack._legacyProductId, $"a weaponLevel from 1 to {levels}");
        }

        return table;
    }
}
