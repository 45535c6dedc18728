/*
 * Shows the base's rank and level in a popup, and puts a button on the heads-up display that opens
 * it. The popup copies both values from the save at each opening, and the rank's text then stays
 * as it is until the next one. The button is set up once, when it starts, and from then on takes
 * its multiplier only from signals.
 */
namespace Grimhold.Base;

public interface IBaseProfileScreen : IScreen;

/// <summary>The base's name, level, multiplier and place in the league. Closing it starts a sync.</summary>
public sealed class BaseProfileScreen : PausingScreen, IBaseProfileScreen
{
    [Authored] public Button _leaderboardButton = null!, _multiplierButton = null!;
    [Authored] public Label _positionLabel = null!;
    [Authored] public BaseInfoUI _info = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnCreated()
    {
        _leaderboardButton.OnClick.Add(() => _uiManager.TryOpen<IBaseLeaderboardScreen>());
        _multiplierButton.OnClick.Add(ExplainMultiplier);
    }

    protected override void OnOpening()
    {
        base.OnOpening();
        _info.UpdateBaseLevel(BaseDefence.Save.BaseLevel.CurrentValue);
        _positionLabel.Text = LocaHelper.GetText("raid_position", BaseDefence.Save.Rank);
    }

    private void ExplainMultiplier()
    {
        // If the panel does not open, nothing is hooked up. Otherwise the handler removes itself
        // at the first click, or it would run again at later clicks of the same button.
        if (_uiManager.TryOpen<IT1BrainPowerPanel>()?.ContinueButton.OnClick is not { } click) return;

        click.Add(Close);

        void Close()
        {
            click.Remove(Close);
            _uiManager.TryClose<IT1BrainPowerPanel>();
        }
    }
}

/// <summary>Shows the base's multiplier on the heads-up display, and opens the profile.</summary>
public sealed class BaseProfileButton : SceneComponent
{
    [Authored] public ClickableButton _button = null!;
    [Authored] public MultiplierUI _multiplier = null!;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private IDisposable? _subscription;

    protected override void OnStarted()
    {
        Object.SetActive(BaseDefence.Config.IsActive);
        // With the base switched off, the button stays hidden and never subscribes, so OnGone may
        // find no subscription.
        if (!Object.IsActive) return;

        _button.OnClick.Add(() => _uiManager.TryOpen<IBaseProfileScreen>());
        _subscription = _signalBus.Subscribe<BaseSignals.BaseMultiplierUpdatedSignal>(
            update => _multiplier.SetValue(update.Multiplier));
        // Fired after subscribing, since an answer sent at once would otherwise be missed.
        _signalBus.Fire<BaseSignals.BaseMultiplierUpdateRequestSignal>();
    }

    protected override void OnGone() => _subscription?.Dispose();
}
