namespace Grimhold.Engine;

/// <summary>
/// Layers of named states and the transitions between them, built once and shared by all animators that play it:
/// <c>new StateMachine().State("Open", opening).State("Close", closing).OnTrigger("Close", to: "Close")</c>.
/// A layer begins in its first state, and states are named before the transitions that use them.
/// </summary>
public sealed class StateMachine : DataAsset
{
    private readonly Dictionary<string, int> _parameters = [];

    internal List<AnimationLayer> Layers { get; } = [new(1)];

    /// <summary>The initial value of each parameter. Flags and triggers are 1 while they are set.</summary>
    internal List<float> Defaults { get; } = [];

    internal HashSet<Channel> Channels { get; } = [];

    /// <summary>Begins the next layer, which is blended over the earlier ones by its weight.</summary>
    public StateMachine Layer(float weight = 1)
    {
        Layers.Add(new AnimationLayer(weight));
        return this;
    }

    /// <summary>
    /// Declares a number for clips to read. Those that transitions and speeds name need no declaring.
    /// </summary>
    public StateMachine Parameter(string name, float value = 0)
    {
        Declare(name, value);
        return this;
    }

    /// <param name="clip">Without one the layers below show through.</param>
    /// <param name="then">The state that follows at the clip's end; without one the state stays.</param>
    /// <param name="speed">A parameter that multiplies the clip's speed, at first 1.</param>
    public StateMachine State(string name, Clip? clip = null, string? then = null, string? speed = null)
    {
        Layers[^1].States.Add(
            new AnimationState(name, clip ?? Clip.Still, then, speed is null ? -1 : Declare(speed, 1)));
        if (clip is TransformClip moving) Channels.UnionWith(moving.Channels);
        return this;
    }

    /// <param name="from">Without one the trigger fits every state, and begins its own state anew.</param>
    /// <param name="fade">Seconds in which the old state fades out.</param>
    public StateMachine OnTrigger(string trigger, string to, string? from = null, float fade = 0.1f) =>
        Connect(trigger, wanted: true, isTrigger: true, to, from, fade);

    /// <inheritdoc cref="OnTrigger"/>
    public StateMachine OnFlag(string flag, bool value, string to, string? from = null, float fade = 0.1f) =>
        Connect(flag, value, isTrigger: false, to, from, fade);

    /// <summary>-1 for a name that the machine does not know.</summary>
    internal int IndexOf(string parameter) => _parameters.GetValueOrDefault(parameter, -1);

    private StateMachine Connect(string parameter, bool wanted, bool isTrigger, string to, string? from, float fade)
    {
        var source = from is null ? null : Require(from);
        Layers[^1].Transitions.Add(new Transition(source, Require(to), Declare(parameter, 0), wanted, isTrigger, fade));
        return this;
    }

    private AnimationState Require(string state) =>
        Layers[^1].Find(state) ?? throw new ArgumentException($"Layer {Layers.Count - 1} has no state \"{state}\".");

    private int Declare(string name, float value)
    {
        if (_parameters.TryAdd(name, Defaults.Count)) Defaults.Add(value);
        return _parameters[name];
    }
}
