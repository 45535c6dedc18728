namespace Zentar.Utils;

/// <summary>The server's time in whole seconds, which moving the device's clock does not change.</summary>
public sealed class TrustedTimeProvider : ITimeProvider
{
    public DateTime UtcNow => TrustedTime.DateTimeFromTimestamp(TrustedTime.Timestamp);
}

/// <summary>The device's clock.</summary>
public sealed class DeviceTimeProvider : ITimeProvider
{
    public DateTime UtcNow => GameYears.Clamp(StringFormats.GetCurrentUtcDateTime());
}

/// <summary>The device's clock moved by a tester's offset.</summary>
public sealed class ManualTimeProvider : ITimeProvider
{
    public DateTime UtcNow =>
        GameYears.Clamp(StringFormats.GetCurrentUtcDateTime()) + SystemTimeDebugUtil.GetManualOffset();
}
