/*
 * Carries the calls of the defence league: a sync, the end of a season, the search for opponents,
 * the result of an attack, the confirmation of received attacks, and the upkeep of bots. A sync, a
 * season's end and an attack result all send the same request data, in which the score is a change
 * and not a total. The answers to a sync and to an attack result share one type, while a season's
 * end has its own. Wire derives the JSON keys from the parameter names, so renaming a parameter
 * changes the protocol.
 */
namespace NakamaHttp;

/// <summary>
/// Wire writes the name of a member, so a rename here breaks the other end.
/// </summary>
public enum SeasonState
{
    /// <summary>
    /// As the member with value 0, this is also what a message without a state reads as.
    /// </summary>
    DISABLED,
    ACTIVE,
    FINISHED,
}

/// <summary>
/// Timing counts from the moment of the answer, so a reader has to add it to the clock at that
/// time.
/// </summary>
public sealed record AttackDefendSeasonData(
    TimingData? Timing = null,
    string? SeasonId = null,
    SeasonState State = default);

/// <summary>The caller's base, with the change of his score since the last call.</summary>
public sealed record AttackDefendDefenseLeaguePlayerBaseDataReq(
    List<AttackDefendGridObjectData>? ObjectData = null,
    List<AttackDefendUnitData>? UnitData = null,
    long PlayerIncrementalScore = 0,
    string? PlayerBaseName = null,
    int BaseLevelIndex = 0,
    int BaseDefenseRating = 0);

/// <param name="ScoreChangedAt">When that change began. A saved game takes it along to other devices.</param>
/// <param name="SharedChanges">
/// The parts of that change that the player's other devices may report as well, by their moment.
/// </param>
public sealed record AttackDefendDefenseLeagueRequestData(
    AttackDefendDefenseLeaguePlayerBaseDataReq? PlayerData = null,
    int NumScoresBefore = 0,
    int NumScoresAfter = 0,
    int NumTopScores = 0,
    long ScoreChangedAt = 0,
    Dictionary<long, long>? SharedChanges = null)
{
    /// <summary>The server refuses a request with more.</summary>
    public const int MostSharedChanges = 100;
}

/// <summary>
/// The attacker comes with his whole base, unlike the rows of the standings, so this list can grow
/// large.
/// </summary>
public sealed record AttackDefendDefenseLeagueReceivedAttack(
    AttackDefendRankedPlayer? Attacker = null,
    string? AttackId = null,
    int AttackTime = 0,
    long StolenScore = 0,
    int InvasionRating = 0);

/// <summary>
/// Only Player has a layout here; the three lists of standings use the short form of a base.
/// </summary>
public sealed record AttackDefendDefenseLeagueData(
    AttackDefendSeasonData? SeasonData = null,
    AttackDefendRankedPlayer? Player = null,
    List<AttackDefendLeaderboardRankedPlayer>? TopPlayers = null,
    List<AttackDefendLeaderboardRankedPlayer>? AheadPlayers = null,
    List<AttackDefendLeaderboardRankedPlayer>? BehindPlayers = null,
    List<AttackDefendDefenseLeagueReceivedAttack>? ReceivedAttacks = null);

/// <summary>The standings after a season has ended. Two of its lists have other keys than in a sync.</summary>
public sealed record AttackDefendResponseData(
    AttackDefendSeasonData? SeasonData = null,
    AttackDefendRankedPlayer? Player = null,
    List<AttackDefendLeaderboardRankedPlayer>? TopPlayers = null,
    List<AttackDefendLeaderboardRankedPlayer>? PlayersAhead = null,
    List<AttackDefendLeaderboardRankedPlayer>? PlayersBehind = null);

public sealed record AttackDefendDefenseLeagueSyncReq(AttackDefendDefenseLeagueRequestData? Data = null);

public sealed record AttackDefendDefenseLeagueSyncResp(AttackDefendDefenseLeagueData? Data = null);

/// <summary>
/// The payload has the type of a sync's, but its key is data_after_season_reset and not data.
/// </summary>
public sealed record AttackDefendDefenseLeagueEndReq(AttackDefendDefenseLeagueRequestData? DataAfterSeasonReset = null);

public sealed record AttackDefendDefenseLeagueEndResp(AttackDefendResponseData? Data = null);

public sealed record AttackDefendGetOpponentsRequest(long StartScore = 0, long EndScore = 0, int NumOpponents = 0);

/// <summary>
/// Repeats the request, so a list can be matched to its range of scores without relying on the
/// order of the lists.
/// </summary>
public sealed record AttackDefendOpponentsList(
    AttackDefendGetOpponentsRequest? Request = null,
    List<AttackDefendRankedPlayer>? Opponents = null);

/// <summary>
/// Several ranges fit in one call, each with its own number of opponents.
/// </summary>
public sealed record AttackDefendDefenseLeagueOpponentsGetReq(List<AttackDefendGetOpponentsRequest>? Requests = null);

public sealed record AttackDefendDefenseLeagueOpponentsGetResp(List<AttackDefendOpponentsList>? OpponentLists = null);

/// <summary>
/// AttackerData is what a sync sends, so a change of the attacker's score can travel with the
/// result of the battle.
/// </summary>
public sealed record AttackDefendDefenseLeagueAttackResultReq(
    AttackDefendDefenseLeagueRequestData? AttackerData = null,
    string? AttackId = null,
    string? DefenderUserId = null,
    int InvasionRating = 0,
    long DefenderScoreBeforeBattle = 0,
    long DefenderStolenPoints = 0);

/// <summary>
/// Data has the type of a sync's answer, so the caller can take over the new standings without a
/// further sync.
/// </summary>
public sealed record AttackDefendDefenseLeagueAttackResultResp(
    AttackDefendDefenseLeagueData? Data = null,
    string? AckAttackId = null);

public sealed record AttackDefendDefenseLeagueAckReceivedAttacksReq(List<string>? AttackIds = null);

public sealed record AttackDefendDefenseLeagueAckReceivedAttacksResp;

/// <summary>
/// Bots go in as bare bases and come back as ranked players, which have room for a user id and a
/// rank.
/// </summary>
public sealed record AttackDefendDefenseLeagueDebugBotsAddReq(List<AttackDefendPlayerBaseData>? Bots = null);

public sealed record AttackDefendDefenseLeagueDebugBotsAddResp(List<AttackDefendRankedPlayer>? Bots = null);

public sealed record AttackDefendDefenseLeagueDebugBotsFlushReq;

public sealed record AttackDefendDefenseLeagueDebugBotsFlushResp;

public sealed record AttackDefendDefenseLeagueDebugBotsGetReq;

public sealed record AttackDefendDefenseLeagueDebugBotsGetResp(List<string>? BotIds = null);
