/*
 * Registers the hat table, the models and the station screen, then hands them to the scenes: the
 * skin data to HatsController, the upgrade group to NewUpgradeController and the model provider to
 * the hero's head. A hat's id is its row's index in the table, and skin data, asset names and
 * rewards all count on it, so reordering the rows renumbers the hats.
 */
namespace Grimhold.Content;

/// <summary>The hats: their catalogue, their place on the hero, and the station that sells them.</summary>
public sealed class HatsContent : IFeatureContent
{
    public ObjectKind[] ObjectKinds => [ObjectKind.Of<HatStationDescription>("hatStation")];

    private static HatRow[] Rows => Assets.Get<HatTable>().hats;

    public void RegisterAssets()
    {
        Assets.Register(HatTable.Read);
        // BuildProvider reads the rows through Assets, so the table has to be registered by the
        // time it runs.
        Assets.Register(BuildProvider);
        ScreenCatalog.Add<HatsNewUpgradePopup>(UiLayers.Popups, HatStationScreen.Build);
    }

    public void AddToCoreScene(Scene scene) =>
        scene.Add("Hats").Add(new HatsController { skinDatas = [.. Rows.Select((row, id) => row.ToData(id))] });

    public void Connect(Scene scene)
    {
        scene.Find<NewUpgradeController>()!.HatsUpgrades = Assets.Get<HatTable>().ToGroup();
        // The search includes inactive objects, so the hero is found even while switched off. The
        // controller goes on the head found by name under rotateTransform.
        scene.Find<PlayerController>(includeInactive: true)!.rotateTransform.Object.FindChild(Bodies.Head)!
            .Add(new PlayerHatsController { hatsProvider = Assets.Get<PlayerInGameHatsProvider>() });
    }

    /// <summary>How the hats look as rewards.</summary>
    internal static IEnumerable<Rewardable> Rewardables() =>
        Rows.Select((row, id) => new HatRewardable(id).Looking(HatMeshes.IconOf(row.key), row.NameKey));

    private static PlayerInGameHatsProvider BuildProvider()
    {
        var provider = new PlayerInGameHatsProvider();
        foreach (var (id, row) in Rows.Index())
        {
            // Each pass has its own id and row, so every factory keeps the hat it was made for.
            // Row 0 becomes the asset "Hats/0", which the provider lists under "0".
            Assets.Register($"Hats/{id}", () =>
                SceneObject.Template(row.key).Add(new PlayerHat { hatID = id, mesh = HatMeshes.For(row.key) }).Object);
            provider.Add($"{id}", $"Hats/{id}");
        }

        return provider;
    }
}
