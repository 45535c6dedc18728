using InterfaceConstraintAnalyzer;

namespace Util.Extensions;

/// <summary>Screens as steps of a flow, and short messages.</summary>
public static class UiManagerExtensions
{
    /// <summary>Shows a message for some seconds, in place of one that is still on the screen.</summary>
    public static void ShowToast(this UIManager uiManager, string text, float seconds)
    {
        if (uiManager.TryGetScreen<IToastPopup>(out var shown)) ((UIScreenBase)shown).CloseAtOnce();
        uiManager.TryOpen<IToastPopup>(new ToastPopupProperties(text, seconds));
    }

    /// <summary>
    /// Completes when the screen has closed. A cancellation only ends the wait, and leaves the screen open.
    /// </summary>
    [OnlyAllowInterfaceCalls]
    public static Task OpenAndWaitTillClosed<T>(
        this UIManager uiManager, CancellationToken token = default, ScreenPropertiesBase? properties = null)
        where T : class, IScreen => uiManager.OpenAndWaitTillClosed(typeof(T), token, properties);

    public static async Task OpenAndWaitTillClosed(
        this UIManager uiManager, Type type, CancellationToken token = default, ScreenPropertiesBase? properties = null)
    {
        if (uiManager.TryOpen(type, properties, out _))
            await Wait.Until(() => token.IsCancellationRequested || !uiManager.IsOpen(type));
    }
}
