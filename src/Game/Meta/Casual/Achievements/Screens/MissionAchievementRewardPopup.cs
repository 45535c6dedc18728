/*
 * Turns gems, milestone rewards or login rewards into one list of icons and amounts, and waits for
 * the player's answer. The popup pays nothing itself: the callback given to Open does that when it
 * receives true. Collect and Close both finish in End, which answers at most once for each
 * opening.
 */
using DailyRewards;
using RewardType = DailyRewards.RewardType;

namespace Grimhold.Meta;

/// <summary>Shows what a claim will pay. Each opening calls back once, with whether the player claimed it.</summary>
public sealed class MissionAchievementRewardPopup : SceneComponent
{
    /// <summary>The first is copied when more are needed.</summary>
    [Authored] public List<MissionAchievementRewardPopupIcon> rewardPopupIcons = [];

    private Action<bool>? _onClosed;

    public void Open(AchievementData achievementData, Action<bool> onClosed) =>
        Open([new(RewardUtils.GetIconFor(RewardType.GEMS), achievementData.GetCollectableRewardGems())], onClosed);

    public void Open(MissionRewardData missionReward, Action<bool> onClosed) =>
        Open(Listed(missionReward.rewards, RewardUtils.ShardKindsOfChests), onClosed);

    public void Open(DailyRewardsManager.RewardsPerDay dailyRewards, Action<bool> onClosed) =>
        Open(Listed(dailyRewards.rewards, RewardUtils.ShardKindsOfLogins), onClosed);

    public void Open(List<Reward> rewards, Action<bool> onClosed)
    {
        // An opening that is still waiting is answered with false before its callback is replaced.
        Close();
        _onClosed = onClosed;
        MissionAchievementRewardPopupIcon.ShowAll(rewardPopupIcons, rewards);
        Object.SetActive(true);
    }

    public void Collect() => End(isClaimed: true);

    public void Close() => End(isClaimed: false);

    /// <summary>
    /// Drops the entries that are not paid. A random shard entry can become several icons, one for
    /// each kind drawn, and other entries give one each.
    /// </summary>
    private static List<Reward> Listed(List<DailyRewardData> entries, int shardKinds)
    {
        List<Reward> listed = [];
        foreach (var entry in entries.Where(RewardUtils.IsPaid))
        {
            if (entry.Type != RewardType.SHARD_RANDOM)
            {
                listed.Add(new(entry));
                continue;
            }

            foreach (var (kind, count) in entry.DrawShards(shardKinds))
                listed.Add(new(GearsManager.Instance.GetShardTypeIcon(kind), count));
        }

        return listed;
    }

    /// <summary>
    /// The callback is cleared and the popup hidden before the call, so a callback may open the
    /// popup again without its new state being wiped. The rows are refreshed last, after the
    /// callback has run.
    /// </summary>
    private void End(bool isClaimed)
    {
        (var onClosed, _onClosed) = (_onClosed, null);
        Object.SetActive(false);
        onClosed?.Invoke(isClaimed);

        // What was paid counts for other tasks too.
        if (isClaimed) FindAbove<MissionAchievementMenuController>()?.RefreshRows();
    }

    public readonly record struct Reward(Sprite? sprite, int quantity)
    {
        public Reward(DailyRewardData entry) : this(RewardUtils.GetIconFor(entry.Type), entry.Quantity) { }
    }
}
