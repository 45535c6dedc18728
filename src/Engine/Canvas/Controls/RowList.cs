namespace Grimhold.Engine;

/// <summary>
/// A list of any length in a vertical <see cref="ScrollView"/>. Only the rows that can be seen exist, and they are
/// used again as it scrolls. The content needs no layout of its own.
/// </summary>
[HookOrder(1)]
public sealed class RowList : Element
{
    [Authored] public ScrollView Scroll = null!;

    /// <summary>Copied for each row. Its height is that of the rows, unless they are given their own.</summary>
    [Authored] public SceneObject RowTemplate = null!;

    /// <summary>The gap between two rows, in units.</summary>
    [Authored] public float Spacing;

    /// <summary>Space that stays free around the rows, in units.</summary>
    [Authored] public Padding Padding;

    private readonly List<(int Index, Rect Row)> _shown = [];
    private readonly Stack<Rect> _idle = [];

    /// <summary>How far below the top of the content each row begins, and where one more would.</summary>
    private readonly List<float> _tops = [];

    private Action<SceneObject, int>? _fill;
    private Tween? _travel;

    public int Count => Math.Max(0, _tops.Count - 1);

    /// <summary>Shows new data, keeping the scroll position where possible.</summary>
    /// <param name="fill">Writes an entry into a row, which may have shown another one before.</param>
    /// <param name="heightOf">The height of each row, if they differ.</param>
    public void Show(int count, Action<SceneObject, int> fill, Func<int, float>? heightOf = null)
    {
        _fill = fill;
        _tops.Clear();
        _tops.Add(Padding.Top);
        for (var i = 0; i < count; i++)
        {
            _tops.Add(_tops[i] + (heightOf?.Invoke(i) ?? RowTemplate.Rect.Height) + Spacing);
        }

        var (content, scrolled) = (Scroll.Content, Scroll.Content.Position.Y);
        content.AlongTop(_tops[^1] - (count > 0 ? Spacing : 0) + Padding.Bottom);
        content.Position = new Vector2(0, Math.Clamp(scrolled, 0, Scroll.Range.Y));
        Scroll.ApplyWish();
        Refresh();
    }

    /// <summary>Fills the visible rows again, after their entries have changed.</summary>
    public void Refresh()
    {
        Cover();
        foreach (var (index, row) in _shown) Fill(index, row);
    }

    /// <summary>The row that shows an entry, if one does.</summary>
    public SceneObject? RowAt(int index)
    {
        foreach (var shown in _shown)
        {
            if (shown.Index == index) return shown.Row.Object;
        }

        return null;
    }

    /// <summary>Brings a row into view, at once or over some seconds of real time.</summary>
    /// <param name="place">Where in the window: 0 at the top, 1 at the bottom.</param>
    public Tween? ScrollTo(int index, float seconds = 0, float place = 0.5f)
    {
        _travel?.Stop();
        if (Count == 0 || Scroll.Range.Y <= 0) return null;

        index = Math.Clamp(index, 0, Count - 1);
        var depth = _tops[index] - (Scroll.Viewport.Height - HeightOf(index)) * place;
        var position = 1 - Mathf.Clamp01(depth / Scroll.Range.Y);
        if (seconds > 0)
        {
            return _travel = Tween.Of(this, list => list.Scroll.VerticalPosition, Jump, position, seconds).InRealTime();
        }

        Jump(this, position);
        return null;
    }

    protected override void OnUpdate()
    {
        if (Scroll.IsDragged) _travel?.Stop();
        Cover();
    }

    private static void Jump(RowList list, float position)
    {
        list.Scroll.VerticalPosition = position;
        list.Cover();
    }

    /// <summary>Recycles the rows that have left the viewport, and adds rows where it shows none.</summary>
    private void Cover()
    {
        var scrolled = Scroll.Content.Position.Y;
        var (first, last) = (IndexAt(scrolled), Math.Min(IndexAt(scrolled + Scroll.Viewport.Height), Count - 1));

        for (var i = _shown.Count - 1; i >= 0; i--)
        {
            var (index, row) = _shown[i];
            var isKept = index < Count && Pointers.IsHolding(row.Object);
            if (isKept || (index >= first && index <= last)) continue;

            _shown.RemoveAt(i);
            _idle.Push(row);
            row.Object.SetActive(false);
        }

        for (var index = first; index <= last; index++)
        {
            if (RowAt(index) is not null) continue;

            var row = _idle.TryPop(out var idle) ? idle : RowTemplate.Copy(Scroll.Content.Object, active: false).Rect;
            _shown.Add((index, row));
            row.Object.SetActive(true);
            Fill(index, row);
        }
    }

    private void Fill(int index, Rect row)
    {
        row.AlongTop(HeightOf(index), _tops[index], Padding.Total.X / 2).PivotAt(Anchor.Center);
        row.Position += new Vector2((Padding.Left - Padding.Right) / 2, 0);
        _fill!(row.Object, index);
    }

    private float HeightOf(int index) => _tops[index + 1] - _tops[index] - Spacing;

    private int IndexAt(float depth) =>
        _tops.BinarySearch(depth) is var found && found >= 0 ? found : Math.Max(0, ~found - 1);
}
