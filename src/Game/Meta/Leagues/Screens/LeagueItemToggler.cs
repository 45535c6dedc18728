using Meta.Leagues.Data;

namespace Grimhold.Meta;

/// <summary>
/// Advertises a league's reward in another menu. It shows once the leagues can be opened or the reward is owned.
/// </summary>
public sealed class LeagueItemToggler : SceneComponent
{
    [Authored] public RewardData? rewardData;

    /// <summary>Keeps it hidden below the league <see cref="leagueIndex"/>.</summary>
    [Authored] public bool limitByLeague;

    [Authored] public int leagueIndex;

    /// <summary>Whether the button opens the leagues while the reward is not owned.</summary>
    [Authored] public bool openScreenOnTap;

    [Authored] public Button? button;
    [Authored] public List<SceneObject> nonPurchasedStateItems = [], purchasedStateItems = [];

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly RewardManager _rewardManager = null!;
    [Inject] private readonly LeagueManager _leagueManager = null!;

    /// <summary>Null until it has subscribed.</summary>
    private LeagueDataContainer? _data;

    private bool IsOwned => rewardData!.IsAlreadyRewarded();

    private bool CanBeActivated => _leagueManager.Config.IsActive && _leagueManager.IsIntroduced
        && (!limitByLeague || _leagueManager.CurrentLeagueIndex >= leagueIndex);

    protected override void OnStarted()
    {
        if (rewardData is null)
        {
            Object.Remove(this);
            return;
        }

        _data = DataManager.Instance.Get<LeagueDataContainer>();
        _data.OnLeaguesIntroduced += ReCheckState;
        _leagueManager.OnUpdateLeaderboard += ReCheckState;
        _rewardManager.OnUserRewarded += OnUserRewarded;
        button?.OnClick.Add(OnTap);
        ReCheckState();
    }

    protected override void OnGone()
    {
        if (_data is null) return;

        _data.OnLeaguesIntroduced -= ReCheckState;
        _leagueManager.OnUpdateLeaderboard -= ReCheckState;
        _rewardManager.OnUserRewarded -= OnUserRewarded;
    }

    private void OnUserRewarded(IReadOnlyList<RewardData> rewards) => ReCheckState();

    private void ReCheckState()
    {
        Object.SetActive(IsOwned || CanBeActivated);
        foreach (var item in nonPurchasedStateItems) item.SetActive(!IsOwned);
        foreach (var item in purchasedStateItems) item.SetActive(IsOwned);
    }

    private void OnTap()
    {
        if (openScreenOnTap && !IsOwned) _uiManager.TryOpen<ILeaguesPanel>();
    }
}
