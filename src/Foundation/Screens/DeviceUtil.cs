namespace Util;

/// <summary>The device's performance tier.</summary>
public static class DeviceUtil
{
    /// <summary>The window is always drawn through OpenGL.</summary>
    public static bool IsUsingOpenGl => !App.IsHeadless;

    public static float DeviceMemoryGb => Device.MemoryInMegabytes / 1024f;

    /// <summary>From 1, the strongest, to 5.</summary>
    public static int DeviceTier => TierOf(DeviceMemoryGb);

    public static int TierOf(float gigabytes) => gigabytes switch { > 8 => 1, > 4 => 2, > 3 => 3, > 2 => 4, _ => 5 };
}
