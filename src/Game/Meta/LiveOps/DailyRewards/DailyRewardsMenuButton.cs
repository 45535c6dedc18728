namespace DailyRewards;

/// <summary>The shortcut to the login rewards, which are a page of the tasks.</summary>
public sealed class DailyRewardsMenuButton : SceneComponent
{
    [Inject] private readonly UIManager _uiManager = null!;

    public void OnClick() =>
        _uiManager.TryOpen<IMissionAchievementMenu>()?.EnableMenu(IMissionAchievementMenu.DailyRewardsPage);

    protected override void OnStarted()
    {
        if (!DailyRewardsManager.IsEnabled) Object.SetActive(false);
    }
}
