/*
 * Passes the ad network's calls to the plugin by setting its properties, and starts the token
 * generator. The generator sends its JSON back through TessikSdk and so, unless another instance
 * is set, to SetExtraParameters here. That JSON is also what makes the plugin count as
 * initialized; the flag in this class only stops a second start.
 */
namespace Zentar.Tessik.Internal;

/// <summary>Calls the ad network's plugin. Without a plugin every call returns its default.</summary>
internal sealed class TessikSdkBridge(TessikOstrelPlugin? plugin) : ITessikSdk
{
    private bool _isInitialized;

    /// <summary>Starts the token generator, once. A start that fails is not tried again.</summary>
    public void Initialize()
    {
        if (_isInitialized) return;

        // Set before the work, so a call that arrives during the start, or after a failed one,
        // returns at once.
        _isInitialized = true;
        try
        {
            // Start catches and logs its own exceptions, so the two stored switches are applied
            // even if no token could be made.
            new TessikTokenGenerator().Start();
            SetTestAdsEnabled(TessikPreferences.IsTestAdsEnabled);
            SetDebugModeEnabled(TessikPreferences.IsDebugModeEnabled);
        }
        catch (Exception error)
        {
            Log.Error($"[TessikSdk]: {error}");
        }
    }

    public bool IsInitialized() => plugin?.IsInitialized ?? false;

    public void SetHasUserConsent(bool hasUserConsent) => plugin?.HasUserConsent = hasUserConsent;

    public void SetDoNotSell(bool doNotSell) => plugin?.DoNotSell = doNotSell;

    public void SetDebugModeEnabled(bool enabled)
    {
        plugin?.VerboseLogging = enabled;
        if (enabled) SetExtraParameter("diagnostic_sampling_percentage", "100");
    }

    public void SetExtraParameter(string key, string value) => plugin?.Parameters[key] = value;

    public void SetExtraParameters(string json) => plugin?.Token = json;

    public void SetTestAdsEnabled(bool enabled) => plugin?.TestMode = enabled;

    public string? LogSdkDebugInfo() => plugin?.DebugInfo;
}
