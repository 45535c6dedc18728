using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>The player's group, as the server last sent it.</summary>
public sealed record LeaderboardData
{
    /// <summary>The league. It comes from the server, and may lie outside the list of tiers.</summary>
    [JsonProperty("index")] public int BoardIndex;

    /// <summary>Counted from 0.</summary>
    [JsonProperty("place")] public int PlayerPlace = -1;

    [JsonProperty("last_rating")] public int LastProcessedPlayerRating;
    [JsonProperty("last_seen_rating")] public int LastSeenPlayerRating;

    /// <summary>The members above the player, the best first.</summary>
    [JsonProperty("upper_bots")] public List<LeaderboardMemberData> UpperBots = new(128);

    /// <summary>The members below him, the nearest first.</summary>
    [JsonProperty("lower_bots")] public List<LeaderboardMemberData> LowerBots = new(128);

    [JsonProperty("is_rank_up_pending")] public bool IsRankUpPending;
    [JsonProperty("participant_count")] public int ParticipantCount;
    [JsonProperty("promotion_threshold")] public int PromotionThreshold;

    public Dictionary<string, LeaderboardMemberData> MembersWithId { get; } = new(512);

    internal IEnumerable<LeaderboardMemberData> Members => UpperBots.Concat(LowerBots);

    public void RefreshMembersWithId()
    {
        MembersWithId.Clear();
        foreach (var member in Members.Where(member => !member.IsBot)) MembersWithId[member.Profile.UserId!] = member;
    }
}

/// <summary>Another member of the group.</summary>
public sealed record LeaderboardMemberData
{
    [JsonProperty("profile")] public LeaderboardProfileData Profile = new();
    [JsonProperty("rating")] public float Rating;
    [JsonProperty("last_seen_rating")] public float LastSeenRating;
    [JsonProperty("preset_index")] public int PresetIndex;

    public bool IsBot => string.IsNullOrWhiteSpace(Profile.UserId);

    public int StarsCount => (int)MathF.Floor(Rating);

    public int LastSeenStarsCount => (int)MathF.Floor(LastSeenRating);

    public string AvatarId => Profile.AvatarId;

    public string DisplayName => Profile.DisplayName;
}
