namespace Grimhold.Publisher;

/// <summary>
/// The older remote items, readable from anywhere. They are the same objects that <see cref="ConfigManager"/> hands
/// out, which is where new features ask. Until the SDK has started, they have the defaults of the code.
/// </summary>
public sealed class RemoteConfigLoader : SceneComponent
{
    public static AdsConfig AdsConfig => Item<AdsConfig>();
    public static ShopUpgradesConfig ShopUpgradesConfig => Item<ShopUpgradesConfig>();
    public static ShopPurchaseGemsConfig ShopPurchaseGemsConfig => Item<ShopPurchaseGemsConfig>();
    public static SpecialOfferConfig SpecialOfferConfig => Item<SpecialOfferConfig>();
    public static BannerConfigs BannerConfigs => Item<BannerConfigs>();
    public static MissionsAchivementsConfig MissionsAchivementsConfig => Item<MissionsAchivementsConfig>();
    public static MissionLadderConfig MissionLadderConfig => Item<MissionLadderConfig>();
    public static GearsRemoteConfig GearsRemoteConfig => Item<GearsRemoteConfig>();
    public static BattlePassConfig BattlePassConfig => Item<BattlePassConfig>();
    public static RoomOpenRequirementConfig RoomOpenRequirementConfig => Item<RoomOpenRequirementConfig>();
    public static MissionBossAttackConfig MissionBossAttackConfig => Item<MissionBossAttackConfig>();
    public static RVOnHelpersExtensionConfig RVOnHelpersExtensionConfig => Item<RVOnHelpersExtensionConfig>();
    public static NoAdsVIPSubscriptionConfig NoAdsVIPSubscriptionConfig => Item<NoAdsVIPSubscriptionConfig>();

    public static CustomFSDelayStartingFromLevelConfig customFSDelayStartingFromLevelConfig =>
        Item<CustomFSDelayStartingFromLevelConfig>();

    public static PlayerLevelConfig PlayerLevelConfig => Item<PlayerLevelConfig>();
    public static UpgradeSystemConfig UpgradeSystemConfig => Item<UpgradeSystemConfig>();
    public static DoorOpeningHelperConfig DoorOpeningHelperConfig => Item<DoorOpeningHelperConfig>();
    public static PrestigeGemsConfig PrestigeGemsConfig => Item<PrestigeGemsConfig>();
    public static ShopFreeGemsConfig ShopFreeGemsConfig => Item<ShopFreeGemsConfig>();
    public static LevelsLimitConfig LevelsLimitConfig => Item<LevelsLimitConfig>();
    public static BaseSystemConfig BaseSystemConfig => Item<BaseSystemConfig>();
    public static NoFSConfig NoFSConfig => Item<NoFSConfig>();
    public static MusicSettingsConfig MusicSettingsConfig => Item<MusicSettingsConfig>();
    public static PlaneModeConfig PlaneModeConfig => Item<PlaneModeConfig>();

    /// <summary>True once the SDK has started. The loading screen waits for it.</summary>
    public bool IsInitialized { get; private set; }

    protected override void OnWake() => Object.KeepAcrossScenes();

    protected override void OnEnabled() => ZentarKit.SubscribeOnInitFinishedEvent(OnZentarKitInitFinished);

    protected override void OnDisabled() => ZentarKit.UnSubscribeOnInitFinishedEvent(OnZentarKitInitFinished);

    private void OnZentarKitInitFinished(bool succeeded)
    {
        if (!IsInitialized) ApplyRules();
        IsInitialized = true;
    }

    private static T Item<T>() where T : class, new() =>
        ZentarKit.HasStarted ? ZentarKit.GetItemOrDefault<T>() : new T();

    // The stat upgrades replace the player level, and the battle pass too unless a base with inventory can pay it.
    private static void ApplyRules()
    {
        if (!UpgradeSystemConfig.enabled) return;

        PlayerLevelConfig.enabled = false;
        if (!BaseSystemConfig.IsEnable || !BaseSystemConfig.UseInventory) BattlePassConfig.enabled = false;
    }
}
