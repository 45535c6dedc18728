using Corvane.Utility.UICrawler;
using Grimhold.Content;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>
/// The frame in which a screen appears, with its construction, its layout and the painting of its pictures and letters.
/// The crawler opens the screens of a late game, in both profiles.
/// </summary>
public sealed class ScreensBenchmark : IBenchmark
{
    private const int Rounds = 16;
    private const int FramesPerRound = 20 * 60;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        GrimholdGame.WarmUp().Wait();
        var openings = MeasureOpenings(Profile.Shipped).Concat(MeasureOpenings(Profile.Classic))
            .GroupBy(opening => opening.Screen, opening => opening.Milliseconds).ToList();
        var first = openings.MaxBy(screen => screen.First())!;
        var later = openings.Where(screen => screen.Count() > 2).MaxBy(MedianOfLater)!;
        return
        [
            new("screens that were opened", openings.Count, "", 30) { AtLeast = true },
            new($"the slowest first opening ({first.Key})", first.First(), "ms", 50),
            new($"the slowest to open again ({later.Key})", MedianOfLater(later), "ms", Figure.Frame),
        ];

        static double MedianOfLater(IEnumerable<double> times) => Meter.Median(times.Skip(1));
    }

    private static List<(string Screen, double Milliseconds)> MeasureOpenings(Profile profile)
    {
        using var stage = LateSave.Enter(profile);
        Screen.Resize(540, 960, 1);

        var crawler = new SceneObject("Crawler").Add<UICrawler>();
        crawler.Object.KeepAcrossScenes();

        // These leave the world or save, and a stage waits for the disk where the game does not.
        crawler.excludeNames.AddRange(["Restart", "Login", "Boss"]);

        var frame = new Frame { IsLive = true };
        var openings = new List<(string, double)>();
        for (var round = 0; round < Rounds; round++)
        {
            stage.ReturnToPlay();
            PlayerHealth.instance.Protect(stage);
            frame.Gather(QualityLevel.Medium);

            crawler.StartCrawl();
            var before = OpenScreens();
            for (var i = 0; i < FramesPerRound; i++)
            {
                var wasLoading = GameController.isOnLoading;
                var milliseconds = Meter.MillisecondsOf(PlayFrame);
                var open = OpenScreens();
                if (!wasLoading && !GameController.isOnLoading)
                    openings.AddRange(open.Except(before).Select(screen => (screen, milliseconds)));
                before = open;
            }

            crawler.StopCrawl();
        }

        return openings;

        void PlayFrame()
        {
            stage.Step();
            frame.Gather(QualityLevel.Medium);
            frame.Atlas.Patches.Clear();
        }
    }

    private static List<string> OpenScreens() =>
    [
        .. Scenes.FindAll<UIScreenBase>().Select(screen => screen.GetType().Name),
        .. Scenes.FindAll<UIMenu>().Select(menu => menu.Object.Name),
    ];
}
