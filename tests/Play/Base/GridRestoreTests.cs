/*
 * Checks that built objects come back where they stood: after the layout grows with the base
 * level, after a restart, and in an invaded base whose records belong to another user. Layouts and
 * foreign records have to be in place before AddYard, which restores the objects. The user folder
 * lasts as long as the test, so a second Boot finds what the first game saved. Records tell what
 * is saved and Standing what was really placed; the two can differ.
 */
using Grimhold.Content;
using static Grimhold.Tests.GridYard;

namespace Grimhold.Tests;

public sealed class GridRestoreTests : GridTest
{
    /// <summary>
    /// Field initialisers run before the base constructor, which boots the game with UserFolder.
    /// Set in a constructor of this class, the folder would come too late.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    protected override string UserFolder => _folder.FullName;

    public override void Dispose()
    {
        // The game is closed first, because it keeps its save in the folder deleted next.
        base.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void An_object_keeps_its_place_when_the_layout_grows()
    {
        SetBaseLevel(9);
        AddYard(Layout(7), Layout(9));
        Yard.OpenEditor(toBuild: false);
        Yard.Build(1, 2);
        // Tiles are 1.075 apart and places count from the middle, which is 3,3 in the layout of 7:
        // one column off gives 1.075, two rows off -2.15. In the layout of 9 the middle is 4,4, so
        // the same place is tile 2,3.
        var place = new Vector3(1.075f, -2.15f, 0);
        Assert.Equal(["Wall 0_A 1,2"], Records);
        Assert.True(Vector3.Distance(place, Saved.GridObjects[0].TransformData.position) < 1e-3f);

        SetBaseLevel(10);

        Assert.Equal(["Wall 1_A 2,3"], Records);
        Assert.True(Vector3.Distance(place, Saved.GridObjects[0].TransformData.position) < 1e-3f);
        Assert.Equal(1u, Energy.GetTotalConsumption());
        Assert.Single(Scenes.FindAll<PreviewObjectVfxHandler>());
        var panel = Assert.Single(Scenes.FindAll<ObjectInteractionPanel>());

        Yard.Tap(2, 3);
        Assert.True(panel.IsOpen);
    }

    [Theory]
    [InlineData("beside it", -7.25f, 4, true)]
    [InlineData("behind it", 0, 14.5f, true)]
    [InlineData("where the brain goes", 0, 7.9f, true)]
    [InlineData("on a tile", 3, 3, false)]
    [InlineData("before it", 2, -1, false)]
    public void A_yard_that_grows_leads_the_hero_in_instead_of_closing_around_him(
        string place, float x, float z, bool isLed)
    {
        AddYard();
        var (hero, wayIn) = (HeroPlay.Hero, Yard.Object.Transform.Position);
        hero.Position = wayIn + new Vector3(x, 0, z);

        // Set without the steps that SetBaseLevel adds, so the hero has to be moved within this
        // call.
        Saved.SetUpgradeLevel(BaseDefence.BaseStation, 10);

        Assert.Equal($"{place}: {(isLed ? "<0, 0, 1>" : $"<{x}, 0, {z}>")}", $"{place}: {hero.Position - wayIn}");
    }

    [Fact]
    public void Everything_is_there_after_a_restart_also_without_any_energy()
    {
        AddYard(Layout(7));
        Yard.Build(1, 2);
        Yard.OpenEditor();
        Stage.Press(CardOf(Beam));
        Turn();
        Yard.Tap(4, 4);
        Stage.CloseWindow();
        Stage.Dispose();

        Boot();
        // New objects would be refused at 0, so restoring must not ask for energy.
        SetEnergy(budget: 0);
        AddYard(Layout(7), Layout(9));
        Assert.Equal([(1, 2), (4, 4)], Standing);
        SetBaseLevel(10);

        Assert.Equal(["Wall 1_A 2,3", "Beam 1_A 5,5"], Records);
        var beam = Yard.Placement.PlacedObjects[1];
        Assert.Equal([new(4, 5), new(5, 5)], beam.AreaClaimInfo.OccupiedCoordinates);
        Assert.InRange(beam.Instance.Transform.Rotation.AngleTo(Quaternion.Euler(0, 90, 0)), 0, 0.5f);
    }

    [Fact]
    public void A_record_that_finds_no_place_stays_saved_even_if_its_tile_is_built_on()
    {
        // Neither can be placed, the wall because 3,3 lies in the switched-off block. Once the
        // crate is built on 1,1, the statue's record carries the grid id 0_A+, which keeps the two
        // records apart.
        Saved.AddObject(new("Statue", "0_A", new(1, 1), default));
        Saved.AddObject(new(Wall, "0_A", new(3, 3), default));
        AddYard(Layout(7, first: 2, last: 4));
        Assert.Empty(Standing);

        Yard.Build(1, 1, Crate);
        Yard.Service<DefenceBaseGridSaveDataManager>().Reload();

        Assert.Equal([(1, 1)], Standing);
        Assert.Equal(["Wall 0_A 3,3", "Statue 0_A+ 1,1", "Crate 0_A 1,1"], Records);
    }

    [Fact]
    public void A_yard_that_is_hidden_and_shown_has_each_object_once()
    {
        AddYard(Layout(7));
        Yard.Build(1, 2);

        Yard.Object.Restart();
        Stage.Step();

        Assert.Equal([(1, 2)], Standing);
        Assert.Equal(["Wall 0_A 1,2"], Records);
        Assert.Equal(1u, Energy.GetTotalConsumption());
    }

    [Fact]
    public void An_invaded_base_has_its_owners_solid_objects_and_writes_nothing()
    {
        // A zero rotation has to count as unturned: the beam at 2,3 then reaches 2,4, where the
        // probe below looks for something solid.
        var fromServer = new TransformData(Vector3.Zero, Quaternion.Zero);
        RaidPlay.Invasion.SetCurrent(new UserBaseRankedData
        {
            UserBase = new() { BaseLevel = 12, GridObjects = [new(Beam, "1_A", new(2, 3), fromServer)] },
        });
        var spawned = new List<SceneObject>();
        TestGame.Service<SignalBus>().Subscribe<GridObjectSpawnedSignal>(signal => spawned.Add(signal.Instance));

        AddYard(GridPieces.InvadedBase(layoutIndex: 1));

        Assert.Single(spawned);
        Assert.True(Physics.Touches(Yard.Grid.GetWorldPosition(2, 4) + Vector3.Up / 2, 0.1f, Layers.Mask(Layers.Wall)));
        Assert.Empty(Records);
    }

    [Fact]
    public void A_base_uploaded_before_it_moved_to_its_larger_layout_keeps_every_place()
    {
        // The first row's middle and its neighbour in the layout of 17 x 17, with their fractions cut off.
        GridObjectData Uploaded(int row, int y) =>
            new(Wall, "3_A", new(row, 8), new TransformData(new Vector3(0, y, 0), Quaternion.Zero));
        RaidPlay.Invasion.SetCurrent(new UserBaseRankedData
        {
            UserBase = new() { BaseLevel = 40, GridObjects = [Uploaded(0, -8), Uploaded(1, -7)] },
        });

        AddYard(GridPieces.InvadedBase(layoutIndex: 4));

        // Rounding alone would put both on row 2, counted from a middle at 9: 9 - 8 / 1.075 is
        // 1.56 and 9 - 7 / 1.075 is 2.49. They still have to come out as neighbours.
        Assert.Equal([(1, 9), (2, 9)], Standing);
    }

    [Fact]
    public void The_shipped_layouts_have_the_promised_tiles_and_a_full_base_survives_every_step_up()
    {
        AddYard();
        var tiles = Yard.Service<GridTileAvailabilityManager>();
        foreach (var level in BaseDefence.Config.LayoutLevels.Select(level => (uint)level))
        {
            var built = Saved.GridObjects.Count;
            SetBaseLevel(level);

            Assert.Equal(built, Standing.Count());
            Assert.Equal(BaseDefence.GetGridSize(level), tiles.GetAvailableCoordinateCount(Yard.Grid) + built);
            // What Build returns is ignored: a refused tile just stays empty, and the next level
            // has to carry over whatever was built.
            for (var i = 0; i < Yard.Grid.Length; i++)
                Yard.Build(Yard.Grid.GetCoordinate(i).x, Yard.Grid.GetCoordinate(i).y);
        }

        Assert.True(Standing.Count() > 250);
    }
}
