namespace UI.Legacy;

/// <summary>
/// Lets the player choose among the shipped languages. A confirmed choice is kept, and play restarts.
/// </summary>
public sealed class CanvasLanguageSelection : SceneComponent
{
    [Authored] internal UIMenu _menu = null!;
    [Authored] internal LanguageButton _languageButtonPrefab = null!;

    /// <summary>The parent of the buttons.</summary>
    [Authored] internal SceneObject _content = null!;

    private bool _initialized;

    public static CanvasLanguageSelection Instance { get; private set; } = null!;

    public bool IsOpen => _menu.state == UIMenu.State.Open;

    public void Open()
    {
        _menu.Open(over: true);
        if (_initialized) return;

        _initialized = true;
        foreach (var code in Localization.LanguageCodes)
        {
            if (!LocaManager.IsLegible(code)) continue;

            var button = _languageButtonPrefab.Copy(_content);
            button.Init(() => OnLanguageButtonClicked(code), LocaHelper.GetText(code));
            button.MarkAsCurrent(code == Localization.LanguageCode);
        }
    }

    public void Close() => _menu.Close();

    public void OnLanguageButtonClicked(string languageID) => ActionPopupController.instance.EnablePopup(
        LocaHelper.GetText("changeLang").ToUpperInvariant(), LocaHelper.GetText("changeDesc"),
        () => Choose(languageID), null, true);

    protected override void OnWake() => Instance = this;

    protected override void OnGone()
    {
        if (Instance == this) Instance = null!;
    }

    private static void Choose(string languageID)
    {
        Prefs.SetString(LocaManager.LanguageKey, languageID);
        Localization.forcedLanguage = languageID;

        // The restart builds the scene's labels anew, but not those of the screens that survive it.
        SceneContextHelper.ResolveUsingDi<LocaManager>().SetLanguage(languageID).Forget();
        GameController.instance.Restart();
    }
}
