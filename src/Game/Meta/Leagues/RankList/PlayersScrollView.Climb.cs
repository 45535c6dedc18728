namespace Grimhold.Meta;

// The climb: the player's row is lifted out and dragged past those he has overtaken, while a gap follows it through the
// data. Depths are measured down from the top of the list's content, to the top of a row.
public sealed partial class PlayersScrollView
{
    private const float SecondsBeforeClimb = 1.5f;
    private const float SecondsAfterDrop = 0.25f;
    private const float StepAsideSeconds = 0.15f;
    private const float LiftedScale = 1.04f;

    /// <summary>A long climb runs faster than <see cref="dragAnimationSpeed"/>, so that it ends in time.</summary>
    private const float LongestClimbSeconds = 3;

    /// <summary>Covers the list during the climb.</summary>
    [Authored] public SceneObject inputBlockerObject = null!;

    /// <summary>Stands in for the lifted row. It hangs from the top of the list's window.</summary>
    [Authored] public PlayerView draggedRow = null!;

    /// <summary>
    /// How close to the top of the window the row rises, in units. From there the list scrolls under it.
    /// </summary>
    [Authored] public float upperLimit = 200;

    /// <summary>In units a second.</summary>
    [Authored] public float dragAnimationSpeed = 420;

    private readonly DragStateManager _DragManager = new();

    private float RowPitch => rows.RowTemplate.Rect.Height + rows.Spacing;

    /// <summary>A climb that is cut short counts as seen, unless it had not begun.</summary>
    public async Task ShowPlayerOrderUp(CancellationToken token)
    {
        var (from, target) = (Data.IndexOf(_playerRow!), Math.Max(0, _leagueStateHandler.PlayerIndex));
        inputBlockerObject.SetActive(true);
        focusButton?.Interactable = false;
        await Wait.RealSeconds(SecondsBeforeClimb, token);
        try
        {
            await Climb(from, target, token);
            await Wait.RealSeconds(SecondsAfterDrop, token);
            ScrollToPlayer();
            await Wait.RealSeconds(FocusSeconds, token);
        }
        finally
        {
            _leagueStateHandler.UpdateScrollIndex();
            inputBlockerObject.SetActive(false);
            focusButton?.Interactable = true;
        }
    }

    private async Task Climb(int from, int target, CancellationToken token)
    {
        var (depth, goal) = (DepthOf(from), DepthOf(target));
        var speed = MathF.Max(dragAnimationSpeed, (depth - goal) / LongestClimbSeconds);

        Lift(from);
        while (depth > goal)
        {
            depth = MathF.Max(goal, depth - speed * Time.RealDelta);
            DragTo(depth);
            await Wait.NextFrame(token);
        }

        Drop();
    }

    private float DepthOf(int index) => rows.Padding.Top + index * RowPitch;

    private void Lift(int index)
    {
        var gap = new EmptyModel { placeholderForIndex = index };
        _DragManager.EnterState_PreparingForDrag(draggedRow, Data[index], gap);
        Data[index] = gap;
        rows.Refresh();

        draggedRow.Object.SetActive(true);
        draggedRow.parentRect.Transform.TweenScale(LiftedScale, StepAsideSeconds).InRealTime();
        _DragManager.EnterState_Dragging();
    }

    private void DragTo(float depth)
    {
        var content = rows.Scroll.Content;
        content.Position =
            content.Position with { Y = Math.Clamp(depth - upperLimit, 0, MathF.Max(0, content.Position.Y)) };
        draggedRow.Rect.Position = draggedRow.Rect.Position with { Y = content.Position.Y - depth };

        var closest = (int)MathF.Round((depth - rows.Padding.Top) / RowPitch);
        if (_DragManager.TryPrepareSwap(closest, Vector2.UnitY)) MoveGapTo(closest);
        draggedRow.SetCurrentPlayer(_playerRow!.RatingInt, _firstPlace + closest);
    }

    private void MoveGapTo(int index)
    {
        var gap = _DragManager.PlaceholderModel!;
        var left = gap.placeholderForIndex;
        Data.RemoveAt(left);
        Data.Insert(gap.placeholderForIndex = index, gap);
        _DragManager.RegisterSwap(left, Vector2.UnitY);
        rows.Refresh();

        // The overtaken rival slides down into the place that has become free.
        Sound.Play(SoundKeys.CardDealt);
        if (rows.RowAt(left)?.Require<PlayerView>().parentRect is not { } rival) return;

        rival.Position = new Vector2(0, RowPitch);
        rival.TweenY(0, StepAsideSeconds).InRealTime();
    }

    private void Drop()
    {
        Data[_DragManager.PlaceholderModel!.placeholderForIndex] = _DragManager.ModelOfDragged!;
        _DragManager.Dragged!.Object.SetActive(false);
        _DragManager.EnterState_None();
        rows.Refresh();
        Sound.Play(SoundKeys.Upgrade);
    }
}
