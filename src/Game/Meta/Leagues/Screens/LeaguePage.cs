namespace Grimhold.Meta;

/// <summary>The tab with the ladder of all leagues and their rewards.</summary>
public sealed class LeaguePage : SceneComponent
{
    /// <summary>Holds a format string for the percentage.</summary>
    [Authored] public Label _topText = null!;

    [Authored] public Button _infoButton = null!;

    /// <summary>One for each tier, the lowest first. The list shows the highest on top.</summary>
    [Authored] public LeagueRankView[] _leagueRankViews = [];

    [Authored] public ScrollView _ladder = null!;
    [Authored] public TopPanel _topPanel = null!;

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly LeagueManager _leagueManager = null!;
    [Inject] private readonly LeagueStateHandler _leagueStateHandle = null!;

    public void OpenInfo() => _uiManager.TryOpen<ILeagueInfoPanel>();

    protected override void OnWake() => _infoButton.OnClick.Add(OpenInfo);

    protected override void OnStarted()
    {
        var current = _leagueManager.CurrentLeagueIndex;
        var players = ConfigManager.Instance.Get<ChampionsLeagueConfig>().MinShownPlayers ?? [];
        var entries = _leagueManager.Config.GetDeserialized().LeagueRewardConfiguration.RewardData;
        foreach (var (index, view) in _leagueRankViews.Index())
        {
            var rewards = entries.FirstOrDefault(entry => entry.LeaguesIndex == index)?.Rewards;
            view.Toggle(index <= current, index == current, players.ElementAtOrDefault(index), rewards);
        }

        _ladder.VerticalPosition = Mathf.InverseLerp(1, _leagueRankViews.Length - 2, current);
        _topText.Format(GetTopPercentage());
        _topPanel.Toggle(true);
    }

    private int GetTopPercentage() => (_leagueStateHandle.IsLastLeague, _leagueStateHandle.PlayerIndex) switch
    {
        (true, < 10) => 1,
        (true, < 20) => 2,
        (true, < 30) => 5,
        _ => _leagueManager.CurrentSkin?.TopPercentage ?? 100,
    };
}

/// <summary>One league on the ladder. It is built looking locked.</summary>
public sealed class LeagueRankView : SceneComponent
{
    [Authored] public Label _scoreText = null!;
    [Authored] public Group _canvasGroup = null!;
    [Authored] public SceneObject[] _selectedObjects = [];
    [Authored] public RewardsShelfView? _rewardsShelfView;

    /// <param name="rank">The number of players that the league is said to have.</param>
    public void Toggle(bool isUnlocked, bool isCurrent, long rank, IReadOnlyList<RewardData?>? rewards)
    {
        if (isUnlocked) _canvasGroup.Alpha = 1;
        foreach (var selected in _selectedObjects) selected.SetActive(isCurrent);
        _scoreText.Text = StringFormats.FormatBigInt(rank);
        _rewardsShelfView?.Object.SetActive(rewards is { Count: > 0 });
        _rewardsShelfView?.DisplayRewards(rewards);
    }
}
