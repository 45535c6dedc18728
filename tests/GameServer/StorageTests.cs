/*
 * Checks the rules for stored documents: versions guard against overwriting, accounts are kept
 * apart, and size is limited. Every test starts with one signed-in player on a fresh in-memory
 * server. Accepted writes mostly go through the server's Write helper, whose returned version is
 * what the next write of that key must present.
 */
namespace Grimhold.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly Session _player;

    public StorageTests() => _player = _server.SignIn("a");

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData(null)]
    [InlineData("stale")]
    public void One_wrong_version_refuses_the_whole_batch(string? wrong)
    {
        var version = _server.Write(_player, "wallet", "1");
        _server.Write(_player, "rooms", "1");

        // The faulty write stands last, after a valid update and a new object, so a server that
        // stored them one by one would leave traces.
        var refusal = _server.Refused(_player, Endpoints.WriteStorageObjects,
            new([new("saves", "wallet", "2", version), new("saves", "hats", "2"), new("saves", "rooms", "2", wrong)]));

        Assert.Equal((400, 3), refusal);
        Assert.Equal(["1", null, "1"], new[] { "wallet", "hats", "rooms" }.Select(key => _server.Read(_player, key)));
    }

    [Fact]
    public void A_new_object_takes_any_version_and_a_repeated_write_is_no_conflict()
    {
        var first = _server.Write(_player, "wallet", "1", "from another account");
        var second = _server.Write(_player, "wallet", "2", first);

        Assert.NotEqual(first, second);
        // The version is outdated, but the value equals the stored one. A client that missed the
        // response can thus repeat its write and get the current version.
        Assert.Equal(second, _server.Write(_player, "wallet", "2", first));
    }

    [Fact]
    public void Accounts_share_neither_objects_nor_versions()
    {
        const string Value = "'); DROP TABLE storage; -- \0 語";
        var other = _server.SignIn("b");
        var version = _server.Write(_player, "wallet", Value);

        Assert.Null(_server.Read(other, "wallet"));
        Assert.Equal(
            (403, 7),
            _server.Refused(other, Endpoints.ReadStorageObjects, new([new("saves", "wallet", _player.UserId)])));
        // Even the same key and value yield a different version in another account.
        Assert.NotEqual(version, _server.Write(other, "wallet", Value));
        Assert.Equal(Value, _server.Read(_player, "wallet"));
    }

    [Fact]
    public void An_account_cannot_grow_without_end()
    {
        _server.Call(_player, Endpoints.WriteStorageObjects, Batch("first"));

        // The other collection makes these 100 new objects rather than updates of the first 100.
        Assert.Equal((413, 8), _server.Refused(_player, Endpoints.WriteStorageObjects, Batch("second")));

        static WriteStorageObjectsRequest Batch(string collection) =>
            new([.. Enumerable.Range(0, 100).Select(key => new WriteStorageObject(collection, $"{key}", "{}"))]);
    }

    [Fact]
    public void Neither_an_object_nor_an_account_takes_more_than_a_few_late_saves()
    {
        var largest = new string('x', 3 << 19);
        _server.Write(_player, "a", largest);
        // Together the two values hold 1,572,864 + 524,288 = 2,097,152 characters, so either write
        // below goes one character beyond what was accepted.
        _server.Write(_player, "b", largest[..(1 << 19)]);

        foreach (var (key, value) in ((string, string)[])[("c", "x"), ("a", largest + "x")])
        {
            Assert.Equal(
                (413, 8), _server.Refused(_player, Endpoints.WriteStorageObjects, new([new("saves", key, value)])));
        }
    }
}
