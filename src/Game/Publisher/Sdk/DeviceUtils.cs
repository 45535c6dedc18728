namespace Grimhold.Publisher;

/// <summary>The device as the SDK reports it.</summary>
public static class DeviceUtils
{
    public static string Manufacturer => "Unknown";

    public static string Model => Device.Model;

    public static string GetLocale() => Device.Language;
}
