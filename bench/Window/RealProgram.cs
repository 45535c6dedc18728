using System.Diagnostics;
using System.Globalization;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>Starts the game as a player does, on a machine that has never run it.</summary>
internal static class RealProgram
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "../../Desktop/ahead");

    /// <returns>The figures that it prints, by name.</returns>
    public static Dictionary<string, double> Play(int seconds, params string[] options) =>
        Measure(_ => ["--seconds", $"{seconds}", .. options]);

    public static Dictionary<string, double> PlayLateGame(int seconds) => Measure(folder =>
    {
        LateSave.Write(folder, now: DateTimeOffset.UtcNow);
        return ["--seconds", $"{seconds}"];
    });

    /// <param name="script">Receives a folder for its pictures, which have the quality of a new player's.</param>
    public static Dictionary<string, double> Follow(Func<string, string> script) =>
        Measure(folder => ["--quality", "medium", "--script", script(Path.Combine(folder, "pictures"))]);

    /// <param name="prepare">Receives the empty user folder, and returns the options.</param>
    private static Dictionary<string, double> Measure(Func<string, string[]> prepare)
    {
        var userFolder = Directory.CreateTempSubdirectory("grimhold-bench-");
        try
        {
            return Run(["--user-folder", userFolder.FullName, .. prepare(userFolder.FullName)])
                .Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Select(line => line.Split(':'))
                .ToDictionary(parts => parts[0], parts => double.Parse(parts[1], CultureInfo.InvariantCulture));
        }
        finally
        {
            userFolder.Delete(recursive: true);
        }
    }

    private static string Run(string[] options)
    {
        string[] screen = OperatingSystem.IsLinux() ? ["xvfb-run", "-a", "-s", "-screen 0 1280x1280x24"] : [];
        string[] program = ["dotnet", Path.Combine(Folder, "Grimhold.dll"), "--measure", "--size", "540x960"];
        string[] command = [.. screen, .. program, "--seed", "1", .. options];
        var start = new ProcessStartInfo(command[0], command[1..])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };

        // Neither the runtime nor the driver may know what an earlier start had to compile.
        File.Delete(Path.Combine(Folder, "game.profile"));
        start.Environment["MESA_SHADER_CACHE_DISABLE"] = "true";

        using var process = Process.Start(start)!;
        var complaints = process.StandardError.ReadToEndAsync();
        var printed = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? printed : throw new InvalidOperationException(printed + complaints.Result);
    }
}
