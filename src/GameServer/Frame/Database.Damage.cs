using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Grimhold.GameServer;

// SQLite notices only some damage by itself. The rest would make the same requests fail at every start.
public sealed partial class Database
{
    /// <summary>The place in the file's header of a number above which SQLite refuses to write.</summary>
    private const int WriteVersionOffset = 18, NewestWriteVersion = 2;

    internal static bool IsDamage(SqliteException error) => error.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB;

    private static SqliteException Damage(string what) => new(what, SQLITE_CORRUPT);

    private static void ThrowIfHeaderIsDamaged(string path)
    {
        if (!File.Exists(path)) return;

        using var file = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        file.Position = WriteVersionOffset;
        if (file.ReadByte() > NewestWriteVersion) throw Damage("Its header forbids writing.");
    }

    private void ThrowIfDamaged()
    {
        try
        {
            // The checksum is 0 in a new file.
            if (Number($"PRAGMA user_version") is not 0 and var stored && stored != SchemaChecksum())
                throw Damage("Its tables are not those that the server has made.");
            if (Text($"PRAGMA integrity_check(1)") is not "ok" and var finding) throw Damage($"{finding}");
            if (Text($"PRAGMA foreign_key_check") is { } table) throw Damage($"A row of {table} has lost its owner.");
        }
        catch (SqliteException error) when (error.SqliteErrorCode == SQLITE_ERROR)
        {
            // Nothing is wrong with the statements above, and a failing disk has other codes.
            throw Damage(error.Message);
        }
    }

    private int SchemaChecksum()
    {
        var statements = Rows(
            $"SELECT sql FROM sqlite_schema WHERE name NOT GLOB 'sqlite_*' ORDER BY name", row => $"{row[0]}");
        return BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(statements))));
    }
}
