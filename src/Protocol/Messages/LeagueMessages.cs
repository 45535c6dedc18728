/*
 * Carries the calls of the champions league: a sync, and the confirmation of a promotion. Both
 * send the same request data and get answers of the same shape, so one reader can serve both. The
 * rows of the lists are the PlayerData of the profile messages, not the bases of the defence
 * league.
 */
namespace NakamaHttp;

public enum ChampionsLeagueUserState
{
    /// <summary>
    /// A message without a state reads as this member.
    /// </summary>
    RUNNING,
    NEW,
    PROMOTED,
}

/// <summary>The player's score, and how many rows of each list he asks for.</summary>
public sealed record ChampionsLeagueRequestData(
    int PlayerScore = 0,
    int MaxTopScores = 0,
    int MaxAheadScores = 0,
    int MaxBehindScores = 0);

public sealed record ChampionsLeagueSyncReq(ChampionsLeagueRequestData? Data = null);

/// <summary>
/// Enabled is false when the key is missing, so a server has to send true for the league to count
/// as on.
/// </summary>
public sealed record ChampionsLeagueSyncResp(ChampionsLeagueData? Data = null, bool Enabled = false);

/// <summary>Confirms a promotion.</summary>
public sealed record ChampionsLeagueAckReq(ChampionsLeagueRequestData? Data = null);

public sealed record ChampionsLeagueAckResp(ChampionsLeagueData? Data = null, bool Enabled = false);

public sealed record ChampionsLeagueData(
    ChampionsLeagueLeagueData? LeagueData = null,
    PlayerData? UserData = null,
    List<PlayerData>? TopPlayers = null,
    List<PlayerData>? AheadPlayers = null,
    List<PlayerData>? BehindPlayers = null,
    List<int>? UsersPerLevel = null,
    ChampionsLeagueUserState State = default);

public sealed record ChampionsLeagueLeagueData(
    int LeagueId = 0,
    bool HasPromotion = false,
    int PromotionPoints = 0,
    int NumParticipants = 0);
