using Meta.Leagues.Data;
using R3;

namespace Grimhold.Meta;

/// <summary>
/// Grants the rewards of the leagues that the player has reached, when he has seen his promotion or opens the leagues.
/// A league counts as claimed in the very step that grants its rewards, so they are neither lost nor given twice.
/// </summary>
public sealed class LeagueRewardsHandler(
    UIManager uiManager, RewardManager rewardManager, ActionQueue actionQueue, DataManager dataManager)
    : IInitializableAfter<LeagueManager>, IDisposable
{
    public const int QueuePriority = 2000;

    /// <summary>Null until it is ready, and always while leagues are off.</summary>
    private LeagueManager? _leagueManager;

    private IDisposable? _sceneChanges;

    /// <summary>From the queueing of a grant until its cards have closed or the queue has dropped it.</summary>
    private bool _isAwaitingRewards;

    /// <summary>A grant was queued and has not run.</summary>
    private bool _isGrantOwed;

    private LeagueDataContainer Data => dataManager.Get<LeagueDataContainer>();

    public void OnInitFinishedFor(LeagueManager source)
    {
        if (!source.IsEnabled) return;

        _leagueManager = source;
        uiManager.AddEventForScreen<IPlayerRankUpPanel>(OnScreenEvent.Closed, CheckLeagueRewards);
        uiManager.AddEventForScreen<ILeaguesPanel>(OnScreenEvent.Opened, OnLeaguesOpened);
        _sceneChanges = Scenes.Activated.Subscribe(_ => OnSceneChanged());
    }

    public void Dispose()
    {
        if (_sceneChanges is null) return;

        _sceneChanges.Dispose();
        uiManager.RemoveEventForScreen<IPlayerRankUpPanel>(OnScreenEvent.Closed, CheckLeagueRewards);
        uiManager.RemoveEventForScreen<ILeaguesPanel>(OnScreenEvent.Opened, OnLeaguesOpened);
    }

    public void CheckLeagueRewards()
    {
        if (_isAwaitingRewards || GetDueEntries() is []) return;

        _isAwaitingRewards = _isGrantOwed = true;
        actionQueue.AddAction(new ActionPair(SaveRewardsAsync, QueuePriority));
    }

    /// <summary>Grants what is due at this moment, and waits for its cards.</summary>
    public async Task SaveRewardsAsync(CancellationToken token)
    {
        try
        {
            _isGrantOwed = false;
            var entries = GetDueEntries();
            foreach (var entry in entries) Data.SetLeagueRewardClaimed(entry.LeaguesIndex);

            var rewards = entries.SelectMany(entry => entry.Rewards);
            await rewardManager.SaveRewardsWithCardView(rewards, new(Placement.league_rank_up)).WaitAsync(token);
        }
        finally
        {
            if (!_isGrantOwed) _isAwaitingRewards = false;
        }
    }

    // The cards would cover the promotion. They are shown when it closes.
    private void OnLeaguesOpened()
    {
        if (!uiManager.IsOpen<IPlayerRankUpPanel>()) CheckLeagueRewards();
    }

    // The queue has just dropped all that it held.
    private void OnSceneChanged()
    {
        _isAwaitingRewards = false;
        if (_isGrantOwed && Scenes.Active.Name == SceneNames.Core) CheckLeagueRewards();
    }

    /// <summary>A claimed league is due again while the player lacks one of its exclusive rewards.</summary>
    private List<LeagueRewardConfigurationData> GetDueEntries() => _leagueManager is not { } leagues ? [] :
    [
        .. from entry in leagues.Config.GetDeserialized().LeagueRewardConfiguration.RewardData
           where entry.CanBeRewarded((uint)leagues.CurrentLeagueIndex) && entry.Rewards.Count > 0
           where !Data.IsLeagueRewardClaimed(entry.LeaguesIndex) || entry.Rewards.Any(IsMissingExclusive)
           select entry,
    ];

    private static bool IsMissingExclusive(RewardData? reward) =>
        reward is { IsExclusive: true } && reward.IsValid() && !reward.IsAlreadyRewarded();
}
