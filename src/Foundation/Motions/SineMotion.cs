namespace Grimhold.Foundation;

/// <summary>Drives a value with a sine wave. When switched off, it finishes its swing and rests.</summary>
public abstract class SineMotion : SceneComponent
{
    /// <summary>The phase speed in radians per second: 2π is one swing per second.</summary>
    [Authored] public float speed = 1;

    /// <summary>Swings in real time, so also in a pause.</summary>
    [Authored] public bool unscaledTime;

    /// <summary>Whether it swings.</summary>
    [Authored] public bool isActive;

    private protected float time;

    protected override void OnUpdate()
    {
        time = isActive
            ? (time + (unscaledTime ? Time.RealDelta : Time.Delta) * speed) % MathF.Tau
            : Mathf.MoveTowards(time, MathF.Tau, speed * Time.Delta);
        Apply(MathF.Sin(time));
    }

    /// <summary>Applies a value from -1 to 1, where 0 is the rest position.</summary>
    protected abstract void Apply(float sinValue);

    private protected void Rest() => time = MathF.Tau;
}
