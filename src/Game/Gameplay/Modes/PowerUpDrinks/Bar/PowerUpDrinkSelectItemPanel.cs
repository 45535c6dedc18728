/*
 * Shows the supply and the running time of one kind of drink, and lets the player drink it.
 * Refresh sets the count, the button and the floating can whenever the supply changes or a drink
 * ends, while OnPowerUpDrinkUpdate draws the time from the events of PowerUpDrinksStatsHandler.
 * Those events come for all kinds, so both methods first drop the ones meant for another.
 * Subscriptions last only while the panel is enabled.
 */
namespace Grimhold.Gameplay;

/// <summary>One kind on the drinks bar: how many are left and, while one is running, for how long.</summary>
public sealed class PowerUpDrinkSelectItemPanel : Element
{
    [Authored] public PowerUpDrinkType PowerUpDrinkType;
    [Authored] public Label _countText = null!;
    [Authored] public Label _timerText = null!;
    [Authored] public Button _activateButton = null!;
    [Authored] public PowerUpAnimator _animator = null!;
    [Authored] public Effect _activationEffect = null!;
    [Authored] public Image _fillImage = null!;
    [Authored] public Color _runningColor, _timeEndingColor;

    /// <summary>The last seconds, in each of which the time throbs.</summary>
    [Authored] public int timeEndingAmount = 5;

    [Authored] public Vector3 timeEndingScale = new(0.2f);

    [Inject] private readonly SignalBus _signalBus = null!;

    private IDisposable? _endings;
    private Tween? _warning;

    protected override void OnWake() => _activateButton.OnClick.Add(OnActivateClick);

    protected override void OnEnabled()
    {
        _endings = _signalBus.Subscribe<PowerUpDrinkDisableSignal>(signal => Refresh(signal.PowerUpDrink));
        PowerUpDrinksStatsHandler.OnPowerUpDrinkUpdate += OnPowerUpDrinkUpdate;
        PowerUpsHelper.OnPowerUpCountUpdate += Refresh;
        // Catches up with changes that happened while nothing was subscribed.
        Refresh(PowerUpDrinkType);
    }

    protected override void OnDisabled()
    {
        _endings?.Dispose();
        PowerUpDrinksStatsHandler.OnPowerUpDrinkUpdate -= OnPowerUpDrinkUpdate;
        PowerUpsHelper.OnPowerUpCountUpdate -= Refresh;
    }

    private void OnActivateClick()
    {
        PowerUpsHelper.ReduceSupply(PowerUpDrinkType, new(Placement.gameplay_booster, PowerUpDrinkType.ToString()));
        _signalBus.Fire(new PowerUpDrinkEnableSignal(PowerUpDrinkType));
        GameEventController.instance.SendEvent(GameEvent.Booster_Use, 1);

        // The refresh raised by ReduceSupply came before the enable signal, so this one is needed
        // to show the drink as running.
        Refresh(PowerUpDrinkType);
        // Shows the full time at once instead of waiting for the next tick.
        OnPowerUpDrinkUpdate(PowerUpDrinkType, elapsed: 0);
        _activationEffect.Play();
        Sound.Play(SoundKeys.Gulp);
    }

    private void Refresh(PowerUpDrinkType drink)
    {
        if (drink != PowerUpDrinkType) return;

        var (amount, isRunning) = (PowerUpsHelper.GetPowerUpAmount(drink), PowerUpDrinksStatsHandler.IsActive(drink));
        _countText.SetNumber(amount);
        _activateButton.Interactable = amount > 0 && !isRunning;
        if (isRunning)
        {
            _animator.StartAnimation();
            return;
        }

        _animator.ResetToDefault();
        // Clearing the field lets the next drink of this kind create its own warning.
        _warning?.Finish();
        _warning = null;
    }

    private void OnPowerUpDrinkUpdate(PowerUpDrinkType drink, float elapsed)
    {
        if (drink != PowerUpDrinkType) return;

        var duration = PowerUpsHelper.GetPowerUpDuration(drink);
        // With a duration of 30 and 26 elapsed, 4 seconds remain: the bar is 13% full, and with
        // the default limit of 5 it has the ending colour.
        var remaining = duration - elapsed;
        var isEnding = remaining <= timeEndingAmount;
        _fillImage.Fill = duration > 0 ? remaining / duration : 0;
        _fillImage.Color = isEnding ? _timeEndingColor : _runningColor;
        _timerText.SetNumber(Mathf.RoundToInt(remaining));

        if (!isEnding) return;

        // This runs in every frame of the last seconds, so a new tween is made only if there is
        // none; otherwise they would pile up.
        _warning ??= _timerText.Transform.PunchScale(timeEndingScale, 1, vibrato: 1)
            .Loop(timeEndingAmount).InRealTime();
    }
}
