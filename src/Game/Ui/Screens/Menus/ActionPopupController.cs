namespace Grimhold.Ui;

/// <summary>
/// The way to the scene's <see cref="ActionPopup"/>, which is hidden and so has no instance of its own.
/// </summary>
public sealed class ActionPopupController : SceneComponent
{
    [Authored] public ActionPopup actionPopup = null!;

    public static ActionPopupController instance { get; private set; } = null!;

    public void EnablePopup(string title, string body, Action? yesAction, Action? exitAction, bool over = false) =>
        actionPopup.EnablePopup(title, body, yesAction, exitAction, over);

    protected override void OnWake() => instance = this;

    protected override void OnGone()
    {
        if (instance == this) instance = null!;
    }
}
