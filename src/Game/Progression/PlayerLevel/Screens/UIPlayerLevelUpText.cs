namespace Grimhold.Progression;

/// <summary>Announces a new level with a text that is typed out and erased again.</summary>
public sealed class UIPlayerLevelUpText : SceneComponent
{
    private const float LeadSeconds = 1;
    private const float LetterSeconds = 0.05f;

    /// <summary>Seconds for which the whole text is shown.</summary>
    [Authored] public float _visibleTime = 2;

    [Authored] public Label _content = null!;

    public void ShowAndHide()
    {
        StopRoutines();
        Run(Type(LocaHelper.GetText("player_level_up", PlayerLevelManager.instance.GetCurrentLevel())));
    }

    private IEnumerator<Wait> Type(string text)
    {
        _content.Text = "";
        yield return Wait.Seconds(LeadSeconds);

        for (var letters = 1; letters <= text.Length; letters++) yield return Show(letters);
        yield return Wait.Seconds(_visibleTime);

        for (var letters = text.Length - 1; letters >= 0; letters--) yield return Show(letters);

        Wait Show(int letters)
        {
            _content.SetText(text.AsSpan(0, letters));
            return Wait.Seconds(LetterSeconds);
        }
    }
}
