namespace Grimhold.Engine;

/// <summary>
/// Plays a <see cref="StateMachine"/>. It keeps the time of each layer and moves the objects that its clips name;
/// a <see cref="BodyRenderer"/> beside it takes its posture from it when it is drawn.
/// </summary>
public sealed class Animator : SceneComponent
{
    private const float FadeAtEnd = 0.12f;

    /// <summary>Transitions that form a cycle must not hang the frame.</summary>
    private const int MostStepsAtOnce = 8;

    /// <summary>The states and transitions; set before anything is played.</summary>
    [Authored] public StateMachine Machine = null!;

    /// <summary>Factor for the speed of all layers; 0 freezes them.</summary>
    [Authored] public float Speed = 1;

    /// <summary>Plays on during a pause, as menus must.</summary>
    [Authored] public bool InRealTime;

    private LayerPlayback[]? _layers;
    private float[]? _values;
    private ChannelDriver[] _drivers = [];
    private HashSet<string>? _unknownNames;

    internal LayerPlayback[] Layers => _layers ??= [.. Machine.Layers.Select(layer => new LayerPlayback(layer))];

    private float[] Values => _values ??= [.. Machine.Defaults];

    /// <summary>Makes a state current at once, restarting it if it already is.</summary>
    /// <param name="fade">Seconds in which the old state fades out.</param>
    /// <param name="offset">Seconds into the clip at which it begins.</param>
    public void Play(string state, int layer = 0, float fade = 0, float offset = 0)
    {
        if (!HasLayer(layer) || FindState(state, layer) is not { } found) return;

        Layers[layer].Enter(found, fade, offset);
        FollowTransitions();
    }

    /// <summary>A layer that does not exist counts as one that has ended, so that nobody waits for it.</summary>
    public StateInfo Current(int layer = 0)
    {
        if (!HasLayer(layer)) return new StateInfo("", 1, 0);

        var head = Layers[layer].Current;
        return new StateInfo(head.State.Name, head.Time, head.State.Clip.Length);
    }

    /// <summary>Stays set until a transition fits or it is reset.</summary>
    public void Trigger(string name) => Set(name, true);

    public void ResetTrigger(string name) => Set(name, false);

    public void Set(string name, bool value)
    {
        Set(name, value ? 1 : 0);
        FollowTransitions();
    }

    public void Set(string name, float value)
    {
        if (FindParameter(name) is var index and >= 0) Values[index] = value;
    }

    public float ValueOf(string name) => FindParameter(name) is var index and >= 0 ? Values[index] : 0;

    public float WeightOf(int layer) => HasLayer(layer) ? Layers[layer].Weight : 0;

    public void SetWeight(int layer, float weight)
    {
        if (HasLayer(layer)) Layers[layer].Weight = Mathf.Clamp01(weight);
    }

    protected override void OnStarted()
    {
        var drivers = new List<ChannelDriver>();
        foreach (var channel in Machine.Channels)
        {
            var target = channel.Path == "" ? Object : Object.FindChild(channel.Path);
            if (target is not null) drivers.Add(new ChannelDriver(channel, target.Transform));
            else ReportUnknown("object", channel.Path);
        }

        _drivers = [.. drivers];
    }

    protected override void OnLateUpdate()
    {
        var seconds = (InRealTime ? Time.RealDelta : Time.Delta) * Speed;
        var (layers, values) = (Layers, Values);

        for (var i = 0; i < layers.Length; i++)
        {
            layers[i].Advance(seconds, values);
            if (layers[i].Current is { Time: >= 1, State.Then: { } next }) Play(next, i, FadeAtEnd);
        }

        MoveObjects();
    }

    protected override void OnDisabled()
    {
        for (var i = 0; i < Layers.Length; i++)
        {
            Layers[i] = new LayerPlayback(Machine.Layers[i]);
        }

        Machine.Defaults.CopyTo(Values);
        MoveObjects();
    }

    private void MoveObjects()
    {
        foreach (var driver in _drivers)
        {
            driver.Apply(Layers);
        }
    }

    private void FollowTransitions()
    {
        for (var layer = 0; layer < Layers.Length; layer++)
        {
            var steps = 0;
            while (steps < MostStepsAtOnce && TakeTransition(layer)) steps++;
        }
    }

    private bool TakeTransition(int layer)
    {
        foreach (var transition in Machine.Layers[layer].Transitions)
        {
            if (!transition.Fits(Layers[layer].Current.State, Values)) continue;

            if (transition.IsTrigger) Values[transition.Parameter] = 0;
            Layers[layer].Enter(transition.To, transition.Fade, offset: 0);
            return true;
        }

        return false;
    }

    private bool HasLayer(int layer)
    {
        if (layer >= 0 && layer < Layers.Length) return true;

        ReportUnknown("layer", layer.ToString());
        return false;
    }

    private AnimationState? FindState(string name, int layer)
    {
        var state = Machine.Layers[layer].Find(name);
        if (state is null) ReportUnknown("state", name);
        return state;
    }

    private int FindParameter(string name)
    {
        var index = Machine.IndexOf(name);
        if (index < 0) ReportUnknown("parameter", name);
        return index;
    }

    private void ReportUnknown(string kind, string name)
    {
        if ((_unknownNames ??= []).Add(name)) Log.Warning($"The animator of {Object.Path} has no {kind} \"{name}\".");
    }
}
