namespace Grimhold.Meta;

/// <summary>An amount of gems, and the hat if that goes with them.</summary>
public sealed class PiggyRaceRewardView : SceneComponent
{
    [Authored] public Label _rewardLabel = null!;
    [Authored] public Image? _mainRewardIcon;
    [Authored] public SceneObject? _mainRewardContainer;

    [Inject] private readonly PiggyRaceViewController _viewController = null!;

    private int _rewardValue;
    private Tween? _count;

    /// <param name="transitionTime">Seconds of real time over which the number counts to the new value.</param>
    public void SetReward(int rewardValue, bool containMainPrize, float transitionTime)
    {
        _count?.Stop();
        if (transitionTime > 0 && rewardValue != _rewardValue)
            _count = Tween.Count(_rewardValue, rewardValue, transitionTime, Show).InRealTime().EndWith(Object);
        else Show(rewardValue);

        if (_mainRewardIcon is not null)
            _viewController.UpdateMainRewardIcon(_mainRewardIcon, containMainPrize, _mainRewardContainer);
    }

    private void Show(int value) => _rewardLabel.Text =
        TextHelper.GetSprite(LootType.Gem_1) + PiggyRaceViewController.FormatRewardAmount(_rewardValue = value);
}
