/*
 * Plays one account on two devices in turn against one local server, withholds some of its
 * answers, and checks at the start of a session what has survived. The constructor signs both
 * devices in. A test then repeats one round: Begin starts a stage and loads the save, the asserts
 * compare it with earlier rounds, and Play changes it and closes the window. The server's folder,
 * the devices' folders and the seeded _chance outlive a single Session, so the order of the draws
 * is part of the scenario.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>Two devices of one account are played in turn for a week, while responses of the server get lost.</summary>
public sealed class TwoDevicesTests : IDisposable
{
    private const int Sessions = 28;
    private const string BenchKey = "ZT_NewUpgradeConfig_Bench_Damage";

    private readonly SaveFolder _server = new();
    private readonly Device[] _devices = [new(), new()];
    private readonly Rng _chance = new(7);

    public TwoDevicesTests()
    {
        foreach (var device in _devices)
        {
            // No answer is withheld here, so both devices are signed in before the first round.
            // Choice has to be set before Login runs.
            using var play = Begin(device, session: 0, static _ => false);
            play.Stage.Await(play.Data.SaveToCloudAsync());
            var signIn = Project.Container.Resolve<FakeSignIn>();
            signIn.Choice = ConflictResolutionType.Remote;
            Assert.True(play.Stage.Await(
                Project.Container.Resolve<CloudSaveManager>().LoginHandler.Login(LoginType.GooglePlay)));
            if (signIn.Merged == ConflictResolutionType.Remote) play.Data.GiveWayToCloud();
        }
    }

    /// <summary>
    /// Looks straight into the server's storage table, past both devices. Without a row the text is
    /// null, and an empty container gives an empty set.
    /// </summary>
    private static HashSet<string> DeedsInCloud => Read(LocalServer.Current.Server.Transact(call =>
        call.Db.Text($"SELECT value FROM storage WHERE key = 'GenericDataContainer'")) is { } document
            ? Json.Read<GenericDataContainer>(document)
            : new GenericDataContainer());

    public void Dispose()
    {
        _server.Dispose();
        foreach (var device in _devices) device.Folder.Dispose();
    }

    [Fact]
    public void With_one_upload_in_five_unanswered_nothing_is_missing_and_nobody_is_asked()
    {
        for (var session = 1; session <= Sessions; session++)
        {
            using var play = Begin(_devices[session % 2], session, static call => call.Method == "PUT");
            var data = play.Data;
            // The session before ran on the other device. In session 5 the level must be 5 and the
            // rest 4, values that can have arrived only through the cloud.
            var owned = (data.CurrentLevel, data.Get<MetaData>().GetSummaryWithUpdate().GemCount,
                data.Get<PurchaseData>().TotalSkipitsPurchased, Prefs.GetInt(BenchKey));
            Assert.Equal((session, session - 1, session - 1, session - 1), owned);

            Play(play, session);
            Assert.Null(play.Player.Choice);
        }
    }

    [Fact]
    public void With_any_response_lost_no_save_replaces_another_unasked()
    {
        HashSet<string> inCloud = [], dropped = [];
        for (var session = 1; session <= Sessions; session++)
        {
            var device = _devices[session % 2];
            using var play = Begin(device, session, static _ => true);
            // The device must still hold the deeds it had at the end of its last turn, and the
            // cloud those of the last check, apart from deeds that lost a conflict.
            Assert.Empty(device.Deeds.Except(Read(play)).Except(dropped));
            Assert.Empty(inCloud.Except(DeedsInCloud).Except(dropped));

            inCloud = DeedsInCloud;
            Play(play, session);
            device.Deeds = Read(play);
            // The side that was not kept goes into dropped as a whole, so later rounds accept that
            // its deeds are gone.
            if (play.Player.Choice is { } kept)
                dropped.UnionWith(kept == ConflictResolutionType.Local ? inCloud : device.Deeds);
        }

        // Had no conflict cost a deed, the asserts above would say nothing about asking.
        Assert.NotEmpty(dropped);
    }

    /// <summary>
    /// The first deed is appended to nothing and so starts with a space. Removing empty entries
    /// deals with that and with a missing value.
    /// </summary>
    private static HashSet<string> Read(GenericDataContainer container) =>
        [.. (container.GetStringValue("deeds") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries)];

    private static HashSet<string> Read(Session play) => Read(play.Data.Get<GenericDataContainer>());

    private Session Begin(Device device, int session, Predicate<WebCall> mayGetLost)
    {
        var stage = device.Folder.Start();
        stage.StopsAtErrors = false;
        // Session 28 lies 168 hours ahead, which makes the week.
        stage.Clock.UtcNow += TimeSpan.FromHours(6 * session);
        // The answer exists by the time Distort runs, so an infinite latency loses the response
        // and not the effect of the call. A number is drawn only for calls that mayGetLost
        // accepts.
        LocalServer.Start(_server.Root).Distort = (call, answer) =>
            mayGetLost(call) && _chance.Int(0, 5) == 0 ? answer with { Latency = double.PositiveInfinity } : answer;

        var player = new Player(_chance);
        var data = stage.LoadSavedGame(c => c.Bind<IDataConflictPrompt>().FromInstance(player), limit: 20);
        return new Session(stage, player, data);
    }

    /// <summary>For up to a minute, with a change every few seconds, until the window is closed.</summary>
    private void Play(Session play, int session)
    {
        var data = play.Data;
        data.Get<ProgressData>().SetLevel(GameMode.Story, session + 1);
        data.Get<LootDataContainer>().AddLootTo(LootUtility.StoryModeDataID, LootType.Gem_1, 1, new(Placement.debug));
        data.Get<PurchaseData>().TotalSkipitsPurchased++;
        data.Get<PurchaseData>().SetDirty();
        Prefs.SetInt(BenchKey, session);
        // Counts down to 0, so a draw of 3 makes four deeds, in session 12 from 12.3 to 12.0. The
        // session number keeps deeds of different sessions apart.
        for (var part = _chance.Int(0, 10); part >= 0; part--)
        {
            var deeds = data.Get<GenericDataContainer>();
            deeds.SetStringValue("deeds", $"{deeds.GetStringValue("deeds")} {session}.{part}");
            data.SaveNextFrame(localOnly: _chance.Int(0, 2) == 0);
            play.Stage.Run(_chance.Int(0, 7));
        }

        // Ask leaves its caller waiting after this choice, so the device gives way here, before
        // the window closes.
        if (play.Player.Choice == ConflictResolutionType.Remote) data.GiveWayToCloud();
        play.Stage.CloseWindow();
    }

    private sealed class Device
    {
        public SaveFolder Folder { get; } = new($"{Guid.NewGuid()}");

        public HashSet<string> Deeds { get; set; } = [];
    }

    private sealed record Session(Stage Stage, Player Player, DataManager Data) : IDisposable
    {
        public void Dispose() => Stage.Dispose();
    }

    /// <summary>Keeps one save or the other. Nothing is reloaded: the next start takes the cloud's.</summary>
    private sealed class Player(Rng chance) : IDataConflictPrompt
    {
        public ConflictResolutionType? Choice { get; private set; }

        public Task<ConflictResolutionType> Ask(MetaDataSummary remoteProfile, MetaDataSummary currentProfile)
        {
            // The first answer stands for later questions of the same session, without another
            // draw.
            Choice ??= chance.Int(0, 2) == 0 ? ConflictResolutionType.Local : ConflictResolutionType.Remote;
            return Choice == ConflictResolutionType.Local
                ? Task.FromResult(ConflictResolutionType.Local)
                : new TaskCompletionSource<ConflictResolutionType>().Task;
        }

        public void Close() { }
    }
}
