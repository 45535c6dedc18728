/*
 * Splits text at the tags that can be read, splits the words between them into runs of one font
 * face, and has HarfBuzz shape each run into letters, which are appended to the caller's list. Set
 * goes through the text once and adds the words ahead of a tag before the tag's picture. Run and
 * Tags are static and reused by each call, so calls must not overlap.
 */
using System.Text;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Grimhold.Engine.Typesetting;

/// <summary>Turns text of any script into letters, in the order in which they are read, without allocating.</summary>
internal static class Typesetter
{
    /// <summary>The height of an inline picture, as a multiple of the size of the text around it.</summary>
    public const float PictureHeight = 1.15f;

    private static readonly Buffer Run = new();
    private static readonly Markup Tags = new();

    /// <param name="pictures">What the numbers of sprite tags stand for; null for a text without tags.</param>
    public static void Set(ReadOnlySpan<char> text, float size, List<Sprite>? pictures, List<Letter> letters)
    {
        letters.Clear();
        Tags.Begin(size);

        var written = 0;
        for (var i = 0; pictures is not null && i < text.Length; i++)
        {
            if (text[i] != '<' || text[i..].IndexOf('>') is not (> 0 and var length)) continue;

            // Taken before the tag is read, since reading it may change the emphasis: the words
            // ahead of the tag and its own picture keep the earlier one.
            var emphasis = Tags.Emphasis;
            if (!Tags.TryRead(text.Slice(i + 1, length - 1), pictures, out var picture)) continue;

            AddWords(text[..i], written, emphasis, letters);
            if (picture is not null) AddPicture(picture, emphasis, letters);

            // In "a<b>c" the tag starts at 1 and length is 2, so i lands on the '>' at 3 and
            // written becomes 4, the 'c'.
            i += length;
            written = i + 1;
        }

        AddWords(text, written, Tags.Emphasis, letters);
    }

    private static void AddPicture(Sprite picture, Emphasis emphasis, List<Letter> letters) => letters.Add(new Letter
    {
        Character = '\uFFFC',
        Emphasis = emphasis,
        Picture = picture,
        Advance = emphasis.Size * PictureHeight * picture.Width / picture.Height,
    });

    private static void AddWords(ReadOnlySpan<char> text, int start, Emphasis emphasis, List<Letter> letters)
    {
        while (start < text.Length)
        {
            var face = FaceAt(text[start..], out var first);
            var end = start + first;
            while (end < text.Length && FaceAt(text[end..], out var length) == face) end += length;

            AddRun(text[..end], start, face, emphasis, letters);
            start = end;
        }
    }

    private static FontFace FaceAt(ReadOnlySpan<char> text, out int length)
    {
        Rune.DecodeFromUtf16(text, out var character, out length);
        return Fonts.FaceFor(character.Value);
    }

    private static void AddRun(
        ReadOnlySpan<char> text, int start, FontFace face, Emphasis emphasis, List<Letter> letters)
    {
        Run.ClearContents();
        // The text is passed from its start, not just the run, so that clusters count from there
        // and can index it directly below.
        Run.AddUtf16(text, start, text.Length - start);
        Run.GuessSegmentProperties();
        face.Shape(Run);
        // HarfBuzz returns right-to-left glyphs in order from left to right; turning them restores
        // the reading order.
        if (Run.Direction == Direction.RightToLeft) Run.Reverse();

        var glyphs = Run.GetGlyphInfoSpan();
        var places = Run.GetGlyphPositionSpan();
        var unit = emphasis.Size / FontFace.StepsPerEm;

        for (var i = 0; i < glyphs.Length; i++)
        {
            var character = text[(int)glyphs[i].Cluster];
            // A line break gets no face and no advance but stays in the list, where TextBlock ends
            // a line at it.
            var isSeen = !char.IsControl(character);

            letters.Add(new Letter
            {
                Character = character,
                Index = (int)glyphs[i].Cluster,
                Emphasis = emphasis,
                Face = isSeen ? face : null,
                Glyph = (ushort)glyphs[i].Codepoint,
                Advance = isSeen ? places[i].XAdvance * unit : 0,
                Offset = new Vector2(places[i].XOffset, places[i].YOffset) * unit,
            });
        }
    }
}
