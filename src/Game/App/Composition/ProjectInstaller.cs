/*
 * Fills the project container by running a table of steps and install actions. The table holds
 * only delegates, so building it binds nothing; the work happens when InstallBindings sorts the
 * rows by ProjectStep and calls each with the container. Rows may therefore use services of other
 * steps only through bindings that are resolved later, unless the other step has a lower value.
 * InstallTimeProvider is the row that chooses between implementations, from a stored setting.
 */
using Gameplay.NewRoomEnemyConfig.Config;
using HelperSystems.FeatureServerOperations;

namespace DI;

/// <summary>The composition root: binds every service that lives from one reload to the next.</summary>
public static class ProjectInstaller
{
    /// <summary>A feature joins the game with one line here. Lines of one step run in the order of the list.</summary>
    private static readonly (ProjectStep Step, Action<Container> Install)[] Installers =
    [
        (ProjectStep.MultiTouch, _ => Input.MultiTouch = true),
        (ProjectStep.ContextRegistry, c => SceneContextHelper.InitSceneContext(c, SceneContextType.Project)),
        (ProjectStep.SignalBus, c => c.InstallSignalBus()),
        (ProjectStep.ProjectSignals, ProjectSignals.DeclareSignals),
        (ProjectStep.SceneReferences, c => c.Bind<SceneReferenceProvider>().FromAsset()),
        (ProjectStep.Initializables, c => c.BindService<InitializablesManager>().CopyToScenes()),
        (ProjectStep.Config, c => c.BindService<ConfigManager>()),
        (ProjectStep.Sdk, c => c.BindService<ZentarKitInitWrapper>()),
        (ProjectStep.Sdk, c => c.BindService<SdkRunner>()),
        (ProjectStep.Ads, AdsInstaller.Install),
        (ProjectStep.Purchases, c => c.BindService<ZkPurchaseHandler>()),
        (ProjectStep.Data, DataInstaller.Install),
        (ProjectStep.Loca, c => c.BindService<LocaManager>()),
        (ProjectStep.SceneManager, c => c.BindService<GameSceneManager>()),
        (ProjectStep.UIManager, c => c.BindService<UIManager>().CopyToScenes()),
        (ProjectStep.Notifications, c => c.Bind<INotificationHandler>().FromInstance(INotificationHandler.Instance)),
        (ProjectStep.Rewards, RewardsInstaller.Install),
        (ProjectStep.RandomRewards, c => c.BindService<RandomRewardHandler>()),
        (ProjectStep.DebugPanel, c => c.BindService<SrDebugHandler>()),
        (ProjectStep.LootboxNotifications, c => c.BindService<LootboxNotificationHandler>()),
        (ProjectStep.MissionNotifications, c => c.BindService<MissionsRewardUIUpdateNotificationHandler>()),
        (ProjectStep.FeatureInstanceUpdates, c => c.BindService<FeatureInstanceUpdateHandler>()),
        (ProjectStep.SplashScreenEvents, c => c.Bind<SplashScreenEventService>().Eager()),
        (ProjectStep.Loot, LootInstaller.Install),
        (ProjectStep.PlayerGrave, PlayerGraveInstaller.Install),
        (ProjectStep.AdsAfterAnyPurchase, ShouldDisplayAdsAfterAnyPurchaseInstaller.Install),
        (ProjectStep.PowerUpDrinks, PowerUpDrinksInstaller.Install),
        (ProjectStep.SkinsOffer, SkinsOfferInstaller.Install),
        (ProjectStep.LimitedLives, LimitedLifeSystemInstaller.Install),
        (ProjectStep.PiggyRace, PiggyRaceInstaller.Install),
        (ProjectStep.Avatar, AvatarInstaller.Install),
        (ProjectStep.Roguelite, RogueliteInstaller.Install),
        (ProjectStep.TimedElements, c => c.BindService<TimedElementsManager>()),
        (ProjectStep.Gifting, NakamaGiftingInstaller.Install),
        (ProjectStep.NewRoomEnemyConfig, NewRoomEnemyConfigInstaller.Install),
        (ProjectStep.LuckyWheel, LuckyWheelInstaller.Install),
        (ProjectStep.Clock, InstallTimeProvider),
        (ProjectStep.UIFrame, c => c.Bind<UIFrame>().FromFactory(_ => Assets.Get<UISettings>().BuildUIFrame()).Eager()),
        (ProjectStep.ActionQueue, c => c.BindService<ActionQueue>()),
        (ProjectStep.SharedAssets, c => c.Bind<RewardableContainer>().FromAsset()),
        (ProjectStep.SharedAssets, c => c.Bind<ShardRewardCardContainer>().FromAsset()),
        (ProjectStep.SharedAssets, c => c.Bind<FontContainer>().FromAsset()),
        (ProjectStep.Economy, EconomySystemInstaller.Install),
        (ProjectStep.RevenueEventContext, c => c.BindService<RevenueEventContextHandler>()),
        (ProjectStep.Further, CloudSaveInstaller.Install),
        (ProjectStep.Further, c => c.BindService<LoadingWatch>()),
        (ProjectStep.Further, c => c.Bind<TrustedTime>().FromNewObject().Eager()),
        (ProjectStep.Further, IapSystemInstaller.Install),
        (ProjectStep.Further, c => c.BindService<ShopPayouts>()),
        (ProjectStep.Further, GlobalBaseElementsInstaller.Install),
        (ProjectStep.Further, InfiniteOfferInstaller.Install),
        (ProjectStep.Further, LeaguesInstaller.Install),
    ];

    /// <summary>
    /// Expects a container without these bindings, as each call runs the whole table again. An
    /// exception in one row ends the loop and leaves the later steps unbound.
    /// </summary>
    public static void InstallBindings(Container container)
    {
        // The enum value decides the order, not the place in the table. OrderBy is stable, so rows
        // with an equal step keep their order: both Sdk rows have the value 9 and run after Config
        // (8) and before Ads (10), ZentarKitInitWrapper ahead of SdkRunner. A step without a row,
        // such as ContainerSettings, is simply passed over.
        foreach (var (_, install) in Installers.OrderBy(installer => installer.Step)) install(container);
    }

    /// <summary>
    /// Binds exactly one clock, also under its interfaces, so that users of ITimeProvider need not
    /// know which was chosen.
    /// </summary>
    internal static void InstallTimeProvider(Container container)
    {
        // Read once for each container, which is why a new choice waits for the next start or
        // reload. ManualTimeProvider, by contrast, reads its offset at every query.
        var choice = SystemTimeDebugUtil.GetTimeType();
        Log.Info($"[SystemTime Util]: {choice} time will be used");
        // The stored number is cast to the enum without a check, so the last branch takes Trusted
        // and every unknown value: a stored 7 is logged as 7 and gives the trusted clock. That
        // clock can be bound ahead of TrustedTime, which comes with the Further step, because its
        // timestamp falls back to the device's time while no TrustedTime is live.
        if (choice == TimeType.Manual) container.Bind<ManualTimeProvider>().AsSelfAndInterfaces();
        else if (choice == TimeType.Device) container.Bind<DeviceTimeProvider>().AsSelfAndInterfaces();
        else container.Bind<TrustedTimeProvider>().AsSelfAndInterfaces();
    }
}
