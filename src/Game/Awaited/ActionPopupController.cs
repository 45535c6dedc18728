/*
 * Accepts popup requests through a shared instance and returns without invoking either action.
 */
namespace Grimhold.Ui;

public sealed class ActionPopupController
{
    public static ActionPopupController instance = new();
    public void EnablePopup(string title, string body, Action? yesAction, Action? exitAction, bool over = false) { }
}
