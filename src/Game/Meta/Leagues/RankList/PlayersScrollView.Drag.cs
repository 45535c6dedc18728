namespace Grimhold.Meta;

// Rows can be lifted out, dragged through the list and dropped, also into another one. Only the climb does so, and
// tests: a player's finger scrolls the list. Positions are in pixels, like those of the pointer.
public sealed partial class PlayersScrollView
{
    private const float StepAsideSeconds = 0.15f;
    private const float LiftedScale = 1.04f;

    /// <summary>Stands in for the lifted row.</summary>
    [Authored] public PlayerView draggedRow = null!;

    /// <summary>Where a row can be dropped. Outside, it leaves the list.</summary>
    [Authored] public Rect dragSpace = null!;

    /// <summary>From here on a dragged row scrolls the list, as a share of the space's height from its edge.</summary>
    [Authored] public float minDistFromEdgeToBeginScroll01 = 0.3f;

    /// <summary>How fast it scrolls at the very edge, in units a second.</summary>
    [Authored] public float maxScrollSpeedOnBoundary = 2000;

    private readonly DragStateManager _DragManager = new();
    private Vector2 _dragPosition;
    private int _liftedFrom;

    /// <summary>Raised with a row that was dropped outside. Another list can take it.</summary>
    public event Action<LeaderboardItem>? OnOrphaned;

    private float RowPitch => rows.RowTemplate.Rect.Height + rows.Spacing;

    /// <summary>Lifts a row out and leaves a gap. Returns false for one that cannot be seen, or during a drag.</summary>
    public bool PrepareDrag(int index)
    {
        if (_DragManager.State != DragState.NONE || rows.RowAt(index) is not { } row) return false;

        var item = Data[index];
        Log.Info($"Dragging with id {item.UserId}, ItemIndex {index}");
        (_liftedFrom, _dragPosition) = (index, row.Rect.ScreenBox.Center);
        _DragManager.EnterState_PreparingForDrag(draggedRow, item, new() { placeholderForIndex = index });
        Data[index] = _DragManager.PlaceholderModel!;
        rows.Refresh();

        Write(draggedRow, item, index);
        Place(draggedRow);
        draggedRow.Object.SetActive(true);
        draggedRow.parentRect.Transform.TweenScale(LiftedScale, StepAsideSeconds).InRealTime();
        return true;
    }

    public void BeginDrag()
    {
        if (_DragManager.State == DragState.PREPARING_FOR_DRAG) _DragManager.EnterState_Dragging();
    }

    /// <summary>Takes the row along. The gap follows it.</summary>
    public void Drag(Vector2 position)
    {
        if (_DragManager.State != DragState.DRAGGING) return;

        var delta = position - _dragPosition;
        _dragPosition = position;
        Place(draggedRow);
        if (dragSpace.ScreenBox.Contains(position) && IndexAt(position) is var closest
            && _DragManager.TryPrepareSwap(closest, delta))
            MoveGapTo(closest, delta);
    }

    /// <summary>Puts the row where its gap is; outside the drag space it is handed out.</summary>
    public void Drop()
    {
        if (_DragManager is not { ModelOfDragged: { } item, PlaceholderModel.placeholderForIndex: var index }) return;

        var isOutside = !dragSpace.ScreenBox.Contains(_dragPosition);
        Log.Info(isOutside
            ? $"Orphaned item (dropped outside) with id {item.UserId}, ItemIndex {_liftedFrom}"
            : $"Dropped with id {item.UserId}, ItemIndex {_liftedFrom}, droppedAtItemIndex {index}");
        Data.RemoveAt(index);
        if (!isOutside) Data.Insert(index, item);
        EndDrag();
        if (isOutside) OnOrphaned?.Invoke(item);
    }

    /// <summary>Puts the row back where it was lifted from.</summary>
    public void CancelDrag()
    {
        if (_DragManager is not { ModelOfDragged: { } item, PlaceholderModel.placeholderForIndex: var index }) return;

        Data.RemoveAt(index);
        Data.Insert(_liftedFrom, item);
        EndDrag();
    }

    /// <summary>Takes a row that another list has handed out, unless it was dropped elsewhere.</summary>
    public bool TryTake(LeaderboardItem orphan, Vector2 position)
    {
        if (_DragManager.State != DragState.NONE || !dragSpace.ScreenBox.Contains(position)) return false;

        Data.Insert(IndexAt(position), orphan);
        rows.Show(Data.Count, Fill);
        return true;
    }

    protected override void OnUpdate()
    {
        if (_DragManager.State != DragState.DRAGGING || !dragSpace.ScreenBox.Contains(_dragPosition)) return;

        var (space, edge) = (dragSpace.ScreenBox, minDistFromEdgeToBeginScroll01);
        var depth = (space.Max.Y - _dragPosition.Y) / (space.Max.Y - space.Min.Y);
        var pull = depth < edge ? depth - edge : depth > 1 - edge ? depth - (1 - edge) : 0;
        var content = rows.Scroll.Content;
        var scrolled = content.Position.Y + maxScrollSpeedOnBoundary * Time.RealDelta * pull / edge;
        content.Position = content.Position with { Y = Math.Clamp(scrolled, 0, rows.Scroll.Range.Y) };
    }

    private void Place(PlayerView view) =>
        view.Transform.Position = view.Transform.Position with { Y = _dragPosition.Y };

    /// <summary>The row nearest to a height of the window; 0 in an empty list.</summary>
    private int IndexAt(Vector2 position)
    {
        var depth = (rows.Scroll.Viewport.ScreenBox.Max.Y - position.Y) / Canvas.Scale + rows.Scroll.Content.Position.Y;
        var index = (depth - rows.Padding.Top - rows.RowTemplate.Rect.Height / 2) / RowPitch;
        return Math.Clamp((int)MathF.Round(index), 0, Math.Max(0, Data.Count - 1));
    }

    private void MoveGapTo(int index, Vector2 delta)
    {
        var gap = _DragManager.PlaceholderModel!;
        var left = gap.placeholderForIndex;
        Data.RemoveAt(left);
        Data.Insert(gap.placeholderForIndex = index, gap);
        _DragManager.RegisterSwap(left, delta);
        rows.Refresh();
        Write(draggedRow, _DragManager.ModelOfDragged!, index);

        // The row that makes way slides into the place that has become free.
        Sound.Play(SoundKeys.CardDealt);
        if (rows.RowAt(left)?.Require<PlayerView>().parentRect is not { } neighbour) return;

        neighbour.Position = new Vector2(0, index < left ? RowPitch : -RowPitch);
        neighbour.TweenY(0, StepAsideSeconds).InRealTime();
    }

    private void EndDrag()
    {
        draggedRow.Object.SetActive(false);
        _DragManager.EnterState_None();
        rows.Show(Data.Count, Fill);
    }
}
