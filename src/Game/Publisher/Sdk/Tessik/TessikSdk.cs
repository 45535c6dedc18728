using Zentar.Tessik.Internal;

namespace Zentar.Tessik;

/// <summary>The game's side of the publisher's own ad network. Every call goes on to the network's plugin.</summary>
public static class TessikSdk
{
    public const string PluginVersion = "1.0.2";

    private static ITessikSdk? _instance;

    static TessikSdk() => Statics.OnNewRun(() => _instance = null);

    /// <summary>Made at its first use; a test may set another.</summary>
    internal static ITessikSdk Instance
    {
        get => _instance ??= new TessikSdkBridge(new TessikOstrelPlugin());
        set => _instance = value;
    }

    public static void Initialize() => Instance.Initialize();

    public static bool IsSdkInitialized() => Instance.IsInitialized();

    public static void SetHasUserConsent(bool hasUserConsent) => Instance.SetHasUserConsent(hasUserConsent);

    public static void SetDoNotSell(bool doNotSell) => Instance.SetDoNotSell(doNotSell);

    public static void SetTestAdsEnabled(bool enabled) => Instance.SetTestAdsEnabled(enabled);

    public static void SetDebugModeEnabled(bool enabled) => Instance.SetDebugModeEnabled(enabled);

    public static void SetExtraParameter(string key, string value) => Instance.SetExtraParameter(key, value);

    public static void SetExtraParameters(string json) => Instance.SetExtraParameters(json);

    public static string? LogSdkDebugInfo() => Instance.LogSdkDebugInfo();
}
