namespace Grimhold.GameServer;

/// <summary>
/// Whom a player may raid: each base that the server has sent him, as an opponent or as an attacker to take revenge on,
/// once for each time it was sent.
/// </summary>
internal static class RaidTargets
{
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS raid_targets (
            attacker TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            defender TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE);
        CREATE INDEX IF NOT EXISTS raid_targets_by_attacker ON raid_targets (attacker, defender);
        CREATE INDEX IF NOT EXISTS raid_targets_by_defender ON raid_targets (defender);
        CREATE TABLE IF NOT EXISTS raid_reports (
            attacker TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            id TEXT NOT NULL,
            PRIMARY KEY (attacker, id));

        """;

    /// <summary>The limit of both tables for one attacker. The oldest entries are dropped.</summary>
    private const int MostOfOne = 1_000;

    public static void Add(Call call, string attacker, IEnumerable<string> defenders)
    {
        foreach (var defender in defenders)
            call.Db.Execute($"INSERT INTO raid_targets VALUES ({attacker}, {defender})");

        call.Db.Execute($"""
            DELETE FROM raid_targets WHERE rowid IN (
                SELECT rowid FROM raid_targets WHERE attacker = {attacker}
                ORDER BY rowid DESC LIMIT -1 OFFSET {MostOfOne})
            """);
    }

    /// <summary>Whether the caller may raid this player now. If so, he has done it.</summary>
    public static bool TryUse(Call call, string defender) => call.Db.Execute($"""
        DELETE FROM raid_targets WHERE rowid = (
            SELECT rowid FROM raid_targets WHERE attacker = {call.UserId} AND defender = {defender} LIMIT 1)
        """) > 0;

    /// <summary>False for a report that the caller repeats because its response was lost.</summary>
    public static bool IsNewReport(Call call, string id)
    {
        if (call.Db.Execute($"INSERT OR IGNORE INTO raid_reports VALUES ({call.UserId}, {id})") == 0) return false;

        call.Db.Execute($"""
            DELETE FROM raid_reports WHERE rowid IN (
                SELECT rowid FROM raid_reports WHERE attacker = {call.UserId}
                ORDER BY rowid DESC LIMIT -1 OFFSET {MostOfOne})
            """);
        return true;
    }
}
