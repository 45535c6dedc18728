namespace Grimhold.Publisher;

/// <summary>
/// Gives the SDK's purchase and ad-revenue events the level, and the room context as of the last world change.
/// </summary>
public sealed class RevenueEventContextHandler : IInitializableAfterAll, IDisposable
{
    private readonly string[] _eventNames = [.. EventContextRegistry.IapEvents, nameof(ZanEventName.ad_revenue)];

    public void OnAllInitFinished() => WorldsController.OnActiveWorldChanged += Refresh;

    public void Dispose() => WorldsController.OnActiveWorldChanged -= Refresh;

    private void Refresh()
    {
        // The new world reports its start only later, and until then the statistics are those of the one before.
        WorldStatistics.CheckInitNewWorldData(ignorePrestigeUpdate: false);
        EventContext room = [];
        ZKAnalytics.AddCurrentRoomProperties(room);
        foreach (var (key, value) in room) ZentarKit.AddZANSessionContextParameter(key, $"{value}", _eventNames);

        // Otherwise it would be missing until the first change in a run.
        EventContextRegistry.RegisterPlayerLevelToEvents();
    }
}
