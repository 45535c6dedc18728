using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The hero's numbers, as <c>data/hero.json</c> has them. Each must be above 0.</summary>
public sealed class HeroTable
{
    private const string FileName = "hero.json";

    /// <summary>Metres a second.</summary>
    [JsonProperty] public float walkSpeed;

    /// <summary>Braking, in metres a second squared.</summary>
    [JsonProperty] public float walkStopSpeed;

    /// <summary>How briskly he turns towards where he walks, per second.</summary>
    [JsonProperty] public float rotSpeed;

    /// <summary>How briskly he turns to a target, per second.</summary>
    [JsonProperty] public float aimingRotSpeed;

    /// <summary>His health where no upgrades count.</summary>
    [JsonProperty] public float startHealth;

    /// <summary>Seconds without damage before health regenerates, where no upgrades count.</summary>
    [JsonProperty] public float restoreHPDelay;

    /// <summary>Seconds that this regeneration takes from empty to full.</summary>
    [JsonProperty] public float restoreHPSpeed;

    /// <summary>How often in a second he could raise his weapon.</summary>
    [JsonProperty] public float aimingTime;

    /// <summary>His range in metres where no upgrades count.</summary>
    [JsonProperty] public float aimDistance;

    /// <summary>Metres within which he stays with his target.</summary>
    [JsonProperty] public float changeAimDistanceFromCurrentTarget;

    /// <summary>Metres within which a nearer enemy replaces a distant target.</summary>
    [JsonProperty] public float distToChangedAimTarget;

    /// <summary>Factor on his damage in a fever.</summary>
    [JsonProperty] public float feverDamageMul;

    /// <summary>Factor on his rate of fire in a fever.</summary>
    [JsonProperty] public float feverShotSpeedMul;

    /// <summary>Factor on his speed in a fever.</summary>
    [JsonProperty] public float feverSpeedMul;

    /// <summary>Per cent of the fever gauge for a kill.</summary>
    [JsonProperty] public float feverPercFromMob;

    /// <summary>Seconds that a fever lasts.</summary>
    [JsonProperty] public float feverTime;

    /// <summary>Per cent that the charging gauge loses in a second.</summary>
    [JsonProperty] public float feverDrain;

    /// <summary>Per cent that it loses in a second after a fever.</summary>
    [JsonProperty] public float feverDrainAfter;

    /// <summary>Seconds that he lies where he fell.</summary>
    [JsonProperty] public float respawnWaitTime;

    /// <summary>Seconds of invulnerability after a revival.</summary>
    [JsonProperty] public float reviveShieldEffectTime;

    /// <exception cref="InvalidDataException">A number is missing, or not above 0.</exception>
    public static HeroTable Read()
    {
        var tuning = DataFiles.Read<HeroTable>(FileName);
        return typeof(HeroTable).GetFields().FirstOrDefault(field => field.GetValue(tuning) is not > 0f) is { } wrong
            ? throw DataFiles.Fault(FileName, wrong.Name, "a number above 0")
            : tuning;
    }
}
