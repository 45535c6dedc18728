using R3;

namespace Grimhold.Engine;

public enum LogKind
{
    Info,
    Warning,
    Error,
}

/// <summary>One message. Only an error that was thrown has a stack.</summary>
public sealed record LogLine(LogKind Kind, string Text, string Stack = "")
{
    /// <summary>What was thrown, if anything.</summary>
    public Exception? Cause { get; init; }

    public override string ToString() => Stack.Length == 0 ? $"{Kind}: {Text}" : $"{Kind}: {Text}\n{Stack}";
}

/// <summary>Where every message goes, from any thread. A source, if given, is named behind the text.</summary>
public static class Log
{
    private static readonly Subject<LogLine> Stream = new();
    private static readonly Lock OneAtATime = new();

    public static Observable<LogLine> Lines => Stream;

    public static void Info(string text, object? source = null) => Write(LogKind.Info, text, source);

    public static void Warning(string text, object? source = null) => Write(LogKind.Warning, text, source);

    public static void Error(string text, object? source = null) => Write(LogKind.Error, text, source);

    /// <summary>Logs what was thrown, unless it is a cancellation.</summary>
    public static void Exception(Exception error, object? source = null)
    {
        if (error is OperationCanceledException) return;

        Write(LogKind.Error, $"{error.GetType().Name}: {error.Message}", source, error);
    }

    /// <summary>Makes a call whose error must not reach the caller. Returns whether it went well.</summary>
    public static bool Guard(Action call, object? source = null) => Guard(static call => call(), call, source);

    public static bool Guard<T>(Action<T> call, T argument, object? source = null)
    {
        try
        {
            call(argument);
            return true;
        }
        catch (Exception error)
        {
            Exception(error, source);
            return false;
        }
    }

    /// <summary>Raises an event so that the error of one listener keeps no other from being called.</summary>
    public static void GuardEach(Action? listeners, object? source = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard(listener, source);
    }

    public static void GuardEach<T>(Action<T>? listeners, T argument)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard(listener, argument);
    }

    private static void Write(LogKind kind, string text, object? source, Exception? cause = null)
    {
        var line = new LogLine(kind, source is null ? text : $"{text} [{source}]", $"{cause}") { Cause = cause };
        lock (OneAtATime) Stream.OnNext(line);
    }
}
