using Grimhold.Content;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>A wall in the player's hand over the largest layout, half of which is built on.</summary>
public sealed class GridBenchmark : IBenchmark
{
    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter(_ => WorldPlay.SwitchObjectivesOff());
        Scenes.FindAll<EnemieRoomSpawner>().ForEach(spawner => spawner.Object.SetActive(false));
        Scenes.FindAll<Enemie>().ForEach(enemie => enemie.Object.SetActive(false));
        GridYard.UseTestUnits();
        GridYard.SetEnergy(1000);
        GridYard.Saved.SetUpgradeLevel(BaseDefence.BaseStation, (uint)BaseDefence.Config.LayoutLevels[^1]);
        var yard = new GridYard(stage, GridPieces.OwnBase());
        BuildSerpentine(yard);

        yard.OpenEditor();
        stage.Press(GridYard.CardOf(GridYard.Wall));
        yard.PointAt(12, 9);
        stage.Run(2);
        var frames = Enumerable.Range(0, 61).Select(_ => (double)Meter.GarbageOf(() => stage.Step())).ToArray();

        // A rotation that was never asked about has no cached result, as after a step to another tile.
        var (placement, tile, yaw) = (yard.Placement, new GridCoordinate(12, 9), 0f);
        var request = new GridObjectPlacementRequestData(GridYard.Wall, yard.Grid, tile, [tile], Quaternion.Identity);
        var fresh = Meter.Measure(() => placement.CanPlace(
            request with { Rotation = Quaternion.Euler(0, yaw += 0.0001f, 0) }, out _));
        var repeated = Meter.Measure(() => placement.CanPlace(request, out _));

        return
        [
            new("the rules for a held object on the largest base, on a new tile", fresh.Milliseconds, "ms", 0.5),
            new("the same while the pointer rests", repeated.Milliseconds, "ms", 0.5),
            new("garbage of such a frame of the whole game, median of 61", Meter.Median(frames), "B", 0),
        ];
    }

    /// <summary>Walls on every second row, with a gap at alternating ends.</summary>
    private static void BuildSerpentine(GridYard yard)
    {
        var columns = (int)yard.Grid.ColumnCount;
        for (var row = 1; row < yard.Grid.RowCount; row += 2)
        {
            for (var i = 0; i < columns; i++) yard.Build(row, row % 4 == 1 ? i : columns - 1 - i);
        }
    }
}
