namespace Zentar.Distribution;

/// <summary>In development builds: L goes to the next language, O shows the widest translation of every text.</summary>
public sealed class LocalizationDebugger : SceneComponent
{
    private int _forcedIndex;

    public static bool IsInLongestStringMode { get; private set; }

    protected override void OnWake() => Object.KeepAcrossScenes();

    protected override void OnUpdate()
    {
        if (!App.IsDevelopment) return;

        if (Input.Keys.WentDown(Key.L) && Localization.LanguageCodes is { Length: > 0 } codes)
        {
            _forcedIndex = (_forcedIndex + 1) % codes.Length;
            Localization.forcedLanguage = codes[_forcedIndex];
            Show(longest: false);
        }

        if (Input.Keys.WentDown(Key.O)) Show(longest: true);
    }

    protected override void OnGone() => IsInLongestStringMode = false;

    private static void Show(bool longest)
    {
        IsInLongestStringMode = longest;
        Localization.TranslateAll();
    }
}
