namespace Grimhold.Engine;

/// <summary>Changes the posture that the layers below have left; what it does not touch stays theirs.</summary>
public delegate void Poser(ref Posture body, Moment now);

/// <summary>A movement of a jointed body. It is a formula, so it costs nothing until the body is drawn.</summary>
public sealed class PostureClip(float length, Poser poser, bool loops = false) : Clip(length, loops)
{
    internal Poser Poser => poser;
}

/// <summary>All that a movement may depend on.</summary>
/// <param name="Time">The place in the clip, 0 to 1.</param>
/// <param name="Temper">From 0 to 1 and different for each body, so that a crowd does not march in step.</param>
public readonly record struct Moment(float Time, float Temper, Animator Animator)
{
    /// <summary>Swings between -1 and 1, once in each round of the clip unless told otherwise.</summary>
    /// <param name="lead">Share of a swing by which it is ahead.</param>
    public float Wave(float lead = 0, int times = 1) => MathF.Sin((Time * times + Temper + lead) * MathF.Tau);

    /// <summary>Rises softly from 0 to 1 between two places of the clip.</summary>
    public float Rise(float from, float to)
    {
        var share = Mathf.InverseLerp(from, to, Time);
        return share * share * (3 - 2 * share);
    }

    /// <summary>Rises to 1 at the peak and falls back to 0.</summary>
    public float Pulse(float from, float peak, float to) => Rise(from, peak) - Rise(peak, to);
}
