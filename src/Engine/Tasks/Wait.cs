using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>
/// Something to wait for on the loop: a task awaits it, a routine yields it. Every wait costs at least one frame,
/// except a condition that is already true.
/// </summary>
public readonly struct Wait : ICriticalNotifyCompletion
{
    private int Frame { get; init; }

    private LoopClock? Clock { get; init; }

    private double Due { get; init; }

    private Func<bool>? Test { get; init; }

    private CancellationToken Token { get; init; }

    internal bool IsForEndOfFrame { get; private init; }

    internal IEnumerator<Wait>? Nested { get; private init; }

    internal bool IsCancelled => Token.IsCancellationRequested;

    internal bool IsOver =>
        Token.IsCancellationRequested || (Test?.Invoke() ?? (Time.Frame >= Frame && Clock?.HasReached(Due) != false));

    /// <summary>Part of the awaiter pattern.</summary>
    public bool IsCompleted => Token.IsCancellationRequested || (Test?.Invoke() ?? false);

    public static Wait NextFrame(CancellationToken token = default) => Frames(1, token);

    public static Wait Frames(int count, CancellationToken token = default) =>
        new() { Frame = Time.Frame + Math.Max(count, 1), Token = token };

    /// <summary>Waits for seconds of game time.</summary>
    public static Wait Seconds(double seconds, CancellationToken token = default) => On(Time.Game, seconds, token);

    public static Wait RealSeconds(double seconds, CancellationToken token = default) => On(Time.Real, seconds, token);

    public static Wait Until(Func<bool> test, CancellationToken token = default) =>
        new() { Test = test, Token = token };

    public static Wait While(Func<bool> test, CancellationToken token = default) => Until(() => !test(), token);

    /// <summary>After the frame is drawn, before its destroyed objects run their last hooks.</summary>
    public static Wait EndOfFrame(CancellationToken token = default) => new() { IsForEndOfFrame = true, Token = token };

    /// <summary>For routines: runs another one to its end. It stops with the routine that waits for it.</summary>
    public static Wait For(IEnumerator<Wait> routine) => new() { Nested = routine };

    /// <summary>For routines: until a task has ended, in whatever way.</summary>
    public static Wait For(Task task) => Until(() => task.IsCompleted);

    public async Task AsTask() => await this;

    public Wait GetAwaiter() => this;

    public void GetResult()
    {
        TaskSlot.ThrowIfTestFailed();
        Token.ThrowIfCancellationRequested();
    }

    public void OnCompleted(Action continuation) => TaskSlot.Hold(this, continuation);

    public void UnsafeOnCompleted(Action continuation) => TaskSlot.Hold(this, continuation);

    private static Wait On(LoopClock clock, double seconds, CancellationToken token) =>
        NextFrame(token) with { Clock = clock, Due = clock.Seconds + seconds };
}
