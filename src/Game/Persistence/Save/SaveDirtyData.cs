namespace Grimhold.Persistence;

/// <summary>Says whether a change waits to be written, and when the last one was made (Unix seconds).</summary>
public record struct SaveDirtyData(bool IsDirty, long UnixTime)
{
    public void SetDirty() => this = new SaveDirtyData(true, TimeExtensions.UtcNowUnixSeconds());

    public void CleanDirty() => IsDirty = false;

    public readonly bool IsStillDirty(DateTime saveStartDateTime) =>
        IsDirty && UnixTime > new DateTimeOffset(saveStartDateTime).ToUnixTimeSeconds();
}
