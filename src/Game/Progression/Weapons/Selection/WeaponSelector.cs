/*
 * Keeps the chosen weapon type and level, and hands the choice to WeaponsController, which holds
 * the weapon in use. Init loads the choice for the current mode, equips it and then redraws the
 * bar, the arrow and the list. That order matters, because the redraw reads the equipped weapon
 * back from WeaponsController. Later changes come through OnWeaponChanged, which also saves what
 * it equips, or through an upgrade event that runs Init again.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Progression;

/// <summary>Decides which weapon the hero carries, and shows it in a bar where the player has a choice.</summary>
public sealed class WeaponSelector : SceneService<WeaponSelector>
{
    private const int NothingChosen = -1;

    [Authored] public SceneObject? barObj;
    [Authored] public Image? barWeaponImage;
    [Authored] public Label? dpsText;

    /// <summary>Hints at a stronger weapon.</summary>
    [Authored] public SceneObject? arrowObj;

    public WeaponType weaponType { get; private set; }

    /// <summary>Counted from 1, in every mode.</summary>
    public int weaponLevel { get; private set; } = 1;

    private static WeaponsController Weapons => WeaponsController.instance;

    private static CoreWeaponProgressData Progress => DataManager.Instance.Get<CoreWeaponProgressData>();

    private static PlayerBaseDataContainer Home => DataManager.Instance.Get<PlayerBaseDataContainer>();

    /// <summary>
    /// This is 0 with empty hands, so a weapon offered then counts as strong enough.
    /// </summary>
    private static BigInteger HeldDps => Weapons.currentWeapon?.weaponLevelData.GetDPS() ?? 0;

    private static bool HasChoice => !HeroStats.UsesUpgrades && Weapons.weaponDatas.Count(weapon => weapon.isOpen) >= 2;

    public static string DpsText(BigInteger dps) =>
        $"<size=40>{StringFormats.FormatBigInt(dps)}<size=35>{TimeUnits.PerSecond}";

    public void Init()
    {
        LoadLastWeapon();
        SelectWeapon(weaponType);
        CheckActiveBar();
        UpdateWeaponBar();
        UpdateArrow();
        CheckActiveList();
    }

    public void SelectWeapon(WeaponType weaponType) => Weapons.SetCurrentWeapon(weaponType);

    /// <param name="forceChange">Equips it even if it is weaker than the current weapon.</param>
    public void OnWeaponChanged(WeaponType weaponType, int level, bool forceChange)
    {
        if (GameModeController.isInBaseMode)
        {
            // The story's weapons can be bought at home too, but only the base's own levels count there.
            if (!Home.IsUnlocked(weaponType.ToString())) return;

            level = Home.GetWeaponLevel(weaponType);
        }

        (this.weaponType, weaponLevel) = (weaponType, level);
        // Equal damage is enough: with 120 held, 120 is equipped and 119 is not. A type missing
        // from the catalogue gives null, which compares as false, so only forceChange gets it
        // through.
        if (forceChange || Weapons.GetWeaponDataByType(weaponType)?.DataOf(level).GetDPS() >= HeldDps)
        {
            SaveLastWeapon();
            SelectWeapon(weaponType);
            UpdateWeaponBar();
            UpdateArrow();
        }

        CheckActiveBar();
        CheckActiveList();
    }

    /// <summary>Equips the next unlocked weapon of the catalogue.</summary>
    public void SwitchWeapon()
    {
        var catalogue = Weapons.weaponDatas;
        for (var step = 1; step <= catalogue.Length; step++)
        {
            // The type's number serves as its place in the catalogue, so both must keep the same
            // order. From 2 in a catalogue of four it tries 3, 0, 1 and at last 2 itself, which
            // equips the current weapon again if no other is open.
            var weapon = catalogue[((int)weaponType + step) % catalogue.Length];
            if (!weapon.isOpen) continue;

            OnWeaponChanged(weapon.weaponType, weapon.weaponLevel, forceChange: true);
            return;
        }
    }

    public void ResetData() => Progress.ResetSelection();

    public void LoadLastWeapon()
    {
        if (GameModeController.isInBaseMode)
        {
            weaponType = Home.CurrentWeapon;
            weaponLevel = Home.GetWeaponLevel(weaponType);
        }
        else if (HeroStats.UsesUpgrades)
        {
            // The bench's pick is the fallback, so it comes first; PreferGranted overwrites it
            // only if it finds a granted weapon.
            ChooseByBench(NewUpgradeController.Instance.BenchUpgrades.MainLevel);
            PreferGranted(NewUpgradeController.Instance.BenchUpgrades.MainLevel);
        }
        else
        {
            ChooseSaved(Progress.SelectedWeapon);
        }
    }

    /// <summary>
    /// The base and the story store their choices apart, so a change in one leaves the other's
    /// weapon as it was.
    /// </summary>
    public void SaveLastWeapon()
    {
        if (GameModeController.isInBaseMode)
            Home.CurrentWeapon = weaponType;
        else
            Progress.SelectedWeapon = (int)weaponType;
    }

    public void CheckActiveBar() => barObj?.SetActive(
        HasChoice && !RemoteConfigLoader.GearsRemoteConfig.IsEnable && !GameModeController.isInMissionDM);

    public void UpdateWeaponBar()
    {
        barWeaponImage?.Sprite = Weapons.currentWeapon?.weaponLevelData.weaponSprite;
        SetDps();
    }

    public void SetDps() => dpsText?.Text = DpsText(HeldDps);

    /// <summary>
    /// Each other open weapon is rated at its own level, and an equal one doesn't raise the arrow.
    /// </summary>
    public void UpdateArrow() => arrowObj?.SetActive(!HeroStats.UsesUpgrades && Weapons.weaponDatas.Any(weapon =>
        weapon.isOpen && weapon.weaponType != Weapons.currWeaponType
        && weapon.DataOf(weapon.weaponLevel).GetDPS() > HeldDps));

    protected override void OnWake()
    {
        base.OnWake();
        // The event is static and can outlive this object, so OnGone must take the handler off
        // again.
        NewUpgradeController.OnUpgradeChanged += OnUpgradeChanged;
    }

    protected override void OnGone()
    {
        NewUpgradeController.OnUpgradeChanged -= OnUpgradeChanged;
        base.OnGone();
    }

    private static void CheckActiveList() => UI.Legacy.UIManager.weaponSelect?.Object
        .SetActive(HasChoice && !GameModeController.isInMissionMode && !GameModeController.isInBaseMode);

    private void OnUpgradeChanged(NewUpgradeEnum stat)
    {
        if (stat is NewUpgradeEnum.Damage or NewUpgradeEnum.Spread or NewUpgradeEnum.Radius
            or NewUpgradeEnum.Building_Bench) Init();
    }

    /// <summary>The last match wins, so a golden weapon that the hero owns replaces its plain version.</summary>
    private void ChooseByBench(int benchLevel)
    {
        (weaponType, weaponLevel) = (WeaponType.Gun, 1);
        // Weapon levels that belong to no bench level carry 0 and would match a bench level of 0,
        // so the level 1 gun is settled here.
        if (benchLevel < 1) return;

        foreach (var weapon in Weapons.weaponDatas.Where(weapon => weapon.isOpen || !weapon.IsPremium))
        {
            // A premium weapon gets its first level for this bench level, a plain one its last. If
            // the entries carry 3, 3 and 5, bench level 3 gives level 1 for premium and level 2
            // for plain.
            var level = weapon.IsPremium
                ? weapon.LevelAt(benchLevel)
                : Array.FindLastIndex(weapon.weaponLevelDatas, each => each.NewUpgradeLevel == benchLevel) + 1;
            // A result of 0 means that nothing matched, and the earlier pick stays.
            if (level > 0) (weaponType, weaponLevel) = (weapon.weaponType, level);
        }
    }

    /// <summary>
    /// A premium weapon takes the place of the bench's own at the level at which it was granted, so it stays equipped
    /// until the player buys the next one. Of several, the latest wins.
    /// </summary>
    private void PreferGranted(int benchLevel)
    {
        // True ranks above false, so the saved choice wins among the granted weapons. If it isn't
        // one of them, the first in the catalogue is taken; if there are none, the result is null.
        var granted = Weapons.weaponDatas
            .Where(weapon => weapon.isOpen && Progress.WasGrantedAt(weapon.weaponType, benchLevel))
            .MaxBy(weapon => (int)weapon.weaponType == Progress.SelectedWeapon);
        if (granted is not null) (weaponType, weaponLevel) = (granted.weaponType, granted.weaponLevel);
    }

    private void ChooseSaved(int saved)
    {
        if (Enum.IsDefined((WeaponType)saved))
        {
            weaponType = (WeaponType)saved;
        }
        else
        {
            // An undefined number leaves weaponType as it was and clears the saved choice. Only
            // NothingChosen does so without an error, as it is the normal state before a first
            // choice.
            if (saved != NothingChosen) Log.Error($"Couldn't parse {saved} to WeaponType!");
            ResetData();
        }

        weaponLevel = Weapons.GetWeaponDataByType(weaponType)?.weaponLevel ?? 1;
    }
}
