using Grimhold.Content;
using Grimhold.Protocol;
using NakamaHttp;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tests;

/// <summary>A game with the base switched on, whose calls to the league are recorded and can be rigged.</summary>
public abstract class LeagueTest : IDisposable
{
    protected const string Wall = "BarricadeBasic";

    private readonly List<WebCall> _calls = [];
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("grimhold-league");
    private Stage? _stage;

    protected Stage Stage => _stage!;

    protected static BaseDefenceConfigDeserialized Tables => BaseDefence.Tables;

    protected static SignalBus Bus => TestGame.Service<SignalBus>();

    protected static DateTimeOffset Now => TestGame.Service<ITimeProvider>().Instant;

    /// <summary>Sees each call on the server's thread, and may return a response in place of the server's.</summary>
    protected Func<WebCall, object?>? Rig { get; set; }

    public void Dispose()
    {
        _stage?.Dispose();
        _folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Gives every level of a target's stat one value.</summary>
    protected static void SetValue(string target, string stat, float value) =>
        Tables.UpgradeValuesConfigs.Find(row => row.TargetId == target && row.UpgradeType == stat)!.Values = [value];

    /// <summary>A base with one wall for each 10 of power.</summary>
    protected static UserBaseData BaseOf(string name, int power, int level = 1) => new()
    {
        PlayerBaseName = name,
        BaseLevel = level,
        GridObjects =
            [.. Enumerable.Range(0, power / 10).Select(n => new GridObjectData(Wall, "none", new(n, 0), default))],
    };

    protected static void BuildOwnBase(int power)
    {
        foreach (var wall in BaseOf("", power).GridObjects) BaseDefence.Save.AddObject(wall);
    }

    /// <summary>
    /// Starts without bands, safe cells or simulated attacks, and steps until the first sync is over. A second start
    /// goes on from the saved game of the first.
    /// </summary>
    protected void Start(int brainPower, bool atHome = false, Action<Stage>? arrange = null)
    {
        _stage?.Dispose();
        _stage = WorldPlay.Enter(level: 3, userFolder: _folder.FullName,
            arrange: stage =>
            {
                HubPlay.SwitchBaseOn(stage);
                arrange?.Invoke(stage);
            },
            save: data =>
            {
                if (!League.CachedForDefenceApi) StartWith(data, brainPower);
                (Tables.MatchmakingReplace, Tables.MatchmakingOverpower, Tables.RevengeConfigs) = ([], [], []);
                SetValue(BaseDefence.BaseStation, BaseDefence.SafeCells, 0);
                SetValue(Wall, BaseDefence.DefencePower, 10);
            });
        Stage.RunUntil(() => League.LeaderboardUsers.Count > 0);
        if (atHome) GoHome();

        LocalServer.Current.Intercept = call =>
        {
            lock (_calls) _calls.Add(call);
            return Rig?.Invoke(call) switch
            {
                null => null,
                WebAnswer answer => answer,
                var message => new WebAnswer(200, Wire.Write(message)),
            };
        };
    }

    protected void GoHome()
    {
        Stage.GoHome();
        Stage.RunUntilGridStands();
    }

    protected List<TRequest> Sent<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint)
    {
        lock (_calls)
        {
            return _calls.FindAll(call => call.Url.Contains(endpoint.Path))
                .ConvertAll(call => Wire.Read<TRequest>(call.Body!));
        }
    }

    /// <summary>Has every sync answered with this score and these attacks.</summary>
    protected void AnswerSyncs(long score, params AttackDefendDefenseLeagueReceivedAttack[] attacks)
    {
        var player = new AttackDefendRankedPlayer(new([], [], score), BaseDefence.Save.SyncedAccount, 1);
        Rig = call => call.Url.Contains(Endpoints.DefenseLeagueSync.Path)
            ? new AttackDefendDefenseLeagueSyncResp(new(
                new(null, "season", SeasonState.ACTIVE), player, [], [], [], [.. attacks]))
            : null;
    }

    protected Task BeginSync() => TestGame.Service<BaseSyncHandler>().ForceSync(CancellationToken.None);

    protected void Sync() => Stage.Await(BeginSync());
}
