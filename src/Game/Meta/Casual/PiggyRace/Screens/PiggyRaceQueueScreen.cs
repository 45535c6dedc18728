/*
 * Shows the pause between two races as a queue that gets shorter with time, and sells the rest of
 * it for gems. Opening starts the countdown and derives the place and the price from its progress.
 * When the countdown ends, the screen requests a state update and closes; a purchase ends the
 * pause through the manager instead.
 */
namespace Grimhold.Meta;

public interface IPiggyRaceQueueScreen : IScreen;

/// <summary>The wait for the next race, which gems can skip. Place and price are fixed when it opens.</summary>
public sealed class PiggyRaceQueueScreen : UIScreen, IPiggyRaceQueueScreen
{
    [Authored] public Button _startButton = null!;
    [Authored] public ProgressTimerView _anticipationTimer = null!;
    [Authored] public Label _positionLabel = null!;
    [Authored] public Label _priceLabel = null!;

    [Inject] private readonly PiggyRaceManager _piggyRace = null!;
    [Inject] private readonly LootSpendRequestHandler _spendHandler = null!;
    [Inject] private readonly SignalBus _signalBus = null!;

    private int _price;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnCreated() => _startButton.OnClick.Add(() => JoinEvent().Forget());

    protected override void OnOpening()
    {
        _anticipationTimer.SetCustomLabelFormat(LocaHelper.GetText("piggy_queue_time", "<color=#FFCC00>{0}</color>"));
        // Has to precede GetProgress01 below, which measures the wait between these two times.
        _anticipationTimer.SetCountdown(_piggyRace.GetJoinedEndTime(), _piggyRace.GetNextStartTime(), OnWaitOver);

        var (total, waited) = (_piggyRace.GetTotalQueuePositions(), _anticipationTimer.GetProgress01());
        // The cast drops fractions: with 50 in the queue and 0.33 waited, 16.5 becomes 16 and the
        // label reads 34 / 50.
        _positionLabel.Text = $"{total - (int)(waited * total)} / {total}";
        // Falls in proportion to the wait: a full price of 200 is 150 after a quarter of it.
        _price = (int)MathF.Round((1 - waited) * PiggyRaceManager.Config.FullPriceSkipQueue);
        _priceLabel.Text = $"{TextHelper.GetSprite(LootType.Gem_1)}{_price}";
        GiveTimeToRead(Require<Group>());
    }

    protected override void OnClosing() => _anticipationTimer.Stop();

    private void OnWaitOver()
    {
        _signalBus.Fire<PiggyRaceSignals.PiggyRaceStateUpdateRequestSignal>();
        UI_Close();
    }

    private async Task JoinEvent()
    {
        if (!IsStaying) return;

        // The wait may run out while the player is getting more gems.
        var request = LootUtility.GetSpendRequest(LootType.Gem_1, _price, new(Placement.room_challenge_skip));
        if (!await _spendHandler.SpendIfStillWanted(request, () => IsStaying)) return;

        // Puts the end of the last race at this moment with a pause of 0 hours, so the next start
        // is already reached.
        _piggyRace.SetReady();
        UI_Close();
    }
}
