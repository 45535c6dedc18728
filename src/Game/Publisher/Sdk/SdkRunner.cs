namespace Grimhold.Publisher;

/// <summary>Starts the SDK's session and its ads, and lets it watch the frames.</summary>
internal sealed class SdkRunner : IInitializableAfterConfig, ITickable
{
    public void OnInitFinishedFor(ConfigManager source)
    {
        Log.Info($"Session {AnalyticsSessionManager.Instance.Count} has begun");
        HouseAds.Instance.Start();
    }

    public void Tick() => FrameMeter.CountFrame();
}
