namespace UI.Legacy;

/// <summary>One language in the selection.</summary>
public sealed class LanguageButton : SceneComponent
{
    [Authored] internal Button _button = null!;
    [Authored] internal Label _text = null!;

    /// <summary>Shown on the language that is in use.</summary>
    [Authored] internal SceneObject _currentMark = null!;

    public void Init(Action callback, string text)
    {
        _button.OnClick.Add(callback);
        _text.Text = text;
    }

    public void MarkAsCurrent(bool isCurrent) => _currentMark.SetActive(isCurrent);
}
