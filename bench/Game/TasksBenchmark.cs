using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What the tasks cost: they hear every shot and kill, and their open screen counts down.</summary>
public sealed class TasksBenchmark : IBenchmark
{
    private const int Kills = 10_000;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter(_ => TestGame.Setting<MissionsAchivementsConfig>().enabled = true);
        var microseconds = Meter.MedianTimeOf(CountKills) * 1000 / Kills;
        var killGarbage = Meter.GarbageOf(CountKills);

        Time.Pause(this);
        var closed = GarbageOfASecond();
        TestGame.Service<UIManager>().Open<IMissionAchievementMenu>();
        return
        [
            new("a kill counted for all missions and achievements", microseconds, "µs", 5),
            new("garbage of 10,000 such kills", killGarbage, "B", 0),
            new("garbage that the open tasks add to a paused second", GarbageOfASecond() - closed, "B", 0),
        ];

        // So small a share of a kill that no mission ends.
        static void CountKills()
        {
            for (var i = 0; i < Kills; i++) GameEventController.instance.SendEvent(GameEvent.EnemyKill, 0.001f);
        }

        long GarbageOfASecond() => Meter.LeastGarbageOf(() => stage.Step(70));
    }
}
