using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Grimhold.GameServer;

/// <summary>
/// The server's SQLite file. Statements are interpolated strings whose holes become parameters, so no value can
/// change what a statement does.
/// </summary>
public sealed partial class Database : IDisposable
{
    public const string FileName = "grimhold.db";

    private const string OwnTable = """
        CREATE TABLE IF NOT EXISTS server (
            id INTEGER PRIMARY KEY, token_key BLOB NOT NULL, seed BLOB NOT NULL, draws INTEGER NOT NULL);
        """;

    private readonly SqliteConnection _connection;
    private readonly Dictionary<string, SqliteCommand> _prepared = [];
    private byte[] _seed = [];

    private Database(string source) => _connection =
        new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());

    /// <summary>Signs the session tokens. It is made at random when the database is.</summary>
    internal byte[] TokenKey { get; private set; } = [];

    /// <summary>Returns the number of rows that were changed.</summary>
    public int Execute(FormattableString sql) => Prepare(sql).ExecuteNonQuery();

    /// <summary>The first column of the first row, or null without a row.</summary>
    public string? Text(FormattableString sql) => Rows(sql, row => row.GetString(0)).FirstOrDefault();

    /// <summary>The first column of the first row, or null without a row or a value.</summary>
    public long? Number(FormattableString sql) =>
        Rows(sql, row => row.IsDBNull(0) ? null : (long?)row.GetInt64(0)).FirstOrDefault();

    public List<T> Rows<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var reader = Prepare(sql).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    public void Dispose()
    {
        foreach (var command in _prepared.Values) command.Dispose();
        _connection.Dispose();
    }

    internal static Database Open(ServerSettings settings, IEnumerable<string> tables)
    {
        if (settings.Folder is { } folder) CreatePrivateFolder(folder);

        var database = new Database(settings.Folder is null ? ":memory:" : Path.Combine(settings.Folder, FileName));
        try
        {
            database.SetUp(settings, tables);
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>Moves a closed database out of the way, and returns its new name.</summary>
    internal static string SetAside(string folder)
    {
        var path = Path.Combine(folder, FileName);
        var kept = path + ".damaged";
        for (var number = 2; File.Exists(kept); number++) kept = $"{path}.damaged{number}";

        foreach (var ending in (string[])["-wal", "-shm", ""])
        {
            if (File.Exists(path + ending)) File.Move(path + ending, kept + ending, overwrite: true);
        }

        return Path.GetFileName(kept);
    }

    internal T InTransaction<T>(Func<T> work)
    {
        Execute($"BEGIN IMMEDIATE");
        try
        {
            var result = work();
            Execute($"COMMIT");
            return result;
        }
        catch when (SQLitePCL.raw.sqlite3_get_autocommit(_connection.Handle) == 0)
        {
            // After some errors, such as a full disk, SQLite has already rolled back by itself.
            Execute($"ROLLBACK");
            throw;
        }
    }

    /// <summary>The next 32 bytes of a sequence that depends on the seed alone and goes on after a restart.</summary>
    internal byte[] Draw()
    {
        var draws = Number($"UPDATE server SET draws = draws + 1 RETURNING draws")!.Value;
        return SHA256.HashData([.. _seed, .. BitConverter.GetBytes(draws)]);
    }

    private static void CreatePrivateFolder(string folder)
    {
        const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, OwnerOnly);
    }

    private void SetUp(ServerSettings settings, IEnumerable<string> tables)
    {
        if (settings.Folder is not null)
        {
            ThrowIfHeaderIsDamaged(_connection.DataSource);
            KeepDamagedLog(_connection.DataSource + "-wal", settings.Warn);
        }

        _connection.Open();
        ThrowIfDamaged();

        using var script = _connection.CreateCommand();
        script.CommandText = $"""
            PRAGMA synchronous = {(settings.WaitsForDisk ? "FULL" : "OFF")};
            PRAGMA journal_mode = WAL;
            PRAGMA foreign_keys = ON;
            BEGIN IMMEDIATE;
            {OwnTable}
            {string.Join('\n', tables)}
            """;
        script.ExecuteNonQuery();
        script.CommandText = $"PRAGMA user_version = {SchemaChecksum()}; COMMIT;";
        script.ExecuteNonQuery();

        var seed = settings.Seed is { } given ? BitConverter.GetBytes(given) : RandomNumberGenerator.GetBytes(32);
        Execute($"INSERT OR IGNORE INTO server VALUES (1, {RandomNumberGenerator.GetBytes(32)}, {seed}, 0)");
        (TokenKey, _seed) = Rows(
            $"SELECT token_key, seed FROM server",
            row => (row.GetFieldValue<byte[]>(0), row.GetFieldValue<byte[]>(1)))[0];
    }

    private SqliteCommand Prepare(FormattableString sql)
    {
        if (!_prepared.TryGetValue(sql.Format, out var command))
        {
            var names = Enumerable.Range(0, sql.ArgumentCount).Select(index => $"@p{index}").ToArray();
            command = _prepared[sql.Format] = _connection.CreateCommand();
            command.CommandText = string.Format(sql.Format, [.. names]);
            foreach (var name in names) command.Parameters.Add(new SqliteParameter { ParameterName = name });
        }

        for (var i = 0; i < sql.ArgumentCount; i++) command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        return command;
    }
}
