/*
 * Switches on the run features that count down, brings shield, drinks and lives into that state,
 * and measures the garbage of frames in which they tick. Afterwards it times gains of experience
 * in the same stage. The hero neither shoots nor can die, so no fight disturbs the readings.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>A frame in which everything of a run counts down: shield, drinks and the next life.</summary>
public sealed class RunBenchmark : IBenchmark
{
    private const int Frames = 120;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter(SwitchOn, save: _ =>
        {
            LimitedLivesSystemController.Data.SetLife(GameMode.Story, 1);
            RogueliteUtils.Data.IncreaseBuffLevel(RogueliteBuffType.ProtectiveShield, 1);
        });
        PlayerShooter.instance.Enabled = false;
        PlayerHealth.instance.MakeImmortal();
        // At 600 the cooldown outlasts the five seconds of settling and the measured frames, and
        // it is set before the shield is used.
        ProtectiveShield.Instance!._protectiveShieldCooldown = 600;
        ProtectiveShield.Instance.TryShieldDamage();
        PowerUpDrinksSelectPanel.instance.SetFirstOpening();
        foreach (var drink in Enum.GetValues<PowerUpDrinkType>())
            TestGame.Service<SignalBus>().Fire(new PowerUpDrinkEnableSignal(drink));
        stage.Run(5);

        var garbage = Meter.LeastGarbageOf(() => stage.Step(Frames));
        // Milliseconds times 1000 are microseconds: a gain of 0.02 ms is reported as 20, the
        // budget.
        var gain = Meter.Measure(() => RogueliteUtils.Data.GainExp(1), 1000);
        return
        [
            new("garbage of two seconds in which shield, drinks and lives count down", garbage, "B", 0),
            new("a gain of experience, with its bar", gain.Milliseconds * 1000, "µs", 20),
        ];
    }

    private static void SwitchOn(Stage stage)
    {
        WorldPlay.SwitchObjectivesOff();
        TestGame.Setting<RogueliteConfig>().IsEnabled = true;
        TestGame.Setting<PowerUpDrinksConfig>().IsEnabled = true;
        TestGame.Setting<LimitedLivesSystemConfiguration>().IsEnabled = true;
    }
}
