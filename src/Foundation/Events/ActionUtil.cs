namespace Util.Extensions;

/// <summary>Turns the next call of a callback into a task. The added handler stays in the caller's field.</summary>
public static class ActionUtil
{
    public static Task AwaitCall(ref Action? a)
    {
        var called = new TaskCompletionSource();
        a += () => called.TrySetResult();
        return called.Task;
    }

    public static Task<T> AwaitCall<T>(ref Action<T>? a)
    {
        var called = new TaskCompletionSource<T>();
        a += value => called.TrySetResult(value);
        return called.Task;
    }
}
