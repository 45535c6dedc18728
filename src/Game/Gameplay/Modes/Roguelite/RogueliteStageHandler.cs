/*
 * Runs one loop from the end of initialisation until disposal cancels its wait, adding to the
 * saved run's time.
 */
namespace Grimhold.Gameplay;

/// <summary>Counts the seconds of a run, in game time.</summary>
public sealed class RogueliteStageHandler : IInitializableAfterAll, IDisposable
{
    private readonly CancellationTokenSource _lifeTimeCts = new();

    public void OnAllInitFinished()
    {
        if (RogueliteUtils.Config.IsEnabled) TickTime(RogueliteUtils.Data).Forget();
    }

    public void Dispose() => _lifeTimeCts.Cancel();

    private async Task TickTime(RogueliteData data)
    {
        while (true)
        {
            // Asked anew at each tick, so the loop outlives a change of game mode.
            if (RogueliteUtils.Config.IsConfigActive) data.CountSecond();
            await Wait.Seconds(1, _lifeTimeCts.Token);
        }
    }
}
