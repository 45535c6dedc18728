namespace Grimhold.Meta;

/// <summary>
/// The entry point of every star gain. It also remembers what the player last saw of his league, so that the screens
/// can show him what has changed since.
/// </summary>
public sealed class LeagueStateHandler(LeagueManager leagueManager, UIManager uiManager)
    : IInitializableAfterData, IDisposable
{
    private const float IntroductionDelay = 0.25f;

    /// <summary>Gains whose sync has not ended. Each update shows one, so none is shown twice or left out.</summary>
    private readonly Queue<(bool IsOverUi, int Amount, StarUpgradeType Type)> _unshownChanges = [];

    private bool _isInitialized;
    private Task? _introduction;

    static LeagueStateHandler() => Statics.OnNewRun(() => OnScoreChange = null);

    /// <summary>
    /// Raised after each update of the table with a gain: whether it shows over open screens, its stars and its source.
    /// The stars are 0 for an update that no gain has caused.
    /// </summary>
    public static event Action<bool, int, StarUpgradeType>? OnScoreChange;

    /// <summary>A gain has begun; <see cref="OnScoreChange"/> will follow.</summary>
    public event Action? OnUpdateStart;

    /// <summary>The rows of the table in a list of their own, which a screen may reorder.</summary>
    public List<LeaderboardItem> Members { get; } = [];

    public int PlayerIndex { get => Clamped(field); set => field = Clamped(value); }

    /// <summary>The row in which the player last saw himself.</summary>
    public int ScrollPlayerIndex { get => Clamped(field); set => field = Clamped(value); }

    public string? PlayerId { get; private set; }

    /// <summary>The id of the tier in which he last saw himself.</summary>
    public string? PlayerLeague { get; private set; }

    /// <summary>The stars that he last saw.</summary>
    public int PlayerRating { get; private set; }

    public bool IsLastLeague => leagueManager.CurrentLeagueIndex + 1 == leagueManager.LeagueTierConfigsAll.Count;

    public int MemberCount => leagueManager.CurrentLeaderboardTable?.Members.Count ?? 0;

    public void OnInitFinishedFor(DataManager source) => leagueManager.OnUpdateLeaderboard += OnUpdateLeaderboard;

    public void Dispose() => leagueManager.OnUpdateLeaderboard -= OnUpdateLeaderboard;

    /// <summary>Does nothing unless leagues are active.</summary>
    public void AddScore(int amount, StarUpgradeType type, bool isOverUi)
    {
        if (!leagueManager.Config.IsActive) return;

        // If no sync has succeeded yet, this is the last moment at which the state before the gain is known.
        if (!_isInitialized) SetLeagueState();

        Log.GuardEach(OnUpdateStart);
        _unshownChanges.Enqueue((isOverUi, amount, type));
        leagueManager.RegisterScoreChange(amount);
        if (leagueManager.IsIntroduced || _introduction is { IsCompleted: false }) return;

        // A gain of the start-up has no scene yet. The next one introduces them.
        if (LevelController.instance.IfAlive() is { } scene) (_introduction = IntroduceLeagues(scene.LifeToken)).Forget();
    }

    public void SetLeagueState()
    {
        if (leagueManager.CurrentLeaderboardTable is not { } table) return;

        Members.Clear();
        Members.AddRange(table.Members);
        (PlayerIndex, PlayerId) = (table.PlayerIndex, table.PlayerMember.UserId);
        if (_isInitialized) return;

        _isInitialized = true;
        UpdatePlayerLeague();
        UpdatePlayerRating();
    }

    public bool IsPlayerLeagueUpdated() => _isInitialized && PlayerLeague != leagueManager.CurrentTier.Id;

    public void UpdatePlayerLeague() => (ScrollPlayerIndex, PlayerLeague) = (PlayerIndex, leagueManager.CurrentTier.Id);

    public bool IsPlayerOrderUpdated() => PlayerIndex < ScrollPlayerIndex;

    public void UpdateScrollIndex() => ScrollPlayerIndex = PlayerIndex;

    public void UpdatePlayerRating() => PlayerRating = leagueManager.CurrentRating;

    private int Clamped(int index) => Math.Min(index, Members.Count - 1);

    private void OnUpdateLeaderboard()
    {
        SetLeagueState();
        _unshownChanges.TryDequeue(out var change);
        OnScoreChange?.Invoke(change.IsOverUi, change.Amount, change.Type);
    }

    /// <summary>Ends with its scene; the next gain tries again.</summary>
    private async Task IntroduceLeagues(CancellationToken token)
    {
        if (GameModeController.currentGameMode != GameMode.Story) return;

        await Wait.RealSeconds(IntroductionDelay, token);
        await Wait.Until(static () => ScreenOwner.IsTurnFree && Scenes.Progress >= 1, token);
        if (!leagueManager.IsIntroduced) uiManager.TryOpen<ILeagueButtonIntro>();
    }
}
