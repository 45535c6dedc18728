/*
 * Keeps one parameter of the performance events up to date. The location is worked out afresh at
 * the start, at each change of world and whenever the shop opens or closes.
 */
namespace Grimhold.Publisher;

/// <summary>Tells the SDK's performance events where the player is.</summary>
public sealed class PerformanceMetricsLocationHandler : IInitializableAfterAll, IDisposable
{
    public const string ParameterKey = "location";
    public const string Shop = "shop";
    public const string Core = "core_level";
    public const string BaseBattle = "base_battle";
    public const string BaseEdit = "base_edit";
    public const string Mission = "challenge";

    private static readonly string[] EventName = [nameof(ZanEventName.performance_metrics)];

    public void OnAllInitFinished()
    {
        // These events are static and would keep a disposed handler alive and reporting, so
        // Dispose must remove each one.
        WorldsController.OnActiveWorldChanged += UpdateLocation;
        ShopUICanvas.OnOpen += UpdateLocation;
        ShopUICanvas.OnClose += UpdateLocation;
        // The events tell only of changes, so the first location is set here.
        UpdateLocation();
    }

    public void Dispose()
    {
        WorldsController.OnActiveWorldChanged -= UpdateLocation;
        ShopUICanvas.OnOpen -= UpdateLocation;
        ShopUICanvas.OnClose -= UpdateLocation;
    }

    private void UpdateLocation() => ZentarKit.AddZANSessionContextParameter(ParameterKey, GetLocation(), EventName);

    /// <summary>
    /// The order decides: an open shop hides the mode beneath it. During an invasion it gives
    /// "shop", and "base_battle" once the shop is no longer active.
    /// </summary>
    private static string GetLocation()
    {
        if (UI.Legacy.UIManager.shop is { IsActive: true }) return Shop;
        if (GameModeController.isInBaseMode) return BaseAttackController.IsInvasionState ? BaseBattle : BaseEdit;

        return GameModeController.isInMissionMode ? Mission : Core;
    }
}
