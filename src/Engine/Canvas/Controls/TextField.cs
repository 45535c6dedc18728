using System.Globalization;
using System.Text;

namespace Grimhold.Engine;

/// <summary>A single line of text input. What is typed is shown as plain text.</summary>
public class TextField : Control, IKeyFocus
{
    private const float CaretWidth = 4;
    private const float BlinkSeconds = 1;

    [Authored] public readonly WiredEvent<string> OnValueChanged = new();

    /// <summary>Raised when the field loses the focus, for whatever reason.</summary>
    [Authored] public readonly WiredEvent<string> OnEndEdit = new();

    /// <summary>Raised by the Enter key, before the end of the edit.</summary>
    [Authored] public readonly WiredEvent<string> OnSubmit = new();

    /// <summary>Shows the text. Give it a minimum size, so that a long text shrinks to fit.</summary>
    [Authored] public Label Label = null!;

    /// <summary>Shown while there is no text.</summary>
    [Authored] public SceneObject? Placeholder;

    /// <summary>The most characters that can be typed.</summary>
    [Authored] public int CharacterLimit = 256;

    [Authored] public bool DigitsOnly;

    [Authored] private string _text = "";
    [Authored] private Image? _caret;

    private int _caretIndex;
    private float _blinkTime;

    /// <summary>Setting it raises no event.</summary>
    public string Text { get => _text; set => Set(value, notify: false); }

    public bool IsFocused => Input.Keys.Focus == this;

    public void Set(string? text, bool notify)
    {
        var before = _text;
        _text = text ?? "";
        _caretIndex = Math.Min(_caretIndex, _text.Length);
        Label?.SetPlain(_text);
        Placeholder?.SetActive(_text == "");

        if (notify && _text != before) OnValueChanged.Invoke(_text);
    }

    /// <summary>Takes all keys from now on, with the caret at the end.</summary>
    public void Focus()
    {
        if (IsFocused || !Object.IsActive || !IsInteractable) return;

        Input.Keys.Focus?.Unfocus();
        Input.Keys.Focus = this;
        MoveCaret(_text.Length);
    }

    public void Unfocus()
    {
        if (!IsFocused) return;

        Input.Keys.Focus = null;
        _caret?.Enabled = false;
        OnEndEdit.Invoke(_text);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        Focus();

        var (x, index) = (Label.Rect.ScreenToLocal(pointer.Position).X, 0);
        while (index < _text.Length && Label.EdgeOf(index) + Label.EdgeOf(After(index)) < 2 * x) index = After(index);
        MoveCaret(index);
    }

    void IKeyFocus.OnTyped(Rune character) => Insert(character.ToString());

    void IKeyFocus.OnKey(Key key, bool withControl)
    {
        switch (key)
        {
            case Key.Left: MoveCaret(Before(_caretIndex)); break;
            case Key.Right: MoveCaret(After(_caretIndex)); break;
            case Key.Home: MoveCaret(0); break;
            case Key.End: MoveCaret(_text.Length); break;
            case Key.Backspace: Replace(Before(_caretIndex), _caretIndex, ""); break;
            case Key.Delete: Replace(_caretIndex, After(_caretIndex), ""); break;
            case Key.V when withControl: Insert(App.Clipboard); break;
            case Key.Escape: Unfocus(); break;
            case Key.Enter:
                OnSubmit.Invoke(_text);
                Unfocus();
                break;
        }
    }

    protected override void OnEnabled() => Text = _text;

    protected override void OnUpdate()
    {
        if (!IsFocused) return;

        if (IsInteractable) ShowCaret();
        else Unfocus();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Unfocus();
    }

    private void Insert(string typed)
    {
        var taken = "";

        foreach (var character in typed.EnumerateRunes())
        {
            if (DigitsOnly ? character.Value is < '0' or > '9' : Rune.IsControl(character)) continue;
            if (_text.Length + taken.Length + character.Utf16SequenceLength > CharacterLimit) break;

            taken += character;
        }

        Replace(_caretIndex, _caretIndex, taken);
    }

    private void Replace(int start, int end, string by)
    {
        MoveCaret(start + by.Length);
        Set(_text[..start] + by + _text[end..], notify: true);
    }

    private void MoveCaret(int index) => (_caretIndex, _blinkTime) = (index, 0);

    /// <summary>The caret steps over whole graphemes, however many characters they have.</summary>
    private int After(int index) => index + StringInfo.GetNextTextElementLength(_text.AsSpan(index));

    private int Before(int index)
    {
        var start = 0;
        while (After(start) < index) start = After(start);
        return start;
    }

    private void ShowCaret()
    {
        _caret ??= Label.Rect.AddElement("Caret").Add(new Image { CatchesInput = false });
        _blinkTime = (_blinkTime + Time.RealDelta) % BlinkSeconds;

        _caret.Enabled = _blinkTime < BlinkSeconds * 0.6f;
        _caret.Color = Label.Color;
        _caret.Rect.Sized(CaretWidth, Label.ShownSize);
        _caret.Rect.Position = new Vector2(Label.EdgeOf(_caretIndex) - Label.Rect.Box.Center.X, 0);
    }
}
