namespace Grimhold.Ui;

/// <summary>
/// Gives access to the scene's <see cref="ActionPopup"/>, which is hidden and so has no instance of its own.
/// </summary>
public sealed class ActionPopupController : SceneService<ActionPopupController>
{
    [Authored] public ActionPopup actionPopup = null!;

    public void EnablePopup(
        string title, string body, Action? yesAction, Action? exitAction, bool over = false,
        bool losesProgress = false) =>
        actionPopup.EnablePopup(title, body, yesAction, exitAction, over, losesProgress);
}
