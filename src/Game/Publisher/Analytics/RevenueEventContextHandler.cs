namespace Grimhold.Publisher;

/// <summary>Gives the SDK's purchase and ad-revenue events the room context as of the last world change.</summary>
public sealed class RevenueEventContextHandler : IInitializableAfterAll, IDisposable
{
    private readonly string[] _eventNames = [.. EventContextRegistry.IapEvents, nameof(ZanEventName.ad_revenue)];

    public void OnAllInitFinished() => WorldsController.OnActiveWorldChanged += Refresh;

    public void Dispose() => WorldsController.OnActiveWorldChanged -= Refresh;

    private void Refresh()
    {
        EventContext room = [];
        ZKAnalytics.AddCurrentRoomProperties(room);
        foreach (var (key, value) in room) ZentarKit.AddZANSessionContextParameter(key, $"{value}", _eventNames);
    }
}
