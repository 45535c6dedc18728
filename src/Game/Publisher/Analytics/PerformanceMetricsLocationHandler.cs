namespace Grimhold.Publisher;

/// <summary>
/// Tells the SDK's performance events where the player is. Every change of mode restarts the core scene, so one
/// reading for each scene is enough until there is a shop to open or a base to attack.
/// </summary>
public sealed class PerformanceMetricsLocationHandler : IInitializableAfterAll
{
    public const string ParameterKey = "location";
    public const string Core = "core_level";
    public const string BaseEdit = "base_edit";
    public const string Mission = "challenge";

    private static readonly string[] EventName = [nameof(ZanEventName.performance_metrics)];

    public void OnAllInitFinished() => ZentarKit.AddZANSessionContextParameter(ParameterKey, GetLocation(), EventName);

    private static string GetLocation()
    {
        if (GameModeController.isInBaseMode) return BaseEdit;

        return GameModeController.isInMissionMode ? Mission : Core;
    }
}
