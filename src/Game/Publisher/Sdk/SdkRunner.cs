namespace Grimhold.Publisher;

/// <summary>Starts the SDK's session and its ads, and counts each frame for the performance event.</summary>
internal sealed class SdkRunner : IInitializableAfterConfig, ITickable
{
    public void OnInitFinishedFor(ConfigManager source)
    {
        Log.Info($"Session {AnalyticsSessionManager.Instance.Count} has begun");
        HouseAds.Instance.Start();
    }

    public void Tick() => FrameMeter.CountFrame();
}
