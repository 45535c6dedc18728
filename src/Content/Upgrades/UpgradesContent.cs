/*
 * Registers the upgrade and price tables, the stat icons and the upgrade screens, then adds the
 * upgrade controllers to the core scene and a stats button to the heads-up display. RegisterAssets
 * has to run before AddToCoreScene, which asks for the UpgradeTable registered there.
 */
namespace Grimhold.Content;

/// <summary>The hero's stats, and the screens on which he buys better ones.</summary>
public sealed class UpgradesContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(UpgradeTable.Read);
        ScreenCatalog.Add<WeaponNewUpgradePopup>(UiLayers.Popups, WeaponBenchScreen.Build);

        ScreenCatalog.Add<NewUpgradeStatsPopup>(UiLayers.Popups, StatsScreen.Build);
        // Each member of the enum gets its own key, so a new stat is registered without an edit
        // here, but Icons.Of must know it.
        foreach (var stat in Enum.GetValues<NewUpgradeEnum>())
            Assets.Register(UpgradeStatsElement.IconKey(stat), () => Icons.Of(stat));

        Assets.Register(WeaponPriceRow.ReadAll);
        ScreenCatalog.Add<CanvasWeaponsUpgrades>(UiLayers.Popups, ClassicStationScreens.BuildWeapons);
        ScreenCatalog.Add<CanvasHatsUpgrades>(UiLayers.Popups, ClassicStationScreens.BuildHats);
        ScreenCatalog.Add<CanvasHelpersUpgrades>(UiLayers.Popups, ClassicStationScreens.BuildHelpers);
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

    public void Connect(Scene scene)
    {
        var entry = scene.AddHudButton(HudSlot.Stats, Icons.Blast);
        // The script is added to the button's own object and becomes the target of its click.
        entry.Button.OnClick.Wire(entry.Object.Add<StatsButtonScript>(), it => it.OnClicked());
    }
}
