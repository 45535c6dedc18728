namespace Grimhold.Progression;

/// <summary>Owns the catalogue of weapons: loads their levels, grants them and puts one into the hero's hand.</summary>
public sealed class WeaponsController : SceneService<WeaponsController>
{
    /// <summary>In the order of the type numbers.</summary>
    [Authored] public WeaponData[] weaponDatas = [];

    /// <summary>Raised when the catalogue is loaded.</summary>
    [Authored] public readonly WiredEvent onInit = new();

    [Inject] private readonly SignalBus _signalBus = null!;

    public Weapon? currentWeapon { get; private set; }

    public WeaponType currWeaponType { get; private set; }

    private static CoreWeaponProgressData Progress => DataManager.Instance.Get<CoreWeaponProgressData>();

    private static NewUpgradeController Upgrades => NewUpgradeController.Instance;

    public void Init()
    {
        LoadWeapons();
        Upgrades.OnWorldInit();
        onInit.Invoke();
    }

    public void LoadWeapons()
    {
        foreach (var weapon in weaponDatas)
        {
            var saved = (int)Progress.GetWeaponLevel(weapon.weaponType);
            if (saved > 0) weapon.weaponLevel = saved;
            else if (weapon is { isOpen: true, IsPremium: false }) Save(weapon.weaponType, weapon.weaponLevel);

            if (IsBaseWeapon(weapon)) weapon.weaponLevelDatas = BaseLevelsOf(weapon);
            for (var level = 1; level <= weapon.weaponLevelDatas.Length; level++) LoadLevel(weapon, level);
            if (HeroStats.UsesUpgrades) RaiseBenchFor(weapon);
        }
    }

    public WeaponData? GetWeaponDataByType(WeaponType weaponType) =>
        Array.Find(weaponDatas, weapon => weapon.weaponType == weaponType);

    /// <summary>What the bench hands out at one of its levels.</summary>
    public WeaponData? GetBenchWeapon(int newUpgradeLevel) =>
        Array.Find(weaponDatas, weapon => !weapon.IsPremium && weapon.LevelAt(newUpgradeLevel) > 0);

    public WeaponLevelData? GetWeaponDataFromUpgradeLevel(int newUpgradeLevel) =>
        GetBenchWeapon(newUpgradeLevel) is { } weapon ? weapon.DataOf(weapon.LevelAt(newUpgradeLevel)) : null;

    public WeaponReadDPS GetCurrentWeaponDPS() =>
        currentWeapon is null ? default : WeaponReadDPS.Of(currentWeapon.weaponLevelData);

    public void SetCurrentWeapon(WeaponType weaponType)
    {
        if (GameModeController.isInMissionDM)
        {
            if (GetWeaponDataByType(WeaponType.Minigun) is { } minigun) Hold(minigun, level: 1);
        }
        else if (GetWeaponDataByType(weaponType) is { } weapon)
        {
            Equip(weapon);
        }

        WeaponsSelectorMenuController.instance?.OnWeaponsChanged();
    }

    public void UpdateWeaponData(WeaponType weaponType, int level) =>
        GetWeaponDataByType(weaponType)?.weaponLevel = level;

    public void RefreshWeaponData(WeaponType weaponType) =>
        UpdateWeaponData(weaponType, (int)Progress.GetWeaponLevel(weaponType));

    public void SetWeaponDataLevel(WeaponType weaponType, int level)
    {
        UpdateWeaponData(weaponType, level);
        Save(weaponType, level);
        GameEventController.instance.SendEvent(level == 1 ? GameEvent.Weapon_Unlock : GameEvent.Weapon_Upgrade, 1);
        DataManager.Instance.SaveNextFrame();
    }

    /// <summary>Grants a weapon from an offer or a reward.</summary>
    public void OnWeaponPurchased(WeaponType weaponType, int level)
    {
        if (Progress.GetWeaponLevel(weaponType) >= level)
        {
            Log.Error($"Weapon {weaponType} w level:{level} is already purchased!");
            return;
        }

        Upgrades.OnGunPurchased();
        if (!HeroStats.UsesUpgrades)
        {
            // Here the player chooses among his weapons, and a weaker one does not replace his choice.
            OnWeaponUpgraded(weaponType, level);
            return;
        }

        SetWeaponDataLevel(weaponType, level);
        if (GetWeaponDataByType(weaponType) is not { } weapon) return;

        var damage = HeroStats.Upgrade(NewUpgradeEnum.Damage);
        RaiseBenchFor(weapon);
        if (weapon.IsPremium)
        {
            // The hero deals no less than before. It is noted here, as at home he does not take the weapon up yet.
            Progress.HeldStrength *= damage / HeroStats.Upgrade(NewUpgradeEnum.Damage);
            Progress.SetGranted(weaponType, Upgrades.BenchUpgrades.MainLevel);
        }

        WeaponSelector.instance.Init();

        // At home only the base's own weapons count.
        if (weapon.IsPremium && !GameModeController.isInBaseMode) WeaponSelector.instance.SelectWeapon(weaponType);
    }

    public void OnWeaponUpgraded(WeaponType weaponType, int level)
    {
        SetWeaponDataLevel(weaponType, level);
        WeaponSelector.instance.OnWeaponChanged(weaponType, level, forceChange: false);
        WeaponsSelectorMenuController.instance?.OnWeaponsChanged();
    }

    private static void Save(WeaponType weaponType, int level) =>
        Progress.SetWeaponLevel(weaponType, (uint)Math.Max(level, 0));

    private static void RaiseBenchFor(WeaponData weapon) =>
        Upgrades.ForceUpgradeGroupLevel(Upgrades.BenchUpgrades, weapon.BenchLevelFor(weapon.weaponLevel));

    private static bool IsBaseWeapon(WeaponData weapon) =>
        GameModeController.isInBaseMode && BaseDefence.WeaponUpgrades.Contains(weapon.weaponType);

    /// <summary>In the base a weapon has as many levels as the base sells, all modelled on its first level.</summary>
    private static WeaponLevelData[] BaseLevelsOf(WeaponData weapon)
    {
        var count = Math.Max(BaseDefence.Tables.GetMaxLevel(weapon.weaponType.ToString()), 1);
        return [.. Enumerable.Range(0, count).Select(_ => weapon.DataOf(1).Clone())];
    }

    private static void LoadLevel(WeaponData weapon, int level)
    {
        var data = weapon.DataOf(level);
        if (IsBaseWeapon(weapon)) TakeBaseValues(data, weapon.weaponType.ToString(), level);

        data.CurrentDamage = data.damage.Value;
        if (data.shootDelay >= WeaponLevelData.ShortestDelay) return;

        Log.Error($"[{weapon.weaponType} level {level}] Shoot delay can't be 0 or lower! Using 1 instead.");
        data.shootDelay = 1;
    }

    private static void TakeBaseValues(WeaponLevelData data, string weapon, int level)
    {
        var tables = ConfigManager.Instance.Get<BaseDefenceConfig>().GetDeserialized();
        var damage = tables.GetUpgradeValue(weapon, "GunDamage", level, data.damage.Value.CastToFloatMaxed());
        data.damage = new BigInt(new BigInteger(MathF.Round(damage)));
        data.shootDelay = tables.GetUpgradeValue(weapon, "GunDelay", level, data.shootDelay);
        data.shotsCount = Mathf.RoundToInt(tables.GetUpgradeValue(weapon, "GunShootCount", level, data.shotsCount));
    }

    private static WeaponLevelData ApplyUpgrades(WeaponData weapon, int level)
    {
        var data = weapon.DataOf(level);
        data.ApplyUpgrades(
            weapon.weaponType, HeroStats.Upgrade(NewUpgradeEnum.Damage), HeroStats.Upgrade(NewUpgradeEnum.Spread));
        return data;
    }

    private void Equip(WeaponData weapon)
    {
        var followsSelector = GameModeController.isInBaseMode || HeroStats.UsesUpgrades;
        var level = weapon.Limit(followsSelector ? WeaponSelector.instance.weaponLevel : weapon.weaponLevel);
        Hold(weapon, level);

        // The story's damage would make the base's own weapon levels worthless.
        if (HeroStats.UsesUpgrades && !GameModeController.isInBaseMode)
        {
            var data = ApplyUpgrades(weapon, level);
            if (weapon.IsPremium) data.Match(StrengthReplacedBy(weapon.weaponType));
            Progress.HeldStrength = data.Strength;
        }

        if (GameModeController.isInBaseMode) _signalBus.Fire(new BaseSignals.BaseWeaponChangedSignal());
        ZKAnalytics.SendWeaponEquipped(weapon.weaponType.ToString(), weapon.weaponLevel);
    }

    /// <summary>
    /// Until the player buys the bench's next weapon, a premium one takes the place of its present one, and a granted one
    /// that of what he held before. It deals no more than those, or the next would be a step back.
    /// </summary>
    private double StrengthReplacedBy(WeaponType premium)
    {
        var level = Upgrades.BenchUpgrades.MainLevel;
        var strength = GetBenchWeapon(level) is { } weapon ? ApplyUpgrades(weapon, weapon.LevelAt(level)).Strength : 0;
        if (!Progress.WasGrantedAt(premium, level)) return strength;
        if (Progress.HeldStrength > 0) return Math.Max(strength, Progress.HeldStrength);

        // An older save does not say it. There, a granted weapon was as strong as the strongest of them.
        foreach (var granted in weaponDatas.Where(each => Progress.WasGrantedAt(each.weaponType, level)))
            strength = Math.Max(strength, ApplyUpgrades(granted, granted.weaponLevel).Strength);
        return strength;
    }

    private void Hold(WeaponData weapon, int level)
    {
        currentWeapon?.SetActive(false);
        currWeaponType = weapon.weaponType;
        var model = IsBaseWeapon(weapon) ? 1 : level;
        currentWeapon = PlayerInGameWeaponsContainer.Instance.GetWeaponForLevel(weapon.weaponType, model);
        currentWeapon?.SetWeaponData(weapon.DataOf(level));
    }
}
