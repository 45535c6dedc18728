namespace Grimhold.Publisher;

/// <summary>The area of the SDK that a log line belongs to.</summary>
public enum SdkModule
{
    ADS,
    IAP,
}

/// <summary>The SDK's lines in the game's log.</summary>
public static class ZentarLog
{
    public static void LogDebug(SdkModule module, string tag, string text) => Log.Info($"[{module}/{tag}] {text}");

    public static void LogError(SdkModule module, string tag, string text) => Log.Error($"[{module}/{tag}] {text}");
}
