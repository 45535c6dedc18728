namespace Grimhold.Base;

/// <summary>The card of the base on the panel that explains brain power.</summary>
public sealed class BaseInfoTutorialUI : SceneComponent
{
    [Authored] public Label _baseLevelLabel = null!;
    [Authored] public MultiplierUI _multiplierMaxCurrentLabel = null!, _multiplierCurrent = null!;
    [Authored] public Label _efficentPowerLabel = null!;

    /// <summary>One of the two is shown: the avatar if players have one.</summary>
    [Authored] public SceneObject _baseIcon = null!, _avatarWidget = null!;

    protected override void OnEnabled()
    {
        // The profile opens this card again long after the tutorial, when the base has grown.
        var level = (uint)Math.Max(1, BaseUpgradeHandler.GetLevel(BaseDefence.BaseStation));
        _baseLevelLabel.Text = UpgradeTargets.LevelText(level);
        _multiplierCurrent.SetValue(BaseMultiplierUtil.GetBaseCurrentMultiplier(level));
        _multiplierMaxCurrentLabel.SetValue(BaseMultiplierUtil.GetBaseMaxMultiplier(level));
        _efficentPowerLabel.Text = BaseInfoUI.PowerText(level);

        _avatarWidget.SetActive(AvatarController.IsEnabled);
        _baseIcon.SetActive(!AvatarController.IsEnabled);
    }
}
