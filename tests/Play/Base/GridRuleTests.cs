/*
 * Tests the rules that decide whether an object may be placed: a way must stay open, the tiles
 * must exist and be free, and the energy must suffice. Yard.Build returns null when it places the
 * object and otherwise the message of the refusal, while CanPlace answers without placing. The
 * tests call these directly instead of going through the editor, on small layouts whose tiles can
 * be counted by hand.
 */
using static Grimhold.Tests.GridYard;

namespace Grimhold.Tests;

public sealed class GridRuleTests : GridTest
{
    private static string PathBlocked => LocaHelper.GetText("grid_error_path_blocked");

    private static string NoSpace => LocaHelper.GetText("grid_error_no_space");

    [Fact]
    public void The_last_way_to_the_middle_takes_no_wall_but_something_breakable()
    {
        AddYard(Layout(7, first: 2, last: 4));
        var goals = FindGoals();
        // The block of 3 x 3 has 3 neighbours on each of its 4 sides; with the corners there would
        // be 16. They come row by row, from 1,2 to 5,4.
        Assert.Equal((12, new GridCoordinate(1, 2), new GridCoordinate(5, 4)), (goals.Count, goals[0], goals[^1]));
        var last = new GridCoordinate(1, 3);
        var wallOnLast = new GridObjectPlacementRequestData(Wall, Yard.Grid, last, [last], Quaternion.Identity);
        Assert.True(Yard.Placement.CanPlace(wallOnLast, out _));

        foreach (var (row, column) in goals.Except([last])) Assert.Null(Yard.Build(row, column));

        // Starts as true, so false afterwards proves that the refusal was written into it.
        bool[] states = [true];
        Assert.False(Yard.Placement.CanPlace(wallOnLast, out var message, states));
        Assert.Equal((PathBlocked, false), (message, states[0]));

        // This one overlaps a wall as well, but the path is asked about first.
        Assert.Equal(PathBlocked, Yard.Build(1, 3, Beam));
        Assert.Null(Yard.Build(1, 3, Crate));
    }

    [Fact]
    public void A_gap_with_something_breakable_is_a_way_so_that_a_wall_can_be_put_back()
    {
        AddYard(Layout(3));
        foreach (var column in new[] { 0, 1 }) Assert.Null(Yard.Build(1, column));
        Assert.Null(Yard.Build(1, 2, Crate));

        // Row 1 now holds wall, wall, crate. The first wall can go back because the crate still
        // counts as a way; once the crate is gone, a wall on 1,2 would close the row.
        Yard.Placement.PlacedObjects[0].Dispose();
        Assert.Null(Yard.Build(1, 0));
        Assert.Null(Yard.Build(0, 0));

        Yard.Placement.PlacedObjects.Single(placed => placed.ObjectId == Crate).Dispose();
        Assert.Equal(PathBlocked, Yard.Build(1, 2));
    }

    [Fact]
    public void A_block_that_reaches_row_1_still_has_tiles_around_it()
    {
        AddYard(Layout(7, first: 1, last: 4));

        Assert.Equal(16, FindGoals().Count);
        Assert.Null(Yard.Build(6, 6));
    }

    [Fact]
    public void Without_a_block_the_way_leads_to_the_last_row_and_a_wall_is_judged_as_it_is_turned()
    {
        AddYard(Layout(3));
        Assert.Null(Yard.Build(1, 0));
        // With an empty tile list, the verdict has to come from centre and rotation. Unturned, the
        // beam fills 1,1 and 1,2 and closes the row; turned, it fills 1,1 and 0,1 and leaves 1,2
        // open.
        var across = new GridObjectPlacementRequestData(Beam, Yard.Grid, new(1, 1), [], Quaternion.Identity);

        Assert.False(Yard.Placement.CanPlace(across, out _));
        Assert.True(Yard.Placement.CanPlace(across with { Rotation = Quaternion.Euler(0, 90, 0) }, out _));
    }

    [Fact]
    public void Taken_switched_off_and_missing_tiles_are_refused_and_only_the_taken_ones_marked()
    {
        AddYard(Layout(7, first: 2, last: 4));
        Yard.Build(0, 1);

        // In this order: 0,1 is taken, 3,3 lies in the block, and the beam at 6,6 would need a
        // column 7 that does not exist.
        Assert.All([Yard.Build(0, 1), Yard.Build(3, 3), Yard.Build(6, 6, Beam)], why => Assert.Equal(NoSpace, why));

        var states = new bool[2];
        GridCoordinate[] tiles = [new(0, 0), new(0, 1)];
        Yard.Placement.CanPlace(new(Beam, Yard.Grid, tiles[0], tiles, Quaternion.Identity), out _, states);
        Assert.Equal([true, false], states);
    }

    [Fact]
    public void Each_copy_costs_its_own_price_until_the_budget_is_spent()
    {
        SetEnergy(budget: 19, costs: [2, 3, 5]);
        AddYard(Layout(7));
        var nextCost = Energy.GetSubscriptionHandle(Wall);

        for (var column = 0; column < 4; column++) Assert.Null(Yard.Build(0, column));

        // The last price repeats: 2 + 3 + 5 + 5 = 15. Another 5 would make 20, 1 over the budget,
        // but crates are counted apart and the first costs 2. Removing the first wall then gives
        // back 5 and not 2: 17 - 5 = 12.
        Assert.Equal((15u, 5u), (Energy.GetTotalConsumption(), nextCost.CurrentValue));
        Assert.Equal(LocaHelper.GetText("grid_error_insufficient_energy", 1), Yard.Build(0, 4));
        Assert.Null(Yard.Build(0, 4, Crate));

        Yard.Placement.PlacedObjects[0].Dispose();
        Assert.Equal(12u, Energy.GetTotalConsumption());
    }

    [Fact]
    public void An_owner_is_told_only_the_claims_that_it_still_holds()
    {
        AddYard(Layout(7));
        var (tiles, owner) = (Yard.Service<GridTileAvailabilityManager>(), new object());
        Claim(owner, 1).Dispose();
        Claim(new object(), 2);
        // Neither the released claim nor that of the other claimant may be reported, and with none
        // left the result is null, not an empty list.
        Assert.False(tiles.TryGetClaimsByOwner(owner, out var claims));
        Assert.Null(claims);

        IAreaClaimInfo[] held = [Claim(owner, 3), Claim(owner, 4)];
        Assert.True(tiles.TryGetClaimsByOwner(owner, out claims));
        Assert.Equal(held, claims);

        IAreaClaimHandle Claim(object claimant, int x)
        {
            Assert.True(tiles.TryClaim(claimant, Yard.Grid, new(x, 1), [new(x, 1)], out var claim));
            return claim;
        }
    }

    [Fact]
    public void Placing_and_removing_are_told_in_order_and_an_old_handle_frees_nothing()
    {
        AddYard(Layout(7));
        var (bus, heard) = (Yard.Service<SignalBus>(), new List<string>());
        bus.Subscribe<OnGridAvailabilityChangedSignal>(() => heard.Add("tiles"));
        bus.Subscribe<GridObjectPlacementResultSignal>(() => heard.Add("result"));
        bus.Subscribe<GridObjectUnplacedSignal>(() => heard.Add("unplaced"));
        GridObjectPlacementHandler.OnObjectPlaced += () => heard.Add("placed");

        Yard.Build(1, 1);
        var first = Yard.Placement.PlacedObjects[0];
        first.Dispose();
        Assert.Equal(["tiles", "result", "placed", "tiles", "unplaced"], heard);

        // The crate now holds the tile that the first wall had. Disposing the wall's old handles
        // again must not free it, so 49 - 1 = 48 tiles stay available.
        Yard.Build(1, 1, Crate);
        first.Dispose();
        ((IAreaClaimHandle)first.AreaClaimInfo).Dispose();
        Assert.Equal(48, Yard.Service<GridTileAvailabilityManager>().GetAvailableCoordinateCount(Yard.Grid));
        Assert.Equal(["Crate 0_A 1,1"], Records);
    }

    private List<GridCoordinate> FindGoals()
    {
        var rule = Yard.Service<PathBlockingPlacementRule>();
        return rule.GetEndPoints(Yard.Grid, rule.GetOpenTiles(Yard.Grid));
    }
}
