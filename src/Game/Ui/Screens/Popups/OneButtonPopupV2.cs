namespace UI.GenericPopup;

public interface IOneButtonPopup : IScreen;

/// <summary>A message, and the events that report how it was dismissed.</summary>
public sealed class OneButtonPopupProperties(string titleText, string messageText) : ScreenPropertiesBase
{
    /// <summary>Raised when the popup has closed.</summary>
    public new ObservableEvent OnClosed = new();

    public Action? CloseButtonPressed;
    public Action? OkayButtonPressed;

    public string TitleText => titleText;

    public string MessageText => messageText;
}

/// <summary>A message that holds the game until it has been read.</summary>
public sealed class OneButtonPopupV2 : UIScreen<OneButtonPopupProperties>, IOneButtonPopup
{
    [Authored] public Label titleText = null!;
    [Authored] public Label messageText = null!;
    [Authored] public Button okayButton = null!;
    [Authored] public Button closeButton = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnCreated()
    {
        okayButton.OnClick.Add(() => Dismiss(Properties.OkayButtonPressed));
        closeButton.OnClick.Add(() => Dismiss(Properties.CloseButtonPressed));
    }

    protected override void OnOpening() =>
        (titleText.Text, messageText.Text) = (Properties.TitleText, Properties.MessageText);

    protected override void OnClosed() => Properties.OnClosed.SafeInvoke();

    private void Dismiss(Action? answer)
    {
        if (!IsStaying) return;

        UI_Close();
        answer?.Invoke();
    }
}
