namespace Grimhold.Meta;

/// <summary>How much of one kind a line gives in all. It is hidden if the line gives none.</summary>
public sealed class UIBattlePassRewardPreview : SceneComponent
{
    [Authored] public BattlePassUtils.RewardTier _tier;
    [Authored] public BattlePassUtils.RewardType _type;
    [Authored] public Image _rewardIcon = null!;
    [Authored] public Label _rewardQuantity = null!;

    protected override void OnStarted()
    {
        var total = BattlePassManager.instance.GetTotalSeasonReward(_tier, _type);
        _rewardIcon.Sprite = BattlePassUtils.GetIconFor(_type, isClaimed: false);
        _rewardQuantity.Text = BattlePassUtils.FormatQuantity(_type, total);
        Object.SetActive(total >= 1);
    }
}
