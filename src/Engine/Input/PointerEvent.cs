namespace Grimhold.Engine;

/// <summary>What a finger is doing, as its handlers are told. Positions are pixels from the lower left.</summary>
/// <param name="Delta">The movement since the last frame.</param>
/// <param name="Hit">The topmost object under the finger, which may lie below the one that is told.</param>
/// <param name="IsCancelled">The press or drag ends without the finger having let go of its own accord.</param>
public readonly record struct PointerEvent(
    Vector2 Position,
    Vector2 Delta = default,
    Vector2 PressPosition = default,
    int Finger = 0,
    SceneObject? Hit = null,
    bool IsCancelled = false);

/// <summary>An object under a pixel: an element of a canvas, or one with a collider in the world.</summary>
public readonly record struct PointerHit(SceneObject Object, bool IsOnCanvas);
