using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>The player's input in this frame. Window, tests and tools all feed it by injection.</summary>
public static class Input
{
    private static readonly Queue<InputEvent> Waiting = [];
    private static readonly List<FingerTouch> Fingers = [];

    /// <summary>Fingers that landed during a block, with their whole way since then.</summary>
    private static readonly List<FingerTouch> Refused = [];

    private static readonly List<object> Blockers = [];

    public static PointerState Pointer { get; private set; }

    /// <summary>The fingers in the order in which they landed. The left mouse button is one of them.</summary>
    public static ReadOnlySpan<FingerTouch> Touches => CollectionsMarshal.AsSpan(Fingers);

    /// <summary>When off, a finger that lands beside another one is ignored.</summary>
    public static bool MultiTouch { get; set; } = true;

    public static Keyboard Keys { get; private set; } = new();

    /// <summary>Notches that the wheel turned in this frame; away from the player is positive.</summary>
    public static float Wheel { get; private set; }

    public static bool IsBlocked
    {
        get
        {
            Blockers.RemoveAll(static owner => !owner.IsAlive());
            return Blockers.Count > 0;
        }
    }

    /// <summary>Queues an event, which takes effect at the start of the next frame.</summary>
    public static void Inject(InputEvent input) => Waiting.Enqueue(input);

    /// <summary>
    /// Refuses new presses everywhere until the owner unblocks or is destroyed; running presses still end.
    /// An owner counts once, however often it asks. A finger that is still down afterwards counts as held, but presses
    /// nothing until <see cref="Pointers.TakeOver"/>.
    /// </summary>
    public static void Block(object owner)
    {
        if (!Blockers.Contains(owner)) Blockers.Add(owner);
    }

    public static void Unblock(object owner) => Blockers.Remove(owner);

    public static bool IsBlockedBy(object owner) => Blockers.Contains(owner);

    /// <summary>Whether a finger is down that has landed during a block.</summary>
    public static bool IsRefusing => Refused.Count > 0;

    /// <summary>For finding out why no press gets through.</summary>
    public static IEnumerable<object> BlockedBy => Blockers.Where(Lives.IsAlive);

    /// <summary>Lets go of every finger and key, since a window without focus never hears of their release.</summary>
    public static void CancelAll()
    {
        Waiting.Clear();
        Refused.Clear();
        Keys.ReleaseAll();
        foreach (var touch in Fingers) Inject(InputEvent.Cancel(touch.Finger));
    }

    internal static void ReleaseBlocks() => Blockers.Clear();

    internal static void Step()
    {
        BeginFrame();
        while (Waiting.TryPeek(out var input) && !MustWait(input)) Take(Waiting.Dequeue());

        Pointers.Step();
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Fingers.Clear();
        Refused.Clear();
        Blockers.Clear();
        (Pointer, MultiTouch, Keys, Wheel) = (default, true, new Keyboard(), 0);
        Pointers.Reset();
    }

    private static void BeginFrame()
    {
        Fingers.RemoveAll(static touch => touch.IsOver);
        foreach (ref var touch in CollectionsMarshal.AsSpan(Fingers))
        {
            touch = touch with { Phase = FingerPhase.Stationary, Delta = Vector2.Zero };
        }

        if (Refused.Count > 0 && !IsBlocked) AdmitRefused();

        Pointer = new(Pointer.Position, Vector2.Zero, IsHeld: Fingers.Count > 0, WentDown: false, WentUp: false);
        Wheel = 0;
        Keys.BeginFrame();
    }

    private static void AdmitRefused()
    {
        foreach (var touch in Refused)
        {
            if (!MultiTouch && Fingers.Count > 0) break;

            Fingers.Add(touch with { Phase = FingerPhase.Stationary, Delta = Vector2.Zero });
            if (Fingers.Count == 1) MovePointer(touch.Position);
            Pointers.Hold(touch, landing: touch.Position - touch.Delta);
        }

        Refused.Clear();
    }

    /// <summary>
    /// A finger lands or leaves at most once a frame, so code that polls each frame misses no quick tap.
    /// </summary>
    private static bool MustWait(InputEvent input) =>
        input.Kind is InputEvent.Kinds.Down or InputEvent.Kinds.Move or InputEvent.Kinds.Up or InputEvent.Kinds.Cancel
        && IndexOf(Fingers, input.Finger) is var index and >= 0
        && (Fingers[index].Phase == FingerPhase.Began || Fingers[index].IsOver);

    private static void Take(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputEvent.Kinds.Down: Land(input); break;
            case InputEvent.Kinds.Move: Advance(input, FingerPhase.Moved); break;
            case InputEvent.Kinds.Up: Advance(input, FingerPhase.Ended); break;
            case InputEvent.Kinds.Cancel: Advance(input, FingerPhase.Cancelled); break;
            case InputEvent.Kinds.Wheel: Wheel += IsBlocked ? 0 : input.Notches; break;
            case InputEvent.Kinds.KeyDown: Keys.Press(input.Key); break;
            case InputEvent.Kinds.KeyUp: Keys.Release(input.Key); break;
            case InputEvent.Kinds.Typed: Keys.Type(input.Character); break;
        }
    }

    private static void Land(InputEvent input)
    {
        if (IndexOf(Fingers, input.Finger) >= 0 || (!MultiTouch && Fingers.Count > 0)) return;

        var touch = new FingerTouch(input.Finger, FingerPhase.Began, input.Position, Vector2.Zero);
        if (IsBlocked)
        {
            if (IndexOf(Refused, input.Finger) < 0) Refused.Add(touch);
            return;
        }

        Fingers.Add(touch);
        if (Fingers.Count == 1) Pointer = new(input.Position, default, IsHeld: true, WentDown: true, WentUp: false);
    }

    private static void Advance(InputEvent input, FingerPhase phase)
    {
        var index = IndexOf(Fingers, input.Finger);
        if (index < 0)
        {
            if (Fingers.Count == 0 && phase == FingerPhase.Moved) MovePointer(input.Position);
            FollowRefused(input, phase);
            return;
        }

        var touch = Fingers[index];
        var position = phase == FingerPhase.Cancelled ? touch.Position : input.Position;
        if (phase == FingerPhase.Moved && position == touch.Position) return;

        touch = Fingers[index] = new(touch.Finger, phase, position, touch.Delta + position - touch.Position);
        if (index > 0) return;

        MovePointer(position);
        if (touch.IsOver) Pointer = Pointer with { IsHeld = false, WentUp = true };
    }

    private static void FollowRefused(InputEvent input, FingerPhase phase)
    {
        var index = IndexOf(Refused, input.Finger);
        if (index < 0) return;

        var (_, _, position, way) = Refused[index];
        if (phase != FingerPhase.Moved) Refused.RemoveAt(index);
        else Refused[index] = new(input.Finger, phase, input.Position, way + input.Position - position);
    }

    private static void MovePointer(Vector2 position) =>
        Pointer = Pointer with { Position = position, Delta = Pointer.Delta + position - Pointer.Position };

    private static int IndexOf(List<FingerTouch> touches, int finger)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Finger == finger) return i;
        }

        return -1;
    }
}
