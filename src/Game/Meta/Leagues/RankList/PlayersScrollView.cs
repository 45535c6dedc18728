namespace Grimhold.Meta;

/// <summary>
/// The list of the player's league. It shows a copy of the rows, so a sync does not change it under the player's eyes.
/// </summary>
public sealed partial class PlayersScrollView : SceneComponent
{
    private const float FocusSeconds = 0.5f;

    /// <summary>Its rows are <see cref="PlayerView"/>s.</summary>
    [Authored] public RowList rows = null!;

    /// <summary>Scrolls with the rows, above the first. It shows in the last league only.</summary>
    [Authored] public TopPanel topPanel = null!;

    /// <summary>The space above the first row, without and with the podium.</summary>
    [Authored] public int normalPadding, lastLeaguePadding;

    /// <summary>Scrolls back to the player.</summary>
    [Authored] public Button? focusButton;

    [Inject] private readonly LeagueStateHandler _leagueStateHandler = null!;
    [Inject] private readonly LeagueManager _leagueManager = null!;
    [Inject] private readonly AvatarHandler _avatarHandler = null!;

    private LeaderboardItem? _playerRow;

    /// <summary>The place of the first row. In a large league the list holds only the player's neighbours.</summary>
    private int _firstPlace;

    public List<LeaderboardItem> Data { get; } = [];

    /// <summary>Set before <see cref="Show"/> if the player's row stands at his old place, and has to climb.</summary>
    public bool IsPlayerOrderChanged { get; set; }

    /// <summary>Fills the list, with the player's row in the middle of the window.</summary>
    public void Show()
    {
        Data.AddRange(_leagueStateHandler.Members);
        _playerRow = _leagueManager.PlayerLeaderboardTableItem;
        _firstPlace = Math.Max(0, _leagueManager.CurrentLeaderboardTable?.TopPlace ?? 0) + 1;

        var hasPodium = _leagueStateHandler.IsLastLeague && _firstPlace == 1
            && Data.Count > topPanel._topPlayerViews.Length;
        topPanel.Toggle(hasPodium);
        rows.Padding = rows.Padding with { Top = hasPodium ? lastLeaguePadding : normalPadding };
        rows.Show(Data.Count, Fill);
        rows.ScrollTo(Math.Max(0, _leagueStateHandler.ScrollPlayerIndex));
        if (IsPlayerOrderChanged) ShowPlayerOrderUp(LifeToken).Forget();
    }

    protected override void OnWake()
    {
        focusButton?.OnClick.Add(ScrollToPlayer);
        _avatarHandler.OnAvatarChanged += rows.Refresh;
    }

    protected override void OnGone() => _avatarHandler.OnAvatarChanged -= rows.Refresh;

    private void ScrollToPlayer() => rows.ScrollTo(Data.IndexOf(_playerRow!), FocusSeconds);

    private void Fill(SceneObject row, int index)
    {
        var (view, item) = (row.Require<PlayerView>(), Data[index]);
        view.parentRect.Object.SetActive(item is not EmptyModel);
        Write(view, item, index);
    }

    private void Write(PlayerView view, LeaderboardItem item, int index)
    {
        if (item == _playerRow) view.SetCurrentPlayer(item.RatingInt, _firstPlace + index);
        else view.SetPlayerView(item.RatingInt, item.DisplayName, _firstPlace + index, item.Avatar);
    }
}
