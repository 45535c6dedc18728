using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>Facts about the machine that the game runs on.</summary>
public static class Device
{
    /// <summary>
    /// The system's language as two lower-case letters. Without a window it is "en" until a test sets it.
    /// </summary>
    public static string Language { get; set; } = "en";

    public static string OperatingSystem => RuntimeInformation.OSDescription;

    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public static int ProcessorCount => Environment.ProcessorCount;

    public static int MemoryInMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>The program runs with one invariant culture, so the language comes from the environment.</summary>
    internal static string LanguageOfSystem()
    {
        string[] variables = ["LC_ALL", "LC_MESSAGES", "LANG"];
        var locale = variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(v => !string.IsNullOrEmpty(v));
        return locale?.Split('_', '-', '.')[0] is { Length: 2 } code ? code.ToLowerInvariant() : "en";
    }
}
