namespace Grimhold.Foundation;

/// <summary>The place for the markers of a profiler. None is attached, so they go nowhere.</summary>
public static class StreamlineAdapter
{
    public static void SetMarker(string name, Color color) { }
}
