namespace Grimhold.Engine;

/// <summary>What a finger did in this frame.</summary>
public enum FingerPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}

/// <summary>A finger on the screen, from the frame in which it lands to the one in which it leaves.</summary>
/// <param name="Delta">The movement since the last frame, in pixels.</param>
public readonly record struct FingerTouch(int Finger, FingerPhase Phase, Vector2 Position, Vector2 Delta)
{
    public bool IsOver => Phase is FingerPhase.Ended or FingerPhase.Cancelled;
}

/// <summary>The mouse or the first finger. A press never begins and ends in the same frame.</summary>
/// <param name="WentUp">True for a press that was cancelled, too.</param>
public readonly record struct PointerState(Vector2 Position, Vector2 Delta, bool IsHeld, bool WentDown, bool WentUp);
