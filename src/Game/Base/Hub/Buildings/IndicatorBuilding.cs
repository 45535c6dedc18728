/*
 * Registers the arrow with the indicators' controller while the building is enabled, and takes it
 * back when it is disabled. Subclasses supply the id, the icon and the condition, which is handed
 * over as a callback.
 */
namespace Grimhold.Base;

/// <summary>A building that shows its arrow and an off-screen indicator while it has something to collect.</summary>
public abstract class IndicatorBuilding : SceneComponent
{
    [Authored] public HelpArrow HelpArrow = null!;

    private string? _registeredAs;

    protected abstract string IndicatorId { get; }

    protected abstract Sprite? IndicatorIcon { get; }

    protected virtual bool HasIndicator => true;

    protected abstract bool IsWaiting();

    protected override void OnStarted() => Register();

    protected override void OnEnabled()
    {
        // The first enabling is left to OnStarted, so a subclass can prepare its state there
        // before it registers.
        if (HasStarted) Register();
    }

    protected override void OnDisabled()
    {
        if (_registeredAs is { } id) UIIndicatorsController.instance?.UnregisterIndicator(id, HelpArrow);
        _registeredAs = null;
    }

    private void Register()
    {
        if (!HasIndicator || UIIndicatorsController.instance is not { } indicators) return;

        indicators.RegisterIndicator(
            _registeredAs = IndicatorId, HelpArrow, IndicatorType.Generic, IsWaiting, IndicatorIcon);
        indicators.AskForRefresh(instant: true);
    }
}
