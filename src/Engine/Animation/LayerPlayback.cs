namespace Grimhold.Engine;

/// <summary>The state that a layer is in.</summary>
/// <param name="Time">0 at the start of the clip and 1 at its end; it runs on beyond.</param>
/// <param name="Length">Seconds that the clip lasts at speed 1.</param>
public readonly record struct StateInfo(string Name, float Time, float Length);

/// <summary>A state and how far it has been played.</summary>
internal struct Playhead(AnimationState state, float time)
{
    public readonly AnimationState State = state;
    public float Time = time;

    public void Advance(float seconds, float[] values) =>
        Time += seconds * (State.Speed < 0 ? 1 : values[State.Speed]) / State.Clip.Length;
}

/// <summary>What one layer of one animator shows: its current state, fading in over the one before.</summary>
internal struct LayerPlayback(AnimationLayer layer)
{
    public float Weight = layer.Weight;
    public Playhead Current = new(layer.First, 0);
    public Playhead Previous = new(layer.First, 0);

    /// <summary>The share of the current state, 0 to 1.</summary>
    public float Fade = 1;

    private float _fadeSeconds;

    public void Enter(AnimationState state, float fade, float offset)
    {
        // Of two states that are still mixed, the one that shows more is the one to fade from.
        if (Fade >= 0.5f) Previous = Current;

        Current = new Playhead(state, offset / state.Clip.Length);
        Fade = fade > 0 ? 0 : 1;
        _fadeSeconds = fade;
    }

    public void Advance(float seconds, float[] values)
    {
        Current.Advance(seconds, values);
        if (Fade >= 1) return;

        Previous.Advance(seconds, values);
        Fade = Mathf.Clamp01(Fade + seconds / _fadeSeconds);
    }
}
