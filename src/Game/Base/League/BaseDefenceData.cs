using Newtonsoft.Json;

namespace Grimhold.Base;

/// <summary>One attack on the player's base.</summary>
public sealed class BaseDefenceData
{
    /// <summary>The milestones that the attacker reached, 0 to 3.</summary>
    [JsonProperty("invasion_rating")] public int InvasionRating;

    /// <summary>The score that he won. Below 0 it is the bet that he lost.</summary>
    [JsonProperty("stolen")] public int Stolen;

    /// <summary>The part of it that the player has lost, since his safe cells keep the rest.</summary>
    [JsonProperty("taken")] public int? Taken;

    [JsonProperty("end_attack_time")] public DateTimeOffset EndAttackTime;
    [JsonProperty("start_attack_time")] public DateTimeOffset StartAttackTime;
    [JsonProperty("log_info")] public LogInfo LogInfo;

    /// <summary>What the player has lost. Older saved games know only what was won.</summary>
    public int Loss => Taken ?? Math.Max(Stolen, 0);

    /// <summary>The attacker and his base.</summary>
    [JsonProperty("base_data")] public UserBaseRankedData BaseUserData { get; set; } = new();
}

/// <summary>How a simulated attack came about.</summary>
[JsonObject]
public record struct LogInfo(float PlayerPower, int EnemyIndex, int EnemyPower, string? EnemyName);
