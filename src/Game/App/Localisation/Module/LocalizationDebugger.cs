namespace Zentar.Distribution;

/// <summary>In development builds: L goes to the next language, O shows the widest translation of every text.</summary>
public sealed class LocalizationDebugger : LocalizationTest
{
    /// <summary>
    /// Starts at 0 and is advanced before use, so with three languages the presses select 1, 2, 0.
    /// </summary>
    private int _forcedIndex;

    public static bool IsInLongestStringMode { get; private set; }

    protected override void OnWake() => Object.KeepAcrossScenes();

    protected override void OnUpdate()
    {
        if (!App.IsDevelopment) return;

        if (Input.Keys.WentDown(Key.L) && Localization.LanguageCodes is { Length: > 0 } codes)
        {
            // Cleared before the switch, since GetTranslation would otherwise go on returning the
            // widest text.
            IsInLongestStringMode = false;
            _forcedIndex = (_forcedIndex + 1) % codes.Length;
            SwitchLanguage(codes[_forcedIndex]);
        }

        if (Input.Keys.WentDown(Key.O))
        {
            IsInLongestStringMode = true;
            Localization.TranslateAll();
        }
    }

    /// <summary>
    /// The flag is static and would outlive this component.
    /// </summary>
    protected override void OnGone() => IsInLongestStringMode = false;
}
