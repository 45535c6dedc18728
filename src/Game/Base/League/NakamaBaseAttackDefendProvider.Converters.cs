using NakamaHttp;

namespace Grimhold.Base;

// Converts between the game's records and the protocol's. Parsing throws if a record or a list is missing.
public sealed partial class NakamaBaseAttackDefendProvider
{
    public static AttackDefendDefenseLeagueRequestData ConvertToNakamaIncrementalRequestData(SyncRequest request) =>
        new(ConvertToNakamaIncrementalPlayerBaseData(request.playerBase, request.scoreDiff), request.usersNumBefore,
            request.usersNumAfter, request.usersNumTop);

    public static AttackDefendPlayerBaseData ConvertToNakamaPlayerBaseData(UserBaseData data) => new(
        ConvertGridObjects(data.GridObjects), ConvertUnitData(data.UnitData), data.PlayerScore, data.PlayerBaseName,
        data.BaseLevel, data.BaseDefenseRating);

    public static UserBaseData ParseNakamaPlayerBaseData(AttackDefendPlayerBaseData data) => new()
    {
        PlayerScore = int.CreateSaturating(data.PlayerScore),
        PlayerBaseName = data.PlayerBaseName ?? "",
        BaseLevel = data.BaseLevelIndex,
        BaseDefenseRating = data.BaseDefenseRating,
        GridObjects = ParseGridObjects(data.ObjectData!),
        UnitData = ParseUnitData(data.UnitData!),
    };

    public static BaseAttackDefendSyncData ParseLeagueData(AttackDefendDefenseLeagueData data)
    {
        var standings = new AttackDefendResponseData(
            data.SeasonData, data.Player, data.TopPlayers, data.AheadPlayers, data.BehindPlayers);
        return ParseSyncData(standings) with { Attackers = [.. data.ReceivedAttacks!.Select(ParseReceivedAttack)] };
    }

    public static BaseAttackDefendSyncData ParseSyncData(AttackDefendResponseData data) => new()
    {
        SeasonData = ParseNakamaSeasonData(data.SeasonData!),
        Player = ParseNakamaRankedPlayer(data.Player!),
        TopUsers = [.. data.TopPlayers!.Select(ParseNakamaLeaderboardRankedPlayer)],
        UsersAhead = [.. data.PlayersAhead!.Select(ParseNakamaLeaderboardRankedPlayer)],
        UsersBehind = [.. data.PlayersBehind!.Select(ParseNakamaLeaderboardRankedPlayer)],
    };

    private static AttackDefendDefenseLeaguePlayerBaseDataReq ConvertToNakamaIncrementalPlayerBaseData(
        UserBaseData data, int scoreDiff) => new(
        ConvertGridObjects(data.GridObjects), ConvertUnitData(data.UnitData), scoreDiff, data.PlayerBaseName,
        data.BaseLevel, data.BaseDefenseRating);

    private static List<AttackDefendPlayerBaseData> ConvertToNakamaRankedPlayers(List<UserBaseRankedData> players) =>
        players.ConvertAll(player => ConvertToNakamaPlayerBaseData(player.UserBase));

    // The protocol has whole numbers only, and the levels are sent with the units.
    private static List<AttackDefendGridObjectData> ConvertGridObjects(GridObjectData[] objects) =>
    [
        .. objects.Select(placed =>
        {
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

    private static GridObjectData[] ParseGridObjects(List<AttackDefendGridObjectData> objects) =>
    [
        .. objects.Select(placed =>
        {
            var (at, turn) = (placed.TransformData!.Position!, placed.TransformData.Rotation!);
            var pose = new TransformData(new Vector3(at.X, at.Y, at.Z), new Quaternion(turn.X, turn.Y, turn.Z, turn.W));
            return new GridObjectData(
                placed.ObjectId ?? "", placed.GridId ?? "", new(placed.Coordinate!.X, placed.Coordinate.Y), pose);
        }),
    ];

    private static UnitData[] ParseUnitData(List<AttackDefendUnitData> units) =>
        [.. units.Select(unit => new UnitData { UnitType = unit.UnitType ?? "", UpgradeLevel = unit.UpgradeLevel })];

    private static UserBaseRankedData ParseNakamaRankedPlayer(AttackDefendRankedPlayer player) => new()
    {
        UserBase = ParseNakamaPlayerBaseData(player.BaseData!),
        UserId = player.UserId ?? "",
        Rank = player.Rank,
        IsBot = player.IsBot,
    };

    private static LeaderboardPlayerData ParseNakamaLeaderboardRankedPlayer(AttackDefendLeaderboardRankedPlayer row) =>
        new()
        {
            UserId = row.UserId ?? "",
            Rank = row.Rank,
            PlayerScore = int.CreateSaturating(row.BaseData!.PlayerScore),
            BaseLevelIndex = row.BaseData.BaseLevelIndex,
            PlayerBaseName = row.BaseData.PlayerBaseName ?? "",
        };

    private static BaseSeasonData ParseNakamaSeasonData(AttackDefendSeasonData season) => new()
    {
        SeasonId = season.SeasonId ?? "",
        State = season.State,
        TimingStartDelta = SpanOf(season.Timing?.StartDeltaSeconds),
        TimingEndDelta = SpanOf(season.Timing?.EndDeltaSeconds),
    };

    private static BaseReceivedAttack ParseReceivedAttack(AttackDefendDefenseLeagueReceivedAttack attack) => new(
        ParseNakamaRankedPlayer(attack.Attacker!), int.CreateSaturating(attack.StolenScore), attack.InvasionRating,
        ConvertServerTimeToDateTime(attack.AttackTime), attack.AttackId ?? "");

    private static List<OpponentsList> ParseNakamaOpponentsLists(List<AttackDefendOpponentsList> lists) =>
        lists.ConvertAll(list => new OpponentsList(
            new(int.CreateSaturating(list.Request!.StartScore), int.CreateSaturating(list.Request.EndScore),
                list.Request.NumOpponents),
            list.Opponents!.ConvertAll(ParseNakamaRankedPlayer)));

    private static DateTime ConvertServerTimeToDateTime(int seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    private static TimeSpan SpanOf(int? seconds) =>
        seconds is { } known ? TimeSpan.FromSeconds(known) : TimeSpan.MinValue;
}
