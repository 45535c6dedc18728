namespace Grimhold.Progression;

/// <summary>A scrolling grid of any number of pieces. Only the rows in view have cards.</summary>
public sealed class GearGrid : SceneComponent
{
    [Authored] public RowList Rows = null!;

    /// <summary>Shown when there is no piece.</summary>
    [Authored] public SceneObject EmptyNote = null!;

    /// <typeparam name="TCard">Every child of a row is one.</typeparam>
    public void Show<TCard>(IReadOnlyList<GearInstance> pieces, Action<TCard, GearInstance> fill)
        where TCard : SceneComponent
    {
        EmptyNote.SetActive(pieces.Count == 0);
        var columns = Rows.RowTemplate.Children.Count;
        Rows.Show((pieces.Count + columns - 1) / columns, (row, rowIndex) =>
        {
            for (var column = 0; column < columns; column++)
            {
                var (card, index) = (row.Children[column], rowIndex * columns + column);
                card.SetActive(index < pieces.Count);
                if (index < pieces.Count) fill(card.Require<TCard>(), pieces[index]);
            }
        });
    }

    public void ScrollToTop() => Rows.ScrollTo(0, place: 1);
}
