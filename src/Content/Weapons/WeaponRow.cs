using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>One weapon, as <c>data/weapons.json</c> has it.</summary>
public sealed class WeaponRow
{
    private const string FileName = "weapons.json";

    [JsonProperty] public WeaponType type;

    /// <summary>The level that a new player has; 0 is locked.</summary>
    [JsonProperty] public int startLevel;

    /// <summary>The rank shown on its bar.</summary>
    [JsonProperty] public int rank;

    /// <summary>The bench never hands it out.</summary>
    [JsonProperty] public bool premium;

    /// <summary>Factor on the size of its muzzle flash.</summary>
    [JsonProperty] public float flash = 1;

    /// <summary>Metres by which each shot jolts the camera.</summary>
    [JsonProperty] public float shake;

    [JsonProperty] public WeaponLevelRow[] levels = [];

    /// <exception cref="InvalidDataException">A row is out of order, or has no level that can fire.</exception>
    public static WeaponRow[] ReadAll()
    {
        var rows = DataFiles.Read<WeaponRow[]>(FileName);
        foreach (var (index, row) in rows.Index())
        {
            if (row.FaultAt(index) is { } fault) throw DataFiles.Fault(FileName, row.type, fault);
        }

        return rows;
    }

    /// <summary>A fresh entry for a scene's catalogue, which changes it while it lasts.</summary>
    public WeaponData ToData() => new()
    {
        weaponType = type,
        weaponLevel = startLevel,
        prestigeLevel = rank,
        IsPremium = premium,
        weaponLevelDatas = Array.ConvertAll(levels, level => new WeaponLevelData
        {
            bulletType = level.bullet,
            weaponSprite = Icons.Of(type),
            specialSprite = Icons.Of(type),
            shootDelay = level.delay,
            damage = new BigInt(level.damage),
            shotsCount = level.shots,
            angleRange = (level.angles[0], level.angles[1]),
            NewUpgradeLevel = level.bench,
        }),
    };

    private string? FaultAt(int index) =>
        (int)type != index ? $"{(WeaponType)index} in this place"
        : levels.Length == 0 ? "at least one level"
        : levels.Any(level => level.shots < 1 || level.angles.Length != 2) ? "at least one shot and two angles"
        : null;
}

/// <summary>One level of a weapon in that table.</summary>
public sealed class WeaponLevelRow
{
    [JsonProperty] public BulletType bullet;

    /// <summary>Seconds between two shots.</summary>
    [JsonProperty] public float delay;

    /// <summary>The damage of one bullet, where no upgrades count.</summary>
    [JsonProperty] public BigInteger damage;

    /// <summary>Bullets in one shot.</summary>
    [JsonProperty] public int shots = 1;

    /// <summary>Degrees off the line of aim, for a shot's first bullet and its last.</summary>
    [JsonProperty] public float[] angles = [0, 0];

    /// <summary>The bench level that hands it out.</summary>
    [JsonProperty] public int bench;
}
