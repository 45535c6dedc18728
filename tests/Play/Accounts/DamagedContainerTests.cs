/*
 * Damages saved containers on disk and checks that the game restores them from the local copy or
 * the server, or reports the loss and stays playable. The Original fixture plays a late save once,
 * uploads it, and records as JSON what a clean start loads. Each test works on its own copy of
 * that folder: it calls Damage before Start, then compares the loaded containers or the notice
 * with what is expected.
 */
using Grimhold.Content;
using Grimhold.GameServer;

namespace Grimhold.Tests;

/// <summary>Every saved container of a late game, with its file cut in half.</summary>
public sealed class DamagedContainerTests(DamagedContainerTests.Original original)
    : IClassFixture<DamagedContainerTests.Original>, IDisposable
{
    private readonly ScratchFolder _folder = original.Folder.Copy();

    public static TheoryData<string> Names => [.. Containers.Select(container => container.GetType().Name)];

    private static DataContainer[] Containers => DataInstaller.CreateContainers();

    public void Dispose() => _folder.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_comes_back_from_its_good_copy_or_from_the_server(bool hasCopy)
    {
        // Without the local copy only containers that sync can come back, so the others are left
        // undamaged in that case.
        var types = Containers.Where(each => hasCopy || each.SyncWithRemote).Select(each => each.GetType()).ToList();
        foreach (var type in types) Damage(type.Name, hasCopy);

        using var stage = Start(_folder, expectsError: !hasCopy);

        // Many containers are damaged at once, yet exactly one notice may be shown.
        Assert.Equal(LocaHelper.GetText("save_restored_body"), Assert.Single(Notices.Shown).Body);
        Assert.All(types, type => Assert.Equal(original.Documents[type], Json.Write(Loaded(type))));
        stage.RunUntilInCoreScene();
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void With_no_copy_anywhere_the_loss_is_told_and_the_game_is_played_without_it(string name)
    {
        var file = Damage(name, hasCopy: false);
        var serverFolder = Path.Combine(_folder.Path, LocalServer.FolderName);
        // The server is opened on the copied folder and disposed before the game starts, so the
        // row is gone by the time the game asks for it.
        using (var server = new Server(new() { Folder = serverFolder, ServerKey = "" }, TimeProvider.System))
            server.Transact(call => call.Db.Execute($"DELETE FROM storage WHERE key = {name}"));

        using var stage = Start(_folder, expectsError: true);

        Assert.Equal(LocaHelper.GetText("save_lost_body"), Assert.Single(Notices.Shown).Body);
        // The unreadable file is kept under another name and not simply overwritten.
        Assert.True(File.Exists(file + ".damaged"));
        stage.RunUntilInCoreScene();
        stage.ReturnToPlay();
        GameModeController.GoToBaseMode();
        stage.RestartWorld();
        stage.Run(2);
    }

    /// <summary>
    /// The type is known only at run time, so the generic Get is closed over it by reflection.
    /// </summary>
    private static DataContainer Loaded(Type type) => (DataContainer)typeof(DataManager)
        .GetMethod(nameof(DataManager.Get))!.MakeGenericMethod(type).Invoke(DataManager.Instance, null)!;

    /// <summary>Steps until the saved game is loaded, and no service has changed it yet.</summary>
    private static Stage Start(ScratchFolder folder, bool expectsError)
    {
        var stage = TestGame.Launch(userFolder: folder.Path, profile: Profile.Shipped);
        if (expectsError) stage.ExpectError("Json parse error");
        stage.RunUntil(() => DataManager.Instance is { InitFinished: true }, limit: 20);
        return stage;
    }

    /// <summary>
    /// Halves the decoded bytes and encodes them again, so 101 bytes become 50. The file remains
    /// valid Base64 and fails only when its JSON is parsed. Single throws unless exactly one file
    /// has the name.
    /// </summary>
    private string Damage(string name, bool hasCopy)
    {
        var file = Directory.GetFiles(_folder.Path, $"{name}.data", SearchOption.AllDirectories).Single();
        var document = Convert.FromBase64String(File.ReadAllText(file));
        File.WriteAllText(file, Convert.ToBase64String(document[..(document.Length / 2)]));
        if (!hasCopy) File.Delete(file + Files.CopyEnding);
        return file;
    }

    public sealed class Original : IDisposable
    {
        public Original()
        {
            using (var stage = LateSave.Enter(userFolder: Folder.Path))
            {
                // Marking every container dirty makes the save include those that the late game
                // did not change.
                foreach (var container in Containers) Loaded(container.GetType()).SetDirty();
                Assert.True(stage.Await(DataManager.Instance.SaveToCloudAsync()));
                // Nothing may be saved after the upload, or disk and cloud would differ.
                DataManager.Instance.StopSaving();
            }

            // A start can change its folder, so the documents are read from a copy. Using the same
            // Start as the tests stops both at the same point of loading.
            using var copy = Folder.Copy();
            using (Start(copy, expectsError: false))
                Documents = Containers.ToDictionary(each => each.GetType(), each => Json.Write(Loaded(each.GetType())));
        }

        public ScratchFolder Folder { get; } = new();

        /// <summary>What an undamaged start loads.</summary>
        public Dictionary<Type, string> Documents { get; }

        public void Dispose() => Folder.Dispose();
    }
}
