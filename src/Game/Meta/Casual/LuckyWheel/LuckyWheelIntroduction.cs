/*
 * Listens for level signals and queues the introduction once the wheel is enabled and the level is
 * high enough. The queued action waits for its turn on the screen, then shows the tutorial at the
 * widget and after it the intro screen. The saved flag IsIntroduced stops further runs and is only
 * read here.
 */
using Meta.LuckyWheel;
using Meta.PiggyRace;

namespace Grimhold.Meta;

/// <summary>Presents the wheel once. An introduction that is cut short begins again in the next world.</summary>
public sealed class LuckyWheelIntroduction(
    SignalBus signalBus, UIManager uiManager, ActionQueue actionQueue, DataManager dataManager)
    : IInitializableAfterAll, IDisposable
{
    private const float Delay = 2;

    private IDisposable? _levels;

    private bool IsIntroduced => dataManager.Get<LuckyWheelDataContainer>().IsIntroduced;

    public void OnAllInitFinished() =>
        _levels = signalBus.Subscribe<LuckyWheelSignals.LuckyWheelUnlockLevelUpdatedSignal>(HandleLevelUpdated);

    public void Dispose() => _levels?.Dispose();

    private void HandleLevelUpdated(LuckyWheelSignals.LuckyWheelUnlockLevelUpdatedSignal signal)
    {
        var config = LuckyWheelManager.Config;
        // Each world sends the signal again, so an unfinished introduction gets another chance.
        if (config.IsEnabled && !IsIntroduced && signal.Level >= config.ForceIntroLevel)
            actionQueue.AddAction(new ActionPair(OpenIntroScreenAndWaitForClosing, LuckyWheelManager.QueuePriority));
    }

    /// <summary>
    /// The flag is checked again because it may have been set while the action stood in the queue.
    /// </summary>
    private async Task OpenIntroScreenAndWaitForClosing(CancellationToken token)
    {
        // Missions and raids have no widget to point at.
        if (IsIntroduced || UI.Legacy.UIManager.canvasMain.LuckyWheelWidget is not { Object.IsActive: true } widget)
            return;

        // Makes the widget invisible while its object stays active.
        widget.Require<Group>().Alpha = 0;
        await Wait.Seconds(Delay, token);
        await ScreenOwner.Turn(token);

        // A race that is about to introduce itself goes first.
        var isRaceDue = LevelController.instance.totalLvl >= PiggyRaceManager.Config.LevelRequired
            && !dataManager.Get<PiggyRaceDataContainer>().IsIntroduced;
        if (isRaceDue) await Wait.Seconds(Delay, token);
        // Another screen, such as that of the race, may have opened during the delay, so the turn
        // is awaited again.
        await ScreenOwner.Turn(token);

        ZKAnalytics.TrackCustomEvent("spinning_wheel_intro_started");
        await uiManager.OpenAndWaitTillClosed<ILuckWheelTutorialWidgetScreen>(token);
        // A cancellation or a reload during the tutorial skips the intro screen.
        if (!token.IsCancellationRequested && !GameController.isOnLoading)
            await uiManager.OpenAndWaitTillClosed<ILuckyWheelIntroScreen>(token);
    }
}
