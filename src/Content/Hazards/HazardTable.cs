using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The cold and the kinds of turret, as <c>data/hazards.json</c> has them.</summary>
public sealed class HazardTable
{
    public const string FileName = "hazards.json";

    /// <summary>Hit points that the cold takes each second, in every world.</summary>
    [JsonProperty] public int freezingDamage;

    [JsonProperty] public Dictionary<string, TurretRow> turrets = [];

    /// <exception cref="InvalidDataException">The cold or a turret could not work.</exception>
    public static HazardTable Read()
    {
        var table = DataFiles.Read<HazardTable>(FileName);
        if (table.freezingDamage <= 0) throw DataFiles.Fault(FileName, nameof(freezingDamage), "a number above 0");

        foreach (var (name, row) in table.turrets)
        {
            if (row is not { Range: > 0, Interval: > 0, TurnSpeed: > 0, Health: > 0, Damage: > 0, Clip: >= 0 })
                throw DataFiles.Fault(FileName, name, "range, interval, turnSpeed, health and damage above 0");
        }

        return table;
    }
}

/// <summary>What a turret is armed with.</summary>
public enum TurretWeapon
{
    /// <summary>Bullets that can be sidestepped.</summary>
    Gun,

    /// <summary>The same with a short stream of fire.</summary>
    Flame,

    /// <summary>A beam that trails behind a running hero.</summary>
    Laser,

    /// <summary>A bolt on the marked place where the hero stood. It slows him down.</summary>
    Lightning,
}

/// <summary>One kind of turret.</summary>
public sealed record TurretRow
{
    [JsonProperty("weapon")] public TurretWeapon Weapon { get; init; }

    /// <summary>Metres within which it attacks.</summary>
    [JsonProperty("range")] public float Range { get; init; }

    /// <summary>Seconds between two shots.</summary>
    [JsonProperty("interval")] public float Interval { get; init; }

    /// <summary>Shots between two reloads; with 0 it never reloads.</summary>
    [JsonProperty("clip")] public int Clip { get; init; }

    /// <summary>Seconds of a reload.</summary>
    [JsonProperty("reload")] public float Reload { get; init; }

    /// <summary>The share of the angle to its target that it turns in a second.</summary>
    [JsonProperty("turnSpeed")] public float TurnSpeed { get; init; } = 5;

    [JsonProperty("health")] public int Health { get; init; }

    /// <summary>The damage of one shot.</summary>
    [JsonProperty("damage")] public int Damage { get; init; }

    /// <summary>How much of each loot it leaves.</summary>
    [JsonProperty("drops")] public Dictionary<LootType, int> Drops { get; init; } = [];
}
