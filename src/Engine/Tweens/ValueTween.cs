namespace Grimhold.Engine;

/// <summary>Drives one value of a target by a function, from whatever it is when the tween begins.</summary>
internal sealed class ValueTween<TTarget, T>(
    TTarget target, Func<TTarget, T> read, Action<TTarget, T> write, Func<T, float, T> course, float seconds)
    : Tween(target, seconds)
    where TTarget : class
    where T : struct
{
    private readonly TTarget _target = target;
    private T _start;

    private protected override void OnBegin() => _start = read(_target);

    private protected override void Show(float share, int laps, bool steps) =>
        write(_target, course(_start, share + laps));
}

/// <summary>A tween that only reports its progress.</summary>
internal sealed class ShareTween(Action<float>? write, float seconds) : Tween(null, seconds)
{
    private protected override void Show(float share, int laps, bool steps) => write?.Invoke(share + laps);
}
