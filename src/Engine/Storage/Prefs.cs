namespace Grimhold.Engine;

/// <summary>
/// The player's small settings, usable from any thread. A value of another type reads as the default.
/// </summary>
public static class Prefs
{
    public const string FileName = "preferences.json";

    private const double FlushSeconds = 5;

    private static readonly PrefsFile File = new(FileName, withCopy: true);
    private static double _nextFlush = FlushSeconds;

    static Prefs() => Statics.OnReset(() => File.IsSealed = Secrets.File.IsSealed = false);

    /// <summary>
    /// Raised before the timed write, for code whose own changes must reach the disk no later than these.
    /// </summary>
    public static event Action? FlushIsDue;

    public static string[] Keys => File.Keys();

    public static int GetInt(string key, int fallback = 0) => File.Get(key, fallback);

    /// <summary>A flag is stored as 1 or 0. Any other number reads as false.</summary>
    public static bool GetBool(string key, bool fallback = false) => GetInt(key, fallback ? 1 : 0) == 1;

    public static float GetFloat(string key, float fallback = 0) => File.Get(key, fallback);

    public static string GetString(string key, string fallback = "") => File.Get(key, fallback);

    public static void SetInt(string key, int value) => File.Set(key, value);

    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static void SetFloat(string key, float value) => File.Set(key, value);

    public static void SetString(string key, string? value) => File.Set(key, value ?? "");

    /// <summary>Stores the round-trip text of an instant, which is only made when it is read or saved.</summary>
    public static void SetInstant(string key, DateTimeOffset value) => File.Set(key, value);

    public static bool Has(string key) => File.Has(key);

    public static void Delete(string key) => File.Delete(key);

    public static void DeleteAll() => File.DeleteAll();

    /// <summary>
    /// The values that some keys have now as JSON, for <see cref="Import"/>. Hundreds take a while to write, so whoever
    /// first needs the text pays for it, on any thread.
    /// </summary>
    public static Lazy<string> Export(Predicate<string> concerns) => File.Export(concerns);

    /// <summary>Puts exported values in the place of all that these keys hold now.</summary>
    public static void Import(string text, Predicate<string> concerns) => File.Import(text, concerns);

    /// <summary>The outcome of reading the file in this run. Damage is reported once.</summary>
    public static FileState TakeState()
    {
        (var state, File.State) = (File.State, FileState.Read);
        return state;
    }

    /// <summary>
    /// Deletes all preferences and secrets from the disk, and stores no new ones until the reload that must follow
    /// has disposed of the old services.
    /// </summary>
    public static void WipeUntilReload()
    {
        // A set that was left unfinished would bring the preferences back.
        Log.Guard(Files.FinishSet, nameof(Prefs));
        foreach (var file in (PrefsFile[])[File, Secrets.File])
        {
            file.IsSealed = true;
            file.DeleteAll();
            file.Flush();
        }
    }

    /// <summary>
    /// Writes now what would otherwise be written within five seconds, on loss of focus, or at the end.
    /// </summary>
    public static void Flush() => File.Flush();

    /// <summary>Writes them in the background as one set with other files: a crash leaves all new or all old.</summary>
    /// <param name="makeFiles">
    /// Returns texts by their names in the user folder. It is called on the writing thread.
    /// </param>
    public static Task FlushTogetherWith(Func<Dictionary<string, string>> makeFiles)
    {
        _nextFlush = Time.Real.Seconds + FlushSeconds;
        return File.FlushTogetherWith(makeFiles);
    }

    internal static void FlushWhenDue()
    {
        if (!Time.Real.HasReached(_nextFlush)) return;

        if (File.HasChanges) Log.GuardEach(FlushIsDue);

        // A listener may have written them together with its own files.
        if (!Time.Real.HasReached(_nextFlush)) return;

        _nextFlush = Time.Real.Seconds + FlushSeconds;
        File.FlushInBackground().Forget(nameof(Prefs));
    }

    internal static void Forget()
    {
        (_nextFlush, FlushIsDue) = (FlushSeconds, null);
        File.Forget();
    }
}

/// <summary>Tokens and keys, kept out of the preferences, which a player may pass on. Written at once.</summary>
public static class Secrets
{
    internal static readonly PrefsFile File = new("secrets.json", withCopy: false);

    public static string? Get(string key) => File.Get<string?>(key, null);

    public static void Set(string key, string value)
    {
        File.Set(key, value);
        File.Flush();
    }

    public static void Delete(string key)
    {
        File.Delete(key);
        File.Flush();
    }

    internal static void Forget() => File.Forget();
}
