namespace Grimhold.Meta;

public sealed partial class MissionAchievementController
{
    /// <summary>The day or the week: its missions, and the four rewards along its bar.</summary>
    public sealed class MissionsData
    {
        /// <summary>In the order in which they are shown.</summary>
        public List<MissionData> missionDataList = [];

        /// <summary>The milestone rewards, of which any may be missing.</summary>
        public MissionRewardData? reward_25, reward_50, reward_75, reward_100;

        /// <summary>In local time.</summary>
        public DateTime missionEndDate { get; internal set; }

        public List<MissionRewardData> validRewardList { get; internal set; } = [];

        public MissionRewardData?[] Milestones => [reward_25, reward_50, reward_75, reward_100];

        internal bool HasAnythingToCollect() =>
            missionDataList.Exists(static mission => mission.currentState == MissionData.State.Completed)
            || validRewardList.Exists(static reward => reward.currentState == MissionRewardData.State.Collectable);

        internal void OpenMilestones(int points, IReadOnlyList<int> thresholds)
        {
            foreach (var (reward, threshold) in Milestones.Zip(thresholds))
            {
                if (points >= threshold && reward?.currentState == MissionRewardData.State.Locked)
                    reward.SetCollectable();
            }
        }

        internal void Reset()
        {
            foreach (var mission in missionDataList) mission.Reset();
            foreach (var reward in validRewardList) reward.Reset();
        }
    }
}
