namespace Grimhold.Engine;

/// <summary>States of which one is current at a time.</summary>
internal sealed class AnimationLayer(float weight)
{
    private static readonly AnimationState Nothing = new("", Clip.Still, null, -1);

    public float Weight => weight;

    public List<AnimationState> States { get; } = [];

    public List<Transition> Transitions { get; } = [];

    public AnimationState First => States.Count > 0 ? States[0] : Nothing;

    public AnimationState? Find(string name)
    {
        foreach (var state in States)
        {
            if (state.Name == name) return state;
        }

        return null;
    }
}

/// <summary>A clip under a name.</summary>
/// <param name="Speed">Index of the parameter that multiplies its speed, or -1.</param>
internal sealed record AnimationState(string Name, Clip Clip, string? Then, int Speed);

/// <summary>A transition into a state, taken when a parameter has the wanted value.</summary>
internal sealed record Transition(
    AnimationState? From, AnimationState To, int Parameter, bool Wanted, bool IsTrigger, float Fade)
{
    public bool Fits(AnimationState current, float[] values) =>
        values[Parameter] != 0 == Wanted
        && (From is null ? IsTrigger || !ReferenceEquals(To, current) : ReferenceEquals(From, current));
}
