namespace Grimhold.Meta;

/// <summary>The prize table of the last fetched standings.</summary>
public sealed class PiggyRaceLeaderboardView : SceneComponent
{
    [Authored] public RowList _scroll = null!;

    /// <summary>Rows from the player's own to the one that opens at the top; negative to see those ahead.</summary>
    [Authored] public int _playerPositionOffset;

    [Inject] private readonly PiggyRaceManager _piggyRace = null!;
    [Inject] private readonly IPiggyRaceProfiles _profiles = null!;

    private PiggyRaceLeaderboardItemData[]? _rows;

    public void Show()
    {
        var rows = _rows ??= _piggyRace.CreateLeaderboardData(null) ?? [];
        var player = _profiles.GetPlayerProfile();
        Object.SetActive(true);
        _scroll.Show(rows.Length, (cell, index) =>
            cell.Require<PiggyRaceLeaderboardItemView>().SetData(rows[index], rows[index].user == player));

        var playerIndex = Array.FindIndex(rows, row => row.user == player);
        _scroll.ScrollTo(Math.Max(0, playerIndex + _playerPositionOffset), place: 0);
    }

    public void Hide() => Object.SetActive(false);

    public void ClearData() => _rows = null;
}
