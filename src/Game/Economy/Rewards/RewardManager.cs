using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Economy;

/// <summary>
/// The one way to give the player something. A reward is resolved to its final form, put into its store and announced,
/// and only then shown. One that fails is logged and does not affect the others in its list.
/// </summary>
public sealed class RewardManager : IInitializableAfterData
{
    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly RandomRewardHandler _randomRewardHandler = null!;

    /// <summary>Absent in a container without screens, where rewards are saved and not shown.</summary>
    [Inject(Optional = true)] private readonly RewardPresenter? _presenter = null;

    /// <summary>Raised once for each list of final rewards, after all of them are in their stores.</summary>
    public event Action<IReadOnlyList<RewardData>>? OnUserRewarded;

    /// <summary>Whether the player has had forced ads turned off, permanently or for a limited time.</summary>
    public bool IsPremium => PremiumState.IsOn;

    private PremiumState Premium => field ??= new(_dataManager);

    private RewardStores Stores => field ??= new(_dataManager, Premium, _presenter);

    public bool IsLimitedPremium() => Premium.IsLimited;

    /// <summary>
    /// Grants the rewards before it returns. The task then waits for earlier cards, shows these, and ends when they
    /// have been claimed and the icons set off for their counters.
    /// </summary>
    public Task SaveRewardsWithCardView(
        IEnumerable<RewardData?> rawRewards, AnalyticsPlacement placement, bool showDimmer = false,
        bool sendDoobers = true, bool showCards = true)
    {
        var rewards = GetFinalRewards(rawRewards);

        // Before the save, so that the counters keep their old values until the icons land.
        if (sendDoobers) WillSendDoobers(rewards);
        SaveRewards(rewards, placement);
        return _presenter?.Celebrate(rewards, placement, showDimmer, sendDoobers, showCards) ?? Task.CompletedTask;
    }

    public Task SaveRewardWithCardView(
        RewardData reward, AnalyticsPlacement placement, bool showDimmer = false, bool sendDoobers = true,
        bool showCards = true) => SaveRewardsWithCardView([reward], placement, showDimmer, sendDoobers, showCards);

    /// <summary>
    /// For rewards that come unasked. They too are granted before it returns. Only their cards wait for a free screen.
    /// </summary>
    public async Task SaveRewardsWithCardsInTurn(IEnumerable<RewardData?> rawRewards, AnalyticsPlacement placement)
    {
        var rewards = GetFinalRewards(rawRewards);

        // The counters of an open menu show them at once.
        if (ScreenOwner.IsTurnFree) WillSendDoobers(rewards);
        SaveRewards(rewards, placement);
        if (_presenter is null) return;

        await ScreenOwner.Turn();
        await _presenter.Celebrate(rewards, placement, showDimmer: false, sendDoobers: true, showCards: true);
    }

    public void SaveRewardsSilently(IEnumerable<RewardData?> rewards, AnalyticsPlacement placement) =>
        SaveRewards(GetFinalRewards(rewards), placement);

    public void SaveRewardSilently(RewardData reward, AnalyticsPlacement placement) =>
        SaveRewardsSilently([reward], placement);

    /// <summary>Saves rewards that are final already: see <see cref="GetFinalRewards"/>.</summary>
    public void SaveRewards(IReadOnlyList<RewardData> rewards, AnalyticsPlacement placement)
    {
        foreach (var reward in rewards) Log.Guard(() => Stores.SaveReward(reward, placement), reward);
        Log.GuardEach(OnUserRewarded, rewards);
    }

    /// <summary>
    /// What granting these would give: draws are made, and what cannot be given is replaced or left out.
    /// </summary>
    public List<RewardData> GetFinalRewards(IEnumerable<RewardData?> rewards)
    {
        var finalRewards = new List<RewardData>();
        foreach (var reward in rewards)
        {
            Log.Guard(
                () =>
                {
                    if (TryGetFinalReward(reward, out var finalReward)) finalRewards.Add(finalReward);
                },
                this);
        }

        return finalRewards;
    }

    public bool TryGetFinalReward(RewardData? reward, [NotNullWhen(true)] out RewardData? finalReward)
    {
        finalReward = _randomRewardHandler.GetConcreteReward(reward);
        if (finalReward is null) return false;

        var isWanted = finalReward.IsValid() && !finalReward.IsAlreadyRewarded();

        // Without the upgrade system a weapon stays weaker than what the bench sells, and its replacement is worth more.
        var isOutclassed = finalReward is WeaponReward && !HeroStats.UsesUpgrades;
        if ((isWanted && !isOutclassed) || !finalReward.TryGetReplacementReward(out var replacement)) return isWanted;

        finalReward = replacement;
        return true;
    }

    /// <summary>Shows the cards of rewards that are saved already, and ends when they have been claimed.</summary>
    public Task ShowCardsView(IEnumerable<RewardData> rewards, bool showDimmer = false) =>
        _presenter?.ShowCards(rewards, showDimmer) ?? Task.CompletedTask;

    /// <summary>Makes the counters of these rewards wait. <see cref="SendDoobers"/> must follow.</summary>
    public void WillSendDoobers(IEnumerable<RewardData> rewards) => _presenter?.WillSendDoobers(rewards);

    public void SendDoobers(IEnumerable<RewardData> rewards) => _presenter?.SendDoobers(rewards);

    public void OnInitFinishedFor(DataManager source) => Premium.Restore();
}
