namespace Grimhold.Gameplay;

/// <summary>A small popup with a header and a text.</summary>
public sealed class GameNotificPopupController : SceneService<GameNotificPopupController>
{
    [Authored] public UIMenu menu = null!;
    [Authored] public Label headerText = null!, bodyText = null!;

    public void SetData(string header, string body)
    {
        menu.Build();
        (headerText.Text, bodyText.Text) = (header, body);
    }

    public void EnablePopup() => menu.Open();
}
