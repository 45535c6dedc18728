/*
 * Fills one step from its data and reports a purchase to whoever owns the queue. Initialize builds
 * a request for each purchase option; a completed one switches the buttons off and then calls
 * onPurchaseComplete. Reveal and claim animations are left to the caller to start.
 */
namespace Grimhold.Meta;

/// <summary>One step of a queue: its rewards, and a button for each way to pay.</summary>
public sealed class InfiniteOfferStepView : SceneComponent
{
    [Authored] public PurchaseOptionsHandler purchaseOptionsHandler = null!;
    [Authored] public RewardsShelfView rewardsShelfView = null!;
    [Authored] public RewardPanelAnimation panelAnimation = null!;

    public void Initialize(InfiniteOfferStepData stepData, Action<PurchaseOption> onPurchaseComplete)
    {
        var options = stepData.Goods.PurchaseOptions;
        // Reversed in place before the requests are built, so options A, B reach the handler as B,
        // A.
        options.Reverse();
        purchaseOptionsHandler.Initialize(options.Select(option => new PurchaseOptionRequest(
            option, InfiniteOfferCashier.StepPlacement, () => OnBought(option), panelAnimation.PlayLockShake)));
        rewardsShelfView.DisplayRewards(stepData.Rewards);

        void OnBought(PurchaseOption option)
        {
            // Off before the callback runs, so the callback can switch them on again.
            SetActivationState(false);
            onPurchaseComplete(option);
        }
    }

    public void SetActivationState(bool isActive) => purchaseOptionsHandler.SetInteractionStates(isActive);

    public void PlayRevealAnimation(bool isInstant) => panelAnimation.PlayRewardIntro(isInstant);

    public Task PlayClaimAnimation(CancellationToken token) => panelAnimation.RewardClaim(token);
}
