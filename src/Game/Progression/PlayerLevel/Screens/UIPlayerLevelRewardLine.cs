using static Grimhold.Meta.BattlePassUtils;
using static Grimhold.Progression.PlayerLevelUtils;

namespace Grimhold.Progression;

/// <summary>One level of the track, between its two rewards.</summary>
public sealed class UIPlayerLevelRewardLine : SceneComponent
{
    [Authored] public UIPlayerLevelRewardButton _freeReward = null!, _premiumReward = null!;
    [Authored] public UIPlayerLevelLineLevel _levelLine = null!;
    [Authored] public SceneObject _currentLevelHighlight = null!;

    public void Init(int level)
    {
        _freeReward.Init(level, RewardTier.Free);
        _premiumReward.Init(level, RewardTier.Premium);
        _levelLine.Init(level);
        _currentLevelHighlight.SetActive(level == PlayerLevelManager.instance.GetCurrentLevel());
    }
}

/// <summary>The number of a level, and the way from it to the next.</summary>
public sealed class UIPlayerLevelLineLevel : SceneComponent
{
    [Authored] public Label _levelText = null!;
    [Authored] public SceneObject _levelUnlockedIcon = null!, _levelLockedIcon = null!;

    /// <summary>Fills its parent, the groove, from the top.</summary>
    [Authored] public Rect _experienceSlider = null!;

    public void Init(int level)
    {
        var manager = PlayerLevelManager.instance;
        var current = manager.GetCurrentLevel();
        _levelText.Text = $"{level}";
        _levelUnlockedIcon.SetActive(current >= level);
        _levelLockedIcon.SetActive(current < level);

        var way = level < current ? 1 : level == current ? manager.GetNextLevelAdvancement() : 0;
        _experienceSlider.Between(new Vector2(0, 1 - way), Vector2.One);
        _experienceSlider.Object.Parent!.SetActive(level < manager.MaxLevel);
    }
}

/// <summary>One reward of the track. A press claims it.</summary>
public sealed class UIPlayerLevelRewardButton : SceneComponent
{
    [Authored] public Image _rewardIcon = null!;
    [Authored] public Label _rewardQuantity = null!;
    [Authored] public SceneObject _availableVisual = null!, _claimedVisualIcon = null!, _lockedVisual = null!;
    [Authored] public Effect _claimPS = null!;

    private int _level;
    private RewardTier _tier;

    private RewardState State => PlayerLevelManager.instance.GetRewardState(_level, _tier);

    public void Init(int level, RewardTier tier)
    {
        (_level, _tier) = (level, tier);
        _availableVisual.SetActive(State == RewardState.Unlocked);
        _claimedVisualIcon.SetActive(State == RewardState.Claimed);
        _lockedVisual.SetActive(State is RewardState.NotAvailable or RewardState.Locked);
        if (PlayerLevelManager.instance.GetRewardData(level, tier) is not var (type, quantity)) return;

        _rewardIcon.Sprite = GetIconFor(type, State == RewardState.Claimed);
        _rewardQuantity.Text = FormatQuantity(type, quantity);
    }

    public void OnClick()
    {
        if (State != RewardState.Unlocked) return;

        _claimPS.Play();
        Sound.Play(SoundKeys.Reward);
        PlayerLevelManager.instance.ClaimReward(_level, _tier);
    }
}
