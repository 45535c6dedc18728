using Meta.InfiniteOffer.Data.Save;

namespace Grimhold.Meta;

/// <summary>When purchases are restored, gives back the non-consumables of the steps that cost money.</summary>
public sealed class InfiniteOfferRestorationHandler(DataManager dataManager, RewardManager rewardManager)
    : IInitializableAfterData, IDisposable
{
    private readonly CancellationTokenSource _lifetime = new();

    private RestorePurchasesController? _restorer;

    public void OnInitFinishedFor(DataManager source) => ListenToRestores().Forget();

    public void RestorePurchase()
    {
        foreach (var (eventId, offer) in dataManager.Get<InfiniteOfferEventDataContainer>().AllEventData)
        {
            // What is still owned would be paid as its replacement, at every restore anew, and spent shards once more.
            offer.GetClaimedNonConsumableRewards(out var bought);
            var missing = bought.Where(reward => reward is not ShardReward && !reward.IsAlreadyRewarded())
                .DistinctBy(reward => reward.RewardIdentifier).ToList();
            if (missing.Count == 0) continue;

            rewardManager.SaveRewardsSilently(
                missing, new AnalyticsPlacement(Placement.infinite_offer, $"restoration_infinite_offer_{eventId}"));
        }
    }

    public void Dispose()
    {
        _lifetime.Cancel();
        _restorer?.onRestoreBegin -= RestorePurchase;
    }

    private async Task ListenToRestores()
    {
        await Wait.Until(() => RestorePurchasesController.instance.IsAlive(), _lifetime.Token);
        _restorer = RestorePurchasesController.instance;
        _restorer.onRestoreBegin += RestorePurchase;
    }
}
