using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>The game with plain units and small layouts of the test's own.</summary>
public abstract class GridTest : IDisposable
{
    protected GridTest() => Boot();

    protected Stage Stage { get; private set; } = null!;

    protected GridYard Yard { get; private set; } = null!;

    protected EnergyConsumptionManager Energy => Yard.Service<EnergyConsumptionManager>();

    protected virtual string? UserFolder => null;

    /// <summary>The tiles on which objects stand, in the order of their placing.</summary>
    protected IEnumerable<(int, int)> Standing => Yard.Placement.PlacedObjects
        .Select(placed => (placed.AreaClaimInfo.Center.x, placed.AreaClaimInfo.Center.y));

    protected static IEnumerable<string> Records => GridYard.Saved.GridObjects
        .Select(record => $"{record.ObjectId} {record.GridId} {record.Coordinate.x},{record.Coordinate.y}");

    public virtual void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A square grid "A", with a block of tiles switched off from one row and column to another.</summary>
    protected static BaseDefenceLayout Layout(uint side, int first = 0, int last = -1)
    {
        var root = SceneObject.Template("Layout");
        var grid = root.AddChild("Grid");
        var block = Enumerable.Range(first, last - first + 1).ToArray();
        grid.Transform.LocalEuler = new Vector3(-90, 180, 0);
        grid.Add(new GridMono
        {
            Identifier = "A",
            rowCount = side,
            columnCount = side,
            disabledCoordinates = [.. block.SelectMany(row => block.Select(column => new GridCoordinate(row, column)))],
        });

        var layout = root.Add(new BaseDefenceLayout { connectionPoint = root.AddChild("Way in").Transform });
        layout.InitReferences();
        return layout;
    }

    protected void Boot()
    {
        Stage = WorldPlay.Enter(_ => WorldPlay.SwitchObjectivesOff(), UserFolder, save: HubPlay.SkipTutorial);
        BaseDefence.Config.LayoutLevels = [0, 10, 20, 30, 40];
        GridYard.UseTestUnits();
        GridYard.SetEnergy(1000);
    }

    /// <summary>Without layouts it has the shipped ones.</summary>
    protected void AddYard(params BaseDefenceLayout[] layouts)
    {
        if (layouts.Length > 0) Assets.Get<BaseDefenceLayoutProvider>().layouts = [.. layouts];
        AddYard(GridPieces.OwnBase());
    }

    protected void AddYard(SceneObject piece) => Yard = new GridYard(Stage, piece);

    /// <summary>Turns what the player holds to the right.</summary>
    protected void Turn() => ((ObjectPlacementMode)Yard.Service<GridEditModeController>().ActiveMode!)
        .RotateObject(Quaternion.Euler(0, 90, 0));

    protected void SetBaseLevel(uint level)
    {
        GridYard.Saved.SetUpgradeLevel(BaseDefence.BaseStation, level);
        Stage.Step(3);
    }
}
