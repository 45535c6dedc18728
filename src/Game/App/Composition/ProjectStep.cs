namespace DI;

/// <summary>
/// The places in the project container, in the order of binding. That is also the order in which services are
/// created and started, and in which the dependants of one source are called.
/// </summary>
public enum ProjectStep
{
    MultiTouch = 1,

    /// <summary>Needs no installer: the engine's containers and signals have one fixed set of rules.</summary>
    ContainerSettings,

    ContextRegistry,
    SignalBus,
    ProjectSignals,
    SceneReferences,
    Initializables,
    Config,
    Sdk,
    Ads,
    Purchases,
    Data,
    Loca,
    SceneManager,
    UIManager,
    Notifications,
    Rewards,
    RandomRewards,
    DebugPanel,
    LootboxNotifications,
    MissionNotifications,
    FeatureInstanceUpdates,
    SplashScreenEvents,
    Loot,
    PlayerGrave,
    AdsAfterAnyPurchase,
    PowerUpDrinks,
    SkinsOffer,
    LimitedLives,
    PiggyRace,
    Avatar,
    Roguelite,
    TimedElements,
    Gifting,
    NewRoomEnemyConfig,
    LuckyWheel,
    Clock,
    UIFrame,
    ActionQueue,
    SharedAssets,
    Economy,
    RevenueEventContext,

    /// <summary>Installers without a place of their own, such as those of the cloud, leagues and the base.</summary>
    Further,
}
