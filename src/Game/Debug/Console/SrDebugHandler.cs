using Grimhold.Debug;

namespace Util;

/// <summary>
/// The gate to all debug tools: decides whether the console starts in this run, and locks it permanently on a device on
/// which somebody tried to guess the entry code.
/// </summary>
public sealed class SrDebugHandler : IInitializableAfterConfig, IDisposable
{
    public const string SrIncorrectAttemptsKey = "SrIncorrectAttempts";

    private const int MostIncorrectAttempts = 2;

    private DebugConsole? _pinService;
    private int _incorrectAttempts;

    public void OnInitFinishedFor(ConfigManager source)
    {
        var switches = source.Get<CustomKillSwitches>();
        if (!switches.SrDebugEnabled || !ZentarDialManager.GetDebuggerAuthorization()) return;

        _incorrectAttempts = Prefs.GetInt(SrIncorrectAttemptsKey);
        if (_incorrectAttempts > MostIncorrectAttempts) return;

        // A mistyped code locks the panel rather than leaving it open.
        var code = switches.SrDebugPass;
        _pinService = DebugConsole.Start();
        _pinService.RequiresCode = !string.IsNullOrEmpty(code);
        if (code is { Length: PinEntry.Digits } && code.All(char.IsAsciiDigit)) _pinService.EntryCode = code;

        _pinService.OnIncorrectCode += OnIncorrectCode;
        ApplicationState.WillReloadGame += DebugConsole.HidePanel;
    }

    public void Dispose()
    {
        _pinService?.OnIncorrectCode -= OnIncorrectCode;
        ApplicationState.WillReloadGame -= DebugConsole.HidePanel;
    }

    private void OnIncorrectCode()
    {
        Prefs.SetInt(SrIncorrectAttemptsKey, ++_incorrectAttempts);
        Prefs.Flush();
        if (_incorrectAttempts <= MostIncorrectAttempts) return;

        _pinService!.IsTriggerEnabled = false;
        DebugConsole.HidePinEntry();
    }
}
