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

        Assert.Equal(isGateOpen, BaseInstaller.IsLayoutEditModeActivated);
    }

    [Theory]
    [InlineData("old fort", true)]
    [InlineData("../preferences", false)]
    public void A_template_with_a_plain_name_is_saved_and_loaded_whole(string name, bool isSaved)
    {
        using var stage = Enter(_ => App.IsDevelopment = true);
        var first = new BaseLayoutSaveDataProvider(Service<NakamaBaseAttackDefendProvider>());
        Assert.False(stage.Await(first.Save(default)));

        first.SetName(name);
        first.SetBaseLevel(4);
        first.SetRating(70);
        first.AddObject(new GridObjectData("GunTurret", "0_A", new(2, 3), new(Vector3.One, Quaternion.Identity)));
        first.SetUpgradeLevel("GunTurret", 5);
        Assert.Equal(isSaved, stage.Await(first.Save(default)));

        var second = new BaseLayoutSaveDataProvider(Service<NakamaBaseAttackDefendProvider>());
        Assert.Equal(isSaved, second.LoadLayout(name, out _));
        if (isSaved) Assert.Equal(OnTheWire(first), OnTheWire(second));

        static string OnTheWire(BaseLayoutSaveDataProvider layout) =>
            Json.Write(BaseDataAdapter.ToBaseUserData(layout, defenseRating: 3));
    }
}
