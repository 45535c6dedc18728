/*
 * Holds the enemies of the data file and makes further ones from the names of their types. Read
 * loads the table and throws on the first row whose fields clash, or if the fallback is not
 * described. Find then prefers a described row; failing that, Generate parses the name, picks a
 * model and a family, and scales the model's numbers by world and tier. A type that fits neither
 * way gives null.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>All kinds of enemy: those that a designer has described, and the rest as their names suggest.</summary>
public sealed partial class EnemyTable
{
    public const string FileName = "enemies.json";

    [JsonProperty("kinds")] public EnemyRow[] Kinds { get; init; } = [];

    /// <summary>Stands in for a type that is neither described nor follows the pattern of names.</summary>
    [JsonProperty("fallback")] public EnemieType Fallback { get; init; }

    [JsonProperty("generated")] public GenerationRules Generated { get; init; } = new();

    /// <exception cref="InvalidDataException">The fields of a row do not fit together.</exception>
    public static EnemyTable Read()
    {
        var table = DataFiles.Read<EnemyTable>(FileName);
        // The models are checked along with the described kinds, because generated enemies copy
        // their fields.
        var rows = table.Kinds.Select(kind => KeyValuePair.Create($"{kind.Type}", kind)).Concat(table.Generated.Models);
        foreach (var (name, row) in rows)
        {
            if (row.Fault is { } fault) throw DataFiles.Fault(FileName, name, fault);
        }

        return table.Described(table.Fallback) is null
            ? throw DataFiles.Fault(FileName, "fallback", "one of the kinds that the file describes")
            : table;
    }

    public bool Knows(EnemieType type) => NamePattern().IsMatch(type.ToString()) || Described(type) is not null;

    public EnemyRow? Find(EnemieType type) => Described(type) ?? Generate(type);

    private EnemyRow? Described(EnemieType type) => Array.Find(Kinds, kind => kind.Type == type);

    /// <summary>A name such as "Enemy_L6_T2_Izo2_Large_Uzi" tells world, tier, family, size and weapon.</summary>
    private EnemyRow? Generate(EnemieType type)
    {
        if (NamePattern().Match(type.ToString()) is not { Success: true } name) return null;

        var world = int.Parse(name.Groups["world"].Value);
        // A name without a tier counts as the middle one, which adds nothing to the steps below.
        var tier = name.Groups["tier"].Success ? int.Parse(name.Groups["tier"].Value) : GenerationRules.StandardTier;
        var (size, gun) = (name.Groups["size"].Value, name.Groups["gun"]);
        var family = Generated.FamilyOf(world, name.Groups["family"].Value);
        // The models must hold each key that is chosen here, including those that the families
        // name, since a missing one throws.
        var model = Generated.Models[size switch
        {
            "Boss" => "boss",
            "Large" => gun.Success ? "big-gunner" : family.Large,
            _ => gun.Success ? "gunner" : family.Small,
        }];

        // Steps count worlds from the model's. World 5, tier 3 and a share of 0.3 give 5 - 3 + 1 *
        // 0.3 = 2.3; worlds below 3 give negative steps, which shrink the numbers when growth is
        // above 1.
        var steps = world - GenerationRules.ModelWorld + (tier - GenerationRules.StandardTier) * Generated.TierShare;
        // Coins grow, while other loot keeps its amount and changes its key. Two materials in one
        // model would both become the family's loot and throw as a duplicate key.
        var drops = model.Drops.ToDictionary(
            drop => drop.Key == LootType.Coin_1 ? drop.Key : family.Loot,
            drop => drop.Key == LootType.Coin_1 ? (int)Grown(drop.Value, Generated.CoinGrowth, steps) : drop.Value);
        if (size == "Large" && family.LargeExtra is { } extra) drops[extra] = 1;

        return model with
        {
            Type = type,
            Colors = model.IsBoss ? null : family.Colors,
            Health = Grown(model.Health, Generated.HealthGrowth, steps),
            Damage = Grown(model.Damage, Generated.DamageGrowth, steps),
            Bullet = gun.Success ? Enum.Parse<BulletType>($"Enemy_Ranged_Bullet_{gun.Value}") : model.Bullet,
            Drops = drops,
        };
    }

    /// <summary>
    /// 100 at growth 1.5 over -1 steps gives 67. The floor of 1 also turns a value of 0 into 1.
    /// </summary>
    private static long Grown(long value, float growth, float steps) =>
        Math.Max(1, (long)Math.Round(value * Math.Pow(growth, steps)));

    [GeneratedRegex(@"^Enem(ie|y)_L(?<world>\d+)_(T(?<tier>\d)_)?(?<family>[A-Za-z]+)\d*_(Armnored_)?"
        + @"(?<size>Small|Large|Boss)\d?(_(?<gun>Pistol|Uzi|Ak47))?$")]
    private static partial Regex NamePattern();
}
