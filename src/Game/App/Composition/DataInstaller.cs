/*
 * Builds the set of save containers and binds the DataManager that owns them. CreateContainers
 * returns new objects at each call, and the code depends on that: Install gives one set to the
 * manager, while SaveWarmUp fills another with sample values on a different thread. A shared
 * instance would let those samples into the player's data. SaveWarmUp also picks some containers
 * by type with Single, so a type such as ProgressData must stand in the list exactly once, or the
 * warm-up throws.
 */
using Game.Meta.Shards;
using Gameplay.BaseAttackDefenceFeature.OpponentGravestones;
using Gameplay.Core.Chests;
using Gameplay.Core.Data;
using Gameplay.Core.Data.MissionsAndAchievements;
using Gameplay.Core.Data.Skins;
using Gameplay.Core.Hats.Data;
using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;
using Gameplay.LimitedLivesSystem.Data.Save;
using Gameplay.PowerUpDrinks.Data.Save;
using Gameplay.ReviveLoot.Data.Save;
using Legacy.Settings;
using Meta.BattlePass;
using Meta.DaisyChain.Data;
using Meta.InfiniteOffer.Data.Save;
using Meta.Leagues.Data;
using Meta.LuckyWheel;
using Meta.MissionsRewardUIUpdate.Data;
using Meta.NakamaUserGifting;
using Meta.PiggyRace;
using Meta.SkinsOffer;
using Meta.SkipIts.Data;

namespace DI;

/// <summary>Binds the data manager. Its containers are not bound: features get them from the manager alone.</summary>
public static class DataInstaller
{
    /// <summary>Everything that is saved, in the order of loading. A class name is also the name of its file.</summary>
    public static DataContainer[] CreateContainers() =>
    [
        new ProgressData(),
        new MetaData(),
        new CurrencyData(),
        new PurchaseData(),
        new ShardsData(),
        new PlayerBaseDataContainer(),
        new BaseAttackDefenceCacheData(),
        new BaseTutorialData(),
        new LootDataContainer(),
        new GraveStoneSaveDataContainer(),
        new CoreWeaponProgressData(),
        new OffersDataContainer(),
        new ReviveLootData(),
        new LimitedLivesSystemDataContainer(),
        new CoreHatProgressData(),
        new SkinProgressData(),
        new ShopUpgradeProgressData(),
        new PowerUpDrinksData(),
        new PlayerHealthDataContainer(),
        new PiggyRaceDataContainer(),
        new SkipItsIntroductionDataContainer(),
        new InfiniteOfferEventDataContainer(),
        new HelpersDataContainer(),
        new RoomProgressDataContainer(),
        new LeagueDataContainer(),
        new LeagueStateDataContainer(),
        new RogueliteData(),
        new NakamaGiftDataContainer(),
        new BattlePassSaveContainer(),
        new AdDataContainer(),
        new SettingsDataContainer(),
        new CoreGameplayDataContainer(),
        new DaisyChainDataContainer(),
        new CoreGameChestDataContainer(),
        new GenericDataContainer(),
        new LocalGenericDataContainer(),
        new MissionDataContainer(),
        new MissionsAchievementsDataContainer(),
        new LuckyWheelDataContainer(),
        new MissionsRewardUIUpdateData(),
        new PreferencesData(),
    ];

    /// <summary>
    /// The factory runs when the manager is created, not when it is bound. The containers are
    /// therefore built only then, and the cloud save manager and the signal bus are looked up only
    /// then, so a step after Data may still bind them. They must be bound by the time the manager
    /// is first created.
    /// </summary>
    public static void Install(Container container) => container.BindService<DataManager>().FromFactory(services =>
        new DataManager(CreateContainers(), services.Resolve<CloudSaveManager>(), services.Resolve<SignalBus>()));
}
