namespace Grimhold.Store;

/// <summary>Tells when the shop's daily offers return, also if midnight passed while the game was closed.</summary>
public sealed class ShopDay : SceneService<ShopDay>
{
    /// <summary>Keeps the deadline. It stays switched off, since its own ticking allocates every second.</summary>
    [Authored] public DailyCDTimer dailyCDTimer = null!;

    private DateTimeOffset _deadline;

    public TimeSpan TimeLeft => _deadline - Time.Device.GetUtcNow();

    protected override void OnUpdate()
    {
        if (TimeLeft > TimeSpan.Zero) return;

        dailyCDTimer.CheckComplete();
        _deadline = Time.Device.GetUtcNow() + dailyCDTimer.TimeLeft();
    }
}
