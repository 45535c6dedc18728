/*
 * Opens the debug panel and tries what it offers. One step passes the code entry and goes on
 * through the log, the ad debugger and the cheat menu. The other hands each option that can be
 * changed to Use, which opens the panel again if it is gone, and then checks that the game still
 * plays after a reload.
 */
using Grimhold.Debug;

namespace Grimhold.Tour;

internal static class DebugTour
{
    [Step]
    public static void EnterCodeAndCheat(Tourist tour)
    {
        // One assignment sets both values: development mode, and the code that is typed into the
        // entry below.
        tour.Start(arrange: _ => (App.IsDevelopment, Setting<CustomKillSwitches>().SrDebugPass) = (true, "0420"));
        tour.Stage.Press(DebugConsole.Trigger);
        tour.WaitFor<PinEntry>();
        tour.Stage.Type("0420");
        tour.Press("Tab 1", within: tour.WaitFor<DebugPanel>());
        tour.Picture("Log");
        tour.Press("Tab 0");

        tour.Press("Zentar Kit");
        tour.Press("Run");
        var debugger = tour.WaitFor<DebuggerCanvas>();
        tour.Press("Tessik Debugger");
        tour.Press("Enable Test Ads/Switch");
        tour.Picture("Ad network");
        tour.Press("Close", within: debugger);
        tour.Press("Cheats", within: debugger);
        tour.Press("Open CM");
        tour.Press("World/More", within: tour.WaitForMenu("CheatMenu"));
        tour.Press("World/Set");
        tour.WaitForRestart();
        tour.ExpectEqual(2, Levels.worldNum);

        tour.Press("Cheats");
        tour.Press("Immortal");
        tour.Expect(PlayerHealth.instance.currHealth >= 100_000_000);
    }

    [Step]
    public static void PressEveryOption(Tourist tour)
    {
        tour.Start(arrange: _ => App.IsDevelopment = true);
        // False sorts before true, so the category "Data" comes last and its options cannot
        // disturb those of the others.
        foreach (var category in OptionRegistry.Categories.OrderBy(category => category.Key == "Data").ToList())
        {
            foreach (var option in category.Where(option => option.Kind != OptionKind.ReadOnly))
                Use(tour, option);
        }

        ApplicationState.ReloadGame();
        tour.WaitForRestart();
        // Walking two units shows that the hero can still be steered after all those options.
        tour.WalkTo(Hero.Position + Vector3.UnitZ * 2);
        tour.ExpectEqual(1, Levels.totalLvl);
    }

    private static void Use(Tourist tour, DebugOption option)
    {
        if (Scenes.Find<DebugPanel>() is null)
        {
            tour.Dismiss();
            tour.Stage.Press(DebugConsole.Trigger);
        }

        var panel = Scenes.Find<DebugPanel>();
        tour.Expect(panel is not null);
        // The category is pressed only if the row is not on show already, so its options share one
        // visit and one picture.
        if (Row() is null)
        {
            tour.Press(option.Category, within: panel);
            tour.Picture(option.Category);
        }

        // There and back again, so that the later options find the game as it was.
        string[] presses = option.Kind switch
        {
            OptionKind.Action => ["Run"],
            OptionKind.Toggle => ["Switch", "Switch"],
            OptionKind.Text => ["Value"],
            _ => ["More", "Less"],
        };
        // The row is looked up again for each press, so one that was rebuilt by the first press is
        // still found.
        foreach (var control in presses) tour.Press(control, within: Row());
        if (option.Kind == OptionKind.Text) tour.Stage.Press(Key.Enter);
        tour.WaitUntil(() => !GameController.isOnLoading);

        OptionRow? Row() => panel!.FindAllBelow<OptionRow>().Find(row => row.Option.Title == option.Title);
    }
}
