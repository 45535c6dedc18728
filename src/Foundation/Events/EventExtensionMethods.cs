using System.Diagnostics;

namespace ExtensionsLibrary;

/// <summary>Null-safe calls. "Safe" means only that: exceptions still reach the caller.</summary>
public static class EventExtensionMethods
{
    public static void SafeInvoke(this Action? source) => source?.Invoke();

    public static void SafeInvoke<T>(this Action<T>? source, T value) => source?.Invoke(value);

    public static void SafeInvoke<T1, T2>(this Action<T1, T2>? source, T1 firstValue, T2 secondValue) =>
        source?.Invoke(firstValue, secondValue);

    public static void SafeInvoke<T1, T2, T3>(
        this Action<T1, T2, T3>? source, T1 firstValue, T2 secondValue, T3 thirdValue) =>
        source?.Invoke(firstValue, secondValue, thirdValue);

    public static void SafeDispose(this IDisposable? disposable) => disposable?.Dispose();

    /// <summary>Returns how many whole milliseconds the action took.</summary>
    public static long InvokeAndCalculateExecutionTime(this Action? action)
    {
        var watch = Stopwatch.StartNew();
        action?.Invoke();
        return watch.ElapsedMilliseconds;
    }

    /// <summary>Runs an action on a value and returns the value, for use inside an expression.</summary>
    public static T Chain<T>(this T source, Action<T> action)
    {
        action(source);
        return source;
    }
}
