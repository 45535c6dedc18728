namespace UI.Management;

/// <param name="ShouldQueue">Whether the popup waits when another is open, instead of being refused.</param>
/// <param name="QueuePriority">The lowest opens first.</param>
public readonly record struct PopupQueueProperties(bool ShouldQueue, int QueuePriority);

/// <summary>Opens popups one after the other, each when no other is open.</summary>
public sealed class PopupQueueHandler(UIManager uiManager, UIFrame uiFrame, Container container) : IDisposable
{
    /// <summary>Seconds of real time in which popups that are asked for together are gathered and ordered.</summary>
    private const float InitialItemDelay = 0.3f;

    /// <summary>The next to open is the first.</summary>
    private readonly List<QueueItem> _queue = [];

    private bool _isInitialized;
    private bool _isGathering;

    /// <summary>The popups that are waiting or open.</summary>
    public int QueuedPopupCount => _queue.Count + uiManager.OpenCountOfType(ScreenType.Popup);

    private bool IsPopupOpen => uiManager.IsAnyOpenOfType(ScreenType.Popup);

    public void Initialize()
    {
        if (!_isInitialized) uiFrame.AddEventForAllScreens(OnScreenEvent.Closed, OnScreenClosed);
        _isInitialized = true;
    }

    /// <summary>Returns whether the popup was accepted.</summary>
    public bool Add(Type concreteType, PopupQueueProperties queueProps, ScreenPropertiesBase? props = null)
    {
        if (IsInQueue(concreteType))
        {
            Log.Error($"Trying to add {concreteType} to queue again");
            return false;
        }

        if (IsPopupOpen && !queueProps.ShouldQueue)
        {
            props?.OnFailedToShow?.Invoke();
            return false;
        }

        var place = _queue.FindLastIndex(item => item.Priority <= queueProps.QueuePriority) + 1;
        _queue.Insert(place, new QueueItem(concreteType, queueProps.QueuePriority, props));
        if (!IsPopupOpen && !_isGathering) Gather().Forget();
        return true;
    }

    public bool IsInQueue(Type concreteType) => _queue.Exists(item => item.ScreenType == concreteType);

    public void Remove(Type concreteType) => _queue.RemoveAll(item => item.ScreenType == concreteType);

    public void Dispose()
    {
        uiFrame.RemoveEventForAllScreens(OnScreenEvent.Closed, OnScreenClosed);
        _queue.Clear();
    }

    private async Task Gather()
    {
        _isGathering = true;
        uiFrame.RequestUIInteractionBlock(this);
        await Wait.RealSeconds(InitialItemDelay);
        uiFrame.RequestUIInteractionUnblock(this);
        _isGathering = false;
        CheckQueue();
    }

    private void OnScreenClosed(UIScreenBase screen)
    {
        if (screen.ScreenType == ScreenType.Popup && !_isGathering) CheckQueue();
    }

    // A loop, so that a popup that fails to open does not hold up the rest.
    private void CheckQueue()
    {
        while (!IsPopupOpen && _queue is [var next, ..])
        {
            _queue.RemoveAt(0);
            uiFrame.Open(next.ScreenType, next.Props, container);
        }
    }

    private sealed record QueueItem(Type ScreenType, int Priority, ScreenPropertiesBase? Props);
}
