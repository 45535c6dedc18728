namespace Grimhold.Ui;

/// <summary>The scene's panel for "are you sure?".</summary>
public sealed class ActionPopup : SceneComponent
{
    [Authored] public UIMenu uIMenu = null!;
    [Authored] public Label titleText = null!;
    [Authored] public Label bodyText = null!;
    [Authored] public ClickableButton yesButton = null!;
    [Authored] public ClickableButton exitButton = null!;

    /// <summary>Colours the answers: active is the usual green yes, inactive a red one.</summary>
    [Authored] public ButtonActiveSwitch Colors = null!;

    /// <summary>Asks a question, in place of any that is still open.</summary>
    /// <param name="losesProgress">The yes is red.</param>
    public void EnablePopup(
        string title, string body, Action? yesAction, Action? exitAction, bool over = false, bool losesProgress = false)
    {
        uIMenu.Build();
        Colors.SetActiveButton(!losesProgress);
        (titleText.Text, bodyText.Text) = (title, body);
        Answer(yesButton, yesAction);
        Answer(exitButton, exitAction);
        uIMenu.Open(over);
    }

    private void Answer(ClickableButton button, Action? action)
    {
        button.OnClick.RemoveAll();
        if (action is not null) button.OnClick.Add(action);
        button.OnClick.Add(uIMenu.Close);
    }
}
