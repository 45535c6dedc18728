using System.Buffers.Binary;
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

    private const int LogHeaderBytes = 32, FrameHeaderBytes = 24;

    internal static bool IsDamage(SqliteException error) => error.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB;

    private static SqliteException Damage(string what) => new(what, SQLITE_CORRUPT);

    private static void ThrowIfHeaderIsDamaged(string path)
    {
        if (!File.Exists(path)) return;

        using var file = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        file.Position = WriteVersionOffset;
        if (file.ReadByte() > NewestWriteVersion) throw Damage("Its header forbids writing.");
    }

    /// <summary>
    /// The write-ahead log holds what is not in the database's file yet. SQLite reads it up to the first damaged frame,
    /// silently drops the rest, and writes over it.
    /// </summary>
    private static void KeepDamagedLog(string path, Action<string> warn)
    {
        if (!File.Exists(path)) return;

        using var file = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var log = new byte[file.Length];
        file.ReadAtLeast(log, log.Length, throwOnEndOfStream: false);
        if (!HasLostTransactions(log)) return;

        // Named after the log's salts: the dropped frames may still be there at the next start.
        var copy = $"{path}.damaged-{Convert.ToHexStringLower(log, 16, 8)}";
        if (File.Exists(copy)) return;

        File.WriteAllBytes(copy + ".part", log);
        File.Move(copy + ".part", copy, overwrite: true);
        warn($"The database's log is damaged, so the last transactions are lost. It is kept as {Path.GetFileName(copy)}.");
    }

    /// <summary>
    /// Whether a transaction was completed behind the first damaged frame. If none was, a killed process has left the
    /// last one unfinished.
    /// </summary>
    private static bool HasLostTransactions(ReadOnlySpan<byte> log)
    {
        if (log.Length < LogHeaderBytes + FrameHeaderBytes) return false;

        var isBigEndian = log[3] % 2 == 1;
        var sum = Add(log[..24], default);
        if (sum != SumAt(log[24..])) return true;

        var frameBytes = FrameHeaderBytes + BinaryPrimitives.ReadInt32BigEndian(log[8..]);
        var isSound = true;
        for (var place = LogHeaderBytes; place + frameBytes <= log.Length; place += frameBytes)
        {
            // Frames with other salts are left over from before the log was last begun anew.
            var frame = log.Slice(place, frameBytes);
            var isCurrent = frame[8..16].SequenceEqual(log[16..24]);
            if (!isSound)
            {
                var completesTransaction = BinaryPrimitives.ReadInt32BigEndian(frame[4..]) != 0;
                if (isCurrent && completesTransaction) return true;
                continue;
            }

            sum = Add(frame[FrameHeaderBytes..], Add(frame[..8], sum));
            isSound = isCurrent && sum == SumAt(frame[16..]);
        }

        return false;

        (uint, uint) Add(ReadOnlySpan<byte> bytes, (uint First, uint Second) sum)
        {
            for (; bytes.Length > 0; bytes = bytes[8..])
            {
                sum.First += WordAt(bytes) + sum.Second;
                sum.Second += WordAt(bytes[4..]) + sum.First;
            }

            return sum;
        }

        uint WordAt(ReadOnlySpan<byte> bytes) => isBigEndian
            ? BinaryPrimitives.ReadUInt32BigEndian(bytes)
            : BinaryPrimitives.ReadUInt32LittleEndian(bytes);

        static (uint, uint) SumAt(ReadOnlySpan<byte> bytes) =>
            (BinaryPrimitives.ReadUInt32BigEndian(bytes), BinaryPrimitives.ReadUInt32BigEndian(bytes[4..]));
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
