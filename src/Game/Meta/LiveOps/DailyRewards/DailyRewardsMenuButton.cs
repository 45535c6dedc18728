namespace DailyRewards;

/// <summary>The button from before the login rewards became a page of the tasks. No layout has it any more.</summary>
public sealed class DailyRewardsMenuButton : SceneComponent
{
    public void OnClick() => Log.Error("DailyRewardsCanvasScreen.instance.Show();");

    protected override void OnStarted() => Object.SetActive(DailyRewardsManager.IsEnabled);
}
