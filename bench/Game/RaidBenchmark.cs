using Grimhold.Debug;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>Raids without drawing: what the fullest one costs, and how often the scripted player wins.</summary>
public sealed class RaidBenchmark : IBenchmark
{
    /// <summary>How often each base is raided, since luck decides the close ones.</summary>
    private const int Tries = 4;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure() => [MeasureFullest(), .. MeasureOdds()];

    private static Figure MeasureFullest()
    {
        using var stage = WorldPlay.Enter(HubPlay.SwitchBaseOn, save: HubPlay.SkipTutorial);
        var (raid, picture) = (new StagedRaid(), new Frame());
        for (var i = 0; i < 600; i++) Step();

        // Meter's own warm-up would outlast the raid.
        var frame = Meter.Median(Enumerable.Range(0, 3000).Select(_ => Meter.MillisecondsOf(Step)).ToList());
        return RaidPlay.Invasion.IsAttacking
            ? new("a raid on the fullest base: a frame of the rules", frame, "ms", 2)
            : throw new InvalidOperationException("The raid ended during the measurement.");

        void Step()
        {
            raid.Act();
            stage.Step();
            picture.Gather(QualityLevel.High);
        }
    }

    /// <summary>A raider is as strong as a base if his stats and his pistol have the level of its units.</summary>
    private static Figure[] MeasureOdds()
    {
        using var stage = WorldPlay.Enter(HubPlay.SwitchBaseOn, save: HubPlay.SkipTutorial);
        var layouts = Assets.Get<BaseBotLayouts>().botLayouts;
        return
        [
            new("raids won against the base that is two steps weaker", WinsAt(-2), "%", 90) { AtLeast = true },
            new("raids won against the base that is three steps stronger", WinsAt(3), "%", 80),
        ];

        double WinsAt(int steps) => (
            from own in Enumerable.Range(0, layouts.Count)
            where own + steps >= 0 && own + steps < layouts.Count
            from seed in Enumerable.Range(1, Tries)
            let level = layouts[own].UnitData[0].UpgradeLevel
            select stage.PlayRaid(layouts[own + steps].ToBot(), level, seed) > 0 ? 100 : 0).Average();
    }
}
