/*
 * Plays the cloud save against a local server and compares three copies of the progress: what the
 * game holds, the document in the save folder and the one in the cloud. A stage is one run of the
 * game. A test that needs a later run starts a second stage on the same folder after the first is
 * disposed, so only what reached disk or server carries over. The helpers at the end sign in, save
 * a level, read the cloud directly and write to it as a second device would, which leaves the
 * running game with an outdated version.
 */
using Grimhold.Content;
using NakamaHttp;
using Zentar.Nakama.Server;
using Zentar.Nakama.Storage;

namespace Grimhold.Tests;

public sealed class CloudSaveTests : IDisposable
{
    private readonly SaveFolder _folder = new();

    /// <summary>
    /// Resolved anew at each use, because a test may go through two stages and must talk to the
    /// server object of the one that is running.
    /// </summary>
    private static NakamaServer Server => Project.Container.Resolve<NakamaServer>();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void The_cloud_gets_a_document_every_fifteen_seconds_unless_another_takes_it_along()
    {
        using var stage = _folder.Start();
        var data = stage.LoadSavedGame();
        var cloud = Project.Container.Resolve<CloudSaveManager>();
        var provider = Project.Container.Resolve<NakamaCloudProvider>();
        Assert.True(cloud.Initialized.CurrentValue && provider.IsInitFinished && provider.IsAuthenticated);
        Assert.Equal(Server.UserId, cloud.UserId);

        // This flag goes into the container that stays on the device. The last assertion of the
        // test looks for it in the cloud and must find no document at all.
        data.Get<LocalGenericDataContainer>().SetBoolValue("private", true);
        SaveLevel(stage, data, 2);
        // Only a few frames after level 2 was sent, level 3 is too early for another upload of the
        // same document: the file says 3 while the cloud still says 2.
        SaveLevel(stage, data, 3);
        Assert.Contains("\"Story\":3", _folder.DocumentOf<ProgressData>());
        Assert.Contains("\"Story\":2", InCloud<ProgressData>(stage)!.Value);

        // A container that has not been uploaded yet need not wait, and its upload takes the
        // waiting progress along, so level 4 arrives at once.
        data.Get<GenericDataContainer>().SetBoolValue("never sent before", true);
        SaveLevel(stage, data, 4);
        Assert.Contains("\"Story\":4", InCloud<ProgressData>(stage)!.Value);

        // Nothing else is due this time, so level 5 has to wait for the regular save. The half
        // second on top lets the request finish.
        SaveLevel(stage, data, 5);
        stage.Run(DataManager.RegularSaveSeconds + 0.5);
        Assert.Contains("\"Story\":5", InCloud<ProgressData>(stage)!.Value);
        Assert.Null(InCloud<LocalGenericDataContainer>(stage));
    }

    [Fact]
    public void What_was_played_without_a_server_is_uploaded_in_a_later_run()
    {
        using (var offline = _folder.Start())
        {
            // Set before the load, so this run never reaches the server. The failed upload must be
            // remembered on disk, since the next run changes nothing in this container itself and
            // still has to send it.
            App.IsOnline = false;
            var data = offline.LoadSavedGame();
            data.Get<GenericDataContainer>().SetStringValue("found", "offline");
            Assert.False(offline.Await(data.SaveToCloudAsync()));
        }

        using var stage = _folder.Start();
        Assert.True(stage.Await(stage.LoadSavedGame().SaveToCloudAsync()));
        Assert.Contains("offline", InCloud<GenericDataContainer>(stage)!.Value);
    }

    /// <summary>
    /// Level 3 is what the device saved last, level 2 what the other device left in the cloud. The
    /// cloud wins only when the player is signed in, the copy was changed and nothing is unsent. In
    /// the last row level 3 was never sent, so it stays, the upload is refused and the player is
    /// asked to choose between 2 and 3.
    /// </summary>
    [Theory]
    [InlineData(false, false, true, 3)]
    [InlineData(true, false, true, 3)]
    [InlineData(false, true, true, 3)]
    [InlineData(true, true, true, 2)]
    [InlineData(true, true, false, 3)]
    public void One_changed_cloud_copy_gives_a_signed_in_player_all_of_them_unless_he_has_unsent_changes(
        bool isSignedIn, bool isChanged, bool isSent, int level)
    {
        using (var first = _folder.Start())
        {
            var data = first.LoadSavedGame();
            if (isSignedIn) SignIn(first);
            SaveLevel(first, data, 2);
            first.Await(data.SaveToCloudAsync());
            // Taken while the cloud still holds level 2. The altered session count makes the text
            // differ from the one this device uploaded, so it counts as played elsewhere and not
            // as an echo of its own save.
            var played = InCloud<ProgressData>(first)!.Value!.Replace("\"session_count\":1", "\"session_count\":2");
            SaveLevel(first, data, 3);
            if (isSent) first.Await(data.SaveToCloudAsync());
            if (isChanged) WriteAsAnotherDevice<ProgressData>(first, played);
        }

        using var stage = _folder.Start();
        var asked = new Question();
        // The prompt is bound during the load, before a conflict can come up, so that the question
        // lands in the test's own object.
        var loaded = stage.LoadSavedGame(container => container.Bind<IDataConflictPrompt>().FromInstance(asked));
        Assert.Equal(level, loaded.CurrentLevel);
        Assert.Contains($"\"Story\":{level}", _folder.DocumentOf<ProgressData>());
        Assert.Equal(isSent, stage.Await(loaded.SaveToCloudAsync()));
        // A few frames in which a question could appear. Without them the rows that expect none
        // would pass too early.
        stage.Step(9);
        Assert.Equal(isSent ? null : (2, 3), asked.Levels);
    }

    [Fact]
    public void Until_the_server_has_said_that_he_is_anonymous_no_save_replaces_another_unasked()
    {
        using (var first = _folder.Start())
        {
            var data = first.LoadSavedGame();
            SignIn(first);
            SaveLevel(first, data, 2);
            first.Await(data.SaveToCloudAsync());
            // Level 3 is saved on the device but not sent by an explicit upload, and the write
            // below changes the cloud copy. Both sides now hold something the other lacks, which
            // is the conflict the second run meets.
            SaveLevel(first, data, 3);
            WriteAsAnotherDevice<ProgressData>(first, """{"level":{"Story":7},"is_migrated":true}""");

            // As after a visit to a server where he has no account.
            Prefs.SetString(NakamaLoginHandler.LoginTypeKey, nameof(LoginType.None));
        }

        using var stage = _folder.Start();
        stage.ExpectError("Error getting account info");
        // Only GET requests fail, which stops the account query. Null passes a call on to the
        // local server, so storage requests that use another method still work and an overwrite
        // would be possible.
        LocalServer.Start().Intercept = call => call.Method == "GET" ? new WebAnswer(503, "busy") : null;
        var asked = new Question();
        var loaded = stage.LoadSavedGame(container => container.Bind<IDataConflictPrompt>().FromInstance(asked));
        Assert.False(stage.Await(loaded.SaveToCloudAsync()));
        stage.Step(9);
        Assert.Contains("\"Story\":7", InCloud<ProgressData>(stage)!.Value);
        // With the account unknown the save neither overwrites nor asks; it just reports failure
        // and can be tried again.
        Assert.Null(asked.Levels);

        // Now the account query succeeds and shows a linked account, so the same save leads to the
        // question. The remote level in it is 2 and not 7, because only the progress document was
        // replaced and the summary is built from the metadata, which still says 2.
        LocalServer.Current.Intercept = null;
        Assert.False(stage.Await(loaded.SaveToCloudAsync()));
        stage.RunUntil(() => asked.Levels == (2, 3));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_of_an_older_version_gives_way_only_by_choice_and_leaves_what_the_cloud_never_had(bool isGivenUp)
    {
        using (var first = _folder.Start())
        {
            var data = first.LoadSavedGame();
            SignIn(first);
            SaveLevel(first, data, 2);
            first.Await(data.SaveToCloudAsync());
            WriteAsAnotherDevice<ProgressData>(first, """{"level":{"Story":7},"is_migrated":true}""");
            // Removes the record of past uploads from the cloud, and the next line removes it from
            // the preferences. What is left looks like a save from a version that kept no such
            // record, so the game cannot tell which side is newer.
            LocalServer.Current.Server.Transact(call =>
                call.Db.Execute($"DELETE FROM storage WHERE key IN ('PreferencesData', 'UploadLog')"));
            foreach (var key in Prefs.Keys.Where(key => key.StartsWith("NakamaUploads"))) Prefs.Delete(key);
            foreach (var key in (string[])["Boss_World_1", "a paid building"]) Prefs.SetInt(key, 1);
            // The choice is made in this run but takes effect at the next load, which is why it
            // has to survive the end of the stage.
            if (isGivenUp) data.GiveWayToCloud();
        }

        using var stage = _folder.Start();
        Assert.Equal(isGivenUp ? 7 : 2, stage.LoadSavedGame().CurrentLevel);
        // Giving way drops the boss entry, which belongs to the progress that is replaced, but
        // keeps the paid building, which the cloud has no copy of. Without the choice both remain
        // along with level 2.
        Assert.Equal((!isGivenUp, true), (Prefs.Has("Boss_World_1"), Prefs.Has("a paid building")));
    }

    [Fact]
    public void Closing_the_window_sends_what_is_unsent_and_a_silent_server_delays_it_by_two_seconds()
    {
        using (var first = _folder.Start())
        {
            var data = first.LoadSavedGame();
            SaveLevel(first, data, 2);
            SaveLevel(first, data, 3);
            // A handler that changes data late in the closing. The hold keeps the game alive until
            // the method ends, so level 4 is set before the exit goes on.
            App.Closing += async () =>
            {
                using var hold = App.HoldExit();
                await Wait.RealSeconds(1);
                data.Get<ProgressData>().SetLevel(GameMode.Story, 4);
            };
            first.CloseWindow();
        }

        using var stage = _folder.Start();
        // The change made during the hold reaches the disk but not the cloud: the upload at
        // closing had already gone out with level 3. Level 4 is therefore still unsent in this
        // run.
        Assert.Equal(4, stage.LoadSavedGame().CurrentLevel);
        Assert.Contains("\"Story\":3", InCloud<ProgressData>(stage)!.Value);

        // Requests now get no answer, and with level 4 unsent there is something to upload.
        // Closing must give up after about two seconds of the stage's clock instead of waiting for
        // the request.
        LocalServer.Current.Latency = double.PositiveInfinity;
        var began = stage.Clock.UtcNow;
        stage.CloseWindow();
        Assert.InRange((stage.Clock.UtcNow - began).TotalSeconds, 1.9, 2.1);
    }

    [Fact]
    public void An_anonymous_player_overwrites_a_changed_cloud_copy_with_his_second_save()
    {
        using var stage = _folder.Start();
        var data = stage.LoadSavedGame();
        SaveLevel(stage, data, 2);
        // Written with the current version, so the server accepts it and the version known to the
        // game becomes outdated.
        WriteAsAnotherDevice<MetaData>(stage, """{"level":7}""");

        // The first save is refused because of the outdated version. The refusal is enough for the
        // second to go through, since an anonymous player is not asked, and level 2 replaces the
        // 7.
        Assert.False(stage.Await(data.SaveToCloudAsync()));
        Assert.True(stage.Await(data.SaveToCloudAsync()));
        Assert.Contains("\"level\":2", InCloud<MetaData>(stage)!.Value);
    }

    [Fact]
    public void A_silent_server_holds_up_neither_the_load_nor_the_local_save()
    {
        using (var first = _folder.Start()) SaveLevel(first, first.LoadSavedGame(), 4);

        using var stage = _folder.Start();
        LocalServer.Start().Latency = double.PositiveInfinity;
        foreach (var text in (string[])["account info", "Failed to read", "Failed to write"]) stage.ExpectError(text);
        // The load is started without waiting for its end, so that the test can set its own limit.
        // With an endless latency it can only finish by giving up on the server and taking level 4
        // from the disk.
        var data = SavedGame.Begin().Resolve<DataManager>();
        stage.RunUntil(() => data.InitFinished, limit: 10.5);
        Assert.Equal(4, data.CurrentLevel);

        data.Get<ProgressData>().SetLevel(GameMode.Story, 5);
        var save = data.SaveToCloudAsync();
        // Five frames in, the upload is still waiting, yet level 5 is already in the file. The
        // local write must come first and not depend on the answer.
        stage.Step(5);
        Assert.Contains("\"Story\":5", _folder.DocumentOf<ProgressData>());
        Assert.False(stage.Await(save, limit: 10.5));
    }

    [Fact]
    public void A_container_that_cannot_be_serialised_stays_dirty_and_the_others_are_saved()
    {
        using var stage = _folder.Start();
        // Ends the game's own data manager, so that the one built below is the only one saving.
        stage.LoadSavedGame().Dispose();
        var (fragile, values) = (new Fragile(), new GenericDataContainer());
        var cloudSaves = Project.Container.Resolve<CloudSaveManager>();
        // The failing container comes first, so the test also shows that an exception does not end
        // the loop before the next one is saved.
        using var data = new DataManager([fragile, values], cloudSaves, Project.Container.Resolve<SignalBus>());
        fragile.SetDirty();
        values.SetDirty();
        stage.ExpectError("Fragile");

        Assert.False(stage.Await(data.SaveToCloudAsync()));

        // The flag may only be cleared after a container was written. Cleared too early, the
        // failed one would not be tried again by a later save.
        Assert.Equal((true, false), (fragile.IsLocalMarkedDirty, values.IsLocalMarkedDirty));
    }

    [Fact]
    public void A_single_document_that_meets_a_newer_one_is_merged_by_the_handler()
    {
        using var stage = _folder.Start();
        stage.LoadSavedGame();
        var (storage, completed) = (new NakamaStorage(), 0);
        storage.Init(Server, new Joiner());
        storage.Write(typeof(Fragile), "first", () => completed++, forceSync: true);
        stage.RunUntil(() => completed == 1);
        // Replaces the document behind the back of the storage object, which still knows the
        // version of its first write. The write of "ours" below then meets a newer one.
        WriteAsAnotherDevice<Fragile>(stage, "theirs");

        storage.Write(typeof(Fragile), "ours", () => completed++, forceSync: true);
        stage.RunUntil(() => completed == 2);

        string? read = null;
        storage.Read(typeof(Fragile), document => read = document, forceSync: true);
        stage.RunUntil(() => read is not null);
        // The order shows how the handler is called: the document being written comes first, the
        // one from the cloud second. The merged text is what ends up stored.
        Assert.Equal("ours+theirs", read);
    }

    private static void SignIn(Stage stage) => Assert.True(stage.Await(
        Project.Container.Resolve<CloudSaveManager>().LoginHandler.Login(LoginType.GooglePlay)));

    /// <summary>
    /// Steps three frames first, so that the save begun by a previous call has settled and this one
    /// counts as a save of its own.
    /// </summary>
    private static void SaveLevel(Stage stage, DataManager data, int level)
    {
        stage.Step(3);
        data.Get<ProgressData>().SetLevel(GameMode.Story, level);
        stage.Await(data.SaveNextFrameAsync());
    }

    /// <summary>
    /// Asks the server directly by the type's name, which is the storage key, and gives null if
    /// nothing is stored there.
    /// </summary>
    private static NakamaStorageRemoteObject? InCloud<T>(Stage stage) =>
        stage.Await(NakamaStorage.ReadFromCloudBatchedDirect([new(typeof(T).Name, true)], Server)).SingleOrDefault();

    /// <summary>
    /// Sends the version the cloud has at this moment, so the write is not refused. A document must
    /// already be stored, or there is no version to read.
    /// </summary>
    private static void WriteAsAnotherDevice<T>(Stage stage, string document) =>
        stage.Await(Server.Client.WriteStorageObjectsAsync(new WriteStorageObjectsRequest(
            [new(NakamaStorage.CollectionName, typeof(T).Name, document, InCloud<T>(stage)!.Version)])));

    /// <summary>
    /// Notes the two levels and never answers, because the task is left uncompleted. The conflict
    /// thus stays open for the rest of the test; levels that are null mean that nobody was asked.
    /// </summary>
    private sealed class Question : IDataConflictPrompt
    {
        public (int Remote, int Current)? Levels { get; private set; }

        public Task<ConflictResolutionType> Ask(MetaDataSummary remoteProfile, MetaDataSummary currentProfile)
        {
            Levels = (remoteProfile.Level, currentProfile.Level);
            return new TaskCompletionSource<ConflictResolutionType>().Task;
        }

        public void Close() { }
    }

    /// <summary>
    /// Throws as soon as the serialiser reads its property. The merge test uses only its type, as a
    /// key for plain text, and never creates one.
    /// </summary>
    private sealed class Fragile : DataContainer
    {
        [Newtonsoft.Json.JsonProperty("value")] public int Value => throw new InvalidOperationException();
    }

    private sealed class Joiner : INakamaStorageMergeHandler
    {
        public string Merge(Type dataType, string dataA, string dataB) => $"{dataA}+{dataB}";
    }
}
