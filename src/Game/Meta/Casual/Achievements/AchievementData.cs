using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>A ladder of gem rewards on the all-time total of one play event. It never ends.</summary>
public sealed class AchievementData : TaskAsset
{
    /// <summary>A note for designers.</summary>
    [JsonProperty] public string description = "";

    [JsonProperty("text")] public string localizedDescriptionKey = "";

    /// <summary>At least one.</summary>
    [JsonProperty] public List<AchievementReward> rewards = [];

    /// <summary>
    /// Each step past the list multiplies the target by this, and then adds <see cref="EndlessAddition"/>.
    /// </summary>
    [JsonProperty("endlessMultiply")] public float EndlessMultiply = 1;

    [JsonProperty("endlessAddition")] public float EndlessAddition;
    [JsonProperty("endlessGems")] public int EndlessGemQuantity;
    [JsonProperty] public GameEvent targetEvent;

    public Sprite? Icon;

    public float currentAdvancementValue { get; private set; }

    /// <summary>The step that is being played for, with the gems that it really pays.</summary>
    public AchievementReward CurrentReward { get; private set; }

    private string StepKey => "AchievementData_CurrentRewardIndex_" + uniqueId;

    private int Step => Math.Max(0, Prefs.GetInt(StepKey));

    public string GetLocalizedDescription() => LocaHelper.GetText(localizedDescriptionKey);

    /// <summary>Starts counting, until <see cref="StopCounting"/>.</summary>
    public void Initialize()
    {
        rewards = [.. rewards.OrderBy(step => step.target)];
        currentAdvancementValue = GameEventController.instance.GetValue(targetEvent);
        RefreshCurrentReward();
        GameEventController.instance.Register(targetEvent, OnEventChanged);
    }

    public void StopCounting() => GameEventController.instance.Unregister(targetEvent, OnEventChanged);

    public void RefreshCurrentReward()
    {
        var step = Step;
        var (target, gems) = rewards[Math.Min(step, rewards.Count - 1)];
        for (var i = rewards.Count; i <= step; i++)
            (target, gems) = (target * EndlessMultiply + EndlessAddition, EndlessGemQuantity);

        var factor = RemoteConfigLoader.MissionsAchivementsConfig.GemMultiplier;
        CurrentReward = new(target, (int)MathF.Round((factor > 0 ? factor : 1) * gems));
    }

    public bool CanRewardBeCollected() => currentAdvancementValue >= CurrentReward.target;

    public int GetCollectableRewardGems() => CanRewardBeCollected() ? CurrentReward.gemQuantity : 0;

    public void OnEventChanged(GameEvent gameEvent, float value)
    {
        var wasReached = CanRewardBeCollected();
        currentAdvancementValue += value;
        if (CanRewardBeCollected() != wasReached) ZKAnalytics.SendAchievementComplete(uniqueId, CurrentReward.target);
    }

    /// <summary>Moves on to the next step, and returns the gems of the one that it leaves.</summary>
    public int CollectCurrentReward()
    {
        var gems = CurrentReward.gemQuantity;
        Prefs.SetInt(StepKey, Step + 1);
        RefreshCurrentReward();
        ZKAnalytics.SendAchievementCollect(uniqueId, CurrentReward.target);
        return gems;
    }

    public readonly record struct AchievementReward(
        [property: JsonProperty] float target, [property: JsonProperty("gems")] int gemQuantity);
}
