/*
 * Turns experience into levels and hands out the rewards of the track, with all lasting progress
 * kept in PlayerLevelSaveState. IncreaseExperience raises the level, GetRewardState derives what
 * may be claimed from the level, the premium flag and the stored claims, and ClaimReward pays out.
 * Changes to any of these end with OnChanged, on which screens redraw. Before that, whatever can
 * alter the claimable rewards also recomputes IsRewardAvailable.
 */
using static Grimhold.Progression.PlayerLevelUtils;
using RewardState = Grimhold.Meta.BattlePassUtils.RewardState;

namespace Grimhold.Progression;

/// <summary>Kills give experience. Each level has a free reward, and one for those who have bought the track.</summary>
public sealed class PlayerLevelManager : LoneSceneService<PlayerLevelManager>
{
    /// <summary>The store's product that opens the premium rewards.</summary>
    [Authored] public string PremiumProductId = "";

    /// <summary>One for each level from 1.</summary>
    [Authored] public List<RewardLine> _rewards = [];

    [Authored] public readonly WiredEvent onLevelUp = new();

    [Inject] private readonly IapPurchaseManager _purchases = null!;
    [Inject] private readonly PurchasePayer _payer = null!;

    private IDisposable? _payout;

    /// <summary>Raised when the experience, a claim or the premium state has changed.</summary>
    public event Action? OnChanged;

    public static bool IsUnlocked => Settings.enabled && LevelController.instance.totalLvl >= Settings.visibleAtLevel;

    /// <summary>
    /// A cached answer, cheap enough for the notification button to read on every update. It is
    /// stale until CheckIfHasUnclaimedRewards runs.
    /// </summary>
    public bool IsRewardAvailable { get; private set; }

    public bool IsPremium => PlayerLevelSaveState.IsPremium;

    /// <summary>The last level that has rewards. The level itself goes on rising.</summary>
    public int MaxLevel => GetRewardCount();

    private static PlayerLevelConfig Settings => RemoteConfigLoader.PlayerLevelConfig;

    public int GetRewardCount() => _rewards.Count;

    public int GetCurrentLevel() => PlayerLevelSaveState.CurrentLevel;

    /// <summary>
    /// At least 1, since the result is a divisor in GetNextLevelAdvancement, and a threshold of 0
    /// would keep the loop in IncreaseExperience from ending.
    /// </summary>
    public int GetTotalExperienceNeededForNextLevel() => Math.Max(Settings.GetNextLevelXP(GetCurrentLevel()), 1);

    public float GetNextLevelAdvancement() =>
        Mathf.Clamp01((float)PlayerLevelSaveState.CurrentLevelExperience / GetTotalExperienceNeededForNextLevel());

    /// <summary>
    /// Experience gained before the feature is unlocked is dropped, not saved up.
    /// </summary>
    public void IncreaseExperience(int amount)
    {
        if (amount < 0 || !IsUnlocked) return;

        var (levelBefore, experience) = (GetCurrentLevel(), PlayerLevelSaveState.CurrentLevelExperience + amount);
        // The threshold is read anew on each pass because it depends on the level just raised.
        // With thresholds of 20, 40 and 80, level 1 with 15 points gaining 50 has 65: 20 leads to
        // level 2 with 45 left, 40 leads to level 3, and 5 remain.
        while (experience >= GetTotalExperienceNeededForNextLevel())
        {
            experience -= GetTotalExperienceNeededForNextLevel();
            PlayerLevelSaveState.CurrentLevel++;
        }

        PlayerLevelSaveState.CurrentLevelExperience = experience;
        // Several levels gained at once are announced as one, with the final level.
        if (GetCurrentLevel() > levelBefore)
        {
            CheckIfHasUnclaimedRewards();
            onLevelUp.Invoke();
            ZKAnalytics.SendPlayerLevelLevelReached(GetCurrentLevel());
        }

        OnChanged?.Invoke();
    }

    /// <summary>
    /// A level below 1 is logged as an error, while one past the end of the track quietly gives
    /// null.
    /// </summary>
    public BattlePassUtils.RewardData? GetRewardData(int level, RewardTier tier) =>
        !IsInRange(level >= 1) || _rewards.ElementAtOrDefault(level - 1) is not { } line ? null
        : tier == RewardTier.Premium ? line.premiumRewards
        : line.freeRewards;

    /// <summary>
    /// The order of the tests matters: without the purchase, a premium reward is NotAvailable even
    /// at a level already reached, so it neither counts as waiting nor can be claimed.
    /// </summary>
    public RewardState GetRewardState(int level, RewardTier tier) =>
        !IsInRange(level >= 1) || (tier == RewardTier.Premium && !IsPremium) ? RewardState.NotAvailable
        : level > GetCurrentLevel() ? RewardState.Locked
        : PlayerLevelSaveState.IsRewardClaimed(level, tier) ? RewardState.Claimed
        : RewardState.Unlocked;

    /// <summary>A reward that cannot be granted stays unclaimed.</summary>
    public void ClaimReward(int level, RewardTier tier)
    {
        if (!IsInRange(level >= 1 && level <= GetCurrentLevel())) return;
        if (GetRewardState(level, tier) != RewardState.Unlocked || GetRewardData(level, tier) is not { } reward) return;
        if (!TrackRewards.CanGrant(reward.type))
        {
            Log.Error("PlayerLevelManager.ClaimReward(): Reward type not implemented");
            return;
        }

        // The claim is stored before anything is granted, so a repeated call stops at the state
        // check above instead of paying twice.
        PlayerLevelSaveState.ClaimReward(level, tier);
        if (reward.quantity >= 1)
        {
            ZKAnalytics.SendPlayerLevelRewardCollected(level, tier.ToString());
            if (reward.type.Bonus() is { } stat) PlayerLevelSaveState.AddBooster(stat, reward.quantity);
            TrackRewards.Grant(reward, new AnalyticsPlacement(Placement.player_level_reward));
        }

        CheckIfHasUnclaimedRewards();
        OnChanged?.Invoke();
    }

    public void CheckIfHasUnclaimedRewards() => IsRewardAvailable = FirstUnclaimedLevel() is not null;

    /// <summary>
    /// Levels go on rising past the track, so the search ends at whichever is lower, the current
    /// level or the last one with rewards.
    /// </summary>
    public int? FirstUnclaimedLevel()
    {
        for (var level = 1; level <= Math.Min(GetCurrentLevel(), MaxLevel); level++)
        {
            if (GetRewardState(level, RewardTier.Free) == RewardState.Unlocked
                || GetRewardState(level, RewardTier.Premium) == RewardState.Unlocked) return level;
        }

        return null;
    }

    /// <summary>
    /// Reached both from a paid purchase and from a restored one. Restoring reports other products
    /// too, hence the check; running it again for the same product leaves the same state.
    /// </summary>
    public void IAP_OnPurchased(string productId)
    {
        if (productId != PremiumProductId) return;

        PlayerLevelSaveState.IsPremium = true;
        CheckIfHasUnclaimedRewards();
        OnChanged?.Invoke();
    }

    protected override void OnWake()
    {
        base.OnWake();
        // If the base class has left this component gone, it must not register for purchases.
        if (IsGone) return;

        _payout = _payer.Register(PremiumProductId, _ => IAP_OnPurchased(PremiumProductId));
        _purchases.OnRestored += IAP_OnPurchased;
    }

    protected override void OnStarted()
    {
        if (Settings.xpRequiredPerLevel is not { Length: > 0 })
            Log.Error("PlayerLevelManager: missing experience per level data");
        CheckIfHasUnclaimedRewards();
    }

    protected override void OnGone()
    {
        _payout?.Dispose();
        _purchases.OnRestored -= IAP_OnPurchased;
        base.OnGone();
    }

    /// <summary>
    /// Logs a failed check under the name of the calling method, which the compiler fills in, and
    /// passes the result through for use in a condition.
    /// </summary>
    private static bool IsInRange(bool holds, [System.Runtime.CompilerServices.CallerMemberName] string caller = "")
    {
        if (!holds) Log.Error($"PlayerLevelManager.{caller}(): Level out of range");
        return holds;
    }
}
