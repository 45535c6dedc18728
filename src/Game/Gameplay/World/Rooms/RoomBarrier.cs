namespace Grimhold.Gameplay;

/// <summary>The visible barrier in front of a room. It clears when that room opens.</summary>
public sealed class RoomBarrier : SceneComponent
{
    /// <summary>The room behind it.</summary>
    [Authored] public Room room = null!;

    /// <summary>Raised when the room opens, and at the start if it is open.</summary>
    [Authored] public readonly WiredEvent onCleared = new();

    private IDisposable? _roomOpened;

    protected override void OnStarted()
    {
        if (room.IsOpen) onCleared.Invoke();
        else _roomOpened = FindAbove<World>()!.onRoomOpen.Add(OnRoomOpen);
    }

    protected override void OnGone() => _roomOpened?.Dispose();

    private void OnRoomOpen(Room opened)
    {
        if (opened != room) return;

        Sound.Play(SoundKeys.Door);
        SharedEffects.Play(EffectKeys.BuildUpDust, Transform.Position, scale: 1.4f);
        onCleared.Invoke();
    }
}
