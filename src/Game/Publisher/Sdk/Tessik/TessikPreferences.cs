namespace Zentar.Tessik.Internal;

/// <summary>A tester's two switches for the ad network. They take effect when the bridge starts.</summary>
internal static class TessikPreferences
{
    private const string TestAdsKey = "tessik_test_ads_enabled";
    private const string DebugModeKey = "tessik_debug_mode_enabled";

    public static bool IsTestAdsEnabled
    {
        get => Prefs.GetBool(TestAdsKey);
        set => Prefs.SetBool(TestAdsKey, value);
    }

    public static bool IsDebugModeEnabled
    {
        get => Prefs.GetBool(DebugModeKey);
        set => Prefs.SetBool(DebugModeKey, value);
    }
}
