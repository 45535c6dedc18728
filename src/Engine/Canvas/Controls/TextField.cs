using System.Globalization;
using System.Text;

namespace Grimhold.Engine;

/// <summary>A single line of text input. What is typed is shown as plain text.</summary>
public class TextField : Control, IKeyFocus, IDragHandler
{
    private const float CaretWidth = 4;
    private const float BlinkSeconds = 1;
    private const float SelectionOpacity = 0.3f;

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

    /// <summary>Where the selection began. It reaches to the caret, and is empty while both are at one place.</summary>
    private int _anchorIndex;

    private float _blinkTime;

    /// <summary>Setting it raises no event.</summary>
    public string Text { get => _text; set => Set(value, notify: false); }

    public bool IsFocused => Input.Keys.Focus == this;

    private bool HasSelection => _anchorIndex != _caretIndex;

    private int SelectionStart => Math.Min(_anchorIndex, _caretIndex);

    private int SelectionEnd => Math.Max(_anchorIndex, _caretIndex);

    public void Set(string? text, bool notify)
    {
        var before = _text;
        _text = text ?? "";
        (_anchorIndex, _caretIndex) = (Math.Min(_anchorIndex, _text.Length), Math.Min(_caretIndex, _text.Length));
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
        MoveCaret(IndexAt(pointer.Position));
    }

    /// <summary>A drag along the text selects. One across it scrolls the list in which the field may stand.</summary>
    public bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return IsFocused && way.X > way.Y;
    }

    public void OnDrag(PointerEvent pointer) => MoveCaret(IndexAt(pointer.Position), selects: true);

    void IKeyFocus.OnTyped(Rune character) => Insert(character.ToString());

    void IKeyFocus.OnKey(Key key, bool withControl, bool withShift)
    {
        switch (key)
        {
            case Key.Left when HasSelection && !withShift: MoveCaret(SelectionStart); break;
            case Key.Left: MoveCaret(Before(_caretIndex), withShift); break;
            case Key.Right when HasSelection && !withShift: MoveCaret(SelectionEnd); break;
            case Key.Right: MoveCaret(After(_caretIndex), withShift); break;
            case Key.Home: MoveCaret(0, withShift); break;
            case Key.End: MoveCaret(_text.Length, withShift); break;
            case Key.Backspace or Key.Delete when HasSelection: ReplaceSelection(""); break;
            case Key.Backspace: Replace(Before(_caretIndex), _caretIndex, ""); break;
            case Key.Delete: Replace(_caretIndex, After(_caretIndex), ""); break;
            case Key.A when withControl: SelectAll(); break;
            case Key.C when withControl: Copy(); break;
            case Key.X when withControl:
                Copy();
                ReplaceSelection("");
                break;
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

    private void SelectAll() => (_anchorIndex, _caretIndex) = (0, _text.Length);

    private void Copy()
    {
        if (HasSelection) App.Clipboard = _text[SelectionStart..SelectionEnd];
    }

    private void Insert(string typed)
    {
        var (taken, room) = ("", CharacterLimit - _text.Length + SelectionEnd - SelectionStart);

        foreach (var character in typed.EnumerateRunes())
        {
            if (DigitsOnly ? character.Value is < '0' or > '9' : Rune.IsControl(character)) continue;
            if (taken.Length + character.Utf16SequenceLength > room) break;

            taken += character;
        }

        if (taken != "") ReplaceSelection(taken);
    }

    private void ReplaceSelection(string by) => Replace(SelectionStart, SelectionEnd, by);

    private void Replace(int start, int end, string by)
    {
        MoveCaret(start + by.Length);
        Set(_text[..start] + by + _text[end..], notify: true);
    }

    private void MoveCaret(int index, bool selects = false)
    {
        (_caretIndex, _blinkTime) = (index, 0);
        if (!selects) _anchorIndex = index;
    }

    private int IndexAt(Vector2 pixel)
    {
        var (x, index) = (Label.Rect.ScreenToLocal(pixel).X, 0);
        while (index < _text.Length && Label.EdgeOf(index) + Label.EdgeOf(After(index)) < 2 * x) index = After(index);
        return index;
    }

    /// <summary>The caret steps over whole graphemes, however many characters they have.</summary>
    private int After(int index) => index + StringInfo.GetNextTextElementLength(_text.AsSpan(index));

    private int Before(int index)
    {
        var start = 0;
        while (After(start) < index) start = After(start);
        return start;
    }

    /// <summary>Over a selection the caret is as wide as that, and does not blink.</summary>
    private void ShowCaret()
    {
        _caret ??= Label.Rect.AddElement("Caret").Add(new Image { CatchesInput = false });
        _blinkTime = (_blinkTime + Time.RealDelta) % BlinkSeconds;

        var (left, right) = (Label.EdgeOf(SelectionStart), Label.EdgeOf(SelectionEnd));
        _caret.Enabled = HasSelection || _blinkTime < BlinkSeconds * 0.6f;
        _caret.Color = HasSelection ? Label.Color.Faded(SelectionOpacity) : Label.Color;
        _caret.Rect.Sized(MathF.Max(right - left, CaretWidth), Label.ShownSize);
        _caret.Rect.Position = new Vector2((left + right) / 2 - Label.Rect.Box.Center.X, 0);
    }
}
