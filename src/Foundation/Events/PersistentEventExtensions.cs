namespace ExtensionsLibrary;

/// <summary>Wires a call to an event at most once, so that a template's copies keep it.</summary>
public static class PersistentEventExtensions
{
    public static void RegisterPersistentEvent<T, TTarget>(
        this WiredEvent<T> source, TTarget target, Action<TTarget> action) where TTarget : class
    {
        source.Unwire(target, action);
        source.Wire(target, action);
    }

    public static void RegisterPersistentEvent<T, TTarget>(
        this WiredEvent<T> source, TTarget target, Action<TTarget, T> action) where TTarget : class
    {
        source.Unwire(target, action);
        source.Wire(target, action);
    }

    public static void UnRegisterPersistentEvent(this WiredEventBase source, object target, Delegate action) =>
        source.Unwire(target, action);
}
