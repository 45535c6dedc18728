namespace Grimhold.Publisher;

/// <summary>The SDK's no-ads flag. It is kept in the preferences, so that a logout removes it with the save.</summary>
public static class ZentarPremium
{
    private const string Key = "ZentarPremium";

    public static bool IsPremium() => PlayerPrefsHelper.GetBoolDirect(Key);

    public static void EnablePremium() => PlayerPrefsHelper.SetBoolDirect(Key, true);

    public static void DisablePremium() => PlayerPrefsHelper.SetBoolDirect(Key, false);
}
