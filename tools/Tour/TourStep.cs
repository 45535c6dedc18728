using System.Diagnostics;
using System.Reflection;

namespace Grimhold.Tour;

/// <summary>How a step went, which screens the game had, which of them were open, and how fast they came.</summary>
internal sealed record Outcome(
    string Step, string? Failure, double Seconds, string[] Known, string[] Reached, Opening[] Openings);

/// <summary>One method with a <see cref="StepAttribute"/>, in one profile.</summary>
internal sealed record TourStep(string Name, Profile Profile, Action<Tourist> Play)
{
    public static TourStep[] All { get; } =
    [
        .. from type in typeof(TourStep).Assembly.GetTypes()
           from method in type.GetMethods()
           from profile in method.GetCustomAttribute<StepAttribute>()?.Profiles ?? []
           let name = $"{type.Name}.{method.Name}{(profile == Profile.Shipped ? "" : $".{profile}")}"
           orderby name
           select new TourStep(name, profile, method.CreateDelegate<Action<Tourist>>()),
    ];

    /// <summary>The steps that belong together.</summary>
    public string Subject => Name.Split('.')[0];

    public Outcome Run(TourOptions options)
    {
        var watch = Stopwatch.StartNew();
        var camera = new Photographer(options.PictureFolder, Name);
        var times = options.TakesTimes ? new OpeningTimes() : null;
        var screens = new ScreenLog(camera, times);
        var tourist = new Tourist(Profile, options.Language, screens, camera);

        var failure = Try(() => Play(tourist));
        if (failure is not null && Loop.IsRunning) Try(() => camera.Take("FAILED"));
        var lastFailure = Try(tourist.Dispose);

        failure ??= lastFailure ?? (screens.TextFaults.Count > 0 ? string.Join('\n', screens.TextFaults) : null);
        return new Outcome(
            Name, failure, watch.Elapsed.TotalSeconds, [.. screens.Known], [.. screens.Reached],
            [.. times?.Openings ?? []]);
    }

    /// <summary>Returns what went wrong, with the line of the step at which it did.</summary>
    private static string? Try(Action action)
    {
        try
        {
            action();
            return null;
        }
        catch (Exception error)
        {
            var frame = new StackTrace(error, fNeedFileInfo: true).GetFrames()
                .LastOrDefault(frame => frame.GetMethod()?.IsDefined(typeof(StepAttribute)) == true);
            var place = frame is null ? "" : $"{Path.GetFileName(frame.GetFileName())}:{frame.GetFileLineNumber()}: ";
            return place + (error is TourException or TimeoutException ? error.Message : error.ToString());
        }
    }
}
