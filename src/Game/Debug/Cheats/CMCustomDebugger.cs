namespace Grimhold.Debug;

/// <summary>The page of the SDK's debugger that leads to the game's own tools.</summary>
public sealed class CMCustomDebugger : CustomDebugger
{
    public override string GetTitle() => "Cheats";

    public override int GetOrderIndex() => 0;

    public override void SetupScreen(DebuggerScreen screen)
    {
        screen.Button("Open CM", () => LeaveFor(() => CMMenuController.instance?.SetActiveMenu(true)));
        screen.Button("Open SR", () => LeaveFor(() => DebugConsole.Instance?.ShowPanel()));
    }

    private static void LeaveFor(Action open)
    {
        Scenes.Find<DebuggerCanvas>()?.Close();
        open();
    }
}
