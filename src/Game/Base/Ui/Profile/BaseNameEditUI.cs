namespace Grimhold.Base;

/// <summary>Lets the player name his base. Any name but a blank one is stored as he typed it.</summary>
public sealed class BaseNameEditUI : SceneComponent
{
    [Authored] public TextField _nameInput = null!;
    [Authored] public Button _nameEditButton = null!;
    [Authored] public SceneObject _forbiddenNameView = null!;

    public void OpenEdit() => _nameInput.Focus();

    protected override void OnWake()
    {
        _nameInput.OnEndEdit.Add(TakeName);
        _nameEditButton.OnClick.Add(OpenEdit);
    }

    protected override void OnEnabled()
    {
        _nameInput.Text = BaseDefence.Save.BaseName;
        _forbiddenNameView.SetActive(false);
    }

    private void TakeName(string text)
    {
        var isBlank = string.IsNullOrWhiteSpace(text);
        _forbiddenNameView.SetActive(isBlank);
        if (!isBlank) BaseDefence.Save.BaseName = text;
    }
}
