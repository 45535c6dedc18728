/*
 * Ties the helpers into the game in two steps. RegisterAssets makes the table and the station's
 * screen known, and Connect then takes the table from Assets to create the helpers, their
 * controllers and the recruit menu in the scene. Connect therefore needs the registration first,
 * and a scene that already holds a NewUpgradeController.
 */
namespace Grimhold.Content;

/// <summary>The four helper characters with their bars, the menu of a recruit, and the station's screen.</summary>
public sealed class HelpersContent : IFeatureContent
{
    public ObjectKind[] ObjectKinds =>
    [
        ObjectKind.Of<RecruitSpotDescription>("recruit"),
        ObjectKind.Of<HelperStationDescription>("helperStation"),
        ObjectKind.Of<GuideDescription>("guide"),
    ];

    public void RegisterAssets()
    {
        Assets.Register(HelperTable.Read);
        ScreenCatalog.Add<HelpersNewUpgradePopup>(UiLayers.Popups, screen => screen.AsBench(
            "helpers_station", headHeight: 0, Assets.Get<HelperTable>().upgrades.Length));
    }

    public void Connect(Scene scene)
    {
        var table = Assets.Get<HelperTable>();
        scene.Find<NewUpgradeController>()!.HelpersUpgrades = table.ToGroup();

        var root = scene.Add("Helpers");
        var bars = HelperBars.AddRow(scene);
        // The initializer runs before the controller is added, so the characters and their bars
        // exist by the time it joins the root. There is one HelperData for each HelperType, in the
        // order of the enum.
        root.Add(new HelpersController
        {
            freeTimePerc = table.freeShare,
            helperDatas = [.. Enum.GetValues<HelperType>().Select(type => AddHelper(root, bars, type, table.single))],
        });
        root.Add(new HelpersUpgradeController
        {
            allHelpUpgrades = root.Add(
                new HelperUpgrade { startPrice = table.single.price, priceMul = table.single.priceFactor }),
        });
        RecruitMenu.AddTo(scene, root.Add(new HelpersCollectUI { gemsCollectPrice = table.gemPrice }));
    }

    private static HelperData AddHelper(SceneObject root, Row bars, HelperType type, SingleUpgradeRow single)
    {
        var helper = HelperPieces.Character(type, HelperBars.Add(bars, type));
        root.Adopt(helper.Object);
        // Both durations start from the same number of seconds. A type that the table's bonuses
        // leave out gets the factor 1, which changes nothing in a product.
        return new HelperData
        {
            helperType = type,
            helper = helper,
            startDuration = single.seconds,
            plusDurationPerUpgrade = single.secondsPerLevel,
            duration = single.seconds,
            bonusMul = single.bonuses.GetValueOrDefault(type, 1),
            localizedDescriptionKey = $"helper_{type}",
            icoSprite = HelperIcons.Of(type),
        };
    }
}
