/*
 * Opens debug panels, switches logs and the frame counter, and shows which scene and mode are
 * running. The properties pass straight through to state kept elsewhere, so the panel shows the
 * live value. Both panel openers hide the console before they open anything.
 */
using Gameplay.Core.Debug;

namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string DebugCategory = "Debug";

    [Option("CHEATS", 0)]
    public void ShowCheats()
    {
        // Checked before the console is hidden, so that it stays open when there is no cheat menu
        // to take its place.
        if (CMMenuController.instance is not { } cheats) return;

        DebugConsole.HidePanel();
        cheats.SetActiveMenu(true);
    }

    [Option("Zentar Kit", 3)]
    public void ShowZentarKitDebugger()
    {
        DebugConsole.HidePanel();
        DebuggerCanvas.Open();
    }

    /// <summary>
    /// Without a counter in the scene the assignment is skipped.
    /// </summary>
    [Option(DebugCategory, 15)]
    public void ShowFPS() => Scenes.Find<FrameRateCounter>()?.Mode = FrameRateMode.Normal;

    [Option(DebugCategory)]
    public void HideFPS() => Scenes.Find<FrameRateCounter>()?.Mode = FrameRateMode.Off;

    [Option(DebugCategory)]
    public bool LogsEnabled { get => LogOutput.IsEnabled; set => LogOutput.IsEnabled = value; }

    [Option(DebugCategory)]
    public LogKind LogFilter { get => LogOutput.Filter; set => LogOutput.Filter = value; }

    [Option(DebugCategory)]
    public SceneContextType LatestSceneContext => SceneContextHelper.LatestType;

    [Option(DebugCategory)]
    public GameMode GameMode => GameModeController.currentGameMode;

    [Option(DebugCategory)]
    public MissionMode MissionType => GameModeController.currentMission;

    [Option(DebugCategory)]
    public bool DrawRoomNames
    {
        get => RoomNameViewRegistry.ShouldDraw;
        set => RoomNameViewRegistry.ShouldDraw = value;
    }

    /// <summary>
    /// Each product becomes an entry with its id, an empty list and its price, and the whole array
    /// goes to the clipboard as JSON.
    /// </summary>
    [Option(DebugCategory)]
    public void CopyStorePrices() => App.Clipboard = Json.Write(Array.ConvertAll(
        ZentarKit.GetProducts(), product => new IAPProductConfig(product.ProductId, [], product.Price)));

    [Option("DynamicSafeArea", 150)]
    public int DynamicAreaSafeAmount
    {
        // Read from and written to the preferences under the key that UIAdjustByBottomSafeArea
        // owns.
        get => Prefs.GetInt(UIAdjustByBottomSafeArea.ExtraOffsetKey);
        set => Prefs.SetInt(UIAdjustByBottomSafeArea.ExtraOffsetKey, value);
    }
}
