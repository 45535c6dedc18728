/*
 * Fills the row of one level from BattlePassManager: three reward buttons, the level marker and
 * the highlight. Each button keeps its level and tier, and uses them later to look up its state
 * and to claim. Nothing here listens for changes, so Init must run again to refresh the row.
 */
using static Grimhold.Meta.BattlePassUtils;

namespace Grimhold.Meta;

/// <summary>One level of the battle pass, with its three rewards.</summary>
public sealed class UIBattlePassRewardLine : SceneComponent
{
    [Authored] public UIBattlePassRewardButton _freeReward = null!, _premiumReward = null!, _premiumVIPReward = null!;
    [Authored] public TrackLevelMarker _levelLine = null!;
    [Authored] public SceneObject _currentLevelHighlight = null!;

    public void Init(int level)
    {
        var pass = BattlePassManager.instance;
        _freeReward.Init(level, RewardTier.Free);
        _premiumReward.Init(level, RewardTier.Premium);
        _premiumVIPReward.Init(level, RewardTier.PremiumVIP);
        _levelLine.Show(level, pass.GetCurrentLevel(), pass.GetNextLevelAdvancement(), pass.MaxLevel);
        _currentLevelHighlight.SetActive(level == pass.GetCurrentLevel());
    }
}

/// <summary>One reward of the battle pass.</summary>
public sealed class UIBattlePassRewardButton : TrackRewardButton
{
    private int _level;
    private RewardTier _tier;

    /// <summary>
    /// Looked up at each read and not stored, so a press is judged by the manager's present state.
    /// </summary>
    protected override RewardState State => BattlePassManager.instance.GetRewardState(_level, _tier);

    /// <summary>
    /// Level and tier must be stored before Show, because Show reads State, which depends on them.
    /// </summary>
    public void Init(int level, RewardTier tier)
    {
        (_level, _tier) = (level, tier);
        Show(BattlePassManager.instance.GetRewardData(level, tier));
    }

    protected override void Claim() => BattlePassManager.instance.ClaimReward(_level, _tier);
}
