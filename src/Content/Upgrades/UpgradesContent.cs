namespace Grimhold.Content;

/// <summary>The hero's stats, and the screens on which he buys better ones.</summary>
public sealed class UpgradesContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(UpgradeTable.Read);
        ScreenCatalog.Add<WeaponNewUpgradePopup>(UiLayers.Popups, WeaponBenchScreen.Build);
        ScreenCatalog.Add<HeroNewUpgradePopup>(UiLayers.Popups, HeroBenchScreen.Build);
    }

    public void AddToCoreScene(Scene scene)
    {
        var table = Assets.Get<UpgradeTable>();
        var upgrades = scene.Add("Upgrades");
        upgrades.Add(new NewUpgradeController
        {
            BenchUpgrades = table.ToGroup(),
            DefaultValues = [.. table.defaults.Select(stat => new BaseUpgrade(stat.Key, stat.Value))],
        });
        upgrades.Add(new UpgradeUIController());
    }
}
