namespace Grimhold.Gameplay;

/// <summary>A small popup with a header and a text.</summary>
public sealed class GameNotificPopupController : SceneService<GameNotificPopupController>
{
    [Authored] public UIMenu menu = null!;
    [Authored] public Label headerText = null!, bodyText = null!;

    /// <param name="body">Each of its lines becomes a paragraph.</param>
    public void SetData(string header, string body)
    {
        menu.Build();
        (headerText.Text, bodyText.Text) = (header, body.Replace("\n", "\n\n"));
    }

    public void EnablePopup() => menu.Open();
}
