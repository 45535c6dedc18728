namespace Grimhold.Meta;

public enum DragState
{
    NONE,
    PREPARING_FOR_DRAG,
    DRAGGING,
}

/// <summary>The gap that a lifted row leaves in the list.</summary>
public sealed class EmptyModel : LeaderboardItem
{
    public int placeholderForIndex;
}

/// <summary>Which row is being dragged through a list, and where its gap stands.</summary>
public sealed class DragStateManager
{
    public DragState State { get; private set; }

    public PlayerView? Dragged { get; private set; }

    public LeaderboardItem? ModelOfDragged { get; private set; }

    public EmptyModel? PlaceholderModel { get; private set; }

    public int LastSwappedItemAtIndex { get; private set; } = -1;

    public Vector2 LastSwapDragEventDelta { get; private set; }

    public bool PreventSwapWithLastSwappedItem { get; private set; }

    public void EnterState_None()
    {
        (State, Dragged, ModelOfDragged, PlaceholderModel) = (DragState.NONE, null, null, null);
        (LastSwappedItemAtIndex, LastSwapDragEventDelta, PreventSwapWithLastSwappedItem) = (-1, Vector2.Zero, false);
    }

    public void EnterState_PreparingForDrag(
        PlayerView dragged, LeaderboardItem modelOfDragged, EmptyModel placeholder) =>
        (State, Dragged, ModelOfDragged, PlaceholderModel) =
        (DragState.PREPARING_FOR_DRAG, dragged, modelOfDragged, placeholder);

    public void EnterState_Dragging() => State = DragState.DRAGGING;

    public void RegisterSwap(int index, Vector2 delta) =>
        (LastSwappedItemAtIndex, LastSwapDragEventDelta, PreventSwapWithLastSwappedItem) = (index, delta, true);

    /// <summary>The gap goes back to where it has just been only if the drag has turned around.</summary>
    public bool TryPrepareSwap(int index, Vector2 delta)
    {
        if (PlaceholderModel?.placeholderForIndex == index) return false;

        if (Vector2.Dot(delta, LastSwapDragEventDelta) < 0) PreventSwapWithLastSwappedItem = false;
        return !PreventSwapWithLastSwappedItem || index != LastSwappedItemAtIndex;
    }
}
