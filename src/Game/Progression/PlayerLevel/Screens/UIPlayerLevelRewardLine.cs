/*
 * A row passes its level to two buttons, one for each tier, and marks how far the player has come.
 * The buttons keep no reward state but ask PlayerLevelManager for it, and a successful claim comes
 * back as a redraw through the manager's OnChanged, which calls Init again.
 */
using static Grimhold.Progression.PlayerLevelUtils;

namespace Grimhold.Progression;

/// <summary>One level of the track, between its two rewards.</summary>
public sealed class UIPlayerLevelRewardLine : SceneComponent
{
    [Authored] public UIPlayerLevelRewardButton _freeReward = null!, _premiumReward = null!;
    [Authored] public TrackLevelMarker _levelLine = null!;
    [Authored] public SceneObject _currentLevelHighlight = null!;

    public void Init(int level)
    {
        var manager = PlayerLevelManager.instance;
        _freeReward.Init(level, RewardTier.Free);
        _premiumReward.Init(level, RewardTier.Premium);
        _levelLine.Show(level, manager.GetCurrentLevel(), manager.GetNextLevelAdvancement(), manager.MaxLevel);
        _currentLevelHighlight.SetActive(level == manager.GetCurrentLevel());
    }
}

/// <summary>One reward of the player level's track.</summary>
public sealed class UIPlayerLevelRewardButton : TrackRewardButton
{
    private int _level;
    private RewardTier _tier;

    protected override BattlePassUtils.RewardState State => PlayerLevelManager.instance.GetRewardState(_level, _tier);

    /// <summary>
    /// Level and tier are stored before Show is called, because State is looked up by them.
    /// </summary>
    public void Init(int level, RewardTier tier)
    {
        (_level, _tier) = (level, tier);
        Show(PlayerLevelManager.instance.GetRewardData(level, tier));
    }

    protected override void Claim() => PlayerLevelManager.instance.ClaimReward(_level, _tier);
}
