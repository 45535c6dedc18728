namespace Grimhold.Publisher;

/// <summary>The running session. Each start of the program is one.</summary>
public sealed class AnalyticsSessionManager
{
    private static AnalyticsSessionManager? _instance;

    static AnalyticsSessionManager() => Statics.OnNewRun(() => _instance = null);

    private AnalyticsSessionManager() => Count = AnalyticsStorageHelper.Instance.CountLaunch();

    public static AnalyticsSessionManager Instance => _instance ??= new AnalyticsSessionManager();

    public string Id { get; } = SdkIds.Next();

    /// <summary>Sessions since the installation, this one included.</summary>
    public int Count { get; }
}
