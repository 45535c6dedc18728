namespace Grimhold.Progression;

/// <summary>
/// A station in a world. Its screen opens when the hero stays in front of it, and closes when he leaves.
/// </summary>
public sealed class UpgradeUIInstance : SceneComponent
{
    [Authored] public UpgradeUIType upgradeUIType;

    /// <summary>Seconds that the hero must stay, so that passing by opens nothing.</summary>
    [Authored] public float enableDelay;

    [Authored] public readonly WiredEvent onUIClose = new();

    [Inject] private readonly SignalBus _signalBus = null!;

    private Delay _opening;

    static UpgradeUIInstance() => Statics.OnNewRun(() => OnHatsOpened = null);

    /// <summary>Raised when a hat station that belongs to a run with perks has opened its screen.</summary>
    public static event Action? OnHatsOpened;

    /// <param name="value">True when the hero arrives, false when he leaves.</param>
    public void SetActiveUI(bool value)
    {
        _opening.Cancel();
        Shelter(value);
        if (value)
        {
            _signalBus.Fire(new GameplaySignals.UpgradesUIOpenedSignal());
            OpenSoon();
        }
        else
        {
            AnnounceClosed();
            Ask(false);
        }
    }

    /// <summary>Brings back what the heads-up display hides at a station.</summary>
    public void AnnounceClosed()
    {
        if (!IsGone) _signalBus.Fire(new GameplaySignals.UpgradesUIClosedSignal());
    }

    /// <summary>Makes the hero invulnerable while a screen hides the world.</summary>
    public void Shelter(bool value) => PlayerHealth.instance?.ToggleReviveLoot(value, this);

    private void OpenSoon() => _opening = After(enableDelay, this, static self => self.Open());

    private void Open()
    {
        // Perks may have been offered in the meantime.
        if (ScreenOwner.IsScreenTaken)
        {
            OpenSoon();
            return;
        }

        Ask(true);
        if (upgradeUIType == UpgradeUIType.Hats && FindAbove<RogueliteHatStationArrow>() is not null)
            OnHatsOpened?.Invoke();
    }

    private void Ask(bool value) => UpgradeUIController.instance.SetActiveUI(upgradeUIType, value, this);
}
