namespace Zentar.Nakama.Server;

/// <summary>The log of everything that faces the game server.</summary>
public static class NakamaLog
{
    private const string Prefix = "[Nakama] ";

    /// <summary>The lowest severity that is written.</summary>
    public static LogLevel logLevel;

    static NakamaLog() => Statics.OnNewRun(() => logLevel = LogLevel.Info);

    public enum LogLevel
    {
        Info,
        Warning,
        Error,
        None,
    }

    public static void LogInfo(string message)
    {
        if (logLevel <= LogLevel.Info) Log.Info(Prefix + message);
    }

    public static void LogWarning(string message)
    {
        if (logLevel <= LogLevel.Warning) Log.Warning(Prefix + message);
    }

    public static void LogError(string message)
    {
        if (logLevel <= LogLevel.Error) Log.Error(Prefix + message);
    }

    /// <summary>The log has no colours.</summary>
    public static string GetColoredText(string text, Color color) => text;
}
