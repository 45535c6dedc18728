/*
 * Answers the two league endpoints with one shared path: Report merges the reported stars into the
 * caller's stored row, then Standing builds the lists around him. The row must be written first,
 * because the participant count relies on finding it. Real players come from league_players, with
 * names from the profiles table, while rivals are computed from the clock on each call. The lists
 * are therefore merged and ranked in memory, not by one query.
 */
using Microsoft.Data.Sqlite;

namespace Grimhold.GameServer;

/// <summary>The star leagues. Each is one list, of its real players and its <see cref="LeagueRivals"/>.</summary>
internal sealed class LeaguesArea : IArea
{
    /// <summary>
    /// The cap for each of the three lists. The accepted range starts at 0 because SQLite reads a
    /// negative LIMIT as no limit.
    /// </summary>
    private const int MostRows = 100;

    public string Tables => """
        CREATE TABLE IF NOT EXISTS league_players (
            account TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
            league INTEGER NOT NULL,
            points INTEGER NOT NULL) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS league_ranking ON league_players (league, points);
        """;

    public void Map(Routes routes)
    {
        routes.Map(Endpoints.ChampionsLeagueSync, (call, body) =>
            new ChampionsLeagueSyncResp(Report(call, body.Data, confirmsPromotion: false), Enabled: true));
        routes.Map(Endpoints.ChampionsLeagueAck, (call, body) =>
            new ChampionsLeagueAckResp(Report(call, body.Data, confirmsPromotion: true), Enabled: true));
    }

    /// <summary>
    /// Without a row the caller starts in league 0 with 0 points. Only an acknowledgement moves him
    /// on, through each league whose limit he has reached: with enough points for leagues 0 and 1
    /// but not 2, he goes straight to 2.
    /// </summary>
    private static ChampionsLeagueData Report(Call call, ChampionsLeagueRequestData? data, bool confirmsPromotion)
    {
        Require.Present(data);
        var stored = call.Db.Rows(
            $"SELECT league, points FROM league_players WHERE account = {call.UserId}",
            row => (League: row.GetInt32(0), Points: row.GetInt32(1)));
        var (league, points) = stored.FirstOrDefault();

        // Stars only grow, so a request that was overtaken, or one from a stale device, takes none away.
        points = Math.Max(points, Require.InRange(data.PlayerScore, 0, int.MaxValue));
        while (confirmsPromotion && IsPromotionDue(league, points)) league++;

        // Every game syncs when it starts, but a player without stars is in nobody else's list.
        if (points > 0)
            call.Db.Execute($"INSERT OR REPLACE INTO league_players VALUES ({call.UserId}, {league}, {points})");

        // PROMOTED repeats on each sync until the acknowledgement raises the league. NEW likewise
        // returns while the caller has no stars, since no row is stored for him.
        var state = IsPromotionDue(league, points) ? ChampionsLeagueUserState.PROMOTED
            : stored is [] && !confirmsPromotion ? ChampionsLeagueUserState.NEW
            : ChampionsLeagueUserState.RUNNING;
        return Standing(call, data, league, points) with { State = state };
    }

    private static bool IsPromotionDue(int league, int points) =>
        league < LeagueLadder.LastLeague && points >= LeagueLadder.MaxScores[league];

    /// <summary>The caller stands above everybody who has as many points as he has.</summary>
    private static ChampionsLeagueData Standing(Call call, ChampionsLeagueRequestData data, int league, int points)
    {
        var mostTop = Require.InRange(data.MaxTopScores, 0, MostRows);
        var mostAhead = Require.InRange(data.MaxAheadScores, 0, MostRows);
        var mostBehind = Require.InRange(data.MaxBehindScores, 0, MostRows);

        var rivals = LeagueRivals.Of(league, call.Now);
        var (rivalsAhead, rivalsBehind) =
            (rivals.FindAll(rival => rival.Points > points), rivals.FindAll(rival => rival.Points <= points));
        var place = 1 + rivalsAhead.Count + (int)call.Db.Number(
            $"SELECT count(*) FROM league_players WHERE league = {league} AND points > {points}")!;
        // A caller with points is counted twice, in place and by the query, so the sign takes one
        // off; at 0 points he has no row. With 2 rivals and 1 player ahead, place is 4; 98 rivals
        // behind and 3 rows including his own give 4 + 98 - 1 + 3 = 104.
        var participants = place + rivalsBehind.Count - Math.Sign(points) + (int)call.Db.Number(
            $"SELECT count(*) FROM league_players WHERE league = {league} AND points <= {points}")!;

        var player = ProfilesArea.Read(call) with { Points = points, PositionInRanking = place };
        // Each source supplies up to the full number of rows, since either alone may fill the list
        // after merging.
        var ahead = BestFirst(rivalsAhead, JustAbove(call, league, points, mostAhead)).TakeLast(mostAhead).ToList();
        var behind = BestFirst(rivalsBehind, Best(call, league, atMost: points, mostBehind)).Take(mostBehind);
        var top = BestFirst([player, .. rivals], Best(call, league, atMost: int.MaxValue, mostTop)).Take(mostTop);

        return new ChampionsLeagueData(
            new(league, league < LeagueLadder.LastLeague, LeagueLadder.MaxScores[league], participants),
            player, Numbered(top, 1), Numbered(ahead, place - ahead.Count), Numbered(behind, place + 1), []);
    }

    /// <summary>
    /// Ascending order makes the limit keep the nearest players above; reversing then puts the best
    /// first.
    /// </summary>
    private static IEnumerable<PlayerData> JustAbove(Call call, int league, int points, int count) => call.Db.Rows(
        $"""
        SELECT account, points, name, avatar FROM league_players LEFT JOIN profiles USING (account)
        WHERE league = {league} AND points > {points} ORDER BY points, account LIMIT {count}
        """,
        ReadPlayer).AsEnumerable().Reverse();

    /// <summary>
    /// Leaves out the caller, whom Standing adds to the top list itself.
    /// </summary>
    private static List<PlayerData> Best(Call call, int league, int atMost, int count) => call.Db.Rows(
        $"""
        SELECT account, points, name, avatar FROM league_players LEFT JOIN profiles USING (account)
        WHERE league = {league} AND points <= {atMost} AND account <> {call.UserId}
        ORDER BY points DESC, account DESC LIMIT {count}
        """,
        ReadPlayer);

    /// <summary>
    /// Both queries must select these four columns in this order. Name and avatar are null for a
    /// player without a profile.
    /// </summary>
    private static PlayerData ReadPlayer(SqliteDataReader row) => new(
        UserId: row.GetString(0),
        Points: row.GetInt32(1),
        DisplayName: row.IsDBNull(2) ? ProfilesArea.UnnamedPlayer : row.GetString(2),
        AvatarId: row.IsDBNull(3) ? "" : row.GetString(3));

    /// <summary>
    /// The sort is stable, so on equal points those in the first argument stay ahead, which keeps
    /// the caller above his equals in the top list.
    /// </summary>
    private static IEnumerable<PlayerData> BestFirst(IEnumerable<PlayerData> some, IEnumerable<PlayerData> others) =>
        some.Concat(others).OrderByDescending(player => player.Points);

    private static List<PlayerData> Numbered(IEnumerable<PlayerData> players, int first) =>
        [.. players.Select((player, index) => player with { PositionInRanking = first + index })];
}
