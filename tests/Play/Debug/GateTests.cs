/*
 * Checks who gets to the debug panel: App.IsDevelopment and the kill switch must be on, and fewer
 * than three wrong codes may be stored in the preferences. Start sets these conditions while the
 * world boots. The private Enter then presses the trigger, types a code and steps once so that the
 * entry can react, after which the tests look for the panel and the stored count.
 */
using Grimhold.Debug;
using Zentar.BuildInfo;
using Zentar;

namespace Grimhold.Tests;

public sealed class GateTests
{
    private static bool IsPanelOpen => Scenes.Find<DebugPanel>() is not null;

    private static int Attempts => Prefs.GetInt(SrDebugHandler.SrIncorrectAttemptsKey);

    [Theory]
    [InlineData(true, true, 2, true)]
    [InlineData(false, true, 0, false)]
    [InlineData(true, false, 0, false)]
    [InlineData(true, true, 3, false)]
    public void Console_and_cheats_exist_only_behind_the_gate(bool isDevelopment, bool isOn, int attempts, bool opens)
    {
        // Two stored attempts still let the panel open and three do not, so the limit lies at the
        // third.
        using var stage = Start(code: "", attempts, isDevelopment, isOn);

        stage.Press(DebugConsole.Trigger);

        Assert.Equal(opens, IsPanelOpen);
        // The cheat menu and its button share the fate of the panel. The build info below does
        // not: it stays active with the switch off or with three attempts.
        Assert.Equal((opens, opens), (CMMenuController.instance is not null, Scenes.Find<CMButton>() is not null));
        Assert.Equal(isDevelopment, Scenes.Find<DebugBuildInfo>()!.debugInfo.IsActive);
    }

    [Theory]
    [InlineData("0420", "0420", true)]
    [InlineData("0420", "0421", false)]
    [InlineData("12a4", "1204", false)]
    [InlineData("12345", "1234", false)]
    public void Only_the_four_digits_of_the_setting_open_the_panel(string code, string typed, bool opens)
    {
        using var stage = Start(code);

        Enter(stage, typed);

        // A right code leaves the count at 0 and a wrong one makes it 1. A setting with a letter
        // or with five digits, such as 12a4 or 12345, does not open for the near match typed here,
        // and the try still counts.
        Assert.Equal((opens, opens ? 0 : 1), (IsPanelOpen, Attempts));
        // The code of the setting must not show up in the log, whether or not the panel opened.
        Assert.DoesNotContain(stage.Lines, line => line.Text.Contains($" {code}"));
    }

    [Fact]
    public void The_third_wrong_code_on_a_device_shuts_the_console()
    {
        // Two attempts are stored already, so 1111 is the third, and the right code comes too
        // late.
        using var stage = Start("0420", attempts: 2);

        Enter(stage, "1111");
        Assert.Null(Scenes.Find<PinEntry>());
        Enter(stage, "0420");
        // Asks the console directly, without the trigger, which must be refused as well.
        DebugConsole.Instance!.ShowPanel();

        Assert.Equal((false, 3), (IsPanelOpen, Attempts));
        Assert.Null(Scenes.Find<PinEntry>());
    }

    /// <summary>
    /// WorldPlay is named because the Enter of this class would hide an imported one.
    /// </summary>
    private static Stage Start(string code, int attempts = 0, bool isDevelopment = true, bool isOn = true) =>
        WorldPlay.Enter(_ =>
        {
            App.IsDevelopment = isDevelopment;
            Prefs.SetInt(SrDebugHandler.SrIncorrectAttemptsKey, attempts);
            (Setting<CustomKillSwitches>().SrDebugEnabled, Setting<CustomKillSwitches>().SrDebugPass) = (isOn, code);
            // On in all cases, so that the build info differs by App.IsDevelopment alone.
            Setting<KillSwitches>().DebugInfoEnabled = true;
        });

    private static void Enter(Stage stage, string code)
    {
        stage.Press(DebugConsole.Trigger);
        stage.Type(code);
        stage.Step();
    }
}
