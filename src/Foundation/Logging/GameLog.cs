using System.Globalization;
using EngineLog = Grimhold.Engine.Log;

namespace Corvane.Utility.LogWrapper;

/// <summary>The least severe kind of message that is still written.</summary>
public enum GameLogLevel
{
    Info = 0,
    Warning = 1,
    Error = 2,
    Disabled = 3,
}

/// <summary>The engine's log behind a threshold, with an optional tag that names the reporting module.</summary>
public static class GameLog
{
    private static GameLogLevel? _logLevel;

    static GameLog() => Statics.OnNewRun(() => _logLevel = null);

    private static GameLogLevel Level => _logLevel ?? (App.IsDevelopment ? GameLogLevel.Info : GameLogLevel.Warning);

    public static void SetLogLevel(GameLogLevel logLevel) => _logLevel = logLevel;

    public static void Log(object? message) => Log(null, message);

    // Generic, so that a call with null as its second argument still picks the overload with tag and message.
    public static void Log<T>(string message, T context) where T : SceneComponent => Log(null, message, context);

    public static void Log(string? tag, object? message, object? context = null)
    {
        if (Level <= GameLogLevel.Info) EngineLog.Info(TextOf(tag, message), context);
    }

    public static void LogWarning(object? message) => LogWarning(null, message);

    public static void LogWarning<T>(string message, T context) where T : SceneComponent =>
        LogWarning(null, message, context);

    public static void LogWarning(string? tag, object? message, object? context = null)
    {
        if (Level <= GameLogLevel.Warning) EngineLog.Warning(TextOf(tag, message), context);
    }

    public static void LogError(object? message) => LogError(null, message);

    public static void LogError<T>(string message, T context) where T : SceneComponent =>
        LogError(null, message, context);

    public static void LogError(string? tag, object? message, object? context = null)
    {
        if (Level <= GameLogLevel.Error) EngineLog.Error(TextOf(tag, message), context);
    }

    public static void LogException(Exception exception, object? context = null)
    {
        if (Level <= GameLogLevel.Error) EngineLog.Exception(exception, context);
    }

    public static string GetTagText(string tag) => $"[{tag}] ";

    /// <summary>Returns the text unchanged: the log has no colours.</summary>
    public static string GetColoredText(Color color, string text) => text;

    private static string TextOf(string? tag, object? message) =>
        (tag is null ? "" : GetTagText(tag)) + Convert.ToString(message ?? "Null", CultureInfo.InvariantCulture);
}
