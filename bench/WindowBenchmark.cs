/*
 * Measures a crowd without a window, the gathering of a picture from 5,000 props, and then the
 * real program. The first two run in this process, each on a stage of its own, and let the meter
 * warm up the code. The last starts the built program twice and reads the figures from its output,
 * so the names looked up here must match the printed ones exactly.
 */
using System.Diagnostics;
using System.Globalization;
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Bench;

/// <summary>The crowded room, first without a window and then in the real program on a virtual screen.</summary>
public sealed class WindowBenchmark : IBenchmark
{
    private const double FrameBudget = 16.6;
    private const double StartBudget = 3;

    public IEnumerable<Figure> Measure() => [.. MeasureWithoutWindow(), .. MeasureCulling(), .. MeasureProgram()];

    private static Figure[] MeasureWithoutWindow()
    {
        using var stage = Stage.Start();
        Showcases.Open("horde");
        // The horde has time to spread and settle before its frames are measured.
        stage.Run(20);

        var rules = Meter.Measure(() => stage.Step());
        return
        [
            new("crowd of 200 without a window: a frame", rules.Milliseconds, "ms", 2),
            new("crowd of 200 without a window: garbage in a frame", rules.Bytes, "B", 0),
        ];
    }

    private static Figure[] MeasureCulling()
    {
        using var stage = Stage.Start();
        new SceneObject("Camera").Add<Camera>().LookDownAt(new Vector3(50, 0, 50), 57, 25.5f);
        var world = new SceneObject("World");
        // Fills rows of 71 at a spacing of 1.5: prop 72 lands in column 1 of row 1, at (1.5, 0,
        // 1.5). The last row, 70, holds the remaining 30.
        for (var i = 0; i < 5000; i++) world.Place(Props.Create("crate"), new Vector3(i % 71, 0, i / 71) * 1.5f);
        stage.Step();

        // One frame object serves all calls, so its creation stays out of the time.
        var frame = new Frame();
        var gathering = Meter.Measure(() => frame.Gather(QualityLevel.High));
        return [new("a world of 5,000 props: gathering a picture", gathering.Milliseconds, "ms", 0.5)];
    }

    private static Figure[] MeasureProgram()
    {
        var crowd = Play("--scene", "crowd", "--seconds", "10");
        var game = Play("--seconds", "5");

        // A run that prints no time for the first world gets infinity for it, while any other
        // missing name throws.
        return
        [
            new("crowd of 60 in the window: a frame", crowd["median frame in ms"], "ms", FrameBudget),
            new("crowd of 60 in the window: garbage in a frame", crowd["mean garbage of a frame in bytes"], "B", 0),
            new("start to the first picture", game["seconds to the first picture"], "s", StartBudget),
            new(
                "start to the first picture of a world",
                game.GetValueOrDefault("seconds to the first world", double.PositiveInfinity),
                "s",
                StartBudget),
        ];
    }

    /// <summary>Runs the program as a new player, and reads the figures that it prints.</summary>
    private static Dictionary<string, double> Play(params string[] options)
    {
        // A new, empty folder for every call means that no save or setting carries over from the
        // run before.
        var userFolder = Directory.CreateTempSubdirectory("grimhold-bench-");
        var program = Path.Combine(AppContext.BaseDirectory, "../../Desktop/release/Grimhold.dll");

        // A first start has no notes of an earlier one to compile ahead by.
        File.Delete(Path.Combine(Path.GetDirectoryName(program)!, "game.profile"));

        // On Linux the command is wrapped in a virtual X server, so no display is needed;
        // elsewhere the program opens on the real screen.
        string[] screen = OperatingSystem.IsLinux() ? ["xvfb-run", "-a", "-s", "-screen 0 1280x1280x24"] : [];
        string[] usual = ["--measure", "--size", "540x960", "--user-folder", userFolder.FullName];
        string[] command = [.. screen, "dotnet", program, .. usual, .. options];

        var start = new ProcessStartInfo(command[0], command[1..]) { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        // Reading comes before waiting: a child that fills the pipe would otherwise block, and the
        // wait would never end.
        var printed = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        // Deleted before the exit code is checked, so that a failed run leaves no folder either.
        userFolder.Delete(recursive: true);
        if (process.ExitCode != 0) throw new InvalidOperationException("The program ended with errors.");

        // Each line must read as a name, a colon and a number: "median frame in ms: 4.2" becomes
        // that name with 4.2. A repeated name throws.
        return printed.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(':'))
            .ToDictionary(parts => parts[0], parts => double.Parse(parts[1], CultureInfo.InvariantCulture));
    }
}
