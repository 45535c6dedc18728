namespace Grimhold.Base;

/// <summary>A raid on the player's base that the server reports.</summary>
/// <param name="InvasionRating">The milestones that the attacker reached, 0 to 3.</param>
/// <param name="AttackTime">In UTC.</param>
public sealed record BaseReceivedAttack(
    UserBaseRankedData Attacker, int StolenScore, int InvasionRating, DateTime AttackTime, string AttackId);

/// <summary>The result of a league call. That of a failed call is empty, so test <see cref="Player"/> first.</summary>
public sealed record BaseAttackDefendSyncData
{
    public BaseSeasonData? SeasonData { get; init; }

    public UserBaseRankedData? Player { get; init; }

    public LeaderboardPlayerData[] TopUsers { get; init; } = [];

    public LeaderboardPlayerData[] UsersAhead { get; init; } = [];

    public LeaderboardPlayerData[] UsersBehind { get; init; } = [];

    public BaseReceivedAttack[] Attackers { get; init; } = [];
}

/// <summary>Asks for a number of opponents within a window of scores.</summary>
public sealed record OpponentsRequest(int StartScore, int EndScore, int Count);

public sealed record OpponentsList(OpponentsRequest Request, List<UserBaseRankedData> Opponents);

/// <summary>The player's base, and how many rows of the table he wants ahead, behind and from the top.</summary>
/// <param name="scoreDiff">The score gained since the last sync, which may be negative.</param>
/// <param name="changedAt">When the score began to change, as <see cref="PlayerBaseDataContainer"/> notes it.</param>
/// <param name="sharedChanges">The parts of the gain that it notes by themselves.</param>
public sealed record SyncRequest(
    UserBaseData playerBase, int usersNumBefore, int usersNumAfter, int usersNumTop, int scoreDiff, long changedAt,
    Dictionary<long, long> sharedChanges);
