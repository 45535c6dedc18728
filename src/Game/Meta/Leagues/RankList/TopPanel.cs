using Grimhold.Protocol;

namespace Grimhold.Meta;

/// <summary>
/// The podium. In the last league it shows the leaders of the list, and nothing if the list begins further down; below
/// it, the champions of the last league with substitute portraits. A player who leads his own league stands on it too.
/// </summary>
public sealed class TopPanel : Element
{
    /// <summary>At most three, the first place first.</summary>
    [Authored] public TopPlayerView[] _topPlayerViews = [];

    [Inject] private readonly LeagueManager _leagueManager = null!;
    [Inject] private readonly LeagueStateHandler _leagueStateHandler = null!;
    [Inject] private readonly AvatarHandler _avatarHandler = null!;

    public void Toggle(bool state)
    {
        Object.SetActive(state);
        if (!state || _leagueManager.CurrentLeaderboardTable is not { Members: var rows } table) return;

        // A large league sends the player's neighbours only.
        var hasLeaders = table.TopPlace <= 0;
        foreach (var (place, view) in _topPlayerViews.Index())
        {
            var isShown = place < rows.Count && (hasLeaders || !_leagueStateHandler.IsLastLeague);
            view.Object.SetActive(isShown);
            if (!isShown) continue;

            var (row, champion) = (rows[place], LeagueLadder.Champions[place]);
            if (hasLeaders && place == table.PlayerIndex) view.SetPlayerView(row.RatingInt, "", _avatarHandler.Avatar, true);
            else if (_leagueStateHandler.IsLastLeague)
                view.SetPlayerView(row.RatingInt, row.DisplayName, row.Avatar, false);
            else view.SetPlayerView(champion.Stars, champion.Name, rows[^(place + 1)].Avatar, false);
        }
    }
}

/// <summary>One place on the podium.</summary>
public sealed class TopPlayerView : SceneComponent
{
    [Authored] public Label _scoreText = null!, _nameText = null!;
    [Authored] public AvatarPanel _avatarPanel = null!;

    /// <summary>The highlight of the player himself.</summary>
    [Authored] public SceneObject _playerObject = null!;

    public void SetPlayerView(long score, string playerName, Sprite? avatar, bool isPlayer)
    {
        _avatarPanel.SetAvatar(avatar);
        _scoreText.SetNumber(score);
        _nameText.SetPlain(isPlayer ? LocaHelper.GetText("you") : playerName);
        _playerObject.SetActive(isPlayer);
    }
}
