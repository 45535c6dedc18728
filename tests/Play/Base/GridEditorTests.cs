/*
 * Plays the grid editor through presses, taps and drags on a simulated screen and checks what is
 * saved, shown and open afterwards. xUnit makes a new instance for each test: the base constructor
 * boots the game, then the constructor here adds a yard with the shipped layouts. A test may build
 * objects directly before it opens the editor and taps. Records and Standing tell what was built,
 * while Shown and OutlineAt look at the scene itself.
 */
using static Grimhold.Tests.GridYard;

namespace Grimhold.Tests;

public sealed class GridEditorTests : GridTest
{
    private static readonly Color Green = new(0, 1, 0);
    private static readonly Color Red = new(1, 0, 0);

    public GridEditorTests() => AddYard();

    /// <summary>
    /// Counts an object in the hand as well as placed ones, so 0 also proves that the hand is
    /// empty.
    /// </summary>
    private static int Shown => Scenes.FindAll<PreviewObjectVfxHandler>().Count;

    private UIManager Ui => Yard.Service<UIManager>();

    [Fact]
    public void The_mouse_places_moves_and_removes_an_object()
    {
        Yard.OpenEditor();

        Stage.Press(CardOf(Wall));
        Yard.Tap(3, 2);
        Assert.Equal(["Wall 0_A 3,2"], Records);
        Assert.False(Menu.removeButton.Object.IsActive);

        // The pause keeps this tap apart from the one that placed the wall; a double click below
        // has only 0.1 between its presses. The tap lifts the wall, whose record is gone until it
        // is put down.
        Stage.Run(0.6);
        Yard.Tap(3, 2);
        Assert.Empty(Records);
        Yard.Tap(7, 7);
        Assert.Equal(["Wall 0_A 7,7"], Records);
        Assert.Equal("1/1000", Panel.FindBelow<BaseEnergyBudgetView>()!.energyTmp.Text);
        var placed = Yard.Placement.PlacedObjects[0].Instance.Transform;
        Assert.True(Vector3.Distance(Yard.Grid.GetWorldPosition(7, 7), placed.Position) < 1e-3f);

        Stage.Run(0.6);
        Yard.Tap(7, 7);
        Stage.Press(Menu.removeButton);
        Stage.Run(0.5);
        Assert.Empty(Records);
        Assert.Equal(0, Shown);
    }

    [Fact]
    public void Who_double_clicks_builds_and_moves_as_well()
    {
        Yard.OpenEditor();
        var card = CardOf(Wall).button.Rect.ScreenBox.Center;
        // The pixels are worked out once, before the first press, so the view has to stay still.
        // Each pair must act once: take the card, put down on 3,2, lift, put down on 7,7. A second
        // press that acted too would lift the wall again.
        foreach (var place in new[] { card, Yard.PixelOf(3, 2), Yard.PixelOf(3, 2), Yard.PixelOf(7, 7) })
        {
            Stage.Press(place);
            Stage.Run(0.1);
            Stage.Press(place);
            Stage.Run(0.6);
        }

        Stage.Press(Panel.exitButton);
        Stage.Run(1);
        Assert.Equal(["Wall 0_A 7,7"], Records);
    }

    [Fact]
    public void What_opens_by_itself_waits_until_the_player_has_built()
    {
        Yard.OpenEditor();
        Assert.False(ScreenOwner.IsTurnFree);

        Stage.Press(Panel.exitButton);
        Stage.Run(1);
        Assert.True(ScreenOwner.IsTurnFree);
    }

    [Fact]
    public void The_tiles_under_the_resting_mouse_show_where_it_fits_without_garbage()
    {
        Yard.Build(3, 3);
        Yard.OpenEditor();
        Stage.Press(CardOf(Beam));

        // Unturned, the beam covers 3,2 and 3,3, and the wall reddens only its own tile. A quarter
        // turn swaps 3,3 for 2,2, and the tile left behind must lose its colour.
        Yard.PointAt(3, 2);
        Assert.Equal([Green, Red], [OutlineAt(3, 2), OutlineAt(3, 3)]);

        Turn();
        Yard.PointAt(3, 2);
        Assert.Equal([Green, Green, Color.Clear], [OutlineAt(3, 2), OutlineAt(2, 2), OutlineAt(3, 3)]);

        // The wall has already spent this budget of 1. The mouse rests, so the step alone has to
        // refresh the colours.
        SetEnergy(budget: 1);
        Stage.Step();
        Assert.Equal(Red, OutlineAt(3, 2));
        Assert.Equal(0, Garbage.Of(Yard.Service<GridInputHandler>().Tick));
        // Made outside the measured call, because the request's coordinate array would itself
        // count as garbage.
        var request = new GridObjectPlacementRequestData(Wall, Yard.Grid, new(1, 1), [new(1, 1)], Quaternion.Identity);
        var placement = Yard.Placement;
        Assert.Equal(0, Garbage.Of(() => placement.CanPlace(request, out _)));
    }

    [Fact]
    public void A_refused_object_stays_in_the_hand_and_each_refusal_gets_its_message()
    {
        Yard.Build(3, 3);
        Yard.OpenEditor();
        var messages = 0;
        Ui.AddEventForScreen<ITextPopup>(OnScreenEvent.Opening, () => messages++);
        Stage.Press(CardOf(Crate));

        // Both taps are refused, but the second message has to wait: the count is 1 here and 2
        // only after the run below. The crate stays in the hand, so the tap on 3,4 can still place
        // it.
        Yard.Tap(3, 3);
        Yard.Tap(5, 5);
        Assert.Equal(LocaHelper.GetText("grid_error_no_space"), Scenes.Find<TextPopup>()!.textField.Text);
        Assert.Equal(1, messages);

        Yard.Tap(3, 4);
        Stage.Run(2);
        Assert.Equal(["Wall 0_A 3,3", "Crate 0_A 3,4"], Records);
        Assert.Equal(2, messages);
    }

    [Fact]
    public void A_drag_pans_up_to_the_edge_and_the_menu_keeps_presses_from_the_tiles()
    {
        SetBaseLevel(40);
        Yard.OpenEditor();
        Stage.Press(CardOf(Wall));
        var editor = Yard.Object.Require<GridModeController>();
        var focus = editor._cameraFocuser.Transform;

        for (var i = 0; i < 3; i++) Stage.Drag(new Vector2(450, 800), new Vector2(100, 400));
        Assert.Equal(editor._rightTop.Position.Flat(), focus.Position.Flat());

        var onMenu = new Vector2(270, 268);
        // Proves that the grid lies under this point too. Otherwise the checks below would pass
        // even if the menu let presses through.
        Assert.Contains(Pointers.HitsAt(onMenu), hit => hit.Object.Get<GridInputReceiver>() is not null);
        Stage.Run(3);
        Stage.Press(onMenu);
        Stage.Drag(onMenu, new Vector2(400, 600));

        Assert.Equal(editor._rightTop.Position.Flat(), focus.Position.Flat());
        Assert.Empty(Records);
    }

    [Fact]
    public void The_menu_follows_unlocks_and_scrolls_to_a_category_and_a_card_can_be_pulled_out()
    {
        Saved.SetUpgradeLevel(Beam, 0);
        Yard.OpenEditor();
        Assert.Equal(2, Menu.FindAllBelow<ObjectPreviewView>().Count);

        Saved.SetUpgradeLevel(Beam, 2);
        foreach (var id in new[] { "D", "E" })
        {
            BaseDefence.Config.GetDeserialized().BaseUnits.Add(new() { UnitType = id });
            Menu.AddSelection(new(id, id, "Late", null));
        }

        var (tabs, scroll) = (Menu.FindAllBelow<ObjectCategoryButton>(), Menu.objectLayoutScrollRect);
        Stage.Press(tabs[3]);
        Stage.Run(0.5);
        Assert.Equal(1, scroll.HorizontalPosition, 2);
        // Single also fails when no tab is selected or two are at once.
        Assert.Same(tabs[3], tabs.Single(tab => tab.IsSelected));

        scroll.HorizontalPosition = 0.2f;
        Stage.Step(2);
        Assert.Same(tabs[0], tabs.Single(tab => tab.IsSelected));

        var card = CardOf(Crate).button.Rect.ScreenBox.Center;
        Stage.Drag(card, card + new Vector2(0, 400));
        Assert.Equal(1, Shown);
    }

    [Fact]
    public void A_tap_opens_the_panel_of_one_object_at_a_time()
    {
        Yard.Build(2, 2);
        Yard.Build(2, 8);
        Yard.OpenEditor(toBuild: false);
        var panels = Scenes.FindAll<ObjectInteractionPanel>();

        // Each pair is the tapped column and the index of the panel then open, -1 for none.
        // FindIndex gives the first open panel, so 1 after the second tap also proves that panel 0
        // has closed.
        foreach (var (column, open) in new[] { (2, 0), (8, 1), (8, -1) })
        {
            Yard.Tap(2, column);
            Assert.Equal(open, panels.FindIndex(panel => panel.IsOpen));
        }

        Assert.Equal(2, Standing.Count());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_area_opens_the_editor_and_its_end_gives_hero_and_display_back(bool byRestart)
    {
        // The floor is 1 high with its centre half a unit down, so its top is level with the yard.
        WorldPlay.BuildWall(Yard.Object.Transform.Position - Vector3.Up / 2, new Vector3(9, 1, 9)).Layer = Layers.Floor;
        HeroPlay.Hero.Position = Yard.Object.FindBelow<ActionArea>()!.Transform.Position;
        Stage.RunUntil(Ui.IsOpen<IBaseDefenceGridEditPanel>);
        Stage.Press(Panel.objectPlacementModeButton);
        Stage.RunUntil(() => !Input.IsBlocked);
        Stage.Press(CardOf(Wall));
        Assert.False(UI.Legacy.UIManager.canvasMain.Object.IsActive || PlayerController.instance.Enabled);

        if (byRestart) Stage.RestartWorld();
        else Stage.Press(Panel.exitButton);
        Stage.Run(1.5);

        // Asked from TestGame, since Yard was made in the world from before a restart.
        var ui = TestGame.Service<UIManager>();
        Assert.False(ui.IsOpen<IBaseDefenceGridEditPanel>() || ui.IsOpen<IObjectMenuScreen>());
        Assert.True(ui.IsOpen<ILootInventoryPanel>() && UI.Legacy.UIManager.canvasMain.Object.IsActive);
        Assert.Equal(0, Shown);
        Stage.Hold(new Vector2(270, 400));
        Assert.True(PlayerController.instance.isInput);
    }

    [Fact]
    public void An_editor_that_is_closed_while_its_menu_slides_in_takes_the_menu_along()
    {
        Yard.OpenEditor(toBuild: false);
        Panel.ActivateEditMode();
        Stage.Step(2);

        Ui.TryClose<IBaseDefenceGridEditPanel>();
        Stage.Run(1);

        Assert.False(Ui.IsOpen<IObjectMenuScreen>() || Input.IsBlocked);
    }

    [Fact]
    public void The_warning_shows_until_the_base_is_strong_enough()
    {
        var tables = BaseDefence.Config.GetDeserialized();
        (BaseDefence.Config.AllowReplacingUsersWithBots, BaseDefence.Config.UnifiedGridMode) = (true, true);
        // Each wall gives 5 power and 10 are needed: one wall leaves the warning up, and the
        // second makes exactly 10, which is enough.
        tables.MatchmakingReplace = [new() { ScoreMax = 100, PowerMin = 10 }];
        tables.UpgradeValuesConfigs.Add(new() { TargetId = Wall, UpgradeType = "DefencePower", Values = [0, 5] });
        Yard.Build(1, 1);
        Yard.OpenEditor(toBuild: false);
        var warning = Panel.Require<BaseDefenceWarningPanelController>().weakBaseView;
        Assert.True(warning.IsActive);

        Stage.Press(CardOf(Wall));
        Yard.Tap(3, 2);

        Assert.False(warning.IsActive);
    }

    [Fact]
    public void In_a_base_over_its_budget_an_object_can_be_moved_but_none_added()
    {
        Yard.Build(3, 3);
        Yard.OpenEditor();
        // Lowered only after the wall stands, which leaves 1 spent out of 0. A move adds no cost
        // and passes, while a new wall adds some and is refused.
        SetEnergy(budget: 0);

        Yard.Tap(3, 3);
        Yard.Tap(7, 7);
        Assert.Equal([(7, 7)], Standing);

        Stage.Step(2);
        Stage.Press(CardOf(Wall));
        Yard.Tap(3, 2);
        Assert.Equal([(7, 7)], Standing);
    }

    private Color OutlineAt(int row, int column)
    {
        Yard.Service<GridViewHandler>().TryGetTileView(Yard.Grid, new(row, column), out var view);
        return view!.outlineRenderer.Color;
    }
}
