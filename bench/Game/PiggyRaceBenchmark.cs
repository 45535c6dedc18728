/*
 * Times two parts of the race in one stage: fetching its standings, and frames of its ladder
 * screen. The race has to be joined before standings can be fetched, and 40 hours are skipped
 * before the screen opens, so that the runners have a way to climb.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The standings, which are simulated anew at every score, and the ladder while all runners move.</summary>
public sealed class PiggyRaceBenchmark : IBenchmark
{
    private const int FramesOfTheClimb = 240;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter(_ =>
        {
            var config = TestGame.Setting<PiggyRaceConfig>();
            (config.IsEnabled, config.LevelRequired) = (true, 1);
        });
        var race = CasualPlay.Race;
        race.ResetAndJoin();
        var standings = Meter.Measure(() => race.FetchNowData(null), 200);
        var runners = race.GetLatestData()!.playerPositions.Length;

        stage.SkipHours(40);
        TestGame.Service<PiggyRaceViewController>().OpenRaceScreen(finished: false);
        stage.RunUntil(() => Scenes.Find<PiggyRaceRaceUserView>() is not null);

        var frame = new Frame();
        // ToArray plays the 240 frames at once and in sorted order. Index 240 * 95 / 100 = 228
        // then leaves 11 slower frames above the reported one.
        var climb = Enumerable.Range(0, FramesOfTheClimb).Select(_ => Meter.MillisecondsOf(Step)).Order().ToArray();
        return
        [
            new($"the standings of a race of {runners}", standings.Milliseconds, "ms", 0.5),
            new("a frame of the race's ladder while the whole field climbs, 95th percentile",
                climb[FramesOfTheClimb * 95 / 100], "ms", 8),
        ];

        void Step()
        {
            stage.Step();
            frame.Gather(QualityLevel.High);
        }
    }
}
