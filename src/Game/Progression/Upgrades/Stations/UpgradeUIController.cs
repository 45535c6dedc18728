namespace Grimhold.Progression;

/// <summary>Opens the screens of the stations, one at a time.</summary>
public sealed class UpgradeUIController : SceneService<UpgradeUIController>
{
    [Authored] public readonly WiredEvent<UpgradeUIType> onUIOpen = new();

    [Inject] private readonly UIManager _uiManager = null!;

    private UpgradeUIInstance? currUIInstance;
    private Type? _screen;

    /// <summary>From an opening until the hero leaves the station, even if he has closed its screen by hand.</summary>
    public bool isActive { get; private set; }

    public void SetActiveUI(UpgradeUIType upgradeUIType, bool value, UpgradeUIInstance? instance = null)
    {
        if (value == isActive) return;

        isActive = value;
        if (value) Open(upgradeUIType, instance);
        else Close();
    }

    private static Type? ScreenOf(UpgradeUIType kind) => kind switch
    {
        _ when !HeroStats.UsesUpgrades => OlderScreenOf(kind),
        UpgradeUIType.Weapons => typeof(IWeaponNewUpgradePopup),
        UpgradeUIType.Hats => typeof(IHatsNewUpgradePopup),
        UpgradeUIType.Helpers => typeof(IHelpersNewUpgradePopup),
        _ => null,
    };

    private static Type? OlderScreenOf(UpgradeUIType kind) => kind switch
    {
        UpgradeUIType.Weapons => typeof(IWeaponUpgradePanel),
        UpgradeUIType.Hats => typeof(IHatsUpgradePanel),
        UpgradeUIType.Helpers => typeof(IHelperUpgradePanel),
        _ => null,
    };

    private void Open(UpgradeUIType kind, UpgradeUIInstance? station)
    {
        WeaponsSelectorMenuController.instance?.Close();
        (currUIInstance, _screen) = (station, ScreenOf(kind));

        // The hero is invulnerable only while the screen hides the world, so the pad is no safe place to farm.
        var properties = new ScreenPropertiesBase { OnClosed = OnUpgradeScreenClosed };
        var isShown = _screen is not null && _uiManager.TryOpen(_screen, properties, out _);
        station?.Shelter(isShown);
        onUIOpen.Invoke(kind);
        HelpersUpgradeController.instance.UpdateButtonsOnUIOpen(kind);

        void OnUpgradeScreenClosed()
        {
            station?.Shelter(false);
            station?.AnnounceClosed();

            // The screen outlives the scene and keeps this callback, which must not keep the world in memory.
            station = null;
        }
    }

    private void Close()
    {
        if (_screen is not null) _uiManager.TryClose(_screen);
        currUIInstance.IfAlive()?.onUIClose.Invoke();
    }
}
