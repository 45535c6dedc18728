using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>A call that waits for its time. A handle that is empty or spent is harmless.</summary>
public readonly struct Delay
{
    private readonly Timers? _timers;
    private readonly long _number;

    internal Delay(Timers timers, long number) => (_timers, _number) = (timers, number);

    public bool IsPending => _timers?.IsPending(_number) ?? false;

    public void Cancel() => _timers?.Cancel(_number);
}

/// <summary>The calls that wait on one clock, kept as plain values so that setting one allocates nothing.</summary>
internal sealed class Timers(LoopClock clock)
{
    // Sorted by number. A spent entry has no call, and is removed after the next round of calls.
    private readonly List<Entry> _entries = [];
    private long _lastNumber;

    public Delay Add(double seconds, object? owner, Action call) => Add(seconds, owner, call, static call => call());

    public Delay Add<T>(double seconds, object? owner, T subject, Action<T> call) where T : class
    {
        // The call is only ever given its own subject, so forgetting the type is safe.
        var untyped = Unsafe.As<Action<object>>(call);
        _entries.Add(new Entry(++_lastNumber, clock.Seconds + seconds, Time.Frame, owner, subject, untyped));
        return new Delay(this, _lastNumber);
    }

    public bool IsPending(long number) => IndexOf(number) is var index and >= 0 && _entries[index].Call is not null;

    public void Cancel(long number)
    {
        if (IndexOf(number) is var index and >= 0) _entries[index] = _entries[index] with { Call = null };
    }

    public void Ring()
    {
        for (var i = 0; i < _entries.Count; i++)
        {
            var entry = _entries[i];
            if (entry.Call is null || entry.Frame == Time.Frame || !clock.HasReached(entry.Due)) continue;

            _entries[i] = entry with { Call = null };
            if (!entry.IsOrphan) Log.Guard(entry.Call, entry.Subject, entry.Owner);
        }

        // An orphan that waited for its time would keep its owner's whole scene in memory until then.
        _entries.RemoveAll(static entry => entry.Call is null || entry.IsOrphan);
    }

    public void Clear() => _entries.Clear();

    private int IndexOf(long number)
    {
        var index = _entries.Count - 1;
        while (index >= 0 && _entries[index].Number > number) index--;
        return index >= 0 && _entries[index].Number == number ? index : -1;
    }

    private readonly record struct Entry(
        long Number, double Due, int Frame, object? Owner, object Subject, Action<object>? Call)
    {
        public bool IsOrphan => Owner is not null && !Owner.IsAlive();
    }
}
