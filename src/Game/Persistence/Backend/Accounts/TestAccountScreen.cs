/*
 * Lets the player type a test account's name and hands it back through AccountName, which Submit
 * fills before UI_Close so that it is set when the closing is reported.
 */
namespace Grimhold.Persistence;

public interface ITestAccountScreen : IScreen;

/// <summary>Receives the name. It stays null if the player closes the dialog.</summary>
public sealed class TestAccountScreenProperties : ScreenPropertiesBase
{
    public string? AccountName { get; set; }
}

/// <summary>Asks for the name of a test account.</summary>
public sealed class TestAccountScreen : UIScreen<TestAccountScreenProperties>, ITestAccountScreen
{
    [Authored] internal TextField _name = null!;
    [Authored] internal Button _signIn = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    private bool HasName => !string.IsNullOrWhiteSpace(_name.Text);

    protected override void OnCreated()
    {
        _name.OnValueChanged.Add(_ => _signIn.Interactable = HasName);
        _name.OnSubmit.Add(_ => Submit());
        _signIn.OnClick.Add(Submit);
    }

    protected override void OnOpening() => (_name.Text, _signIn.Interactable) = ("", false);

    protected override void OnOpened() => _name.Focus();

    private void Submit()
    {
        // Submitting from the text field does not pass through the button, so the name is checked
        // here again; one of only spaces is ignored, and " Bob " is stored as "Bob".
        if (!HasName || !IsStaying) return;

        Properties.AccountName = _name.Text.Trim();
        UI_Close();
    }
}
