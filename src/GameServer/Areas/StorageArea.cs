using System.Security.Cryptography;
using System.Text;

namespace Grimhold.GameServer;

/// <summary>The cloud saves: documents by collection and key, each with a version that a writer must know.</summary>
internal sealed class StorageArea : IArea
{
    /// <summary>For one request and for one account. The game has about forty.</summary>
    private const int MostObjects = 128;

    /// <summary>
    /// In bytes, for one object and for one account. A late saved game has 50 KB, and the forty bases that it may list add
    /// up to 900 KB in a single object.
    /// </summary>
    private const int LargestObject = 3 << 19, LargestAccount = 2 << 20;

    public string Tables => """
        CREATE TABLE IF NOT EXISTS storage (
            account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            collection TEXT NOT NULL,
            key TEXT NOT NULL,
            version TEXT NOT NULL,
            updated_at INTEGER NOT NULL,
            value TEXT NOT NULL,
            PRIMARY KEY (account, collection, key));
        """;

    public void Map(Routes routes)
    {
        routes.Map(Endpoints.ReadStorageObjects, Read);
        routes.Map(Endpoints.WriteStorageObjects, Write);
    }

    private static StorageObjects Read(Call call, ReadStorageObjectsRequest body)
    {
        var ids = Require.List(body.ObjectIds, MostObjects);
        if (ids.Exists(id => !string.IsNullOrEmpty(id.UserId) && id.UserId != call.UserId))
            throw Refusal.Forbidden("Only the caller's own objects can be read.");

        return new StorageObjects([.. ids.DistinctBy(id => (id.Collection, id.Key)).SelectMany(id => call.Db.Rows(
            $"""
            SELECT value, version, updated_at FROM storage
            WHERE account = {call.UserId} AND collection = {Require.Text(id.Collection)}
                AND key = {Require.Text(id.Key)}
            """,
            row => new StorageObject(
                id.Collection, id.Key, call.UserId, row.GetString(0), row.GetString(1),
                $"{DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(2)):s}Z")))]);
    }

    private static StorageObjectAcks Write(Call call, WriteStorageObjectsRequest body)
    {
        var acks = Require.List(body.Objects, MostObjects).ConvertAll(written => Write(call, written));
        if (call.Db.Number($"SELECT count(*) FROM storage WHERE account = {call.UserId}") > MostObjects)
            throw Refusal.TooLarge($"An account holds at most {MostObjects} objects.");
        if (call.Db.Number($"SELECT sum(octet_length(value)) FROM storage WHERE account = {call.UserId}")
            > LargestAccount)
            throw Refusal.TooLarge($"An account holds at most {LargestAccount} bytes.");

        return new StorageObjectAcks(acks);
    }

    private static StorageObjectAck Write(Call call, WriteStorageObject written)
    {
        var (collection, key) = (Require.Text(written.Collection), Require.Text(written.Key));
        var value = Require.Present(written.Value);
        if (Encoding.UTF8.GetByteCount(value) > LargestObject) throw Refusal.TooLarge($"{key} is too large.");

        var version = VersionOf(call.UserId, value);
        var stored = call.Db.Text(
            $"SELECT version FROM storage WHERE account = {call.UserId} AND collection = {collection} AND key = {key}");

        // The same value again is no conflict: the writer may only have missed the response to his last write.
        if (stored != version)
        {
            if (stored is not null && stored != written.Version) throw Refusal.Invalid($"{key} has another version.");

            call.Db.Execute($"""
                INSERT INTO storage VALUES ({call.UserId}, {collection}, {key}, {version}, {call.Now}, {value})
                ON CONFLICT DO UPDATE
                SET version = excluded.version, updated_at = excluded.updated_at, value = excluded.value
                """);
        }

        return new StorageObjectAck(collection, key, version, call.UserId);
    }

    // Devices remember versions across a change of account, so no two accounts may share one.
    private static string VersionOf(string userId, string value) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(userId + value)), 0, 16);
}
