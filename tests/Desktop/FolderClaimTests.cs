/*
 * Checks that a claim on a folder shuts out a second one until it is disposed, using a temporary
 * folder for each test.
 */
namespace Grimhold.Tests;

public sealed class FolderClaimTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("grimhold-claim").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_second_copy_is_turned_away_until_the_first_has_ended()
    {
        // The first claim is held while the second is tried, and released at the end of the
        // statement.
        using (FolderClaim.Take(_folder)) Assert.Throws<CannotGoOnException>(() => FolderClaim.Take(_folder));

        using var next = FolderClaim.Take(_folder);
        Assert.NotNull(next);
    }

    [Fact]
    public void A_folder_that_cannot_be_made_does_not_keep_the_game_from_starting()
    {
        var file = Path.Combine(_folder, "file");
        File.WriteAllText(file, "");

        // The path leads through a plain file, so no folder can be made there. The result is null
        // rather than an exception.
        Assert.Null(FolderClaim.Take(Path.Combine(file, "Grimhold")));
    }
}
