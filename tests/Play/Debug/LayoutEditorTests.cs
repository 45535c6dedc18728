/*
 * Covers the editor for base layouts: when the preference turns it on, and whether a named
 * template survives being saved and loaded. Templates are written through
 * BaseLayoutSaveDataProvider. One test reads them back with a second provider, the other through
 * the reload button of the editor's panel, after the layout in memory has been changed.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class LayoutEditorTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_preference_opens_the_editor_only_behind_the_debug_gate(bool isGateOpen)
    {
        using var stage = Enter(_ => App.IsDevelopment = isGateOpen);
        Prefs.SetInt(BaseInstaller.LayoutEditModeKey, 1);

        // The preference is 1 in both cases, so the gate alone decides.
        Assert.Equal(isGateOpen, BaseInstaller.IsLayoutEditModeActivated);
    }

    [Theory]
    [InlineData("old fort", true)]
    [InlineData("../preferences", false)]
    public void A_template_with_a_plain_name_is_saved_and_loaded_whole(string name, bool isSaved)
    {
        using var stage = Enter(_ => App.IsDevelopment = true);
        var first = new BaseLayoutSaveDataProvider(Service<NakamaBaseAttackDefendProvider>());
        // Nothing has been named yet, and Save has to answer false.
        Assert.False(stage.Await(first.Save(default)));

        first.SetName(name);
        first.SetBaseLevel(4);
        first.SetRating(70);
        first.AddObject(new GridObjectData("GunTurret", "0_A", new(2, 3), new(Vector3.One, Quaternion.Identity)));
        first.SetUpgradeLevel("GunTurret", 5);
        // The name ../preferences is a path that climbs out of its folder, so both this Save and
        // the LoadLayout below must answer false for it.
        Assert.Equal(isSaved, stage.Await(first.Save(default)));

        // A new provider holds none of the values set above, so what it shows came from the saved
        // template.
        var second = new BaseLayoutSaveDataProvider(Service<NakamaBaseAttackDefendProvider>());
        Assert.Equal(isSaved, second.LoadLayout(name, out _));
        // Comparing the written JSON checks the whole base at once. The defence rating is passed
        // as 3 on both sides and cannot make a difference.
        if (isSaved) Assert.Equal(OnTheWire(first), OnTheWire(second));

        static string OnTheWire(BaseLayoutSaveDataProvider layout) =>
            Json.Write(BaseDataAdapter.ToBaseUserData(layout, defenseRating: 3));
    }

    [Fact]
    public void A_template_of_a_larger_base_comes_back_with_every_object_on_its_tile()
    {
        using var stage = Enter(_ => App.IsDevelopment = true);
        Prefs.SetBool(BaseInstaller.LayoutEditModeKey, true);
        GridYard.UseTestUnits();
        GridYard.SetEnergy(budget: 1);
        var yard = new GridYard(stage, GridPieces.OwnBase());
        var layout = yard.Service<BaseLayoutSaveDataProvider>();
        layout.SetName("large");
        layout.SetBaseLevel(10);
        stage.Step(3);

        // Beside the brain, which covers this tile in the smaller layout.
        Assert.Null(yard.Build(5, 4));
        stage.Await(layout.Save(default));
        // Changes the level after the save, so the reload has to bring back level 10 as well; in
        // the smaller layout the brain would be in the way of the object.
        layout.SetBaseLevel(1);
        stage.Step(3);

        yard.OpenEditor();
        stage.Press(Scenes.Find<BaseLayoutOptionsPanel>()!.reloadButtonButton);
        stage.Step(3);

        // The string has room for one record only, so a lost or doubled object fails just as a
        // moved one does.
        Assert.Equal("1_A (5, 4)", string.Join(' ', layout.ObjectData.Select(
            record => $"{record.GridId} ({record.Coordinate.x}, {record.Coordinate.y})")));
        // The saved records may be right while the yard is not, so the placed objects are counted
        // too.
        Assert.Single(yard.Placement.PlacedObjects);
    }
}
