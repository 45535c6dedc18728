namespace Grimhold.Engine;

/// <summary>Which lines of the log the program prints. Listeners of <see cref="Log.Lines"/> get all of them.</summary>
public static class LogOutput
{
    static LogOutput() => Statics.OnNewRun(() => (IsEnabled, Filter) = (true, LogKind.Warning));

    public static bool IsEnabled { get; set; } = true;

    /// <summary>The least severe kind that is printed.</summary>
    public static LogKind Filter { get; set; } = LogKind.Warning;

    public static bool Shows(LogLine line) => IsEnabled && line.Kind >= Filter;
}
