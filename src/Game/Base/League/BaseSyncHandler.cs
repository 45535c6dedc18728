using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;
using NakamaHttp;
using Newtonsoft.Json;
using R3;

namespace Grimhold.Base;

/// <summary>
/// Keeps the player's place in the defence league in step with the server. Only the change of his score is sent, so
/// calls run one at a time: two would report the same gain twice.
/// </summary>
public sealed class BaseSyncHandler(
    DataManager dataManager,
    SignalBus signalBus,
    UIManager uiManager,
    NakamaBaseAttackDefendProvider provider,
    BaseInvasionHandler invasion) : IInitializableAfterData, IInitializableAfterAll, IDisposable
{
    private const int RowsTop = 10, RowsAhead = 10, RowsBehind = 5;

    [Inject] private readonly BaseDefenceRevengeHandler _revengeHandler = null!;

    private readonly CompositeDisposable _subscriptions = [];
    private CancellationTokenSource _cts = new();
    private bool _syncInProgress;

    private PlayerBaseDataContainer PlayerData => dataManager.Get<PlayerBaseDataContainer>();

    // The current level is reported on subscription, which triggers the first sync.
    public void OnInitFinishedFor(DataManager source) =>
        _subscriptions.Add(PlayerData.BaseLevel.Subscribe(_ => TrySync()));

    public void OnAllInitFinished()
    {
        SyncOn<IBaseLeaderboardScreen>(OnScreenEvent.Opening);
        SyncOn<IBaseDefenceGridEditPanel>(OnScreenEvent.Closed);
        SyncOn<IBaseProfileScreen>(OnScreenEvent.Closed);
    }

    /// <summary>Starts a sync, which takes the place of one that is still waiting for its turn.</summary>
    public void TrySync()
    {
        _cts.Cancel();
        _cts = new CancellationTokenSource();
        SyncSoon(_cts.Token).Forget();
    }

    /// <summary>Completes when the league's data is fresh. The token ends only the wait for its turn.</summary>
    public Task ForceSync(CancellationToken token) => SyncAsync(token);

    /// <summary>Reports the raid on the current target, who loses what was stolen down to his safe cells.</summary>
    public Task SyncResult(int stolenScore, int invasionRating, CancellationToken token)
    {
        if (invasion.Current is not { IsBot: false } defender) return SyncAsync(token);

        var before = defender.UserBase.PlayerScore;
        var after = ScoreAfterLoss(before, Math.Max(stolenScore, 0), defender.UserBase.BaseLevel);
        var attackId = Guid.NewGuid().ToString();
        return Exchange(
            request => provider.DefenseLeagueAttackResult(
                request, invasionRating, attackId, before, after, defender.UserId),
            token);
    }

    public SyncRequest GetSyncRequest()
    {
        var playerBase = BaseAttackController.GetPlayerBase();
        if (PlayerData.SyncScoreIncremental < 0) PlayerData.SyncScoreIncremental = playerBase.PlayerScore;

        var gain = playerBase.PlayerScore - PlayerData.SyncScoreIncremental;
        return new SyncRequest(
            playerBase, RowsAhead, RowsBehind, RowsTop, gain, PlayerData.ScoreChangedAt, new(PlayerData.SharedChanges));
    }

    public void Dispose()
    {
        _cts.Cancel();
        _subscriptions.Dispose();
    }

    /// <summary>A raid never takes a base below the safe cells of its level.</summary>
    internal static int ScoreAfterLoss(int score, int loss, int baseLevel)
    {
        var floor = (int)BaseDefence.Tables
            .GetUpgradeValue(BaseDefence.BaseStation, BaseDefence.SafeCells, Math.Max(baseLevel, 0), 0);
        return floor >= score ? score : Math.Max(floor, score - loss);
    }

    private void SyncOn<T>(OnScreenEvent screenEvent) where T : class, IScreen
    {
        uiManager.AddEventForScreen<T>(screenEvent, TrySync);
        _subscriptions.Add(Disposable.Create(() => uiManager.RemoveEventForScreen<T>(screenEvent, TrySync)));
    }

    private async Task SyncSoon(CancellationToken token)
    {
        await Wait.Until(static () => ConfigManager.Instance.InitFinished, token);
        if (BaseDefence.Config.IsEnabled) await SyncAsync(token);
    }

    private Task SyncAsync(CancellationToken token) => Exchange(
        async request =>
        {
            var result = await provider.Sync(request);
            return result.SeasonData is { State: SeasonState.FINISHED } ? await provider.End(request) : result;
        },
        token);

    private async Task Exchange(Func<SyncRequest, Task<BaseAttackDefendSyncData>> send, CancellationToken token)
    {
        while (_syncInProgress) await Wait.NextFrame(token);
        if (_subscriptions.IsDisposed) return;

        _syncInProgress = true;
        try
        {
            // In a game that was left open, attacks have struck while the player went on at another device. If he gives up
            // this save, they end with it.
            await dataManager.SettleConflicts();
            await Wait.Until(() => _subscriptions.IsDisposed || !ApplicationState.IsReloading);
            if (_subscriptions.IsDisposed) return;

            // Should the program die now, the server must not know of a gain that the saved game lacks.
            var request = GetSyncRequest();
            if (PlayerData.IsLocalMarkedDirty) await dataManager.SaveTogether(static () => { });

            var result = await send(request);
            if (!_subscriptions.IsDisposed) HandleSyncResult(result, request);
        }
        finally
        {
            _syncInProgress = false;
        }
    }

    private void HandleSyncResult(BaseAttackDefendSyncData result, SyncRequest request)
    {
        if (result.Player is not { } player) return;

        // A saved game that the player has taken along from another account keeps what it has won there.
        var (score, scoreAtSending) = (Math.Max(player.UserBase.PlayerScore, 0), request.playerBase.PlayerScore);
        var isNewHere = PlayerData.SyncedAccount != "" && PlayerData.SyncedAccount != player.UserId;
        var kept = isNewHere ? Math.Max(score, scoreAtSending) : score;

        // What was won or lost while the call was under way stays, and is sent with the next one.
        (PlayerData.SyncScoreIncremental, PlayerData.SyncedAccount, PlayerData.Rank) =
            (score, player.UserId, player.Rank);
        var total = uint.CreateSaturating(kept + ((long)PlayerData.Score - scoreAtSending));
        PlayerData.SetScore(total);
        foreach (var moment in request.sharedChanges.Keys) PlayerData.SharedChanges.Remove(moment);
        PlayerData.ScoreChangedAt = total - score == PlayerData.SharedChanges.Values.Sum()
            ? 0
            : PlayerData.Clock.Instant.ToUnixTimeMilliseconds();

        var summary = new { score, player.Rank, result.SeasonData?.SeasonId, attacks = result.Attackers.Length };
        Log.Info("Sync Result >>> " + JsonConvert.SerializeObject(summary, Formatting.Indented));

        var own = new LeaderboardPlayerData
        {
            UserId = player.UserId,
            PlayerBaseName = player.UserBase.PlayerBaseName,
            Rank = player.Rank,
            PlayerScore = score,
            BaseLevelIndex = player.UserBase.BaseLevel,
        };
        LeaderboardPlayerData[] rows = [own, .. result.TopUsers, .. result.UsersAhead, .. result.UsersBehind];

        var cache = dataManager.Get<BaseAttackDefenceCacheData>();
        cache.SetLeaderboardUsers(rows.DistinctBy(row => row.UserId).OrderBy(row => row.Rank));
        cache.SetSeason(result.SeasonData!);
        signalBus.Fire<BaseSignals.BaseLeaderboardSyncedSignal>();
        _revengeHandler.SyncAttackers(result.Attackers).Forget();
    }
}
