namespace Zentar.Distribution;

/// <summary>Shows the running game in another language, without storing the choice.</summary>
public class LocalizationTest : SceneComponent
{
    public void SwitchLanguage(string code)
    {
        Localization.forcedLanguage = code;
        Localization.TranslateAll();
    }
}
