using Grimhold.Engine.Typesetting;

namespace Grimhold.Engine;

/// <summary>
/// A text in a rectangle. It knows the tags <c>color</c>, <c>size</c>, <c>link</c> and <c>sprite</c>:
/// <c>&lt;color=#FFCC00&gt;20&lt;/color&gt; &lt;sprite name="Coin_1"&gt;</c>.
/// </summary>
public sealed class Label : Graphic, IContent
{
    /// <summary>The pictures that <c>&lt;sprite=0&gt;</c> and its like stand for in this label.</summary>
    [Authored] public List<Sprite> Sprites = [];

    /// <summary>Where the text stands in the rectangle: one of <see cref="Anchor"/>.</summary>
    [Authored] public Vector2 Align = Anchor.Center;

    /// <summary>The size down to which a text shrinks to fit the rectangle, in units; 0 keeps the size.</summary>
    [Authored] public float MinSize;

    [Authored] public bool RightToLeft;

    [Authored] private string? _text = "";
    [Authored] private string _pattern = "";
    [Authored] private bool _isPlain;
    [Authored] private bool _wraps;
    [Authored] private TextStyle _style = new();

    // These two hold a text that was set from a span, for as long as nobody asks for it as a string.
    [Authored] private char[] _characters = [];
    [Authored] private int _length;

    /// <summary>Made at its first use, since templates have many labels that are never shown.</summary>
    private TextBlock? _block;

    private int _setWithFonts = -1;
    private (Vector2 Space, bool Wraps, float Smallest, float Align, bool RightToLeft)? _arrangedFor;

    /// <summary>The text with its tags. Setting it also gives <see cref="Format"/> its pattern.</summary>
    public string Text
    {
        get => _text ??= new string(_characters, 0, _length);
        set => Show(_pattern = value ?? "", isPlain: false);
    }

    public TextStyle Style
    {
        get => _style;
        set
        {
            var setsAnew = value.Size != _style.Size || value.LineHeight != _style.LineHeight;
            _style = value;
            if (setsAnew) Changed();
        }
    }

    public override Color Color { get => _style.Color; set => _style = _style with { Color = value }; }

    public float Size { get => _style.Size; set => Style = _style with { Size = value }; }

    /// <summary>Whether lines are broken at the width of the rectangle.</summary>
    public bool Wraps
    {
        get => _wraps;
        set
        {
            _wraps = value;
            Changed();
        }
    }

    /// <summary>The space that it asks for: the width of its unbroken lines, and their height once broken.</summary>
    public Vector2 PreferredSize => new(((IContent)this).Measure(0), ((IContent)this).Measure(1));

    /// <summary>The size at which the text is shown, after shrinking.</summary>
    public float ShownSize => Arranged().Scale * _style.Size;

    /// <summary>Whether the text came through <see cref="SetPlain"/>.</summary>
    public bool IsPlain => _isPlain;

    public int LineCount => Arranged().LineCount;

    /// <summary>Whether the text, shrunk as far as it may, leaves its rectangle or has a word cut in two.</summary>
    public bool Overflows => !Characters.IsEmpty && !Arranged().Fits(Rect.Size / _block!.Scale, _wraps);

    internal override bool StaysNearRect => true;

    private ReadOnlySpan<char> Characters => _text is null ? _characters.AsSpan(0, _length) : _text.AsSpan();

    /// <summary>The upper left corner of the lines.</summary>
    private Vector2 Corner =>
        Rect.Box.At(Anchor.TopLeft) - new Vector2(0, (Rect.Height - Arranged().Height * _block!.Scale) * (1 - Align.Y));

    /// <summary>Shows a text from a player or a server: what looks like a tag is shown as it is written.</summary>
    public void SetPlain(string? text) => Show(text ?? "", isPlain: true);

    /// <summary>Fills values into the text last given to <see cref="Text"/>, which stays for the next call.</summary>
    public void Format(params ReadOnlySpan<object?> values) =>
        Show(string.Format(ScreenNumbers.Marks, _pattern, values), isPlain: false);

    /// <summary>Shows a text that changes all the time, without allocating.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        if (!_isPlain && text.SequenceEqual(Characters)) return;

        if (_characters.Length < text.Length) _characters = new char[text.Length + 16];
        text.CopyTo(_characters);
        (_text, _length, _isPlain) = (null, text.Length, false);
        Changed();
    }

    /// <summary>Shows a number without allocating.</summary>
    public void SetNumber<T>(T number, ReadOnlySpan<char> format = default) where T : ISpanFormattable
    {
        Span<char> digits = stackalloc char[64];
        SetText(number.TryFormat(digits, out var length, format, ScreenNumbers.Marks)
            ? digits[..length]
            : number.ToString(format.ToString(), ScreenNumbers.Marks));
    }

    /// <summary>The id of the link tag under a pixel, if there is one.</summary>
    public string? LinkAt(Vector2 pixel)
    {
        var (point, corner, block) = (Rect.ScreenToLocal(pixel), Corner, Arranged());

        foreach (ref readonly var letter in block.Placed)
        {
            if (TextPainter.BoxOf(letter, block, corner).Contains(point)) return letter.Emphasis.Link;
        }

        return null;
    }

    float IContent.Measure(int axis) => Set().Measure(axis == 1 && _wraps ? Rect.Width : float.PositiveInfinity)[axis];

    protected internal override void Draw(CanvasPainter painter)
    {
        if (Alpha <= 0 || Characters.IsEmpty) return;

        TextPainter.Write(painter, Arranged(), Corner, _style);
    }

    /// <summary>How far along a single line a character begins, in the label's own space.</summary>
    internal float EdgeOf(int index)
    {
        var block = Arranged();
        if (block.Placed.IsEmpty) return Rect.Box.At(Align).X;

        var edge = block.Placed[0].Place.X;
        foreach (ref readonly var letter in block.Placed)
        {
            if (letter.Index < index) edge = letter.Place.X + letter.Advance;
        }

        return Rect.Box.Min.X + edge * block.Scale;
    }

    private void Show(string text, bool isPlain)
    {
        var isSame = _isPlain == isPlain && Characters.SequenceEqual(text);
        (_text, _isPlain) = (text, isPlain);
        if (!isSame) Changed();
    }

    private void Changed()
    {
        _setWithFonts = -1;
        LayoutQueue.ContentChanged(this);
    }

    private TextBlock Set()
    {
        _block ??= new TextBlock();
        if (_setWithFonts == Fonts.Version) return _block;

        _block.Set(Characters, _style, _isPlain ? null : Sprites);
        (_setWithFonts, _arrangedFor) = (Fonts.Version, null);
        return _block;
    }

    private TextBlock Arranged()
    {
        var block = Set();
        var smallest = MinSize > 0 ? MinSize / _style.Size : 1;
        var wish = (Rect.Size, _wraps, smallest, Align.X, RightToLeft);
        if (_arrangedFor == wish) return block;

        block.Arrange(Rect.Size, _wraps, smallest, Align.X, RightToLeft);
        _arrangedFor = wish;
        return block;
    }
}
