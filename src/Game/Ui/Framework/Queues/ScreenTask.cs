/*
 * Execute opens the screen and listens for the frame's Closed event. OnScreenClosed then
 * unsubscribes and raises OnComplete, on which the queue starts its next task.
 */
namespace Corvane.UIFramework.ScreenQueueManager;

/// <summary>Opens a screen, and is complete when that has closed or could not be opened.</summary>
public sealed class ScreenTask<TScreen>(int priority, ScreenPropertiesBase? properties = null, UIFrame? frame = null)
    : IQueueableTask where TScreen : UIScreenBase
{
    /// <summary>
    /// Injection must supply this before Execute when no frame is passed.
    /// </summary>
    [Inject] private readonly UIFrame _uiFrame = frame!;

    public event Action<IQueueableTask>? OnComplete;

    public int Priority => priority;

    public void Execute()
    {
        _uiFrame.Open<TScreen>(properties);
        if (_uiFrame.IsOpen<TScreen>()) _uiFrame.AddEventForAllScreens(OnScreenEvent.Closed, OnScreenClosed);
        else OnComplete?.Invoke(this);
    }

    private void OnScreenClosed(UIScreenBase screen)
    {
        // Other screens' closings arrive here too, and only the exact type counts.
        if (screen.GetType() != typeof(TScreen)) return;

        _uiFrame.RemoveEventForAllScreens(OnScreenEvent.Closed, OnScreenClosed);
        OnComplete?.Invoke(this);
    }
}
