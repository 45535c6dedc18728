/*
 * Builds the requests that the provider's calls send, and turns the answers into records that the
 * game can use without further null checks on their parts. On the way in, nested objects and lists
 * pass through Known or ParseAll, so one missing part stops the whole parse; only a season's
 * timing may be absent. Missing texts become empty, and scores are clamped to the range of int.
 * The methods are static and share no state, so they can be called in any order.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using NakamaHttp;

namespace Grimhold.Base;

// Converts between the game's records and the protocol's. Parsing ends with a format error if a part is missing.
public sealed partial class NakamaBaseAttackDefendProvider
{
    /// <summary>
    /// Sends the change of the score where other conversions send the score itself. If the last
    /// synced score was 100 and the base now has 120, scoreDiff is 20 and the 120 is not sent.
    /// </summary>
    public static AttackDefendDefenseLeagueRequestData ConvertToNakamaIncrementalRequestData(SyncRequest request) =>
        new(ConvertToNakamaIncrementalPlayerBaseData(request.playerBase, request.scoreDiff), request.usersNumBefore,
            request.usersNumAfter, request.usersNumTop, request.changedAt, request.sharedChanges);

    public static AttackDefendPlayerBaseData ConvertToNakamaPlayerBaseData(UserBaseData data) => new(
        ConvertGridObjects(data.GridObjects), ConvertUnitData(data.UnitData), data.PlayerScore, data.PlayerBaseName,
        data.BaseLevel, data.BaseDefenseRating);

    /// <summary>
    /// The score is clamped and does not wrap around: 3,000,000,000 would become 2,147,483,647. A
    /// negative score passes through, and the sync handler raises it to 0.
    /// </summary>
    public static UserBaseData ParseNakamaPlayerBaseData(AttackDefendPlayerBaseData data) => new()
    {
        PlayerScore = int.CreateSaturating(data.PlayerScore),
        PlayerBaseName = data.PlayerBaseName ?? "",
        BaseLevel = data.BaseLevelIndex,
        BaseDefenseRating = data.BaseDefenseRating,
        GridObjects = [.. ParseAll(data.ObjectData, ParseGridObject)],
        UnitData = [.. ParseAll(data.UnitData, ParseUnit)],
    };

    public static BaseAttackDefendSyncData ParseLeagueData(AttackDefendDefenseLeagueData data)
    {
        // The league's answer holds the same standings under other names, so they are repacked for
        // ParseSyncData and the received attacks are added to its result. The arguments go by
        // position: ahead must stay before behind.
        var standings = new AttackDefendResponseData(
            data.SeasonData, data.Player, data.TopPlayers, data.AheadPlayers, data.BehindPlayers);
        return ParseSyncData(standings) with { Attackers = [.. ParseAll(data.ReceivedAttacks, ParseReceivedAttack)] };
    }

    /// <summary>
    /// The player is required here, so a parsed result has one, and a null Player can mark a failed
    /// call. Attackers stays empty unless ParseLeagueData fills it.
    /// </summary>
    public static BaseAttackDefendSyncData ParseSyncData(AttackDefendResponseData data) => new()
    {
        SeasonData = ParseNakamaSeasonData(Known(data.SeasonData)),
        Player = ParseNakamaRankedPlayer(Known(data.Player)),
        TopUsers = [.. ParseAll(data.TopPlayers, ParseNakamaLeaderboardRankedPlayer)],
        UsersAhead = [.. ParseAll(data.PlayersAhead, ParseNakamaLeaderboardRankedPlayer)],
        UsersBehind = [.. ParseAll(data.PlayersBehind, ParseNakamaLeaderboardRankedPlayer)],
    };

    private static AttackDefendDefenseLeaguePlayerBaseDataReq ConvertToNakamaIncrementalPlayerBaseData(
        UserBaseData data, int scoreDiff) => new(
        ConvertGridObjects(data.GridObjects), ConvertUnitData(data.UnitData), scoreDiff, data.PlayerBaseName,
        data.BaseLevel, data.BaseDefenseRating);

    /// <summary>
    /// Only the base of each player is sent; his UserId, Rank and IsBot are left out.
    /// </summary>
    private static List<AttackDefendPlayerBaseData> ConvertToNakamaRankedPlayers(List<UserBaseRankedData> players) =>
        players.ConvertAll(player => ConvertToNakamaPlayerBaseData(player.UserBase));

    // The protocol has whole numbers only, and the levels are sent with the units.
    private static List<AttackDefendGridObjectData> ConvertGridObjects(GridObjectData[] objects) =>
    [
        .. objects.Select(placed =>
        {
            // The casts cut fractions off toward zero: a position of 2.9 is sent as 2, and -2.9 as
            // -2.
            var (at, turn) = (placed.TransformData.position, placed.TransformData.rotation);
            var pose = new AttackDefendTransformData(
                new((int)at.X, (int)at.Y, (int)at.Z), new((int)turn.X, (int)turn.Y, (int)turn.Z, (int)turn.W));
            return new AttackDefendGridObjectData(
                new(placed.Coordinate.x, placed.Coordinate.y), pose, placed.ObjectId, Level: 1, placed.GridId);
        }),
    ];

    private static List<AttackDefendUnitData> ConvertUnitData(UnitData[] units) =>
        [.. units.Select(unit => new AttackDefendUnitData(unit.UnitType, unit.UpgradeLevel))];

    private static List<AttackDefendGetOpponentsRequest> ConvertToNakamaOpponentsRequests(
        List<OpponentsRequest> requests) =>
        requests.ConvertAll(
            asked => new AttackDefendGetOpponentsRequest(asked.StartScore, asked.EndScore, asked.Count));

    private static GridObjectData ParseGridObject(AttackDefendGridObjectData placed)
    {
        // All four nested parts must be there before anything is built, whereas a missing object
        // or grid id becomes an empty text.
        var (tile, transform) = (Known(placed.Coordinate), Known(placed.TransformData));
        var (at, turn) = (Known(transform.Position), Known(transform.Rotation));
        var pose = new TransformData(new Vector3(at.X, at.Y, at.Z), new Quaternion(turn.X, turn.Y, turn.Z, turn.W));
        return new GridObjectData(placed.ObjectId ?? "", placed.GridId ?? "", new(tile.X, tile.Y), pose);
    }

    private static UnitData ParseUnit(AttackDefendUnitData unit) =>
        new() { UnitType = unit.UnitType ?? "", UpgradeLevel = unit.UpgradeLevel };

    private static UserBaseRankedData ParseNakamaRankedPlayer(AttackDefendRankedPlayer player) => new()
    {
        UserBase = ParseNakamaPlayerBaseData(Known(player.BaseData)),
        UserId = player.UserId ?? "",
        Rank = player.Rank,
        IsBot = player.IsBot,
    };

    /// <summary>
    /// Takes only what a row of the table shows. The base's objects and units are not parsed, so a
    /// row without them is still valid.
    /// </summary>
    private static LeaderboardPlayerData ParseNakamaLeaderboardRankedPlayer(AttackDefendLeaderboardRankedPlayer row)
    {
        var data = Known(row.BaseData);
        return new LeaderboardPlayerData
        {
            UserId = row.UserId ?? "",
            Rank = row.Rank,
            PlayerScore = int.CreateSaturating(data.PlayerScore),
            BaseLevelIndex = data.BaseLevelIndex,
            PlayerBaseName = data.PlayerBaseName ?? "",
        };
    }

    private static BaseSeasonData ParseNakamaSeasonData(AttackDefendSeasonData season) => new()
    {
        SeasonId = season.SeasonId ?? "",
        State = season.State,
        TimingStartDelta = SpanOf(season.Timing?.StartDeltaSeconds),
        TimingEndDelta = SpanOf(season.Timing?.EndDeltaSeconds),
    };

    /// <summary>
    /// The attack's id is what the game later sends back to acknowledge it, so it must be kept
    /// unchanged.
    /// </summary>
    private static BaseReceivedAttack ParseReceivedAttack(AttackDefendDefenseLeagueReceivedAttack attack) => new(
        ParseNakamaRankedPlayer(Known(attack.Attacker)), int.CreateSaturating(attack.StolenScore), attack.InvasionRating,
        ConvertServerTimeToDateTime(attack.AttackTime), attack.AttackId ?? "");

    /// <summary>
    /// The window of scores is read from the answer, so each list says for itself which request it
    /// belongs to.
    /// </summary>
    private static OpponentsList ParseNakamaOpponentsList(AttackDefendOpponentsList list)
    {
        var asked = Known(list.Request);
        return new OpponentsList(
            new(int.CreateSaturating(asked.StartScore), int.CreateSaturating(asked.EndScore), asked.NumOpponents),
            ParseAll(list.Opponents, ParseNakamaRankedPlayer));
    }

    /// <summary>
    /// Counts seconds from the Unix epoch, and the result keeps the epoch's UTC kind: 86,400 gives
    /// exactly one day after it.
    /// </summary>
    private static DateTime ConvertServerTimeToDateTime(int seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    /// <summary>
    /// An unknown time becomes TimeSpan.MinValue, which keeps it apart from a real 0. 90 seconds
    /// give a minute and a half.
    /// </summary>
    private static TimeSpan SpanOf(int? seconds) =>
        seconds is { } known ? TimeSpan.FromSeconds(known) : TimeSpan.MinValue;

    /// <summary>
    /// Keeps the order of the list, and an empty list gives an empty one. A null list and a null
    /// element both end the parse. The name is handed on to Known, since the error would otherwise
    /// speak of "parts" and not of the caller's expression.
    /// </summary>
    private static List<TResult> ParseAll<T, TResult>(
        List<T>? parts, Func<T, TResult> parse, [CallerArgumentExpression(nameof(parts))] string name = "")
        where T : class => Known(parts, name).ConvertAll(part => parse(Known(part, name)));

    /// <summary>
    /// The compiler fills in the name from the argument as it is written, so a null data.Player
    /// reports "data.Player is missing."
    /// </summary>
    private static T Known<T>([NotNull] T? part, [CallerArgumentExpression(nameof(part))] string name = "")
        where T : class => part ?? throw new FormatException($"{name} is missing.");
}
