/*
 * Damages the files of an SQLite database in many places and checks that the server goes on
 * serving players. One test flips bytes of the database itself and visits it through FirstFailure,
 * which starts a server on the folder, uses it as two players and stops it. The other damages the
 * write-ahead log that a killed server would leave, and checks the warnings and the copy that is
 * kept. Both work in a temporary folder, and no server may still have it open when files are
 * replaced.
 */
namespace Grimhold.Tests;

public sealed class DamagedDatabaseTests : IDisposable
{
    /// <summary>
    /// An SQLite database file starts with a header of 100 bytes.
    /// </summary>
    private const int HeaderLength = 100;

    private readonly string _folder = Directory.CreateTempSubdirectory("grimhold-server").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Whichever_byte_is_damaged_the_players_are_served_again()
    {
        // The first visit creates and fills the database. It has to succeed, as its file is the
        // sound copy from which each round starts.
        Assert.Null(FirstFailure());
        var file = Path.Combine(_folder, Database.FileName);
        var sound = File.ReadAllBytes(file);
        // The fixed seed repeats the same places and values on each run, so a failure can be
        // reproduced.
        var chance = new Random(1);

        // Most of the file is empty space.
        var used = Enumerable.Range(0, sound.Length).Where(place => sound[place] != 0).ToArray();
        var failures = new List<string>();
        // Each byte of the header is tried once, then 300 places drawn from the bytes that are not
        // zero. A place may be drawn twice.
        foreach (var place in Enumerable.Range(0, HeaderLength).Concat(chance.GetItems(used, 300)))
        {
            var bytes = sound.ToArray();
            // XOR with a value from 1 to 255 changes the byte whatever it was; 0 would leave it
            // sound.
            bytes[place] ^= (byte)chance.Next(1, 256);
            // Logs and copies from the round before must go too, or the server would find them
            // beside the new file.
            Array.ForEach(Directory.GetFiles(_folder), File.Delete);
            File.WriteAllBytes(file, bytes);

            // One visit may be refused, if it is the one that finds the damage.
            if (FirstFailure() is not null && FirstFailure() is { } failure) failures.Add($"Byte {place}: {failure}");
        }

        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }

    /// <summary>
    /// Damage at the very end of the log looks like a write that the killed server did not finish,
    /// so nothing is reported for it. Damage further ahead costs finished writes.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(40, true)]
    [InlineData(0.5, true)]
    [InlineData(1, false)]
    public void A_damaged_log_is_kept_and_named_and_an_unfinished_one_is_not(double place, bool isLoss)
    {
        // A killed server leaves behind what a running one has on disk.
        var killed = Directory.CreateDirectory(Path.Combine(_folder, "killed")).FullName;
        using (var server = new TestServer(_folder))
        {
            var player = server.SignIn("a");
            for (var level = 1; level <= 20; level++) server.Write(player, $"level {level}", "1");
            // The files are copied while the server still runs, because SQLite normally folds the
            // log into the database and deletes it when the last connection closes.
            foreach (var ending in (string[])["", "-wal"])
                File.Copy(Path.Combine(_folder, Database.FileName + ending), killed + "/" + Database.FileName + ending);
        }

        var log = Path.Combine(killed, Database.FileName + "-wal");
        var bytes = File.ReadAllBytes(log);
        // A place above 1 is an offset, otherwise a share of the log: 40 is byte 40, 0.5 of 1,001
        // bytes is byte 500, and 1 is the last byte.
        bytes[place > 1 ? (int)place : (int)((bytes.Length - 1) * place)] ^= 1;
        File.WriteAllBytes(log, bytes);

        for (var start = 0; start < 2; start++)
        {
            using var restarted = new TestServer(killed);
            restarted.SignIn("a");
            // Only the first start may report the loss. The second must find a database that is in
            // order again.
            Assert.Equal(isLoss && start == 0 ? 1 : 0, restarted.Warnings.Count);
        }

        var copies = Directory.GetFiles(killed, "*.damaged-*");
        Assert.Equal(isLoss ? [bytes] : [], copies.Select(File.ReadAllBytes));
    }

    /// <summary>Starts the server, and has two players use each of its areas.</summary>
    private string? FirstFailure()
    {
        // Each call opens the database anew and closes it on return, so the caller can replace the
        // files between two visits.
        using var server = new TestServer(_folder);
        server.Server.Settings.Rivals = () => [];
        foreach (var device in (string[])["ann", "bob"])
        {
            var signIn = server.Send(null, Endpoints.AuthenticateDevice, new(device));
            if (signIn.Status != 200) return Describe(signIn);

            var player = Wire.Read<Session>(signIn.Body);
            AttackDefendGridObjectData wall = new(new(2, 3), new(new(), new()), "Wall", 1, "0_A");
            Response[] responses =
            [
                server.Send(player, Endpoints.GetAccount, new()),
                server.Send(player, Endpoints.ReadStorageObjects, new([new("saves", "level")])),
                server.Send(player, Endpoints.WriteStorageObjects, new([new("saves", "level", "9", "")])),
                server.Send(player, Endpoints.UpdatePlayerProfile, new(DisplayName: device, AvatarId: "face")),
                server.Send(player, Endpoints.ChampionsLeagueSync, new(new(20, 3, 2, 1))),
                server.Send(player, Endpoints.GetPendingGifts, new()),
                server.Send(player, Endpoints.DefenseLeagueSync, new(new(new([wall], [], 0, device, 1, 50), 2, 2, 2))),
                server.Send(player, Endpoints.DefenseLeagueOpponentsGet, new([new(0, 100, 2)])),
            ];
            // Only a lost session or a server error counts as failure; another refusal is still an
            // answer. Status above 0 tells a found response from the default that FirstOrDefault
            // gives if there is none.
            if (responses.FirstOrDefault(response => response.Status is 401 or >= 500) is { Status: > 0 } refused)
                return Describe(refused);
        }

        return null;

        string Describe(Response response) => $"{response.Body} {server.Warnings.LastOrDefault()}";
    }
}
