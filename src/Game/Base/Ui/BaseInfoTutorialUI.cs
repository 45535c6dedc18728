namespace Grimhold.Base;

/// <summary>The card of the base as the tutorial shows it: with the values of level 1.</summary>
public sealed class BaseInfoTutorialUI : SceneComponent
{
    private const uint Level = 1;

    [Authored] public Label _baseLevelLabel = null!;
    [Authored] public MultiplierUI _multiplierMaxCurrentLabel = null!, _multiplierCurrent = null!;
    [Authored] public Label _efficentPowerLabel = null!;

    /// <summary>One of the two is shown: the avatar if players have one.</summary>
    [Authored] public SceneObject _baseIcon = null!, _avatarWidget = null!;

    protected override void OnEnabled()
    {
        _baseLevelLabel.Text = UpgradeTargets.LevelText(Level);
        _multiplierCurrent.SetValue(BaseMultiplierUtil.GetBaseCurrentMultiplier(Level));
        _multiplierMaxCurrentLabel.SetValue(BaseMultiplierUtil.GetBaseMaxMultiplier(Level));
        _efficentPowerLabel.Text = BaseInfoUI.PowerText(Level);

        _avatarWidget.SetActive(AvatarController.IsEnabled);
        _baseIcon.SetActive(!AvatarController.IsEnabled);
    }
}
