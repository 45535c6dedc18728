using R3;

namespace Util;

/// <summary>Pans a view with the first finger, and lets it coast after a flick. It runs until it is disposed.</summary>
public sealed class PanGesture : IDisposable
{
    private const float SmoothingSeconds = 0.4f;
    private const float RestingSpeed = 0.01f;
    private const float StillFingerSquared = 0.001f;

    private readonly IDisposable _panUpdate;
    private readonly uint _mask;
    private bool _shouldPan;
    private Vector2 _dampSpeed;

    /// <param name="mask">The layers of the canvas through which a pan may begin.</param>
    public PanGesture(Action<Vector2>? onPan, uint mask = UiExtensions.NoFilter)
    {
        OnPan = onPan;
        _mask = mask;
        _panUpdate = Observable.EveryUpdate().Subscribe(_ => Step());
    }

    /// <summary>Raised with this frame's movement in pixels, against the finger's direction.</summary>
    public event Action<Vector2>? OnPan;

    /// <summary>The speed, in pixels for each sixtieth of a second: a flick goes as far at every frame rate.</summary>
    public Vector2 Input { get; private set; }

    public Vector2 PreviousPointerPos { get; private set; }

    public void ResetPanSpeed() => Input = _dampSpeed = Vector2.Zero;

    public void Dispose()
    {
        _panUpdate.Dispose();
        _shouldPan = false;
        ResetPanSpeed();
    }

    private void Step()
    {
        if (Grimhold.Engine.Input.Touches is not [var touch, ..]) Coast();
        else if (touch.Phase == FingerPhase.Began) Begin(touch);
        else if (touch.IsOver) _shouldPan = false;
        else if (_shouldPan) Follow(touch.Position);
    }

    private void Begin(in FingerTouch touch)
    {
        _shouldPan = !touch.IsOverUI(_mask);
        if (!_shouldPan) return;

        ResetPanSpeed();
        PreviousPointerPos = touch.Position;
    }

    private void Follow(Vector2 position)
    {
        var pan = PreviousPointerPos - position;
        if (Time.RealDelta > 0) Input = pan * (Time.FrameLength / Time.RealDelta);
        if (pan.LengthSquared() >= StillFingerSquared) OnPan?.Invoke(pan);
        PreviousPointerPos = position;
    }

    private void Coast()
    {
        var seconds = Time.Delta;
        if (seconds <= 0 || Vector2.LessThanAll(Input.Abs(), new Vector2(RestingSpeed))) return;

        // A critically damped spring towards rest.
        const float stiffness = 2 / SmoothingSeconds;
        var x = stiffness * seconds;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var pull = (_dampSpeed + stiffness * Input) * seconds;
        _dampSpeed = (_dampSpeed - stiffness * pull) * decay;
        Input = (Input + pull) * decay;
        OnPan?.Invoke(Input * (seconds / Time.FrameLength));
    }
}
