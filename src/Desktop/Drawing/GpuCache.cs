/*
 * Keeps one loaded value per key: Get marks the key as seen, and EndFrame now and then disposes
 * those left unmarked since the sweep before.
 */
namespace Grimhold.Desktop;

/// <summary>Uploads things to the GPU when they are first drawn, and frees them after a minute unused.</summary>
internal sealed class GpuCache<TKey, TValue>
    where TKey : class
    where TValue : IDisposable
{
    private const int FramesBetweenSweeps = 3600;

    private readonly Dictionary<TKey, TValue> _loaded = [];
    private readonly HashSet<TKey> _seen = [];
    private long _lastSweep;

    public TValue Get<TSource>(TKey key, TSource source, Func<TSource, TValue> load)
    {
        _seen.Add(key);
        // The loader runs only on a miss; on a hit the source is ignored.
        return _loaded.TryGetValue(key, out var value) ? value : _loaded[key] = load(source);
    }

    public void EndFrame()
    {
        if (Math.Abs(Time.Frame - _lastSweep) < FramesBetweenSweeps) return;

        _lastSweep = Time.Frame;
        foreach (var (key, value) in _loaded)
        {
            if (_seen.Contains(key)) continue;

            value.Dispose();
            // Dictionary allows removal during enumeration, so no second list is needed.
            _loaded.Remove(key);
        }

        _seen.Clear();
    }
}
