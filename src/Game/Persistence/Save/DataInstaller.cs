using Gameplay.Core.Chests;
using Gameplay.Core.Data;
using Gameplay.Core.Data.Skins;
using Gameplay.Core.Hats.Data;
using Gameplay.GridSystemAdapter.Save.Data.Base;
using Legacy.Settings;

namespace Grimhold.Persistence;

/// <summary>Binds the data manager. Its containers are not bound: features get them from the manager alone.</summary>
public static class DataInstaller
{
    /// <summary>Everything that is saved, in the order of loading. A class name is also the name of its file.</summary>
    public static DataContainer[] CreateContainers() =>
    [
        new ProgressData(),
        new MetaData(),
        new CurrencyData(),
        new BaseTutorialData(),
        new LootDataContainer(),
        new CoreWeaponProgressData(),
        new CoreHatProgressData(),
        new SkinProgressData(),
        new ShopUpgradeProgressData(),
        new PlayerHealthDataContainer(),
        new HelpersDataContainer(),
        new RoomProgressDataContainer(),
        new RogueliteData(),
        new AdDataContainer(),
        new SettingsDataContainer(),
        new CoreGameplayDataContainer(),
        new CoreGameChestDataContainer(),
        new GenericDataContainer(),
        new LocalGenericDataContainer(),
        new MissionDataContainer(),
    ];

    public static void Install(Container container) => container.BindService<DataManager>().FromFactory(services =>
        new DataManager(CreateContainers(), services.Resolve<CloudSaveManager>(), services.Resolve<SignalBus>()));
}
