using DailyRewards;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>A chest on the bar of a period, or a daily chest. Only the former has a state.</summary>
public sealed class MissionRewardData : TaskAsset
{
    [JsonProperty] public List<DailyRewardData> rewards = [];

    public enum State
    {
        Locked = 0,
        Collectable = 1,
        Collected = 2,
    }

    public State currentState
    {
        get
        {
            if (PlayerPrefsHelper.TryMigratePrefsIntToEnumOut<State>(StateKey, out var legacy)) currentState = legacy;
            return SaveData.GetRewardState(StateKey);
        }
        set => SaveData.SetRewardState(StateKey, value);
    }

    private static UIManager UiManager => SceneContextHelper.ResolveUsingDi<UIManager>(SceneContextType.Latest);

    private string StateKey => field ??= "MissionReward_State_" + uniqueId;

    public void SetCollectable()
    {
        ZKAnalytics.SendDailyWeeklyRewardComplete(uniqueId);
        Enter(State.Collectable);
    }

    /// <summary>Only records it: whoever calls it has granted the contents.</summary>
    public void Collect()
    {
        if (currentState != State.Collectable) return;

        ZKAnalytics.SendDailyWeeklyRewardCollect(uniqueId);
        Enter(State.Collected);
    }

    public void Reset()
    {
        // A legacy state belongs to the period that has ended.
        Prefs.Delete(StateKey);
        Enter(State.Locked);
    }

    private void Enter(State state)
    {
        currentState = state;
        if (UiManager.TryGetScreen<IMissionAchievementMenu>(out var menu)) menu.OnMissionRewardStateChanged(this);
    }
}
