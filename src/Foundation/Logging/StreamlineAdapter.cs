namespace Grimhold.Foundation;

/// <summary>A hook for profiler markers. No profiler is attached, so the calls do nothing.</summary>
public static class StreamlineAdapter
{
    public static void SetMarker(string name, Color color) { }
}
