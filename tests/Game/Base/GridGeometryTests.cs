/*
 * Pins down the geometry of RectangularGrid and the searches on it, along with the reading of cost
 * sheets and the ray debugger. Coordinates are written row first, while the grid's constructor
 * takes columns first; the helpers Grid and Tiles at the end keep to these two orders. A flat
 * index counts along a row, so it equals row times columns plus column, and the arrays of free
 * tiles use the same index.
 */
namespace Grimhold.Tests;

public sealed class GridGeometryTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Rows_run_up_and_columns_run_left()
    {
        // Three columns centred on the origin have their middles at x 1, 0 and -1, and four rows
        // at y from -1.5 to 1.5. Index 11 is 3 * 3 + 2, the last tile. Positions are also worked
        // out for tiles outside the grid, whereas TryGetIndex refuses them.
        var grid = Grid(columns: 3, rows: 4, padding: 0);

        Assert.Equal((4u, 3u), grid.GridSize);
        Assert.Equal(new Vector3(1, -1.5f, 0), grid.GetWorldPosition(0, 0));
        Assert.Equal(new Vector3(-1, 1.5f, 0), grid.GetWorldPosition(11));
        Assert.Equal(new Vector3(2, -2.5f, 0), grid.GetWorldPosition(-1, -1));
        Assert.All(Tiles((-1, 0), (4, 0), (0, 3)), tile => Assert.False(grid.TryGetIndex(tile, out _)));
    }

    [Fact]
    public void A_tile_is_found_again_from_its_place_on_a_turned_grid()
    {
        var grid = new RectangularGrid(5, 4, 0.1f, 2, new Vector3(3, 1, -7), Quaternion.Euler(-90, 30, 0), []);
        // Half a tile is 1, so 1.05 lies in the padding, and 3 lifts the point off the plane. The
        // offset is turned with the grid, and the lookup must still return the tile it started
        // from.
        var offCentre = grid.Rotation.Rotate(new Vector3(1.05f, -1.05f, 3));

        Assert.All(Enumerable.Range(0, 20), index => Assert.Equal(
            grid.GetCoordinate(index), grid.GetCoordinateForPosition(grid.GetWorldPosition(index) + offCentre)));
    }

    /// <summary>
    /// A box of 1.15 reaches into the padding but not the next tile. Shifted by 0.5 along x and y,
    /// a box touches column -1, because columns run left, and row 1. The thin box turned by 45
    /// degrees slips between the corners and meets only diagonal tiles. A box of 0.01 gives no
    /// tiles, although it lies on one.
    /// </summary>
    [Theory]
    [InlineData(0.9f, 0.9f, 0, 0, "0,0")]
    [InlineData(1.15f, 1.15f, 0, 0, "0,0")]
    [InlineData(0.9f, 0.9f, 0.5f, 0, "0,-1 0,0 1,-1 1,0")]
    [InlineData(2.9f, 0.9f, 0, 0, "0,-1 0,0 0,1")]
    [InlineData(2.9f, 0.9f, 0, 90, "-1,0 0,0 1,0")]
    [InlineData(2.9f, 0.05f, 0, 45, "-1,1 0,0 1,-1")]
    [InlineData(0.01f, 0.01f, 0, 0, "")]
    public void A_footprint_holds_the_tiles_that_the_box_touches(
        float width, float height, float shift, float turn, string expected)
    {
        var pose = new TransformData(new Vector3(shift, shift, 0), Quaternion.Euler(0, 0, turn));

        var footprint = Grid(5, 5, 0.1f).CalculateObjectFilter(pose, new(default, new Vector3(width, height, 0.01f)));

        Assert.Equal(expected, string.Join(' ', footprint.Filter.Select(tile => $"{tile.x},{tile.y}")));
    }

    [Fact]
    public void The_edge_of_an_area_leaves_out_its_inside_and_the_sides_at_row_and_column_0()
    {
        // Index / 3 is the row and index % 3 the column, so this is a block of three by three in
        // the grid's corner at 0,0.
        var square = Enumerable.Range(0, 9).Select(index => new GridCoordinate(index / 3, index % 3)).ToList();

        // The middle (1,1) is left out, and so are (0,0), (0,1) and (1,0). (0,2) and (2,0) stay
        // because they also belong to the far sides.
        Assert.Equal(Tiles((0, 2), (1, 2), (2, 0), (2, 1), (2, 2)), Grid(5, 5).GetEdgeCoordinates(square));
    }

    [Fact]
    public void A_path_goes_around_what_is_in_the_way_and_a_failed_search_leaves_the_list_alone()
    {
        // With two columns, index 2 is tile (1,0), so the direct way up is blocked and the path
        // has to use column 1. The path includes its start and its goal.
        bool[] free = [true, true, false, true, true, true];
        var path = new List<GridCoordinate>();
        var around = Tiles((0, 0), (0, 1), (1, 1), (2, 1), (2, 0));

        Assert.True(GridPathfindingUtility.FindPath(Grid(2, 3), new(0, 0), new(2, 0), free, path));
        Assert.Equal(around, path);

        // Index 3 is (1,1); with it closed, row 1 is a wall. The list still holds the earlier
        // path, so callers must go by the returned value and not by the list.
        free[3] = false;
        Assert.False(GridPathfindingUtility.FindPath(Grid(2, 3), new(0, 0), new(2, 0), free, path));
        Assert.Equal(around, path);
    }

    [Fact]
    public void One_flood_fill_agrees_with_a_search_for_each_pair()
    {
        var (grid, rng, reachable) = (Grid(6, 7), new Rng(3), 0);
        for (var round = 0; round < 300; round++)
        {
            var free = Enumerable.Range(0, grid.Length).Select(_ => rng.Float() < 0.6f).ToArray();
            // Starts are the free tiles of row 0 and may be none, in which case both searches must
            // say no. Goals begin at index 18, which is row 3, and are not filtered, so a goal may
            // be blocked.
            var starts = Enumerable.Range(0, 6).Where(i => free[i]).Select(i => grid.GetCoordinate(i)).ToArray();
            var goals = Enumerable.Range(0, 2).Select(_ => grid.GetCoordinate(rng.Int(18, grid.Length))).ToArray();

            var byPairs = starts.Any(from => goals.Any(to => GridPathfindingUtility.HasPath(grid, from, to, free)));

            Assert.Equal(byPairs, GridPathfindingUtility.HasAnyPath(grid, starts, goals, free));
            if (byPairs) reachable++;
        }

        // Guards the comparison itself: if nearly all rounds had the same outcome, two broken
        // searches could agree by chance.
        Assert.InRange(reachable, 50, 250);
    }

    [Fact]
    public void A_cost_sheet_becomes_a_table_with_0_for_what_is_no_number()
    {
        // The index in the message counts the name as 0, so abc is at 2. Its cost becomes 0
        // instead of being dropped, which keeps the 5 in its place.
        _stage.ExpectError("Element index 2 on given row is not type of uint! [val:abc]");

        var row = Assert.Single(EnergyConfigurationCsvConverter.ToObjects([["id", "1st"], ["Wall", "2", "abc", "5"]]));

        Assert.Equal("Wall", row.ObjectId);
        Assert.Equal([2u, 0u, 5u], row.EnergyConfigurationData.Costs);
        Assert.Equal([4u], EnergyConfigurationCsvConverter.ToDefault([["default", "4"]]).Costs);
    }

    [Fact]
    public void The_ray_debugger_names_what_lies_under_the_pointer()
    {
        // The camera looks at the origin and the pointer is moved to the middle of the screen, so
        // the ray runs along the line of sight and meets the crate.
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.LookDownAt(Vector3.Zero, pitch: 60, distance: 10);
        camera.Object.Add(new CameraRayDebugger { debug = true });
        new SceneObject("Crate").Add<BoxCollider>();

        _stage.MoveTo(Screen.Size / 2);

        Assert.Contains(_stage.Lines, line => line.Text == "Crate");
    }

    private static RectangularGrid Grid(uint columns, uint rows, float padding = 0) =>
        new(columns, rows, padding, 1, Vector3.Zero, Quaternion.Identity, []);

    private static GridCoordinate[] Tiles(params (int Row, int Column)[] tiles) =>
        [.. tiles.Select(tile => new GridCoordinate(tile.Row, tile.Column))];
}
