namespace Grimhold.Base;

/// <summary>Tells how much time is left.</summary>
public interface ITimerProvider
{
    float GetSecondsTime();
}

/// <summary>The countdown of a raid, which its owner advances.</summary>
public sealed class TimerBehaviour : SceneComponent, ITimerProvider
{
    private float _timer;

    public event Action? OnOut;

    public bool IsRunning => _timer > 0;

    public float GetSecondsTime() => _timer;

    public void SetSecondsTime(float seconds) => _timer = seconds;

    public void Tick(float deltaTime)
    {
        if (!IsRunning) return;

        _timer = MathF.Max(_timer - deltaTime, 0);
        if (!IsRunning) OnOut?.Invoke();
    }
}
