namespace Grimhold.Meta;

/// <summary>The tab of the player's own league. It shows a promotion or a climb that he has not seen yet.</summary>
public sealed class PlayerPage : SceneComponent
{
    [Authored] public Button _infoButton = null!;
    [Authored] public SceneObject _progressPanel = null!;
    [Authored] public Image _currentLeagueImage = null!, _nextLeagueImage = null!, _fillImage = null!;
    [Authored] public Label _ratingText = null!;
    [Authored] public PlayersScrollView _playersScrollView = null!;
    [Authored] public LeagueNameView _leagueNameView = null!;

    /// <summary>Shown above a list that has no other players, because the server has never been reached.</summary>
    [Authored] public SceneObject _offlineNote = null!;

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly LeagueManager _leagueManager = null!;
    [Inject] private readonly LeagueStateHandler _leagueStateHandler = null!;

    public void OpenInfo() => _uiManager.TryOpen<ILeagueInfoPanel>();

    protected override void OnWake() => _infoButton.OnClick.Add(OpenInfo);

    // Not at waking, when the leagues screen is still opening and would end up over the promotion.
    protected override void OnStarted()
    {
        var state = _leagueStateHandler;
        state.SetLeagueState();

        var isPromoted = state.IsPlayerLeagueUpdated();
        if (isPromoted) Run(ShowPromotion());
        if (isPromoted || !state.IsPlayerOrderUpdated()) state.UpdatePlayerLeague();
        else PrepareClimb(state);

        _offlineNote.SetActive(_leagueManager.IsEmptyTable);
        _leagueNameView.SetLeagueName(LocaHelper.GetText(_leagueManager.CurrentSkin?.LocaKey ?? ""));
        ShowProgress();

        // The list needs its final height to put a row in its middle.
        _progressPanel.Rect.ParentRect!.RebuildNow();
        _playersScrollView.Show();
    }

    /// <summary>Two screens that are built in one frame would hold it up.</summary>
    private IEnumerator<Wait> ShowPromotion()
    {
        yield return Wait.NextFrame();
        _uiManager.TryOpen<IPlayerRankUpPanel>();
    }

    /// <summary>Puts the player's row back where he last saw it.</summary>
    private void PrepareClimb(LeagueStateHandler state)
    {
        var (row, from, to) = (state.Members[state.PlayerIndex], state.PlayerIndex, state.ScrollPlayerIndex);
        state.Members.RemoveAt(from);
        state.Members.Insert(to, row);
        _playersScrollView.IsPlayerOrderChanged = true;
    }

    private void ShowProgress()
    {
        _progressPanel.SetActive(!_leagueStateHandler.IsLastLeague);
        if (_leagueStateHandler.IsLastLeague) return;

        var (index, rating) = (_leagueManager.CurrentLeagueIndex, _leagueManager.CurrentRating);
        var tiers = _leagueManager.LeagueTierConfigsAll.Select(tier => tier.Leaderboard).ToList();
        var (min, max) = (LeaderboardUtils.GetMinRatingForLeague(tiers, index), tiers[index].MaxScore);

        _currentLeagueImage.Sprite = _leagueManager.GetSkin(index)?.Sprite;
        _nextLeagueImage.Sprite = _leagueManager.GetSkin(index + 1)?.Sprite;
        _ratingText.Text = $"{rating}/{max}";
        _fillImage.Fill = (float)(rating - min) / (max - min);
    }
}
