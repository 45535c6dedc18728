/*
 * Compares the hand-kept names in SaveTable with the containers that DataInstaller creates, so
 * that a record added, renamed or removed without its entry in the table makes a test fail.
 */
namespace Grimhold.Tests;

public sealed class SaveTableTests
{
    [Fact]
    public void Every_saved_record_is_listed_and_every_name_in_the_list_is_one_that_is_saved()
    {
        using var stage = Stage.Start();
        var records = DataInstaller.CreateContainers();
        var names = records.Select(record => record.GetType().Name).ToList();
        var members = records.SelectMany(Json.MembersOf, (record, member) => $"{record.GetType().Name}.{member.Name}");

        Assert.Empty(names.Except(SaveTable.ListedRecords));
        // A listed name may be a whole record or one of its members, written as Record.Member.
        // What is left after taking away both kinds matches nothing that is saved.
        Assert.Empty(SaveTable.ListedRecords.Except(names).Except(members));
    }

    /// <summary>Another save would take it, and no device would have it back.</summary>
    [Fact]
    public void What_has_no_copy_in_the_account_belongs_to_the_device()
    {
        using var stage = Stage.Start();
        var names = DataInstaller.CreateContainers().Where(record => !record.SyncWithRemote)
            .Select(record => record.GetType().Name);

        // Assert.All also passes on an empty list, so this asks nothing if all records are
        // synchronised.
        Assert.All(names, name => Assert.Equal(SaveLoss.None, SaveTable.LossesOfRecord(name)));
    }
}
