namespace Legacy.Shop.NoAds;

/// <summary>Says how many gems a player without ads may collect each day.</summary>
public sealed class DailyGemsLabel : SceneComponent
{
    [Authored] public Label label = null!;

    protected override void OnStarted()
    {
        var gems = ConfigManager.Instance.Get<GemsRVConfig>().RegularFreeGems;
        label.Text = $"{gems} {LocaHelper.GetText("l_gems")} {LocaHelper.GetText("l_daily_gift")}";
    }
}
