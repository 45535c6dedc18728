using Gameplay.GridSystemAdapter.Save.Data.Player;
using Meta.Leagues.Configuration;
using Meta.Leagues.Data;
using NakamaHttp;
using Zentar.Nakama.Server;

namespace Grimhold.Meta;

/// <summary>
/// Owns the player's stars and his place among others. Stars count at once; they are sent to the server afterwards, and
/// a response that knows of fewer stars than the device is ignored.
/// </summary>
public sealed partial class LeagueManager(
    LeaguesBackendManager backend, NakamaServer server, ITimeProvider timeProvider, LeagueTierSkinsDatabase skins)
    : IRequireInit, IInitializableAfterData
{
    private const int RowsOnEachSide = 100;

    private readonly ConfigFetcher<LeagueConfiguration> _config = new();

    private LeagueDataContainer _data = null!;

    /// <summary>Null while leagues are off.</summary>
    private LeaderboardServerController? _controller;

    private ChampionsLeagueData? _lastServerData;

    /// <summary>Requests are numbered, so that an answer that was overtaken by a later one can be told.</summary>
    private int _lastRequest, _lastAnswered;

    /// <summary>Raised once for each sync or confirmed promotion, and for a star gain whose sync has failed.</summary>
    public event Action? OnUpdateLeaderboard;

    /// <summary>
    /// Raised with true when a promotion is sent for confirmation, and with false when that has ended.
    /// </summary>
    public event Action<bool>? OnConfirmLeagueUp;

    public bool InitFinished { get; private set; }

    public bool IsConfirmingLeagueUp { get; private set; }

    public LeagueConfiguration Config => _config.Configuration;

    public bool IsEnabled => Config.IsEnabled;

    public bool IsOnline => backend.IsOnline();

    public bool IsIntroduced => _data.IsLeagueIntroduced;

    public int CurrentRating => _data.Rating;

    public IReadOnlyList<LeagueTierConfiguration> LeagueTierConfigsAll => Config.Tiers;

    /// <summary>Always an index of <see cref="LeagueTierConfigsAll"/>, whatever the server has reported.</summary>
    public int CurrentLeagueIndex => Math.Clamp(_data.LeaderboardData.BoardIndex, 0, LeagueTierConfigsAll.Count - 1);

    public LeagueTierConfiguration CurrentTier => LeagueTierConfigsAll[CurrentLeagueIndex];

    public LeagueTierSkin? CurrentSkin => GetSkin(CurrentLeagueIndex);

    public LeaderboardTable? CurrentLeaderboardTable => _controller?.CurrentLeagueTable;

    public LeaderboardItem? PlayerLeaderboardTableItem => CurrentLeaderboardTable?.PlayerMember;

    public RankUpInfo? PlayerRankUp => _controller?.RankUpInfo;

    public bool HasPendingRankUp =>
        PlayerRankUp is not null && (IsOnline || _data.LeaderboardData.LastSeenPlayerRating != CurrentRating);

    public bool IsEmptyTable => CurrentLeaderboardTable is not { Members.Count: >= 2 };

    public bool CanShowPopup => InitFinished && !IsEmptyTable;

    public bool CanShowButton => CurrentRating >= 1 && CanShowPopup;

    public bool CanShowNewLeaguesPopup =>
        (timeProvider.UtcNow - DateTime.UnixEpoch).TotalSeconds - _data.TransformedToServerLeaguesTimestamp
        < TimeSpan.FromHours(Config.NewLeaguesPopupDurationHours).TotalSeconds;

    private bool IsPromotionDue => CurrentRating >= CurrentTier.Leaderboard.MaxScore;

    public void OnInitFinishedFor(DataManager source)
    {
        (_data, InitFinished) = (source.Get<LeagueDataContainer>(), true);
        if (!IsEnabled) return;

        CreateController();
        source.Get<PlayerBaseDataContainer>().OnRenamed += OnRenamed;
        var number = 0;
        backend.SyncRepeatedly(() => CreateRequest(out number), data =>
        {
            ApplyServerData(data, number);
            AnnounceUpdate();

            // An earlier run may have earned it without a connection.
            if (IsPromotionDue) ConfirmLeagueUpServer();
        });
    }

    public LeagueTierSkin? GetSkin(int leagueIndex) =>
        skins.GetLeagueTierSkinDataOrDefault(LeagueTierConfigsAll[leagueIndex].Id);

    public int GetRating() => _data.Rating;

    public void ChangeRating(int newAmount) => MoveRating((long)newAmount - CurrentRating);

    /// <summary>Gains come through <see cref="LeagueStateHandler.AddScore"/>, which also shows them.</summary>
    public void RegisterScoreChange(int change)
    {
        MoveRating(change);
        SendPlayerProfile();
        RefreshLeagues();

        // Without the server the local table has changed all the same, and the screens wait for the update.
        backend.Sync(CreateRequest(out var number), OnSynced, onFail: AnnounceUpdate);
        if (IsPromotionDue) ConfirmLeagueUpServer();

        void OnSynced(ChampionsLeagueData? data)
        {
            ApplyServerData(data, number);
            RefreshLeagues();
            AnnounceUpdate();
        }
    }

    public void ConfirmLeagueUpServer(Action? onSuccess = null, Action? onFail = null)
    {
        if (IsConfirmingLeagueUp)
        {
            Log.Warning("Already confirming league up");
            return;
        }

        SetConfirming(true);
        backend.Ack(CreateRequest(out var number), OnConfirmed, OnFailed);

        void OnConfirmed(ChampionsLeagueData? data)
        {
            SetConfirming(false);
            ApplyServerData(data, number);
            AnnounceUpdate();
            onSuccess?.Invoke();
        }

        void OnFailed(string message)
        {
            SetConfirming(false);
            onFail?.Invoke();
        }
    }

    public void SetSeenPlayerRankedUp()
    {
        _controller?.SetPlayerPlaceSeen(force: false);
        if (PlayerRankUp is { } info)
            (info.PreviousPlayerIndex, info.PreviousPlayerStars) =
                (CurrentLeaderboardTable!.PlayerIndex, CurrentRating);
    }

    /// <summary>
    /// Forgets the league on this device. The server keeps the stars, and the next sync restores them.
    /// </summary>
    public void Reset()
    {
        _data.Reset();
        _lastServerData = null;
        if (IsEnabled) CreateController();
    }

    public void SaveData() => _data.SetDirty();

    private void CreateController()
    {
        _controller = new(GetRating, ChangeRating, _data.PlayerProfile, _data.LeaderboardData, SaveData)
        {
            SortMembersManually = () => _lastServerData?.UserData is not { } user || user.Points < CurrentRating,
        };
        RefreshLeagues();
    }

    private ChampionsLeagueRequestData CreateRequest(out int number)
    {
        number = ++_lastRequest;
        return new(CurrentRating, 0, RowsOnEachSide, RowsOnEachSide);
    }

    private void MoveRating(long change)
    {
        if (change > 0) _data.IncreaseRating((uint)change);
        else _data.ReduceRating((uint)-change);
    }

    private void RefreshLeagues()
    {
        _controller?.Refresh();
        _controller?.OrderMembersManually();
    }

    private void ApplyServerData(ChampionsLeagueData? data, int request)
    {
        if (data?.UserData is not { } user)
        {
            Log.Error($"{(data is null ? "Server" : "User")} data is null for leagues feature!");
            return;
        }

        if (request < _lastAnswered || user.Points < CurrentRating || _controller is not { } controller) return;

        _lastAnswered = request;
        AdoptUserId();
        ChangeRating(user.Points);
        _lastServerData = data;

        var league = data.LeagueData ?? new(LeagueId: CurrentLeagueIndex);
        var isPromoted = data.State == ChampionsLeagueUserState.PROMOTED;
        controller.Clear();
        controller.UpdateLeague(league.LeagueId, league.PromotionPoints, league.NumParticipants, isPromoted);
        AddOthers(data.AheadPlayers, areAbove: true);
        controller.AddOrUpdateParticipant(user with { UserId = _data.PlayerProfile.UserId }, isUpperPlayer: false);
        AddOthers(data.BehindPlayers, areAbove: false);
        controller.Refresh();

        void AddOthers(List<PlayerData>? players, bool areAbove)
        {
            foreach (var player in players?.OfType<PlayerData>() ?? [])
                controller.AddOrUpdateParticipant(player, areAbove);
        }
    }

    private void SetConfirming(bool isConfirming)
    {
        IsConfirmingLeagueUp = isConfirming;
        Log.GuardEach(OnConfirmLeagueUp, isConfirming);
    }

    private void AnnounceUpdate() => Log.GuardEach(OnUpdateLeaderboard);
}
