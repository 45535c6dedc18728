/*
 * Launches reward icons in a paused game and steps frames until their flight is over. The same
 * number of frames without icons is timed as well, and the difference is the icons' share. Garbage
 * is read last, when the timed rounds have already filled the pools.
 */
using Grimhold.Tests;
using HelperSystems.DooberSystem;

namespace Grimhold.Bench;

/// <summary>
/// What a hundred flying reward icons add to a frame of a paused game, from their start to their return.
/// </summary>
public sealed class RewardsBenchmark : IBenchmark
{
    /// <summary>
    /// Each flight carries 10 icons, so 10 flights make the hundred.
    /// </summary>
    private const int Flights = 10;
    private const int Rounds = 15;
    private const int FramesOfAFlight = 212;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();
        Time.Pause(this);
        var icons = ((DooberScreen)TestGame.Service<UIManager>().GetScreen<IDooberScreen>()!)._dooberCollectionView;
        var flight = new DooberAnimationParams(LootType.Gem_1.Icon(), new(270, 480, 0), new(40, 920, 0), Count: 10);
        var frame = new Frame();

        void Round(int flights)
        {
            for (var i = 0; i < flights; i++) icons.TriggerDoobers(flight);
            for (var i = 0; i < FramesOfAFlight; i++)
            {
                stage.Step();
                frame.Gather(QualityLevel.High);
            }
        }

        // Both sides play 212 frames a round, so stepping and gathering cancel out, and dividing
        // by 212 gives the cost per frame.
        var (busy, idle) = (Meter.Measure(() => Round(Flights), Rounds), Meter.Measure(() => Round(0), Rounds));
        var garbage = Meter.LeastGarbageOf(() => Round(Flights));
        return
        [
            new("100 flying icons, moved and drawn into a frame",
                (busy.Milliseconds - idle.Milliseconds) / FramesOfAFlight, "ms", 0.5),
            new("garbage of their whole flight, once they are pooled", garbage, "B", 0),
        ];
    }
}
