/*
 * Opens the layout panel while ObjectPlacementMode is active and closes it otherwise. Listening
 * starts once the grid's save data manager is initialized, and each change or disposal of a mode
 * runs the same check.
 */
namespace Grimhold.Base;

/// <summary>Shows the layout editor's panel for as long as objects are being placed.</summary>
public sealed class BaseLayoutController(GridEditModeController modes, UIManager uiManager, Container container)
    : IInitializableAfter<DefenceBaseGridSaveDataManager>, IDisposable
{
    public void OnInitFinishedFor(DefenceBaseGridSaveDataManager source)
    {
        modes.OnActiveModeChanged += Check;
        modes.OnActiveModeDisposed += Check;
        // A mode may already be active by now, and no event would come for it.
        Check();
    }

    public void Dispose()
    {
        modes.OnActiveModeChanged -= Check;
        modes.OnActiveModeDisposed -= Check;
        uiManager.TryClose<IBaseLayoutEditPanel>();
    }

    private void Check()
    {
        // The panel gets this container so that its parts are injected with the services of the
        // base.
        if (!modes.IsModeActive<ObjectPlacementMode>()) uiManager.TryClose<IBaseLayoutEditPanel>();
        else uiManager.TryOpen<IBaseLayoutEditPanel>(new() { Container = container });
    }
}

public static class BaseLayoutInstaller
{
    public static void Install(Container container) => container.BindService<BaseLayoutController>();
}
