using Gameplay.GridSystemAdapter.Save.Data.Player;
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Tests;

/// <summary>A base's grid in the running game, far from the world's rooms, and the player's hand on it.</summary>
public sealed class GridYard
{
    /// <summary>The units of <see cref="UseTestUnits"/>: solid, breakable, and solid and two tiles long.</summary>
    public const string Wall = "Wall", Crate = "Crate", Beam = "Beam";

    private static readonly Vector3 Place = new(300, 0, 0);

    private readonly Stage _stage;

    /// <summary>Takes a piece of <see cref="GridPieces"/>, and steps until its objects stand.</summary>
    public GridYard(Stage stage, SceneObject piece)
    {
        _stage = stage;
        piece.Transform.Position = Place;
        Object = Scenes.Active.Add(piece);
        stage.RunUntil(() => Service<InitializablesManager>().AllInitFinished);
    }

    public static PlayerBaseDataContainer Saved => DataManager.Instance.Get<PlayerBaseDataContainer>();

    public static BaseDefenceGridEditPanel Panel => Scenes.Find<BaseDefenceGridEditPanel>()!;

    public static ObjectMenuScreen Menu => Scenes.Find<ObjectMenuScreen>()!;

    public SceneObject Object { get; }

    public IGrid Grid => Service<IGridProvider>().ActiveGrids[0];

    public GridObjectPlacementHandler Placement => Service<GridObjectPlacementHandler>();

    /// <summary>Replaces the catalogue with three plain units, each unlocked and in a category of its own.</summary>
    public static void UseTestUnits()
    {
        BaseUnit[] units = [Block(Wall, 1), Block(Crate, 1), Block(Beam, 2)];
        var catalogue = Assets.Get<GridObjectResourcesContainer>(GridObjectResourcesContainer.Key);
        catalogue.gridObjects = new([.. units.Select(unit => unit.Build())]);
        foreach (var id in units.Select(unit => unit.Id))
        {
            BaseDefence.Config.GetDeserialized().BaseUnits.Add(new() { UnitType = id, UnitCategory = id });
            Saved.SetUpgradeLevel(id, 1);
        }
    }

    /// <summary>Sets the energy that the base has at every level, and what each object costs.</summary>
    public static void SetEnergy(int budget, params uint[] costs)
    {
        BaseDefence.Config.GetDeserialized().UpgradeValuesConfigs
            .Find(row => row.UpgradeType == BaseDefence.EnergyCapacity)!.Values = [budget];
        var table = ConfigManager.Instance.Get<EnergyConsumptionSystemConfiguration>().GetDeserialized();
        (table.ObjectEnergyConfigurationData, table.DefaultEnergyConfigurationData) =
            ([], EnergyConfigurationData.Of(costs));
    }

    public static ObjectPreviewView CardOf(string id) =>
        Menu.FindAllBelow<ObjectPreviewView>().Single(card => card.ObjectId == id);

    public T Service<T>() => Object.Require<ObjectContext>().Container!.Resolve<T>();

    /// <summary>Opens the editor, and steps until the camera and the menu have arrived.</summary>
    public void OpenEditor(bool toBuild = true)
    {
        Service<SignalBus>().Fire<BaseSignals.OpenGridRequestSignal>();
        _stage.Run(1);
        if (toBuild) _stage.Press(Panel.objectPlacementModeButton);
        _stage.Step(2);
        _stage.RunUntil(() => !Input.IsBlocked);
    }

    public Vector2 PixelOf(int row, int column) =>
        Camera.Main!.WorldToScreen(Grid.GetWorldPosition(row, column)).AsVector2();

    public void Tap(int row, int column) => _stage.Press(PixelOf(row, column));

    public void PointAt(int row, int column) => _stage.MoveTo(PixelOf(row, column));

    /// <summary>Places an object without the editor. Returns why it was refused, or null.</summary>
    public string? Build(int row, int column, string id = Wall)
    {
        var tile = new GridCoordinate(row, column);
        var pose = new TransformData(Grid.GetWorldPosition(tile));
        Service<ObjectFilterProvider>().TryCalculateObjectFilter(Grid, id, pose, out var footprint);
        var request = new GridObjectPlacementRequestData(id, Grid, tile, footprint.GetFilter(tile), pose.rotation);
        if (!Placement.CanPlace(request, out var refusal)) return refusal;

        Service<GridResourceProvider>().TryGetPreviewPrefab(id, out var template);
        Placement.TryPlaceObject(request, template!.Copy(Object), out _);
        return null;
    }

    private static BaseUnit Block(string id, int length)
    {
        var (size, middle) = (new Vector3(length, 1, 1), new Vector3((length - 1) / 2f, 0, 0));
        var mesh = MeshBuilder.Build(box => box.Solid(Color.White).At(0, 0.5f).Box(size.X, size.Y, size.Z));
        return new BaseUnit(id, unit => unit.AddModel("Model", mesh, middle), unit =>
        {
            unit.AddChild("Body", middle).Obstructing(size);
            if (id == Crate) unit.Add(new DestructibleProp());
        });
    }
}
