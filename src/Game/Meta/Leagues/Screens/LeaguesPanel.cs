/*
 * Builds a lookup from tab type to page when the screen is created, then uses it to switch pages
 * while the screen is open. Opening subscribes to the tabs, shows the selected page and pauses
 * time; closing undoes the subscriptions and the pause. A click runs from a tab's button through
 * its OnTabClicked event to the panel, which swaps the pages.
 */
namespace Grimhold.Meta;

public interface ILeaguesPanel : IScreen;

/// <summary>The tabs of the leagues screen.</summary>
public enum LeaderboardType : byte
{
    PlayerRank,
    LeagueRank,
    Base,
}

/// <summary>A tab and its page.</summary>
public sealed class LeaderboardViewData
{
    [Authored] public LeaderboardType leaderboardType;
    [Authored] public SceneObject? leaderboardObject;
    [Authored] public LeaderboardTab leaderboardTab = null!;
}

/// <summary>The button of one tab.</summary>
public sealed class LeaderboardTab : SceneComponent
{
    [Authored] public Button _tabButton = null!;
    [Authored] public LeaderboardType _leaderboardType;

    public event Action<LeaderboardType>? OnTabClicked;

    protected override void OnWake() => _tabButton.OnClick.Add(() => OnTabClicked?.Invoke(_leaderboardType));
}

/// <summary>The leagues screen. It pauses the game, and shows one of its pages at a time.</summary>
public sealed class LeaguesPanel : UIScreen, ILeaguesPanel
{
    [Authored] public LeaderboardViewData[] _leaderboardViews = [];

    private readonly Dictionary<LeaderboardType, LeaderboardViewData> _leaderboardDefinitions = new(4);
    /// <summary>
    /// Starts as PlayerRank, the enum's zero value, and is not reset on closing, so this instance
    /// reopens on the tab last chosen.
    /// </summary>
    private LeaderboardType _selectedLeaderboardType;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnCreated()
    {
        // If two views share a type, the later one replaces the earlier, whose tab then gets no
        // handler.
        foreach (var view in _leaderboardViews) _leaderboardDefinitions[view.leaderboardType] = view;
    }

    protected override void OnOpening()
    {
        foreach (var view in _leaderboardDefinitions.Values) view.leaderboardTab.OnTabClicked += OnTabClicked;
        ShowSelectedPage(true);
        TimeManager.Pause(this);
    }

    protected override void OnClosing()
    {
        foreach (var view in _leaderboardDefinitions.Values) view.leaderboardTab.OnTabClicked -= OnTabClicked;
        TimeManager.Unpause(this);
    }

    private void OnTabClicked(LeaderboardType type)
    {
        if (type == _selectedLeaderboardType) return;

        // Hiding must come before the assignment, because ShowSelectedPage finds its page through
        // the selected type.
        ShowSelectedPage(false);
        _selectedLeaderboardType = type;
        ShowSelectedPage(true);
    }

    private void ShowSelectedPage(bool isShown)
    {
        if (!_leaderboardDefinitions.TryGetValue(_selectedLeaderboardType, out var view)) return;

        if (view.leaderboardObject is { } page) page.SetActive(isShown);
        else if (isShown) Log.Error($"Leaderboard object of {_selectedLeaderboardType} is null!", this);
    }
}
