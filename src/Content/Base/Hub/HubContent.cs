namespace Grimhold.Content;

/// <summary>The player's own base with its farms and upgrades, and the worlds of the bases that he invades.</summary>
public sealed class HubContent : IFeatureContent
{
    public const string HubWorld = "World_Base", HubFile = "worlds/other/hub.json";

    public ObjectKind[] ObjectKinds =>
    [
        ObjectKind.Of<TeleportDescription>("teleport"),
        ObjectKind.Of<BuildingDescription>("building"),
        ObjectKind.Of<OwnGridDescription>("baseGrid"),
        ObjectKind.Of<HubRulesDescription>("hubRules"),
    ];

    public void RegisterAssets()
    {
        Assets.Register(HubTable.Read);
        Assets.Register(BuildTargetPictures);
        Assets.Register(HubWorld, BuildHub);
        InvadedWorlds.Register();

        ScreenCatalog.Add<FarmNewUpgradePopup>(UiLayers.Popups, FarmScreens.BuildFarm);
        ScreenCatalog.Add<NewUpgradeRandomPopup>(UiLayers.Popups, FarmScreens.BuildLottery);
        ScreenCatalog.Add<BaseUpgradeScreen>(UiLayers.Popups, BaseUpgradeScreens.Build);
        ScreenCatalog.Add<BaseUnitUpgradeInfoScreen>(UiLayers.Popups, BaseUpgradeScreens.BuildUnitInfo);
        ScreenCatalog.Add<BaseWeaponSelectPanel>(UiLayers.Hud, BaseHud.BuildWeaponPanel);
    }

    public void Connect(Scene scene)
    {
        var table = Assets.Get<HubTable>();
        scene.Find<NewUpgradeController>()!.FarmConfigs = [.. table.farms.Select(farm => farm.ToConfig())];

        var drops = scene.Find<LootDropController>()!;
        (drops.BaseEnemiesLoots, drops.BaseBossLoots, drops.BaseInvasionLoots) =
            (table.enemyDrop.ToRows(), table.bossDrop.ToRows(), table.defenderDrop.ToRows());

        var worlds = scene.Find<WorldsController>()!;
        worlds.baseWorld = new(HubWorld);
        InvadedWorlds.AddTo(worlds.baseInvasionWorlds);

        scene.Add("Base").Add(new BaseController
        {
            IAP_ID = table.pack,
            IAPChest = Assets.Get<ChestsGlobalConfig>().ShopChests[^1].ChestConfig,
            MinimumIAPLoots = Array.ConvertAll(
                table.farms, farm => new LootPackData { lootType = farm.currency, amount = new(farm.packMinimum) }),
        });
        BaseHud.AddHomeButton(scene);
        BaseHud.AddBrainButton(scene);
    }

    private static SceneObject BuildHub()
    {
        var world = WorldBuilder.Build(WorldPlan.Read(HubFile), HubWorld);

        // Nothing here has to be bought, so the guide of the story's worlds gives way to the hub's own.
        world.Remove(world.Require<WorldObjectives>());
        world.Require<WorldSkybox>().skyboxMaterial = Lighting.Default with { Fog = 0x4A7F86, SkyStrength = 0.66f };

        var packs = world.Require<ShopResourcesWorldData>();
        packs.shopResourcesDatas = [packs.shopResourcesDatas[0], .. Assets.Get<HubTable>().farms.Select(PacksOf)];
        return world;
    }

    /// <summary>An hour, ten hours and thirty hours of a new farm's income.</summary>
    private static ShopResourcesWorldData.ShopResourcesData PacksOf(FarmRow farm) => new()
    {
        lootType = farm.currency,
        amounts = Array.ConvertAll(
            BaseOnboarding.HoursInPacks, hours => new BigInt((long)farm.upgrades[0].values[1] * hours)),
    };

    private static UpgradeResourcesContainer BuildTargetPictures()
    {
        var pictures = BaseDefence.PlayerUpgrades.ToDictionary(stat => stat.ToString(), Icons.Of);
        pictures[BaseDefence.BaseStation] = HubIcons.Station;
        pictures[BaseDefence.BaseMultiplier] = Icons.Chest;
        pictures[BaseDefence.GridSize] = Icons.Of(LootType.Hammer_1);
        pictures[BaseDefence.EnergyCapacity] = Icons.Bolt;

        pictures[GeneralUpgradePropertiesApplier.UnitHealth] = Icons.Heart;
        pictures[GeneralUpgradePropertiesApplier.UnitDamage] = Icons.Blast;
        pictures[GeneralUpgradePropertiesApplier.UnitReloadTimeSec] = Icons.Clock;
        pictures[GeneralUpgradePropertiesApplier.UnitSlowDownEffect] = Icons.Boot;
        pictures[GeneralUpgradePropertiesApplier.UnitFirerateRPM] = Icons.Target;
        pictures[GeneralUpgradePropertiesApplier.UnitClipSize] = Icons.Bullets;
        pictures[BaseEnemySpawner.SpawnerMaxCount] = Icons.Skull;
        pictures[BaseEnemySpawner.SpawnerRespawnDelay] = Icons.Clock;
        return new(pictures);
    }
}
