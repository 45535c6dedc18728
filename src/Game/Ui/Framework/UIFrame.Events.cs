/*
 * Stores screen event listeners as combined delegates, one for each pair of event and screen class
 * and one slot per event for all screens. UILayer hooks each screen it creates to
 * OnScreenEventInternal, which looks up both stores and calls what it finds.
 */
namespace Corvane.UIFramework;

// Listeners are kept by class, so they outlive the instances that they listen to.
public sealed partial class UIFrame
{
    private readonly Dictionary<(OnScreenEvent, Type), Action?> _onSpecificScreenEvent = [];
    private readonly Action<UIScreenBase>?[] _onScreenEvent = new Action<UIScreenBase>?[(int)OnScreenEvent.MAX];

    public void AddEventForAllScreens(OnScreenEvent ev, Action<UIScreenBase> cb) => _onScreenEvent[(int)ev] += cb;

    public void RemoveEventForAllScreens(OnScreenEvent ev, Action<UIScreenBase> cb) => _onScreenEvent[(int)ev] -= cb;

    public void AddEventForScreen(OnScreenEvent ev, Action cb, Type screenType) =>
        _onSpecificScreenEvent[(ev, screenType)] = _onSpecificScreenEvent.GetValueOrDefault((ev, screenType)) + cb;

    public void AddEventForScreen<T>(OnScreenEvent ev, Action cb) where T : UIScreenBase =>
        AddEventForScreen(ev, cb, typeof(T));

    public void RemoveEventForScreen(OnScreenEvent ev, Action cb, Type screenType)
    {
        // Without the check, the indexer would throw for a pair that was never added. Removing the
        // last listener leaves the key with a null value, which GetEventsForScreen then returns.
        if (_onSpecificScreenEvent.ContainsKey((ev, screenType))) _onSpecificScreenEvent[(ev, screenType)] -= cb;
    }

    public void RemoveEventForScreen<T>(OnScreenEvent ev, Action cb) where T : UIScreenBase =>
        RemoveEventForScreen(ev, cb, typeof(T));

    public IReadOnlyDictionary<OnScreenEvent, Action?> GetEventsForScreen(Type screenType)
    {
        var events = new Dictionary<OnScreenEvent, Action?>();
        foreach (var ((ev, type), listeners) in _onSpecificScreenEvent)
        {
            if (type == screenType) events[ev] = listeners;
        }

        return events;
    }

    public void ClearEventsForScreen(Type screenType)
    {
        // The keys come from a fresh dictionary, so removing entries does not disturb the
        // enumeration.
        foreach (var ev in GetEventsForScreen(screenType).Keys) _onSpecificScreenEvent.Remove((ev, screenType));
    }

    /// <summary>Notifies the listeners of the screen's class first, then those of all screens.</summary>
    internal void OnScreenEventInternal(OnScreenEvent ev, UIScreenBase screen)
    {
        // The lookup uses the exact runtime class, so a listener added for a base class is not
        // called for a derived screen.
        var ofItsClass = _onSpecificScreenEvent.GetValueOrDefault((ev, screen.GetType()));
        Log.GuardEach(ofItsClass, screen);
        foreach (var listener in Delegate.EnumerateInvocationList(_onScreenEvent[(int)ev]))
            Log.Guard(listener, screen, screen);
    }
}
