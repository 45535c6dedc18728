using System.Text;
using Microsoft.Data.Sqlite;

namespace Grimhold.GameServer;

/// <summary>
/// The bases of the defence league, ranked by score and then by id. A base without an account is a bot: one of the
/// rivals that the server brings along, or an uploaded one.
/// </summary>
internal sealed class LeagueBases
{
    /// <summary>The largest score that a client can represent.</summary>
    public const long HighestScore = int.MaxValue;

    public const string Tables = """
        CREATE TABLE IF NOT EXISTS bases (
            id TEXT PRIMARY KEY,
            account TEXT UNIQUE REFERENCES accounts ON DELETE CASCADE,
            score INTEGER NOT NULL,
            name TEXT NOT NULL,
            level INTEGER NOT NULL,
            rating INTEGER NOT NULL,
            objects INTEGER NOT NULL,
            season TEXT NOT NULL,
            layout TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS bases_by_rank ON bases (score, id);
        CREATE INDEX IF NOT EXISTS bases_to_raid ON bases (score, id) WHERE account IS NOT NULL AND objects > 0;
        CREATE TEMP TABLE IF NOT EXISTS rivals_placed (once INTEGER PRIMARY KEY);

        """;

    private const int MostObjects = 400;
    private const int MostUnits = 64;
    private const int HighestLevel = 10_000;
    private const int LongestText = 64;

    /// <summary>
    /// In bytes. The energy of the highest level is enough for 126 objects, which have 24,000. Other players are sent the
    /// whole base, and keep those of their attackers in their saved games.
    /// </summary>
    private const int LargestLayout = 30_000;

    private readonly Call _call;

    public LeagueBases(Call call)
    {
        _call = call;

        // The mark lasts as long as the connection, so each start of the server takes the rivals from their file anew.
        if (Db.Execute($"INSERT OR IGNORE INTO rivals_placed VALUES (1)") == 0) return;

        Db.Execute($"DELETE FROM bases WHERE id GLOB 'rival-*'");
        foreach (var (number, rival) in call.Settings.Rivals().Index()) Write($"rival-{number}", null, rival, "");
    }

    private Database Db => _call.Db;

    public long? ScoreOf(string account) => Db.Number($"SELECT score FROM bases WHERE account = {account}");

    public string? SeasonOf(string account) => Db.Text($"SELECT season FROM bases WHERE account = {account}");

    public void SetSeason(string account, string season) =>
        Db.Execute($"UPDATE bases SET season = {season} WHERE account = {account}");

    /// <param name="firstSeason">Taken only if the caller is new to the league.</param>
    public void StorePlayer(AttackDefendPlayerBaseData data, string firstSeason) =>
        Write(_call.UserId, _call.UserId, data, firstSeason);

    /// <summary>Returns how much of it a raid may take, or null if there is no such player.</summary>
    public long? TakeFromPlayer(string account, long points)
    {
        if (ScoreOf(account) is not { } score) return null;

        // The attacker may claim anything, so he gets a fifth at most, or 20 points from those who have few.
        var taken = Math.Min(points, Math.Min(score, Math.Max(score / 5, 20)));
        Db.Execute($"UPDATE bases SET score = score - {taken} WHERE account = {account}");
        return taken;
    }

    /// <summary>Returns the new bot's id.</summary>
    public string Upload(AttackDefendPlayerBaseData bot)
    {
        var id = $"bot-{_call.NewId()}";
        Write(id, null, bot, "");
        return id;
    }

    public List<string> Uploaded() => Db.Rows($"SELECT id FROM bases WHERE id GLOB 'bot-*'", IdOf);

    public void RemoveUploaded() => Db.Execute($"DELETE FROM bases WHERE id GLOB 'bot-*'");

    /// <summary>
    /// A whole base. Its rank is left at 0, because counting it walks through everybody ahead. A damaged layout reads
    /// as an empty one until its owner's next sync replaces it.
    /// </summary>
    public AttackDefendRankedPlayer Describe(string id) => Db.Rows(
        $"SELECT layout, score, name, level, rating, account IS NULL FROM bases WHERE id = {id}",
        row => new AttackDefendRankedPlayer(
            (Wire.TryRead<AttackDefendPlayerBaseData>(row.GetString(0)) ?? new([], [])) with
            {
                PlayerScore = row.GetInt64(1),
                PlayerBaseName = row.GetString(2),
                BaseLevelIndex = row.GetInt32(3),
                BaseDefenseRating = row.GetInt32(4),
            },
            id, IsBot: row.GetBoolean(5)))[0];

    public int RankOf(long score, string id) => 1 + (int)Db.Number($"""
        SELECT (SELECT count(*) FROM bases WHERE score > {score})
            + (SELECT count(*) FROM bases WHERE score = {score} AND id > {id})
        """)!;

    public List<AttackDefendLeaderboardRankedPlayer> Top(int count) => Ranked(1, Below(long.MaxValue, "", count));

    /// <summary>The best first, down to the one just above the player.</summary>
    public List<AttackDefendLeaderboardRankedPlayer> Ahead(AttackDefendRankedPlayer player, int count)
    {
        var rows = Db.Rows(
            $"""
            SELECT id, score, name, level, rating, account IS NULL FROM bases
            WHERE (score, id) > ({player.BaseData!.PlayerScore}, {player.UserId}) ORDER BY score, id LIMIT {count}
            """,
            ReadRow);
        rows.Reverse();
        return Ranked(player.Rank - rows.Count, rows);
    }

    public List<AttackDefendLeaderboardRankedPlayer> Behind(AttackDefendRankedPlayer player, int count) =>
        Ranked(player.Rank + 1, Below(player.BaseData!.PlayerScore, player.UserId!, count));

    /// <summary>Other players who have built something, from around a random place in the window.</summary>
    public IEnumerable<string> PlayersWithin(long low, long high, int count)
    {
        var (score, id) = (_call.Random.NextInt64(low, high + 1), $"{_call.Random.Next(1 << 16):x4}");
        var above = Db.Rows(
            $"""
            SELECT id FROM bases WHERE account IS NOT NULL AND objects > 0 AND id <> {_call.UserId}
                AND (score, id) >= ({score}, {id}) AND score <= {high} ORDER BY score, id LIMIT {count}
            """,
            IdOf);
        var below = Db.Rows(
            $"""
            SELECT id FROM bases WHERE account IS NOT NULL AND objects > 0 AND id <> {_call.UserId}
                AND (score, id) < ({score}, {id}) AND score >= {low} ORDER BY score DESC, id DESC LIMIT {count}
            """,
            IdOf);
        return above.Concat(below).OrderBy(_ => _call.Random.Next());
    }

    /// <summary>All bots: those in the window in random order, then the others from the nearest on.</summary>
    public IEnumerable<string> BotsAround(long low, long high) => Db
        .Rows($"SELECT id, score FROM bases WHERE account IS NULL", row => (Id: IdOf(row), Score: row.GetInt64(1)))
        .OrderBy(bot => Math.Abs(bot.Score - Math.Clamp(bot.Score, low, high)))
        .ThenBy(_ => _call.Random.Next())
        .Select(bot => bot.Id);

    private static string IdOf(SqliteDataReader row) => row.GetString(0);

    private static AttackDefendLeaderboardRankedPlayer ReadRow(SqliteDataReader row) => new(
        new(row.GetInt64(1), row.GetString(2), row.GetInt32(3), row.GetInt32(4)), IdOf(row), IsBot: row.GetBoolean(5));

    private static List<AttackDefendLeaderboardRankedPlayer> Ranked(
        int firstRank, List<AttackDefendLeaderboardRankedPlayer> rows) =>
        [.. rows.Select((row, index) => row with { Rank = firstRank + index })];

    /// <summary>Other clients build what is stored here, so nothing in it may be missing or out of range.</summary>
    private static AttackDefendPlayerBaseData CheckedLayout(AttackDefendPlayerBaseData data)
    {
        var (objects, units) = (Require.List(data.ObjectData, MostObjects), Require.List(data.UnitData, MostUnits));
        foreach (var placed in objects)
        {
            Require.Text(placed.ObjectId, LongestText);
            Require.Text(placed.GridId, LongestText);
            Require.Present(placed.Coordinate);
            Require.Present(Require.Present(placed.TransformData).Position);
            Require.Present(placed.TransformData.Rotation);
        }

        foreach (var unit in units)
        {
            Require.Text(unit.UnitType, LongestText);
            Require.InRange(unit.UpgradeLevel, 0, HighestLevel);
        }

        return new AttackDefendPlayerBaseData(objects, units);
    }

    private List<AttackDefendLeaderboardRankedPlayer> Below(long score, string id, int count) => Db.Rows(
        $"""
        SELECT id, score, name, level, rating, account IS NULL FROM bases
        WHERE (score, id) < ({score}, {id}) ORDER BY score DESC, id DESC LIMIT {count}
        """,
        ReadRow);

    private void Write(string id, string? account, AttackDefendPlayerBaseData data, string season)
    {
        var layout = CheckedLayout(data);
        var json = Wire.Write(layout);
        if (Encoding.UTF8.GetByteCount(json) > LargestLayout) throw Refusal.TooLarge("The base is too large.");

        Db.Execute($"""
            INSERT INTO bases VALUES (
                {id}, {account}, {Require.InRange(data.PlayerScore, 0, HighestScore)},
                {Require.Text(data.PlayerBaseName, LongestText)},
                {Require.InRange(data.BaseLevelIndex, 0, HighestLevel)}, {data.BaseDefenseRating},
                {layout.ObjectData!.Count}, {season}, {json})
            ON CONFLICT (id) DO UPDATE SET score = excluded.score, name = excluded.name, level = excluded.level,
                rating = excluded.rating, objects = excluded.objects, layout = excluded.layout
            """);
    }
}
