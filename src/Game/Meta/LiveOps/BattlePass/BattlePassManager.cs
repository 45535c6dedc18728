/*
 * Tracks the player's progress, pays out rewards and opens the bought lines. The level is not
 * stored: it follows from the saved experience and _xpPerLevel. A claim is checked by
 * GetRewardState, marked in the save container and then handed to Pay. Purchases and restores both
 * arrive in HandleIAP, which sets the ownership flags that GetRewardState reads. Whatever can
 * change a reward's state must call CheckIfHasUnclaimedRewards, since the badge reads only the
 * cached result, and UpdateScreen to redraw an open menu.
 */
using Meta.BattlePass;
using static Grimhold.Meta.BattlePassUtils;
using RewardData = Grimhold.Meta.BattlePassUtils.RewardData;
using RewardType = Grimhold.Meta.BattlePassUtils.RewardType;

namespace Grimhold.Meta;

/// <summary>
/// A track of levels that the points of missions climb. Each level has a free reward, and two for those who have bought
/// their lines. It runs even while the feature's switch hides its button.
/// </summary>
/// <remarks>It starts after the shop's bonuses have loaded, since the hero reads those when it is ready.</remarks>
[HookOrder(2)]
public sealed partial class BattlePassManager : LoneSceneService<BattlePassManager>
{
    private static readonly RewardTier[] Tiers = Enum.GetValues<RewardTier>();

    [Authored] public BattlePassIAP? _premiumIAP, _premiumVIPIAP;
    [Authored] public int _xpPerLevel = 10;

    /// <summary>The track while gear is off, from level 1.</summary>
    [Authored] public List<RewardLine> _rewards = [];

    /// <summary>The track while gear is on.</summary>
    [Authored] public List<RewardLine> _rewards_Inventory = [];

    public readonly WiredEvent onInit = new();

    /// <summary>Raised after a booster has been claimed.</summary>
    public readonly WiredEvent onBonusUpdate = new();

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;
    [Inject] private readonly PurchasePayer _payer = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private IDisposable? _payout;

    public static BattlePassSaveContainer Saved => DataManager.Instance.Get<BattlePassSaveContainer>();

    public bool IsInitialized { get; private set; }

    /// <summary>
    /// Cached, because finding it out walks all levels reached; CheckIfHasUnclaimedRewards
    /// refreshes it.
    /// </summary>
    public bool IsRewardAvailable { get; private set; }

    public bool IsPremium => Saved.IsPremium;

    public bool IsPremiumVIP => Saved.IsPremiumVIP;

    /// <summary>
    /// Claims and experience are saved by level and tier, not by track, so a level claimed on one
    /// track is also claimed on the other.
    /// </summary>
    public List<RewardLine> rewards => GearsManager.IsActivated ? _rewards_Inventory : _rewards;

    public int MaxLevel => rewards.Count;

    private static BattlePassConfig Settings => RemoteConfigLoader.BattlePassConfig;

    /// <summary>
    /// At 10 points a level, 0 to 9 points are level 1 and 10 points are level 2. The cap comes
    /// last, so an empty track gives level 0.
    /// </summary>
    public int GetCurrentLevel() =>
        Math.Min(_xpPerLevel > 0 ? Math.Max(Saved.CurrentExperience / _xpPerLevel + 1, 1) : 1, MaxLevel);

    /// <summary>
    /// The experience at which a level begins: at 10 points a level, level 3 begins at 20.
    /// </summary>
    public int GetTotalExperienceForLevel(int level) => _xpPerLevel * Math.Max(level - 1, 0);

    /// <summary>
    /// With 25 points at 10 a level the player is on level 3 and needs 30 - 25 = 5 more.
    /// </summary>
    public int GetExperienceNeededForNextLevel() =>
        GetCurrentLevel() == MaxLevel ? 0 : _xpPerLevel * GetCurrentLevel() - Saved.CurrentExperience;

    /// <summary>
    /// A fraction from 0 to 1: 25 points at 10 a level give 0.5. The last level counts as full.
    /// </summary>
    public float GetNextLevelAdvancement() => GetCurrentLevel() == MaxLevel ? 1
        : _xpPerLevel > 0 ? Mathf.Clamp01((float)(Saved.CurrentExperience % _xpPerLevel) / _xpPerLevel)
        : 0;

    public bool Owns(RewardTier tier) => tier switch
    {
        RewardTier.Premium => IsPremium,
        RewardTier.PremiumVIP => IsPremiumVIP,
        _ => true,
    };

    public void IncreaseExperience(int amount)
    {
        if (amount < 1) return;

        var levelBefore = GetCurrentLevel();
        Saved.CurrentExperience += amount;
        // Points unlock nothing until a level is reached. A gain that crosses several levels sends
        // one event, with the level finally reached.
        if (GetCurrentLevel() != levelBefore)
        {
            CheckIfHasUnclaimedRewards();
            ZKAnalytics.SendBattlePassLevelReached(Saved.CurrentSeason, GetCurrentLevel());
        }

        UpdateScreen();
    }

    /// <summary>
    /// A level outside the track is logged and gives null, so callers must check the result or stay
    /// within 1 to MaxLevel.
    /// </summary>
    public RewardData? GetRewardData(int level, RewardTier tier) => !IsInRange(level, MaxLevel) ? null : tier switch
    {
        RewardTier.Free => rewards[level - 1].freeRewards,
        RewardTier.Premium => rewards[level - 1].premiumRewards,
        _ => WithVipGems(rewards[level - 1].VIPRewards),
    };

    /// <summary>
    /// Ownership is tested before the level, so a reward on an unbought line is NotAvailable even
    /// when its level is still ahead.
    /// </summary>
    public RewardState GetRewardState(int level, RewardTier tier) =>
        !IsInRange(level, MaxLevel) || !Owns(tier) ? RewardState.NotAvailable
        : level > GetCurrentLevel() ? RewardState.Locked
        : Saved.IsRewardClaimed(level, tier) ? RewardState.Claimed
        : RewardState.Unlocked;

    /// <summary>How much of one kind a line gives over the whole track.</summary>
    public int GetTotalSeasonReward(RewardTier tier, RewardType type) => Enumerable.Range(1, MaxLevel)
        .Select(level => GetRewardData(level, tier)!).Where(reward => reward.type == type)
        .Sum(reward => reward.quantity);

    /// <summary>The reward counts as claimed even if there is nothing that it could pay.</summary>
    public void ClaimReward(int level, RewardTier tier)
    {
        // A level not yet reached is logged as an error, while an unbought line or a repeated
        // claim is refused silently.
        if (!IsInRange(level, GetCurrentLevel()) || GetRewardState(level, tier) != RewardState.Unlocked) return;

        // Marked before paying, so a second call during the payment finds the reward claimed.
        Saved.ClaimReward(level, tier);
        if (GetRewardData(level, tier) is { quantity: >= 1 } reward)
        {
            ZKAnalytics.SendBattlePassRewardCollected(Saved.CurrentSeason, level, tier.ToString());
            Pay(reward);
        }

        CheckIfHasUnclaimedRewards();
        UpdateScreen();
    }

    public void CheckIfHasUnclaimedRewards() => IsRewardAvailable = FirstUnclaimedLevel() is not null;

    /// <summary>
    /// The lowest level with something to collect on an owned line, or null. The menu scrolls to
    /// it.
    /// </summary>
    public int? FirstUnclaimedLevel()
    {
        for (var level = 1; level <= GetCurrentLevel(); level++)
        {
            if (Tiers.Any(tier => GetRewardState(level, tier) == RewardState.Unlocked)) return level;
        }

        return null;
    }

    protected override void OnStarted()
    {
        // A payout and a restored purchase share one handler. It only switches flags on, so
        // handling a product twice does no harm to the flags.
        _payout = _payer.Register(HandleIAP);
        _iapPurchaseManager.OnRestored += HandleIAP;
        CalculateSeasonFromDate();
        CheckIfHasUnclaimedRewards();
        // Set before the event, so that listeners already find the pass initialized.
        IsInitialized = true;
        onInit.Invoke();
    }

    protected override void OnGone()
    {
        _payout?.Dispose();
        if (IsInitialized) _iapPurchaseManager.OnRestored -= HandleIAP;
        base.OnGone();
    }

    private static RewardData WithVipGems(RewardData reward)
    {
        if (reward.type != RewardType.Gems) return reward;

        // In single precision, where 1.1 times 10 is 11; as doubles the same values would round up to 12.
        var (gems, step) = ((int)MathF.Ceiling(Settings.VIPGemsMultiplier * reward.quantity), Settings.GemRewardStep);
        // With a step of 5, 23 gems become 20. Amounts up to the step stay as they are, or 4 gems
        // would round down to 0.
        return reward with { quantity = step > 0 && step < gems ? gems / step * step : gems };
    }

    /// <summary>
    /// The compiler fills in the caller's name, so the log shows which method received the bad
    /// level.
    /// </summary>
    private static bool IsInRange(
        int level, int last, [System.Runtime.CompilerServices.CallerMemberName] string caller = "")
    {
        if (level >= 1 && level <= last) return true;

        Log.Error($"BattlePassManager.{caller}(): Level out of range");
        return false;
    }

    private void Pay(RewardData reward)
    {
        if (!Enum.IsDefined(reward.type)) Log.Error("BattlePassManager.ClaimReward(): Reward type not implemented");
        if (!TrackRewards.CanGrant(reward.type)) return;

        var boosted = reward.type.Bonus();
        // The saved total is raised before the event below, so listeners read the new percentage.
        if (boosted is { } stat) Saved.AddBooster(stat, reward.quantity);
        TrackRewards.Grant(reward, new(Placement.battle_pass_reward));
        if (boosted is not null) onBonusUpdate.Invoke();
    }

    private void HandleIAP(string productID)
    {
        foreach (var product in (BattlePassIAP?[])[_premiumIAP, _premiumVIPIAP])
        {
            if (product?.productId != productID) continue;

            // Flags are only ever switched on here. The setting is read at this moment, so
            // changing it later does not affect a VIP purchase until that product is handled
            // again.
            Saved.IsPremium |= product.isPremium || (product.isPremiumVIP && Settings.VipLineUnlocksPremiumLine);
            Saved.IsPremiumVIP |= product.isPremiumVIP;
            CheckIfHasUnclaimedRewards();
            UpdateScreen();
        }
    }

    /// <summary>
    /// A closed menu needs no update, because it redraws itself whenever it opens.
    /// </summary>
    private void UpdateScreen()
    {
        if (_uiManager.IsOpen<IBattlePassMenu>()) _uiManager.GetScreen<IBattlePassMenu>()!.UpdateVisual();
    }
}
