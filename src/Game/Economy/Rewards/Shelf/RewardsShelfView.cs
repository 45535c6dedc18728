namespace Grimhold.Economy;

/// <summary>
/// A row of rewards that a button can claim. It shows their final form, so a draw is made when the shelf is filled and
/// the claim grants exactly what is seen.
/// </summary>
public sealed class RewardsShelfView : Element
{
    /// <summary>The parent of the widgets.</summary>
    [Authored] public Transform rewardShelf = null!;

    [Authored] public RewardWidgetView rewardWidgetViewPrefab = null!;

    /// <summary>Shown when one of the shown rewards is exclusive.</summary>
    [Authored] public SceneObject? exclusiveTagObject;

    /// <summary>Shown at the start, unless somebody has filled the shelf by then.</summary>
    [Authored] public RewardData[] rewardsToDisplay = [];

    /// <summary>Whether <see cref="rewardsToDisplay"/> can be claimed.</summary>
    [Authored] public bool isClaimable;

    [Authored] public AnalyticsPlacement analyticsPlacement;

    /// <summary>A claim shows cards and flying icons; otherwise it is silent.</summary>
    [Authored] public bool showCardViewForRewards;

    [Authored] public Button? claimButton;

    /// <summary>Shows no more than <see cref="rewardLimit"/> rewards. A claim still grants all.</summary>
    [Authored] public bool limitRewardCount;

    [Authored] public uint rewardLimit = 1;

    /// <summary>The flag is set for the state that the shelf is filled in.</summary>
    [Authored] public readonly WiredEvent<(RewardDisplayState State, bool IsInit)> onRewardStateChanged = new();

    private readonly List<RewardWidgetView> _spawnedItems = [];
    private bool _isInitializedManually;
    private AnalyticsPlacement _placement;

    public event Action<RewardsShelfView>? OnClaimed;

    public RewardDisplayState DisplayState { get; private set; }

    public IReadOnlyList<RewardWidgetView> Widgets => _spawnedItems;

    // Not injected: a shelf is often filled while it is still part of a screen that is being built.
    private static RewardManager Rewards => SceneContextHelper.ResolveUsingDi<RewardManager>(SceneContextType.Project);

    /// <summary>An empty list changes nothing.</summary>
    public void DisplayRewards(
        IReadOnlyList<RewardData?>? rewards, RewardDisplayState state = RewardDisplayState.DisplayOnly,
        AnalyticsPlacement placement = default)
    {
        if (rewards is { Count: > 0 }) Fill([.. Rewards.GetFinalRewards(rewards)], state, placement);
    }

    /// <summary>A reward that has no final form changes nothing.</summary>
    public void DisplayReward(
        RewardData? reward, RewardDisplayState state = RewardDisplayState.DisplayOnly,
        AnalyticsPlacement placement = default)
    {
        if (Rewards.TryGetFinalReward(reward, out var finalReward)) Fill([finalReward], state, placement);
    }

    public void SetState(RewardDisplayState state)
    {
        if (state != DisplayState) ChangeState(state, isInit: false);
    }

    protected override void OnWake() => claimButton?.OnClick.Add(Claim);

    protected override void OnStarted()
    {
        var state = isClaimable ? RewardDisplayState.Active : RewardDisplayState.DisplayOnly;
        if (!_isInitializedManually) DisplayRewards(rewardsToDisplay, state, analyticsPlacement);
    }

    private void Fill(RewardData[] finalRewards, RewardDisplayState state, AnalyticsPlacement placement)
    {
        (rewardsToDisplay, _placement, _isInitializedManually) = (finalRewards, placement, true);
        foreach (var widget in _spawnedItems) widget.Object.Destroy();
        _spawnedItems.Clear();
        ChangeState(state, isInit: true);

        var hasExclusive = false;
        foreach (var reward in finalRewards.Take(limitRewardCount ? (int)rewardLimit : finalRewards.Length))
            hasExclusive |= TryAddWidget(reward) && reward.IsExclusive;
        exclusiveTagObject?.SetActive(hasExclusive);
    }

    private bool TryAddWidget(RewardData reward)
    {
        if (!reward.IsValid())
        {
            Log.Error($"Not showing {reward.GetCombinedId()} because it's not valid!");
            return false;
        }

        if (reward.IsAlreadyRewarded())
        {
            Log.Warning($"Not showing {reward.GetCombinedId()} because it's already!");
            return false;
        }

        if (reward.GetSpriteForReward() is not { } sprite)
        {
            Log.Error($"No sprite found for {reward.GetCombinedId()}!");
            return false;
        }

        var template = reward.FindRewardable()?.RewardWidgetOverride ?? rewardWidgetViewPrefab;
        var widget = template.Copy(rewardShelf.Object, active: true);
        widget.Initialize(sprite, reward.GetAmountText(), DisplayState);
        _spawnedItems.Add(widget);
        return true;
    }

    private void ChangeState(RewardDisplayState state, bool isInit)
    {
        DisplayState = state;
        claimButton?.Interactable = state == RewardDisplayState.Active;
        onRewardStateChanged.Invoke((state, isInit));
        foreach (var widget in _spawnedItems) widget.SetState(state);
    }

    private void Claim()
    {
        if (DisplayState != RewardDisplayState.Active) return;

        if (showCardViewForRewards) Rewards.SaveRewardsWithCardView(rewardsToDisplay, _placement).Forget();
        else Rewards.SaveRewardsSilently(rewardsToDisplay, _placement);
        SetState(RewardDisplayState.Claimed);
        OnClaimed?.Invoke(this);
    }
}
