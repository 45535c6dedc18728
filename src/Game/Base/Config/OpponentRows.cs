using Newtonsoft.Json;

namespace ZentarKitIntegration.Load;

/// <summary>The simulated attacks on players within a band of ratings, both ends included.</summary>
public sealed class RevengeConfig
{
    [JsonProperty("min_rating")] public int MinRating;
    [JsonProperty("max_rating")] public int MaxRating;

    /// <summary>The chance, from 0 to 1, that a planned attack takes place.</summary>
    [JsonProperty("attack_chance")] public float AttackChance;

    /// <summary>The draw weight of each of the powers.</summary>
    [JsonProperty("weights")] public float[] Weights = [];

    [JsonProperty("powers")] public int[] Powers = [];

    /// <summary>The largest random amount added to the drawn power.</summary>
    [JsonProperty("random_power")] public int RandomPower;

    /// <summary>A weighted draw among the powers that have a weight; -1 when there is none.</summary>
    public int GetRandomPowerIndex()
    {
        var count = Math.Min(Weights.Length, Powers.Length);
        var total = 0f;
        for (var i = 0; i < count; i++) total += Weights[i];

        var draw = Rng.Shared.Float() * total;
        for (var i = 0; i < count; i++)
        {
            if (draw < Weights[i]) return i;

            draw -= Weights[i];
        }

        return count - 1;
    }
}

/// <summary>How many opponents to ask for within a band around the player's rating.</summary>
public sealed class MatchmakingRequestConfig
{
    [JsonProperty("rating_diff_min")] public int RatingDiffMin;
    [JsonProperty("rating_diff_max")] public int RatingDiffMax;
    [JsonProperty("amount")] public int Amount;
}

/// <summary>How strong a bot may be that replaces a player within a band of scores. All ends are included.</summary>
public sealed class MatchmakingReplaceConfig
{
    [JsonProperty("score_min")] public int ScoreMin;
    [JsonProperty("score_max")] public int ScoreMax;
    [JsonProperty("power_min")] public int PowerMin;
    [JsonProperty("power_max")] public int PowerMax;

    public bool IsInPowerRange(float power) => PowerMin <= power && power <= PowerMax;
}

/// <summary>The opponents of a player whose base is too strong for his score. Rows stand in rising order.</summary>
public sealed class MatchmakingOverpowerConfig
{
    [JsonProperty("score")] public int Score;

    /// <summary>The base power above which the player counts as too strong.</summary>
    [JsonProperty("power_max")] public int PowerMax;

    [JsonProperty("rating_diff_min")] public int RatingDiffMin;
    [JsonProperty("rating_diff_max")] public int RatingDiffMax;
}
