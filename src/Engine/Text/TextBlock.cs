using System.Runtime.InteropServices;

namespace Grimhold.Engine.Typesetting;

/// <summary>The letters of one text, broken into lines and given their places.</summary>
internal sealed class TextBlock
{
    /// <summary>The height of a capital's middle above the baseline, as a share of the size.</summary>
    public const float CapitalMiddle = 0.357f;

    /// <summary>A line that was measured must fit the measure again, whatever the rounding.</summary>
    private const float Slack = 0.01f;

    /// <summary>Shrinking goes in steps, since every size has its own pictures in the atlas.</summary>
    private const float ShrinkStep = 0.95f;

    private readonly List<Letter> _letters = [];
    private readonly List<Letter> _placed = [];
    private float _size;
    private float _lineHeight;

    /// <summary>The letters as they were last arranged, each line from the left.</summary>
    public ReadOnlySpan<Letter> Placed => CollectionsMarshal.AsSpan(_placed);

    /// <summary>How far the text was shrunk when it was last arranged; 1 is not at all.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The height of all lines as they were last arranged, before shrinking.</summary>
    public float Height { get; private set; }

    public int LineCount { get; private set; }

    public void Set(ReadOnlySpan<char> text, in TextStyle style, List<Sprite>? pictures)
    {
        (_size, _lineHeight) = (style.Size, style.LineHeight);
        Typesetter.Set(text, style.Size, pictures, _letters);
    }

    /// <summary>The space that the text takes when no line is longer than a width.</summary>
    public Vector2 Measure(float width) => Measure(width, out _);

    /// <param name="smallest">The scale down to which the text may shrink to fit the space.</param>
    /// <param name="align">Where each line stands: 0 left, 1 right.</param>
    public void Arrange(Vector2 space, bool wraps, float smallest, float align, bool rightToLeft)
    {
        Scale = 1;
        while (Scale > smallest && !Fits(space / Scale, wraps)) Scale = MathF.Max(smallest, Scale * ShrinkStep);

        var width = space.X / Scale;
        _placed.Clear();
        (Height, LineCount) = (0, 0);

        for (var start = 0; start < _letters.Count; LineCount++)
        {
            var line = LineFrom(start, wraps ? width : float.PositiveInfinity);
            var baseline = -Height - line.Size * (_lineHeight / 2 + CapitalMiddle);

            Place(start, line.End, new Vector2((width - line.Width) * align, baseline), rightToLeft);
            Height += line.Size * _lineHeight;
            start = line.Next;
        }
    }

    public bool Fits(Vector2 space, bool wraps)
    {
        var size = Measure(wraps ? space.X : float.PositiveInfinity, out var cutsWord);

        // A line has padding above and below its letters, which a tight box may leave out.
        var air = _size * MathF.Max(0, _lineHeight - 1);
        return !cutsWord && size.X <= space.X + Slack && size.Y - air <= space.Y + Slack;
    }

    private Vector2 Measure(float width, out bool cutsWord)
    {
        var size = Vector2.Zero;
        cutsWord = false;

        for (var start = 0; start < _letters.Count;)
        {
            var line = LineFrom(start, width);
            size = new Vector2(MathF.Max(size.X, line.Width), size.Y + line.Size * _lineHeight);
            cutsWord |= line.CutsWord;
            start = line.Next;
        }

        return size;
    }

    /// <summary>A line ends between two phrases if that leaves it at least half full.</summary>
    private Line LineFrom(int start, float limit)
    {
        var letters = CollectionsMarshal.AsSpan(_letters);
        var (pen, lastBreak, lastPhrase) = (0f, start, start);

        for (var i = start; i < letters.Length; i++)
        {
            if (letters[i].Character == '\n') return Close(start, i, next: i + 1);
            if (i > start && MayBreak(letters[i - 1], letters[i]))
            {
                lastBreak = i;
                if (pen >= limit / 2 && BeginsPhrase(letters[i - 1], letters[i])) lastPhrase = i;
            }

            pen += letters[i].Advance;
            if (i == start || letters[i].IsSpace || letters[i].Advance == 0 || pen <= limit + Slack) continue;

            var end = lastPhrase > start ? lastPhrase : lastBreak;
            return end > start ? Close(start, end, end) : Close(start, i, i) with { CutsWord = true };
        }

        return Close(start, letters.Length, letters.Length);
    }

    private static bool MayBreak(in Letter before, in Letter after) =>
        !after.IsSpace
        && (before.IsSpace || before.Character == '-' || before.IsIdeograph || after.IsIdeograph)
        && after.MayBeginLine;

    /// <summary>
    /// Most Japanese phrases end in hiragana and begin with other characters. The two exceptions begin polite words.
    /// </summary>
    private static bool BeginsPhrase(in Letter before, in Letter after) =>
        before.IsSpace || before.Character is '-' or '、' or '。' or '！' or '？'
        || before.IsHiragana && !after.IsHiragana && before.Character is not ('お' or 'ご');

    private Line Close(int start, int end, int next)
    {
        var letters = CollectionsMarshal.AsSpan(_letters);
        var (width, size) = (0f, letters[start].Emphasis.Size);

        var isWrapped = end == next && next < letters.Length;
        while (isWrapped && end > start && letters[end - 1].IsSpace) end--;

        foreach (ref var letter in letters[start..end])
        {
            width += letter.Advance;
            size = MathF.Max(size, letter.Emphasis.Size);
        }

        return new Line(end, next, width, size);
    }

    private void Place(int start, int end, Vector2 pen, bool rightToLeft)
    {
        _placed.AddRange(CollectionsMarshal.AsSpan(_letters)[start..end]);
        var line = CollectionsMarshal.AsSpan(_placed)[^(end - start)..];

        TurnRuns(line, direction: rightToLeft ? 1 : -1);
        if (rightToLeft) line.Reverse();

        foreach (ref var letter in line)
        {
            letter.Place = pen;
            pen.X += letter.Advance;
        }
    }

    /// <summary>Reverses the runs that go against the line's direction, such as a number among Arabic words.</summary>
    private static void TurnRuns(Span<Letter> line, int direction)
    {
        for (var first = 0; first < line.Length; first++)
        {
            if (line[first].Direction != direction) continue;

            var last = first;
            for (var i = first; i < line.Length && line[i].Direction != -direction; i++)
            {
                if (line[i].Direction == direction) last = i;
            }

            line[first..(last + 1)].Reverse();
            first = last;
        }
    }

    /// <param name="Size">That of its largest letter.</param>
    private readonly record struct Line(int End, int Next, float Width, float Size, bool CutsWord = false);
}
