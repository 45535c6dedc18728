/*
 * Drives the base layout editor through its UI in one long step. It places a turret, saves the
 * layout, clears the grid and reloads the layout, then uploads the result as a debug bot and
 * flushes the bots from the local server. The actions form a chain: the reload needs the earlier
 * save, and the upload needs the reloaded turret, so their order matters.
 */
using static Grimhold.Tests.HubPlay;

namespace Grimhold.Tour;

internal static class LayoutEditorTour
{
    [Step]
    public static void BuildSaveAndUploadABot(Tourist tour)
    {
        tour.Start(level: 6, save: SkipTutorial, arrange: _ =>
        {
            App.IsDevelopment = true;
            LocalServer.Start();
        });
        Prefs.SetBool(BaseInstaller.LayoutEditModeKey, true);
        tour.Stage.GoHome();
        tour.Dismiss();
        var editor = Current.FindBelow<GridModeController>()!;
        tour.WalkTo(editor._actionArea.Transform.Position);
        tour.WaitFor<BaseDefenceGridEditPanel>();
        // With the unified grid the layout panel is awaited straight away; otherwise Build has to
        // be pressed first.
        if (!BaseDefence.Config.UnifiedGridMode) tour.Press("Build");

        var panel = tour.WaitFor<BaseLayoutEditPanel>();
        Enter(panel.layoutOptionsEditPanel.layoutIdTmp, "fort");

        tour.Press(GridYard.CardOf("GunTurret"));
        var grid = editor.FindBelow<GridMono>()!;
        // Cell (2, 7) goes from grid to world to screen coordinates, so the press follows the
        // camera.
        tour.Stage.Press(Camera.Main!.WorldToScreen(grid.GetWorldPosition(2, 7)).AsVector2());
        tour.Stage.Run(0.6);
        tour.Press("Save", within: panel);
        tour.Press(tour.WaitFor<TwoButtonPopup>()._primaryButton);
        tour.WaitFor<ToastPopup>();
        tour.Press("Clear", within: panel);
        tour.Press(panel.layoutOptionsEditPanel.itemSelectionPanel.itemContainer.FindBelow<Button>()!);
        tour.Press("Reload", within: panel);
        tour.Picture("loaded");

        tour.Press("Mode", within: panel);
        Enter(panel.botOptionsPanel.ratingInputTmp, "70");
        tour.Picture("bot");
        var league = Service<NakamaBaseAttackDefendProvider>();
        // Counted before the upload, so the check holds whatever bots the server already has: 3
        // before means 4 after.
        var before = tour.Stage.Await(league.DebugBotsGet()).Count;
        tour.Press("Upload", within: panel);
        tour.Stage.Run(3);
        tour.ExpectEqual(before + 1, tour.Stage.Await(league.DebugBotsGet()).Count);
        tour.ExpectEqual(1, panel.botOptionsPanel.unitContainer.FindAllBelow<UnitLevelEditView>().Count);
        // The turret must show up as a unit of the bot while the player's own saved base stays
        // empty.
        tour.ExpectEqual(0, BaseDefence.Save.GridObjects.Count);
        tour.Stage.Await(league.AttackDefendDebugBotsFlushAsync());
        tour.ExpectEqual(0, tour.Stage.Await(league.DebugBotsGet()).Count);

        void Enter(TextField field, string text)
        {
            tour.Press(field);
            tour.Stage.Type(text);
            tour.Stage.Press(Key.Enter);
        }
    }
}
