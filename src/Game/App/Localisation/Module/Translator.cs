namespace Zentar.Distribution;

/// <summary>Writes translated text into the label of its object.</summary>
public abstract class LabelTranslator : SceneComponent
{
    /// <summary>Translates when the object is first active.</summary>
    [Authored] internal bool _atStart = true;

    /// <summary>Translates each time the object is shown.</summary>
    [Authored] internal bool _onEnable = false;

    protected Label Label => field ??= Require<Label>();

    /// <param name="language">Null for the current language.</param>
    public abstract void Translate(string? language = null);

    public void UpdateRightToLeft()
    {
        Label.RightToLeft = Localization.IsRightToLeftLanguage;
        Label.Align = Label.Align with { X = Label.RightToLeft ? 1 : 0 };
    }

    protected override void OnWake()
    {
        if (_atStart) Translate();
    }

    protected override void OnEnabled()
    {
        if (_onEnable) Translate();
    }
}

/// <summary>Keeps a label showing the text of a key, through every change of language.</summary>
public class Translator : LabelTranslator
{
    [Authored] public string key = "";

    public override void Translate(string? language = null) => Label.Text = Localization.GetTranslation(key, language);

    protected override void OnWake()
    {
        Localization.languageChanged += TranslateToDefault;
        base.OnWake();
    }

    protected override void OnGone() => Localization.languageChanged -= TranslateToDefault;

    private void TranslateToDefault() => Translate();
}

/// <summary>Shows the texts of several keys in one pattern. It does not follow a change of language.</summary>
public class DynamicTranslator : LabelTranslator
{
    [Authored] public string[] keys = [];

    /// <summary>The pattern, in which {0}, {1} and so on stand for the texts of the keys.</summary>
    [Authored] internal string _formatedString = "{0}";

    public override void Translate(string? language = null) => Label.Text =
        string.Format(
            _formatedString, Array.ConvertAll<string, object>(keys, key => Localization.GetTranslation(key, language)));
}
