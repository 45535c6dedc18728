/*
 * Waits after a world is created until the race is loaded and no other flow holds the screen, then
 * shows the child view that fits the race state. From then on signals drive it: a state signal
 * goes to SetState, which switches the views, sets the countdowns and opens a screen if the state
 * is new; a score signal plays an animation; a request to open the widget goes to SelectWidget. A
 * countdown that runs out does not change the state here, it only fires a request for an update.
 */
using R3;
using static Grimhold.Meta.PiggyRaceSignals;

namespace Grimhold.Meta;

/// <summary>The race on the heads-up display. It shows a view for each state, and opens a screen at a change.</summary>
public sealed class PiggyRaceMenuWidget : SceneComponent
{
    private const float StartDelay = 2;

    [Authored] public PiggyRaceAnticipationState anticipationState = null!;
    [Authored] public RaceStartedState raceStartedState = null!;
    [Authored] public RaceRunningState raceRunningState = null!;
    [Authored] public GetPadlockAnimation scoreAnim = null!;
    [Authored] public WidgetIntro intro = null!;

    /// <summary>Seconds between the widget's first entrance and the screen that explains it.</summary>
    [Authored] public float introDuration = 1;

    [Inject] private readonly PiggyRaceManager _piggyRace = null!;
    [Inject] private readonly PiggyRaceViewController _viewController = null!;
    [Inject] private readonly PiggyRaceAnalytics _analytics = null!;
    [Inject] private readonly IPiggyRaceProfiles _profiles = null!;
    [Inject] private readonly SignalBus _signalBus = null!;

    /// <summary>
    /// Starts as Unavailable, so a first state of Ready, Joined or Finished counts as a change in
    /// SetState and opens its screen.
    /// </summary>
    private PiggyRaceState _state = PiggyRaceState.Unavailable;
    private IDisposable? _signals;

    /// <summary>Whether the player is in another tier in the newer standings.</summary>
    public bool IsPlayerTierUpdated(PiggyRaceFetchedData originData, PiggyRaceFetchedData? updateData)
    {
        // Without newer standings there is nothing to compare and the answer is false. A player
        // who is missing from one of the standings is rated there with a score of 0.
        return updateData is not null && TierIn(updateData) != TierIn(originData);

        int TierIn(PiggyRaceFetchedData standings) => (int)_piggyRace.GetTierProgress(
            standings.GetPlayer(_profiles.GetPlayerProfile())?.promotionScoreValue ?? 0);
    }

    protected override void OnWake()
    {
        // The event is static and would keep this widget referenced, so OnGone has to remove the
        // handler.
        LevelController.OnWorldCreated += OnWorldCreated;
        Object.SetActive(false);
    }

    // The date may be put right while the game runs.
    protected override void OnUpdate()
    {
        if (_piggyRace.HasWrongDate) RequestUpdate();
    }

    protected override void OnGone()
    {
        LevelController.OnWorldCreated -= OnWorldCreated;
        _signals?.Dispose();
    }

    private void OnWorldCreated()
    {
        var isStory = GameModeController.currentGameMode is GameMode.Story or GameMode.Hardcore;
        if (isStory && PiggyRaceManager.Config.IsEnabled && !BaseButtonController.IsShowing()) Appear().Forget();
    }

    private async Task Appear()
    {
        await Wait.Seconds(StartDelay, LifeToken);
        await Wait.Until(() => _piggyRace.IsLoaded && !_viewController.IsStartBlocked(), LifeToken);

        // The state is read directly because changes signalled before the subscription below were
        // not heard.
        SetState(_piggyRace.GetState());
        if (_state != PiggyRaceState.Unavailable) _analytics.TrackImpression();
        // Appear runs again for each new story world. The earlier subscriptions are kept then, as
        // a second set would handle each signal twice.
        _signals ??= Disposable.Combine(
            _signalBus.Subscribe<PiggyRaceStateUpdatedSignal>(signal => SetState(signal.State)),
            _signalBus.Subscribe<PiggyRaceScoreAddedSignal>(OnScoreAdded),
            _signalBus.Subscribe<PiggyRaceOpenWidgetRequestSignal>(SelectWidget));
    }

    private void SetState(PiggyRaceState state)
    {
        // Compared before _state is overwritten. A repeated Joined only refreshes the view, while
        // Joined followed by Finished also opens the result.
        var isChanged = state != _state;
        _state = state;

        var isRunning = state is PiggyRaceState.Joined or PiggyRaceState.Finished;
        anticipationState.Object.SetActive(state == PiggyRaceState.Anticipation);
        raceStartedState.Object.SetActive(state == PiggyRaceState.Ready);
        raceRunningState.Object.SetActive(isRunning);
        Object.SetActive(state != PiggyRaceState.Unavailable);

        if (state == PiggyRaceState.Anticipation)
        {
            anticipationState._timer.SetCountdown(
                _piggyRace.GetJoinedEndTime(), _piggyRace.GetNextStartTime(), RequestUpdate);
        }
        else if (state == PiggyRaceState.Ready && isChanged)
        {
            Invite().Forget();
        }
        else if (isRunning)
        {
            if (isChanged) _viewController.OpenRaceScreen(state == PiggyRaceState.Finished);
            raceRunningState.Show(state == PiggyRaceState.Finished, RequestUpdate);
        }
    }

    private async Task Invite()
    {
        if (!_piggyRace.Data.IsIntroduced)
        {
            intro.PlayWidgetIntro();
            await Wait.RealSeconds(0.1, LifeToken);
            // Set before the longer wait, so a widget that goes away during it does not play the
            // introduction again next time.
            _piggyRace.Data.IsIntroduced = true;
            await Wait.RealSeconds(introDuration, LifeToken);
        }

        // The player may open the screen himself meanwhile, and join.
        await Wait.While(_viewController.IsStartBlocked, LifeToken);
        if (_state == PiggyRaceState.Ready) _viewController.OpenReadyScreen();
    }

    private void SelectWidget()
    {
        // Asks the manager instead of using _state, so a click follows the state of that moment.
        // Unavailable opens nothing.
        switch (_piggyRace.GetState())
        {
            case PiggyRaceState.Anticipation:
                _viewController.OpenAnticipationScreen();
                _analytics.TrackScreenShown();
                break;
            case PiggyRaceState.Ready: _viewController.OpenReadyScreen(); break;
            case PiggyRaceState.Joined: _viewController.OpenRaceScreen(finished: false); break;
            case PiggyRaceState.Finished: _viewController.OpenRaceScreen(finished: true); break;
        }
    }

    private void OnScoreAdded(PiggyRaceScoreAddedSignal signal)
    {
        if (_state == PiggyRaceState.Joined) scoreAnim.PlayAnimation((int)signal.Value);
    }

    private void RequestUpdate() => _signalBus.Fire<PiggyRaceStateUpdateRequestSignal>();
}
