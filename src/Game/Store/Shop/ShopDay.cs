namespace Grimhold.Store;

/// <summary>Tells when the shop's daily offers return.</summary>
public sealed class ShopDay : SceneService<ShopDay>
{
    [Authored] public DailyCDTimer dailyCDTimer = null!;

    public TimeSpan TimeLeft => TimeSpan.FromSeconds(dailyCDTimer.remainSeconds);
}
