namespace Grimhold.Engine;

public abstract partial class Tween
{
    /// <summary>Moves a value of a target from what it is when the tween begins to an end value.</summary>
    /// <typeparam name="T">A float, a double, a vector, a rotation or a colour.</typeparam>
    public static Tween Of<TTarget, T>(
        TTarget target, Func<TTarget, T> read, Action<TTarget, T> write, T end, float seconds)
        where TTarget : class
        where T : struct
    {
        var blend = Blends.For<T>();
        return Along(target, read, write, (start, share) => blend(start, end, share), seconds);
    }

    /// <summary>Drives a value by a function of its start value and the eased progress.</summary>
    public static Tween Along<TTarget, T>(
        TTarget target, Func<TTarget, T> read, Action<TTarget, T> write, Func<T, float, T> course, float seconds)
        where TTarget : class
        where T : struct => new ValueTween<TTarget, T>(target, read, write, course, seconds);

    /// <summary>Tweens a number between two ends. It has no target, so give it an owner with <c>EndWith</c>.</summary>
    public static Tween Number(float from, float to, float seconds, Action<float> write) =>
        new ShareTween(share => write(float.Lerp(from, to, share)), seconds);

    /// <summary>The same for whole numbers, such as a counter's.</summary>
    public static Tween Count(int from, int to, float seconds, Action<int> write) =>
        new ShareTween(share => write((int)Math.Round(double.Lerp(from, to, share))), seconds);

    /// <summary>The same for vectors, rotations and colours.</summary>
    public static Tween Between<T>(T from, T to, float seconds, Action<T> write)
        where T : struct
    {
        var blend = Blends.For<T>();
        return new ShareTween(share => write(blend(from, to, share)), seconds);
    }

    /// <summary>A call after a while, which can be stopped or finished early like any tween.</summary>
    public static Tween Delay(float seconds, Action call) => new ShareTween(null, seconds).OnComplete(call);

    /// <summary>
    /// Stops the tweens that have this target, owner or name. The steps of a sequence go with the sequence alone.
    /// </summary>
    public static void Stop(object targetOrName) => TweenRunner.Stop(targetOrName);

    /// <summary>Finishes the tweens that <see cref="Stop(object)"/> would stop.</summary>
    public static void Finish(object targetOrName, bool steps = false) => TweenRunner.Finish(targetOrName, steps);

    public static bool IsTweening(object targetOrName) => TweenRunner.Has(targetOrName);
}
