/*
 * Ties a docked chest to one milestone reward and pays it once the player confirms. A press opens
 * the popup, and a claim runs Pay inside a joint save. The page sends every state change to all
 * its milestones, and each picks out its own.
 */
using DailyRewards;

namespace Grimhold.Meta;

/// <summary>A milestone on the bar of the day or the week.</summary>
public sealed class RewardItem : ChestDocks
{
    private MissionRewardData? _rewardData;

    protected override MissionRewardData Contents => _rewardData!;

    /// <summary>Without a reward the milestone is removed.</summary>
    public void SetReward(MissionRewardData? rewardData)
    {
        _rewardData = rewardData;
        if (rewardData is null) Object.Destroy();
        else OnStateChanged(rewardData);
    }

    public void OnStateChanged(MissionRewardData reward)
    {
        if (reward == _rewardData) Show(reward.currentState);
    }

    public override void OnCollect()
    {
        // Locked and already collected milestones ignore the press.
        if (Contents.currentState != MissionRewardData.State.Collectable) return;

        Menu.RewardPopup.Open(Contents, isClaimed =>
        {
            // Closing the popup without a claim leaves the reward collectable.
            if (isClaimed) DataManager.Instance.SaveTogether(Pay).Forget();
        });
    }

    private void Pay()
    {
        RewardUtils.CollectReward(
            Contents.rewards, new(Placement.mission_daily_weekly), RewardUtils.ShardKindsOfChests);
        Contents.Collect();
    }
}
