using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>Facts about the machine that the game runs on.</summary>
public static class Device
{
    private const int LongestLocaleName = 85;

    /// <summary>
    /// The system's language as two lower-case letters. Without a window it is "en" until a test sets it.
    /// </summary>
    public static string Language { get; set; } = "en";

    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public static int MemoryInMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>The program runs with one invariant culture, so the system itself is asked.</summary>
    internal static string LanguageOfSystem()
    {
        string[] variables = ["LC_ALL", "LC_MESSAGES", "LANG"];
        var locale = variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(v => !string.IsNullOrEmpty(v));

        // The terminals of Linux and macOS set one of these; Windows does not.
        if (locale is null && System.OperatingSystem.IsWindows()) locale = LocaleOfWindows();
        return locale?.Split('_', '-', '.')[0] is { Length: 2 } code ? code.ToLowerInvariant() : "en";
    }

    private static string? LocaleOfWindows()
    {
        var name = new char[LongestLocaleName];
        var lengthWithEnd = LCIDToLocaleName(GetUserDefaultUILanguage(), name, name.Length, 0);
        return lengthWithEnd > 0 ? new string(name, 0, lengthWithEnd - 1) : null;
    }

    [DllImport("kernel32")]
    private static extern ushort GetUserDefaultUILanguage();

    [DllImport("kernel32", CharSet = CharSet.Unicode, ExactSpelling = true)]
    private static extern int LCIDToLocaleName(uint locale, [Out] char[] name, int capacity, uint flags);
}
