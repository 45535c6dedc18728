namespace Grimhold.Engine.Typesetting;

/// <summary>What the tags around a character ask for. Without a colour it takes the label's.</summary>
internal readonly record struct Emphasis(float Size, Color? Color = null, string? Link = null);

/// <summary>One glyph or inline picture of a text. Lengths are units, before the text is shrunk to fit.</summary>
internal struct Letter
{
    /// <summary>The first of the characters that it stands for.</summary>
    public char Character;

    /// <summary>Where that character stands in the text.</summary>
    public int Index;

    public Emphasis Emphasis;
    public FontFace? Face;
    public ushort Glyph;
    public Sprite? Picture;
    public float Advance;

    /// <summary>The offset that places an accent on its base letter.</summary>
    public Vector2 Offset;

    /// <summary>Where it stands on its line, from the upper left corner of the text, y pointing up.</summary>
    public Vector2 Place;

    public readonly bool IsSpace => Character is ' ' or '\n' or '\t' or '\u200B' or '\u3000';

    /// <summary>Chinese and Japanese have no spaces: a line may end at any of their characters.</summary>
    public readonly bool IsIdeograph => Character is >= '\u2E80' and <= '\u9FFF' or >= '\uFF00' and <= '\uFFEF';

    public readonly bool MayBeginLine =>
        !"、。，．・！？：；）」』ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ,.!?)".Contains(Character);

    public readonly bool IsHiragana => Character is >= '\u3040' and <= '\u309F';

    /// <summary>
    /// 1 for left-to-right, -1 for right-to-left, 0 for neutral characters, which follow their neighbours.
    /// </summary>
    public readonly int Direction =>
        Character is >= '\u0590' and <= '\u08FF' && !char.IsDigit(Character) ? -1
        : char.IsLetterOrDigit(Character) ? 1
        : 0;
}
