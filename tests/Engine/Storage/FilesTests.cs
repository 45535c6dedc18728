/*
 * Checks what Files leaves on disk after damage, failed writes and interrupted sets. A failed
 * write is staged by a directory at the path of the temporary file, name plus ".temp", which
 * cannot then be opened for writing. Deleting the directory clears the way, and the tests then
 * read what survived.
 */
namespace Grimhold.Tests;

public sealed class FilesTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_damaged_file_is_kept_aside_and_differs_from_a_missing_one()
    {
        // Two different damaged texts under one name: the second must not overwrite the first one
        // kept aside. Both are moved away, so the next read finds the file missing.
        foreach (var text in new[] { "[1, 2", "[3" })
        {
            Files.Write("saves/a.json", text);
            Assert.Equal(FileState.Damaged, Files.ReadJson<int[]>("saves/a.json").State);
        }

        Assert.Equal(FileState.Missing, Files.ReadJson<int[]>("saves/a.json").State);
        Assert.Equal(["[1, 2", "[3"], Files.List("saves").Select(name => Files.Read(name).Value));
    }

    [Fact]
    public void A_file_that_cannot_be_opened_is_reported_without_its_folder()
    {
        Files.Write("secret-id/save", "text");
        using var held = File.Open(Files.PathOf("secret-id/save"), FileMode.Open, FileAccess.Read, FileShare.None);

        Assert.Equal(FileState.Damaged, Files.Read("secret-id/save").State);

        Assert.DoesNotContain("secret-id", Assert.Single(_stage.Lines).Text);
    }

    [Fact]
    public void A_write_that_dies_half_way_leaves_the_old_file_whole_and_hinders_no_later_one()
    {
        Files.Write("save", "old");
        Directory.CreateDirectory(Files.PathOf("save.temp"));
        _stage.ExpectError("The file save could not be written");
        Assert.False(Files.TryWrite("save", "lost"));
        Directory.Delete(Files.PathOf("save.temp"));
        // A leftover from an interrupted write: reads must ignore it and the next write must
        // replace it.
        File.WriteAllText(Files.PathOf("save.temp"), "the first half of a long");

        Assert.Equal("old", Files.Read("save").Value);
        Files.Write("save", "new");
        Assert.Equal("new", Files.Read("save").Value);
    }

    [Fact]
    public void Writes_keep_their_order_and_those_in_the_background_answer_in_the_next_frame()
    {
        var writes = Task.WhenAll(Enumerable.Range(0, 5).Select(number => Files.WriteAsync("save", $"{number}")));
        Files.Write("save", "last");
        // Even if the disk work is done by now, the tasks complete only in the next frame. "last"
        // wins because the direct write lets the five queued ones go first.
        Assert.False(writes.IsCompleted);

        _stage.Step();

        Assert.True(writes.IsCompletedSuccessfully);
        Assert.Equal("last", Files.Read("save").Value);
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("saves/../../outside")]
    [InlineData("/outside")]
    public void No_name_leaves_its_folder(string name)
    {
        Assert.Throws<ArgumentException>(() => Files.Write(name, "text"));
        Assert.Throws<ArgumentException>(() => DataFiles.ReadText(name));
    }

    /// <summary>
    /// Dying at "unfinished.set" means that the set was never recorded, so the old files stand.
    /// Dying at "rooms" comes after that, so the set is completed later. In the third case a
    /// further write of the wallet alone follows, and "rooms" must still become "new".
    /// </summary>
    [Theory]
    [InlineData("unfinished.set", false, "old old")]
    [InlineData("rooms", false, "new new")]
    [InlineData("rooms", true, "newer new")]
    public void A_set_that_dies_half_way_is_read_all_old_or_all_new(string diesAt, bool goesOn, string expected)
    {
        _stage.Await(Write(new() { ["wallet"] = "old", ["rooms"] = "old" }));
        var obstacle = Directory.CreateDirectory(Files.PathOf($"{diesAt}.temp"));
        var dying = Write(new() { ["wallet"] = "new", ["rooms"] = "new" });
        _stage.RunUntil(() => dying.IsFaulted);
        obstacle.Delete();
        if (goesOn) _stage.Await(Write(new() { ["wallet"] = "newer" }));

        Files.FinishSet();

        Assert.Equal(expected, $"{Files.Read("wallet").Value} {Files.Read("rooms").Value}");
        // No temporary file and no "unfinished.set" may remain.
        Assert.Equal(["rooms", "rooms.good", "wallet", "wallet.good"], Files.List("."));

        static Task Write(Dictionary<string, string> texts) => Files.WriteSetAsync(texts);
    }
}
