/*
 * Moves the hero to a field of his own, keeps him running with a held pointer and meters plain
 * frames first, hits second. The pointer is never released, so the frame metered with each hit is
 * a running one too.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The hero's garbage in the real game: none while he runs, little when he is hit.</summary>
public sealed class HeroBenchmark : IBenchmark
{
    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();

        // Far from the rooms, so that no enemy takes part.
        var (hero, health) = (PlayerController.instance, PlayerHealth.instance);
        var floor = new SceneObject("Field") { Layer = Layers.Floor };
        // The field's surface lies at y = 0 and reaches 500 m from the hero's starting point to
        // each side, so he does not run off it while metering.
        floor.Add(new BoxCollider { Center = new(1000, -0.5f, 0), Size = new(1000, 1, 1000) });
        PlayerSaveLoadPosition.instance.StopSave();
        hero.Transform.Position = new(1000, 0, 0);

        // Pressing in the middle and dragging to the corner gives a steady direction; three
        // seconds then bring him to his run.
        stage.Hold(Screen.Size / 2);
        stage.MoveTo(Screen.Size);
        stage.Run(3);
        var running = Meter.Median(Enumerable.Range(0, 9).Select(_ => Meter.Measure(() => stage.Step(), 60).Bytes));

        // Enough for 100,000 hits of 10, so that he does not die while being metered.
        health.SetHealth(1_000_000);
        var target = hero.Require<EnemyTarget>();
        var hit = Meter.Measure(() =>
        {
            target.GetHit(10, useHpDropUI: true, isEnemy: true, fevered: false, new("Bench", IsRanged: false));
            stage.Step();
        });

        return
        [
            new("the running hero: garbage of a frame", running, "B", 0),
            new("a hit on the hero: garbage", hit.Bytes, "B", Figure.EventGarbage),
        ];
    }
}
