using Gameplay.Core.Hats.Data;
using Meta.PiggyRace;
using R3;
using static Grimhold.Meta.PiggyRaceSignals;

namespace Grimhold.Meta;

/// <summary>One row of the prize table.</summary>
/// <param name="position">Counted from 1.</param>
/// <param name="rewardValue">In gems.</param>
/// <param name="sharePercentage">Of the bank, in per cent.</param>
public sealed record PiggyRaceLeaderboardItemData(
    int position, int rewardValue, float sharePercentage, bool isContainMainPrize, UserProfileData user);

/// <summary>
/// The rules of the piggy race. Its state is never stored: it follows from the saved times and the clock.
/// </summary>
public sealed class PiggyRaceManager : IInitializableAfterAll, IDisposable
{
    /// <summary>The hats that can be the main prize, in the order in which they are offered.</summary>
    public static readonly IReadOnlyList<int> HatRewardIds = [32, 30, 31];

    [Inject] private readonly IPiggyRaceBackend _backend = null!;
    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly PiggyRaceAnalytics _analytics = null!;
    [Inject] private readonly IPiggyRaceBotsListHelper _botsListHelper = null!;
    [Inject] private readonly BotOpponentScoreBonusHandler _bonusHandler = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;
    [Inject] private readonly IPiggyRaceProfiles _profiles = null!;
    [Inject] private readonly PiggyRaceBotsDynamic _botsDynamic = null!;
    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly RewardManager _rewardManager = null!;

    private readonly CancellationTokenSource _lifetime = new();
    private List<PiggyRaceTierConfig> _tiers = [];
    private List<PiggyRaceReward> _rewards = [];
    private List<PiggyRaceLevelScoreConfig> _levelScore = [];
    private PiggyRaceFetchedData? _lastFetchedData;
    private IDisposable? _subscriptions;

    /// <summary>False while one of the tables that the opponents need is empty.</summary>
    private bool _canBeRun;

    public event Action? OnHatRewardIdUpdate;

    /// <summary>Raised when <see cref="GetLatestData"/> has new standings.</summary>
    public event Action? OnFetched;

    public bool IsLoaded { get; private set; }

    /// <summary>In the last prize table that was built, counted from 1.</summary>
    public int PlayerPosition { get; private set; }

    public int DefinedTiersNum => _tiers.Count;

    internal static PiggyRaceConfig Config => ConfigManager.Instance.Get<PiggyRaceConfig>();

    internal PiggyRaceDataContainer Data => _dataManager.Get<PiggyRaceDataContainer>();

    /// <summary>Whether the times of the race date from a clock that was ahead. Asking for its state mends them.</summary>
    internal bool HasWrongDate => WasEverJoined && WrongDate.Explains(Data.JoinedStartTime - LatestStart);

    private static TimeSpan Duration => TimeSpan.FromHours(Config.DurationHours);

    private DateTimeOffset LatestStart => _timeProvider.Instant - (Data.PendingReward ? TimeSpan.Zero : Duration);

    private bool WasEverJoined => Data.JoinedStartTime != default;

    public static bool IsPiggyRaceReward(int id) => HatRewardIds.Contains(id);

    public void OnAllInitFinished()
    {
        ParseConfig();
        _subscriptions = Disposable.Combine(
            _signalBus.Subscribe<PiggyRaceScoreObtainSignal>(signal => HandleScore(signal).Forget()),
            _signalBus.Subscribe<PiggyRaceStateUpdateRequestSignal>(UpdateState));
        _rewardManager.OnUserRewarded += OnUserRewarded;
        AwaitCoreScene().Forget();
    }

    public void Dispose()
    {
        _lifetime.Cancel();
        _subscriptions?.Dispose();
        _rewardManager.OnUserRewarded -= OnUserRewarded;
    }

    public PiggyRaceState GetState()
    {
        var level = _dataManager.Get<ProgressData>().GetLevel(GameMode.Story);
        if (!Config.IsEnabled || !_canBeRun || level < Config.LevelRequired) return PiggyRaceState.Unavailable;

        if (!WasEverJoined)
        {
            Data.AnticipationDuration = 0;
            ChooseMainReward();
            return PiggyRaceState.Ready;
        }

        PutStartRight();

        // A race that was claimed or given up stays over, even if the clock is set back into it.
        var now = _timeProvider.Instant;
        if (!Data.PendingReward) return now < GetNextStartTime() ? PiggyRaceState.Anticipation : PiggyRaceState.Ready;

        // Before its start too: a clock that was set back must not end it, and so decide it.
        return now < GetJoinedEndTime() ? PiggyRaceState.Joined : PiggyRaceState.Finished;
    }

    public void UpdateState() => _signalBus.Fire(new PiggyRaceStateUpdatedSignal(GetState()));

    public void ResetAndJoin()
    {
        _lastFetchedData = null;
        Data.PendingReward = true;
        Data.JoinedStartTime = _timeProvider.Instant;
        Data.PlayerScore = Data.TrackingRoomsOpened = Data.TrackingQuestsCompleted = Data.TrackingWorldsCompleted = 0;
        _bonusHandler.ClearBuffer();
        _botsListHelper.StartEvent();
        _analytics.TrackStart();
        UpdateState();
    }

    /// <summary>Ends the pause between two races.</summary>
    public void SetReady() => EndRace(ago: TimeSpan.Zero, pauseHours: 0);

    /// <summary>
    /// Ends the race that the player has joined. One that is over already pays all that it has won. The wait for the next
    /// race stays as it is.
    /// </summary>
    public void Forfeit()
    {
        if (!Config.IsEnabled || !Data.PendingReward) return;

        if (GetState() == PiggyRaceState.Finished) FetchNowData(PayUnseen);
        EndRace(TimeSpan.FromHours(1), Config.GetAnticipationRandom());
    }

    /// <summary>Closes a race whose prize has been granted. The pause before the next one begins.</summary>
    public async Task Finish()
    {
        // Before anything is awaited, so that the save which holds the prize also holds this.
        Data.PendingReward = false;
        Data.AnticipationDuration = Config.GetAnticipationRandom();

        var position = await _backend.GetLeaderboardPositionAsync();
        _analytics.TrackFinish(Data.PlayerScore, position);
        ChooseMainReward();
        Data.TotalQueuePositions = GetTotalQueuePositions();
        _bonusHandler.ClearBuffer();
    }

    public async Task HandleScore(PiggyRaceScoreObtainSignal signal)
    {
        if (GetState() != PiggyRaceState.Joined) return;

        var diff = GetScore(signal.ScoreType);
        _backend.AddPlayerScore(diff);
        _signalBus.Fire(new PiggyRaceScoreAddedSignal((uint)diff));

        var position = await _backend.GetLeaderboardPositionAsync();
        _analytics.TrackProgression(Data.PlayerScore, position);
    }

    /// <summary>The points of one event in the current story world.</summary>
    public int GetScore(PiggyRaceScoreType scoreType)
    {
        var world = _dataManager.Get<ProgressData>().GetWorldIndex(GameMode.Story);
        if (_levelScore.Find(row => row.Level == world) is not { } scores) return 1;

        return scoreType switch
        {
            PiggyRaceScoreType.Finish => scores.ScoreFinish,
            PiggyRaceScoreType.Quest => scores.ScoreQuest,
            _ => scores.ScoreRegular,
        };
    }

    public void FetchNowData(Action? callback) => _backend.FetchData(standings =>
    {
        _lastFetchedData = standings;
        OnFetched?.Invoke();
        callback?.Invoke();
    });

    public PiggyRaceFetchedData? GetLatestData() => _lastFetchedData;

    /// <summary>The index of the tier in which a score lies, plus the share of that tier which is done.</summary>
    public float GetTierProgress(int score)
    {
        var rest = score;
        for (var tier = 0; tier < _tiers.Count; tier++)
        {
            var size = _tiers[tier].PromotionValue;
            if (rest < size) return tier + (float)rest / size;

            rest -= size;
        }

        return _tiers.Count + (float)rest / Math.Max(TierAt(_tiers.Count).PromotionValue, 1);
    }

    /// <summary>The score at which a tier begins.</summary>
    public int GetTierThreshold(int tierIndex) =>
        Enumerable.Range(0, tierIndex).Sum(tier => TierAt(tier).PromotionValue);

    /// <summary>The gems that go into the bank when somebody completes a tier.</summary>
    public int GetTierUpReward(int finishedTier) => TierAt(finishedTier).RewardPerTierFinish;

    /// <summary>The prize table of these standings, or of the last fetched ones. Null when there are neither.</summary>
    public PiggyRaceLeaderboardItemData[]? CreateLeaderboardData(PiggyRaceFetchedData? data)
    {
        if ((data ?? _lastFetchedData) is not { } standings) return null;

        var rows = new PiggyRaceLeaderboardItemData[standings.playerPositions.Length];
        foreach (var (index, runner) in standings.playerPositions.Index())
        {
            var position = index + 1;
            var prize = _rewards.Find(reward => reward.Position >= position) ?? new();
            var gems = (int)MathF.Round(prize.RewardPercentage / 100 * standings.totalBank);
            rows[index] = new(position, gems, prize.RewardPercentage, prize.IsContainMainPrize, runner.profileData);
            if (runner.profileData == _profiles.GetPlayerProfile()) PlayerPosition = position;
        }

        return rows;
    }

    /// <summary>The player's row in the prize table of these standings.</summary>
    public PiggyRaceLeaderboardItemData GetPlayerRow(PiggyRaceFetchedData standings)
    {
        var player = _profiles.GetPlayerProfile();
        return Array.Find(CreateLeaderboardData(standings)!, row => row.user == player)
            ?? new(0, 0, 0, false, player);
    }

    /// <summary>What these standings pay to the player.</summary>
    public List<RewardData> GetPrize(PiggyRaceFetchedData standings)
    {
        var row = GetPlayerRow(standings);
        List<RewardData> prize = row.rewardValue > 0 ? [new LootReward(LootType.Gem_1, row.rewardValue)] : [];
        if (row.isContainMainPrize && int.TryParse(Data.MainRewardId, out var hatId)) prize.Add(new HatReward(hatId));
        return prize;
    }

    public DateTimeOffset GetJoinedStartTime() => Data.JoinedStartTime;

    public DateTimeOffset GetJoinedEndTime() => Data.JoinedStartTime + Duration;

    public DateTimeOffset GetNextStartTime() => GetJoinedEndTime().AddHours(Data.AnticipationDuration);

    /// <summary>The length of the queue, drawn at random at the first call and then kept.</summary>
    public int GetTotalQueuePositions() => Data.TotalQueuePositions >= 1
        ? Data.TotalQueuePositions
        : Data.TotalQueuePositions = Config.GetQueueAmountRandom();

    private void ParseConfig()
    {
        var tables = Config.GetDeserialized();
        _tiers = [.. tables.Tiers];
        _rewards = [.. tables.Rewards.OrderBy(reward => reward.Position)];
        _levelScore = [.. tables.LevelScore];
        _canBeRun = _tiers.Count > 0 && Config.ParticipantsAmount > 0 && _profiles.ProfilesAmount > 0
            && _botsDynamic.curves.Length > 0 && tables.BotBehaviours.Exists(row => row.ExpectedBotsAtFinish > 0);
    }

    private async Task AwaitCoreScene()
    {
        await Wait.Until(() => LevelController.instance.IsAlive(), _lifetime.Token);
        IsLoaded = true;
    }

    /// <summary>The last tier repeats without end.</summary>
    private PiggyRaceTierConfig TierAt(int index) => _tiers[Math.Min(index, _tiers.Count - 1)];

    /// <summary>After a wrong date, a race that still runs begins now, and one that is over has ended now.</summary>
    private void PutStartRight()
    {
        if (HasWrongDate) Data.JoinedStartTime = LatestStart;
    }

    private void PayUnseen()
    {
        _rewardManager.SaveRewardsSilently(GetPrize(_lastFetchedData!), new(Placement.piggy_race));

        // The league pays stars for the place, unless the screen has reported it before.
        PiggyRaceRaceScreen.RaisePiggyFinished(PlayerPosition);
    }

    private void EndRace(TimeSpan ago, float pauseHours)
    {
        Data.PendingReward = false;
        Data.AnticipationDuration = pauseHours;
        Data.JoinedStartTime = _timeProvider.Instant - Duration - ago;
        ChooseMainReward();
        UpdateState();
    }

    // The last league gives one of these hats as well. A race that is won after that must still have a main prize.
    private void OnUserRewarded(IReadOnlyList<RewardData> rewards)
    {
        if (rewards.Any(reward => reward is HatReward hat && $"{hat.RewardHatId}" == Data.MainRewardId))
            ChooseMainReward();
    }

    private void ChooseMainReward()
    {
        var hats = _dataManager.Get<CoreHatProgressData>();
        Data.MainRewardId = HatRewardIds.Where(id => !hats.IsHatUnlocked(id)).Select(id => $"{id}").FirstOrDefault("");
        Log.GuardEach(OnHatRewardIdUpdate);
    }
}
