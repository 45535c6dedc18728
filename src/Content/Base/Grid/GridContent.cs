namespace Grimhold.Content;

/// <summary>The grid on which the base is built. Worlds get one from <see cref="GridPieces"/>.</summary>
public sealed class GridContent : IFeatureContent
{
    public void RegisterAssets()
    {
        TextSprites.Register("Energy", Icons.Bolt);
        Assets.Register(BaseLayoutTable.Read);
        Assets.Register(() => new BaseDefenceLayoutProvider
        {
            layouts = [.. Assets.Get<BaseLayoutTable>().Layouts.Select(LayoutTemplate.Build)],
        });
        Assets.Register(GridObjectResourcesContainer.Key, () => new GridObjectResourcesContainer
        {
            gridInputReceiver = TileTemplates.Receiver(),
            gridTileView = TileTemplates.View(),
            gridObjects = new([.. BaseUnits.All.Select(unit => unit.Build())]),
            gravestoneViews = GravestoneTemplate.BuildAll(),
            RarityMapData = UnitCard.Looks(),
        });
        Assets.Register(GridScreens.BuildObjectPanel);

        ScreenCatalog.Add<BaseDefenceGridEditPanel>(UiLayers.Hud, GridScreens.BuildEditPanel);
        ScreenCatalog.Add<ObjectMenuScreen>(UiLayers.Hud, GridScreens.BuildMenu);
    }
}
