/*
 * Builds a debugger page that shows whether the ad network is initialized, offers its two test
 * switches and copies its state to the clipboard. Each switch is read from the preferences, while
 * status and debug text come through TessikSdk.
 */
using Zentar.Tessik.Internal;

namespace Zentar.Tessik;

/// <summary>The ad network's page in the SDK's debugger, which finds its pages by their base class.</summary>
public sealed class TessikDebuggerScreen : CustomDebugger
{
    /// <summary>
    /// The status is read only while the page is built, so a page that was not rebuilt would show
    /// an old answer.
    /// </summary>
    public override bool ReSetupScreenOnShown => true;

    public override string GetTitle() => "Tessik Debugger";

    public override int GetOrderIndex() => 0;

    public override void SetupScreen(DebuggerScreen screen)
    {
        screen.Label("Status");
        screen.Label("Tessik Initialized", TessikSdk.IsSdkInitialized() ? "Yes" : "No");
        screen.Label("Debug Settings");
        // The value of the assignment is what the call receives, so one tap both stores the switch
        // for later starts and applies it to the running plugin.
        screen.Toggle("Enable Test Ads", TessikPreferences.IsTestAdsEnabled,
            isOn => TessikSdk.SetTestAdsEnabled(TessikPreferences.IsTestAdsEnabled = isOn));
        screen.Toggle("Enable Debug Mode", TessikPreferences.IsDebugModeEnabled,
            isOn => TessikSdk.SetDebugModeEnabled(TessikPreferences.IsDebugModeEnabled = isOn));
        screen.Button("Copy Debug Info", () =>
        {
            if (TessikSdk.LogSdkDebugInfo() is { } text) App.Clipboard = text;
        });
    }
}
