/*
 * Shows either the locked or the unlocked part of the tab, as the base defence configuration says,
 * and opens the info and rewards screens from its two buttons.
 */
namespace Grimhold.Meta;

/// <summary>The tab with the table of the bases, or with the level at which the base unlocks.</summary>
public sealed class BasePage : SceneComponent
{
    [Authored] public SceneObject _lockedObject = null!, _unlockedObject = null!;
    [Authored] public Label _baseUnlockText = null!;
    [Authored] public Button _infoButton = null!, _rewardsButton = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    public void OpenInfo() => _uiManager.TryOpen<IBaseLeaderboardInfoScreen>();

    public void OpenRewards() => _uiManager.TryOpen<IBaseLeaderboardRewardsScreen>();

    protected override void OnWake()
    {
        _infoButton.OnClick.Add(OpenInfo);
        _rewardsButton.OnClick.Add(OpenRewards);
    }

    protected override void OnEnabled()
    {
        // Read at each enabling, not on waking: an unlock that happens while the tab stays enabled
        // shows only when it is enabled again.
        var defence = ConfigManager.Instance.Get<BaseDefenceConfig>();
        _unlockedObject.SetActive(defence.IsActive);
        _lockedObject.SetActive(!defence.IsActive);
        _baseUnlockText.Text = LocaHelper.GetText("base_unlock_level", defence.UnlockLevel);
    }
}
