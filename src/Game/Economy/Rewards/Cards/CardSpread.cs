namespace Grimhold.Economy;

/// <summary>
/// Lays out all reward cards before the first is dealt, in centred rows that shrink when there are many.
/// </summary>
public sealed class CardSpread : Element
{
    /// <summary>A card with the gap around it, in units.</summary>
    [Authored] public Vector2 Cell = new(330, 440);

    /// <summary>The largest area that the cards may cover, in units.</summary>
    [Authored] public Vector2 Area = new(1020, 1100);

    /// <summary>One or two cards are enlarged, up to this scale.</summary>
    [Authored] public float LargestScale = 1.35f;

    /// <summary>Takes the height of the cards, plus <see cref="FrameMargin"/> above and below.</summary>
    [Authored] public Rect Frame = null!;

    [Authored] public float FrameMargin = 110;

    public void Arrange(IReadOnlyList<RewardCard> cards)
    {
        if (cards.Count == 0) return;

        // Takes the row count that gives the largest cards, up to full size; of equal ones, the fewest rows.
        var rows = Enumerable.Range(1, cards.Count).MaxBy(rows => MathF.Min(1, ScaleFor(cards.Count, rows)));
        var columns = Columns(cards.Count, rows);
        for (var i = 0; i < cards.Count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            var inRow = Math.Min(columns, cards.Count - row * columns);
            cards[i].Rect.Position = Cell * new Vector2(column - (inRow - 1) / 2f, (rows - 1) / 2f - row);
        }

        var scale = MathF.Min(LargestScale, ScaleFor(cards.Count, rows));
        Transform.LocalScale = new Vector3(scale);
        Frame.Height = rows * Cell.Y * scale + 2 * FrameMargin;
    }

    private static int Columns(int cards, int rows) => (cards + rows - 1) / rows;

    private float ScaleFor(int cards, int rows) =>
        MathF.Min(Area.X / (Columns(cards, rows) * Cell.X), Area.Y / (rows * Cell.Y));
}
