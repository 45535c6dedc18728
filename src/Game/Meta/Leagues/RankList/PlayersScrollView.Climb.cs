namespace Grimhold.Meta;

// The climb: the player's row is dragged past those he has overtaken, while the list scrolls along.
public sealed partial class PlayersScrollView
{
    private const float SecondsBeforeClimb = 1.5f;
    private const float SecondsAfterDrop = 0.25f;

    /// <summary>A long climb runs faster than <see cref="dragAnimationSpeed"/>, so that it ends in time.</summary>
    private const float LongestClimbSeconds = 2.8f;

    /// <summary>Covers the list during the climb.</summary>
    [Authored] public SceneObject inputBlockerObject = null!;

    /// <summary>How close to the top of the window the row rises, in units. There the list scrolls under it.</summary>
    [Authored] public float upperLimit = 200;

    /// <summary>In units a second.</summary>
    [Authored] public float dragAnimationSpeed = 420;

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
        if (!PrepareDrag(from)) return;

        // At the upper limit the list scrolls as fast as the row has risen.
        var speed = MathF.Max(dragAnimationSpeed, (from - target) * RowPitch / LongestClimbSeconds);
        var (space, edge) = (dragSpace.ScreenBox, minDistFromEdgeToBeginScroll01);
        var rise = MathF.Min(upperLimit / dragSpace.Height, edge / 2);
        var limit = space.Max.Y - rise * (space.Max.Y - space.Min.Y);
        maxScrollSpeedOnBoundary = speed * edge / (edge - rise);

        BeginDrag();
        while (_DragManager.PlaceholderModel is { } gap && gap.placeholderForIndex > target)
        {
            var isAtTop = rows.Scroll.Content.Position.Y <= 0;
            var step = _dragPosition.Y < limit || isAtTop ? speed * Canvas.Scale * Time.RealDelta : 0.01f;
            Drag(_dragPosition with { Y = MathF.Min(_dragPosition.Y + step, space.Max.Y - 1) });
            await Wait.NextFrame(token);
        }

        if (_DragManager.PlaceholderModel is { } last && last.placeholderForIndex < target)
            MoveGapTo(target, -Vector2.UnitY);
        Drop();
        Sound.Play(SoundKeys.Upgrade);
    }
}
