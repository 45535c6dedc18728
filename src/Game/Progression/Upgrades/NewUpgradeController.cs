using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Progression;

/// <summary>Turns the levels of all upgrades into the value of each stat.</summary>
[HookOrder(-10)]
public sealed partial class NewUpgradeController : SceneComponent
{
    public const string IAP_Gun_Purchased = "ZT_IAP_GUN_PURCHASED";

    private const double DamagePerPremiumWeapon = 0.1;

    [Authored] public NewUpgradeGroupConfig BenchUpgrades = new(nameof(BenchUpgrades));
    [Authored] public NewUpgradeGroupConfig HatsUpgrades = new(nameof(HatsUpgrades));
    [Authored] public NewUpgradeGroupConfig HelpersUpgrades = new(nameof(HelpersUpgrades));
    [Authored] public List<FarmGroupConfig> FarmConfigs = [];

    /// <summary>What the stats begin with.</summary>
    [Authored] public List<BaseUpgrade> DefaultValues = [];

    private readonly Dictionary<NewUpgradeEnum, double> _processedAdded = [];
    private readonly Dictionary<NewUpgradeEnum, double> _processedMultiply = [];

    private static NewUpgradeController? _instance;

    static NewUpgradeController() => Statics.OnReset(() => OnUpgradeChanged = null);

    public static event Action<NewUpgradeEnum>? OnUpgradeChanged;

    /// <summary>How the values of an upgrade count for its stat.</summary>
    public enum UpgradeType
    {
        /// <summary>They are summed.</summary>
        Added = 0,

        /// <summary>They are percentages on top of that sum.</summary>
        Multiply = 1,
    }

    /// <summary>The controller of the scene, also before it has woken. Null outside the core scene.</summary>
    public static NewUpgradeController Instance
    {
        get
        {
            if (_instance is null) Scenes.Find<NewUpgradeController>()?.Init();
            return _instance!;
        }
    }

    /// <summary>What the premium weapons that were ever bought add to the damage: 0.1 for ten per cent.</summary>
    public static double PremiumWeaponShare => Prefs.GetInt(IAP_Gun_Purchased) * DamagePerPremiumWeapon;

    public IEnumerable<NewUpgradeGroupConfig> Groups =>
    [
        BenchUpgrades, HatsUpgrades, HelpersUpgrades,
        .. FarmConfigs.SelectMany(farm => new[] { farm.FarmConfig, farm.UpgradeConfig }),
    ];

    /// <summary>The value of a stat; 1 for one that nothing touches.</summary>
    public double GetCurrentUpgrade(NewUpgradeEnum stat) =>
        BaseAttackController.IsInvasionState && IsTrainedAtBase(stat)
            ? InvaderValue(stat.ToString())
            : GetSum(stat) * GetFactor(stat);

    public double GetSum(NewUpgradeEnum stat) => _processedAdded.GetValueOrDefault(stat, 1);

    public double GetFactor(NewUpgradeEnum stat) => _processedMultiply.GetValueOrDefault(stat, 1);

    /// <summary>Such a stat is shown in per cent.</summary>
    public bool IsMultiplyOnly(NewUpgradeEnum stat) => !_processedAdded.ContainsKey(stat);

    /// <summary>What an upgrade's stat would be with its next level.</summary>
    public double GetValueAfter(NewUpgradeConfig config)
    {
        Process(raised: config);
        var value = GetCurrentUpgrade(config.UpgradeEnum);
        ProcessUpgrades();
        return value;
    }

    public void ProcessUpgrades() => Process(raised: null);

    /// <summary>Announces a new level. All stats are recomputed, so they equal what the next load will give.</summary>
    public void TriggerOnUpgradeChanged(NewUpgradeConfig config)
    {
        Announce(config.UpgradeEnum);
        UIIndicatorsController.instance?.AskForRefresh(instant: true);
    }

    public void OnShopUpgrade(ShopUpgradeType type) => Announce(StatOf(type));

    /// <summary>Raises a group to at least a main level, with all that the level before it asks for.</summary>
    public void ForceUpgradeGroupLevel(NewUpgradeGroupConfig group, int minLevel)
    {
        if (group.MainConfig is not { } main || main.CurrentLevel >= minLevel) return;

        main.CurrentLevel = minLevel;
        foreach (var sub in group.SubsAt(Math.Min(group.LevelConfigs.Count - 1, minLevel) - 1))
        {
            if (!sub.IsMaxed) sub.Config.CurrentLevel = sub.MaxLevel;
        }

        ProcessUpgrades();

        // Nothing was bought, so nothing is announced; but the hero caches his health and his range.
        if (PlayerHealth.instance is not { HasStarted: true } health) return;

        health.OnBonusChanged();
        PlayerShooter.instance.UpdateRadius();
    }

    /// <summary>The stats follow when the scene starts again.</summary>
    public void ResetPrestige()
    {
        BenchUpgrades.Reset();
        HatsUpgrades.Reset();
    }

    /// <summary>Makes this the instance and computes the stats, unless that is done.</summary>
    public void Init()
    {
        if (_instance == this) return;

        _instance = this;
        ProcessUpgrades();
    }

    protected override void OnWake() => Init();

    protected override void OnGone()
    {
        if (_instance == this) _instance = null;
    }

    private static bool IsTrainedAtBase(NewUpgradeEnum stat) => stat
        is NewUpgradeEnum.Health or NewUpgradeEnum.Regen or NewUpgradeEnum.Resources or NewUpgradeEnum.Speed
        or NewUpgradeEnum.Armor;

    private static float InvaderValue(string stat) => ConfigManager.Instance.Get<BaseDefenceConfig>().GetDeserialized()
        .GetUpgradeValue(stat, "Player" + stat, DataManager.Instance.Get<PlayerBaseDataContainer>().GetLevel(stat), 0);

    internal static NewUpgradeEnum StatOf(ShopUpgradeType type) => type switch
    {
        ShopUpgradeType.Damage => NewUpgradeEnum.Damage,
        ShopUpgradeType.Health => NewUpgradeEnum.Health,
        _ => NewUpgradeEnum.Resources,
    };

    /// <param name="raised">Counts one level higher than it is.</param>
    private void Process(NewUpgradeConfig? raised)
    {
        _processedAdded.Clear();
        _processedMultiply.Clear();
        foreach (var (stat, value) in DefaultValues) _processedAdded[stat] = value;

        foreach (var config in Groups.SelectMany(group => group.Configs).Distinct())
        {
            var stat = config.UpgradeEnum;
            var value = config.GetValueForLevel(config.CurrentLevel + (config == raised ? 1 : 0));
            if (config.UpgradeType == UpgradeType.Multiply) RaiseFactor(stat, (float)value / 100);
            else _processedAdded[stat] = _processedAdded.GetValueOrDefault(stat) + value;
        }

        RaiseFactor(NewUpgradeEnum.Damage, PremiumWeaponShare);
        foreach (var type in Enum.GetValues<ShopUpgradeType>())
            RaiseFactor(StatOf(type), ShopUpgradesController.instance.GetUpgradeByType(type).currBonusValue - 1);
    }

    private void RaiseFactor(NewUpgradeEnum stat, double share) =>
        _processedMultiply[stat] = _processedMultiply.GetValueOrDefault(stat, 1) + share;

    private void Announce(NewUpgradeEnum stat)
    {
        ProcessUpgrades();
        Log.GuardEach(OnUpgradeChanged, stat);
    }
}

/// <summary>What a stat begins with.</summary>
public readonly record struct BaseUpgrade(NewUpgradeEnum UpgradeEnum, double Value);
