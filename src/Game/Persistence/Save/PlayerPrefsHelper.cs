using System.Globalization;

namespace Grimhold.Persistence;

/// <summary>
/// Direct access to the preferences, and the one-time move of the keys in which older versions kept the player's
/// state. Every <c>TryMigrate</c> form reads its key, deletes it and returns whether it existed; when it did not, the
/// plain forms leave the value alone and the <c>Out</c> forms give its default.
/// </summary>
public static class PlayerPrefsHelper
{
    public static void SetIntDirect(string key, int value) => Prefs.SetInt(key, value);

    public static void SetFloatDirect(string key, float value) => Prefs.SetFloat(key, value);

    public static void SetStringDirect(string key, string value) => Prefs.SetString(key, value);

    public static void SetBoolDirect(string key, bool value) => Prefs.SetBool(key, value);

    public static void SetDateDirect(string key, DateTime value) => Prefs.SetString(key, value.ToString("O"));

    public static int GetIntDirect(string key, int def = 0) => Prefs.GetInt(key, def);

    public static float GetFloatDirect(string key, float def = 0) => Prefs.GetFloat(key, def);

    public static string GetStringDirect(string key, string def = "") => Prefs.GetString(key, def);

    public static bool GetBoolDirect(string key, bool def = false) => Prefs.GetBool(key, def);

    /// <summary>The stored date, if any. A text without a zone is local time for that kind, otherwise UTC.</summary>
    public static DateTime? GetDateDirect(string key, DateTimeKind kind)
    {
        var style = kind == DateTimeKind.Local
            ? DateTimeStyles.AssumeLocal
            : DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        return DateTime.TryParse(GetStringDirect(key), CultureInfo.InvariantCulture, style, out var date) ? date : null;
    }

    public static void DeleteKeyDirect(string key) => Prefs.Delete(key);

    public static bool TryMigratePrefsInt(string prefsId, ref int value) => TryMigrate(prefsId, ref value, ReadCount);

    public static bool TryMigratePrefsUInt(string prefsId, ref uint value) =>
        TryMigrate(prefsId, ref value, key => (uint)ReadCount(key));

    public static bool TryMigratePrefsBool(string prefsId, ref bool value) =>
        TryMigrate(prefsId, ref value, key => GetBoolDirect(key));

    public static bool TryMigratePrefsString(string prefsId, ref string? value) =>
        TryMigrate(prefsId, ref value, key => GetStringDirect(key, "0"));

    /// <summary>A number that the enumeration does not define leaves the value as it was.</summary>
    public static bool TryMigratePrefsIntToEnum<T>(string prefsId, ref T value) where T : struct, Enum
    {
        if (!TryMigratePrefsIntOut(prefsId, out var number)) return false;

        foreach (var member in Enum.GetValues<T>())
        {
            if (Convert.ToInt64(member, CultureInfo.InvariantCulture) == number) value = member;
        }

        return true;
    }

    public static bool TryMigratePrefsIntOut(string prefsId, out int value)
    {
        value = 0;
        return TryMigratePrefsInt(prefsId, ref value);
    }

    public static bool TryMigratePrefsUIntOut(string prefsId, out uint value)
    {
        value = 0;
        return TryMigratePrefsUInt(prefsId, ref value);
    }

    public static bool TryMigratePrefsFloatOut(string prefsId, out float value)
    {
        value = 0;
        return TryMigrate(prefsId, ref value, key => GetFloatDirect(key));
    }

    public static bool TryMigratePrefsBoolOut(string prefsId, out bool value)
    {
        value = false;
        return TryMigratePrefsBool(prefsId, ref value);
    }

    public static bool TryMigratePrefsStringOut(string prefsId, out string? value)
    {
        value = null;
        return TryMigratePrefsString(prefsId, ref value);
    }

    public static bool TryMigratePrefsIntToEnumOut<T>(string prefsId, out T value) where T : struct, Enum
    {
        value = default;
        return TryMigratePrefsIntToEnum(prefsId, ref value);
    }

    /// <summary>A legacy level or counter, which is never negative. The key stays.</summary>
    public static uint GetCountDirect(string key, int def = 0) => (uint)Math.Max(Prefs.GetInt(key, def), 0);

    private static int ReadCount(string key) => (int)GetCountDirect(key);

    private static bool TryMigrate<T>(string prefsId, ref T value, Func<string, T> read)
    {
        if (!Prefs.Has(prefsId)) return false;

        value = read(prefsId);
        Prefs.Delete(prefsId);
        return true;
    }
}
