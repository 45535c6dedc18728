namespace Grimhold.Engine;

/// <summary>
/// Emits particles and moves them, in the world and on the canvas alike. They live in the space of the world, so
/// an effect that is moved and played again leaves them where they are. Add one with
/// <c>AddEffect</c>, which also adds what draws it.
/// </summary>
public sealed class Effect : SceneComponent
{
    [Authored] public Emission Emission = new();

    /// <summary>Plays each time that its object is switched on, together with the effects below.</summary>
    [Authored] public bool PlaysWhenEnabled;

    /// <summary>Goes on while the game is paused.</summary>
    [Authored] public bool InRealTime;

    /// <summary>Multiplies the colours of particles that are born from now on.</summary>
    [Authored] public Color Tint = Color.White;

    /// <summary>When off, a playing effect emits nothing until it is on again.</summary>
    [Authored] public bool EmissionEnabled = true;

    /// <summary>Pulls the particles in, if there is one.</summary>
    [Authored] public Attractor? Attractor;

    private Particle[] _particles = [];
    private Queue<Action>? _endedFlights;
    private float _secondsLeft;
    private float _owed;
    private Vector3 _lastPosition;

    /// <summary>True while it emits particles at its rate.</summary>
    public bool IsEmitting => _secondsLeft > 0;

    /// <summary>Living particles, without those of the effects below.</summary>
    public int Count { get; private set; }

    internal Span<Particle> Particles => _particles.AsSpan(0, Count);

    /// <summary>Begins anew with the burst, together with the effects below.</summary>
    public void Play() => ForTree(Object, static effect => effect.Begin());

    /// <summary>Stops emitting, also in the effects below. Living particles finish.</summary>
    public void Stop() => ForTree(Object, static effect => effect._secondsLeft = 0);

    /// <summary>Removes all particles, also those of the effects below.</summary>
    public void Clear() => ForTree(Object, static effect => effect.RemoveAll());

    /// <summary>Emits particles now, playing or not.</summary>
    /// <param name="onEnded">Called once when the last of them is gone, for whatever reason.</param>
    public void Emit(int count, Action? onEnded = null)
    {
        count = IsActiveAndEnabled ? Math.Min(count, Emission.Limit - Count) : 0;

        if (count <= 0)
        {
            onEnded?.Invoke();
            return;
        }

        if (Count == 0) _lastPosition = Transform.Position;
        if (Count + count > _particles.Length) Array.Resize(ref _particles, Math.Max(16, 2 * (Count + count)));

        var last = Count;

        for (var i = 0; i < count; i++, Count++)
        {
            _particles[Count] = Particle.Born(Emission, Transform, Tint);
            if (_particles[Count].Life > _particles[last].Life) last = Count;
        }

        _particles[last].OnEnded = onEnded;
    }

    protected override void OnEnabled()
    {
        if (PlaysWhenEnabled) Play();
    }

    protected override void OnLateUpdate()
    {
        if (Count == 0 && !IsEmitting) return;

        var delta = InRealTime ? Time.RealDelta : Time.Delta;
        if (Count > 0) Move(delta);
        if (IsEmitting) EmitAtRate(delta);
    }

    protected override void OnDisabled()
    {
        _secondsLeft = 0;
        RemoveAll();
    }

    private void Begin()
    {
        if (!IsActiveAndEnabled) return;

        _secondsLeft = Emission.Rate > 0 ? Emission.Duration : 0;
        if (EmissionEnabled) Emit(Emission.Burst);
    }

    private void EmitAtRate(float delta)
    {
        if (EmissionEnabled) _owed += Emission.Rate * MathF.Min(delta, _secondsLeft);
        _secondsLeft -= delta;

        var due = (int)_owed;
        _owed -= due;
        Emit(due);
    }

    private void Move(float delta)
    {
        var centre = Transform.Position;
        var carried = Emission.Follows ? centre - _lastPosition : Vector3.Zero;
        var swirl = Quaternion.Around(Transform.Rotation.Rotate(Emission.Direction), Emission.Swirl * delta);
        var attractor = Attractor.IfAlive();
        var living = 0;
        _lastPosition = centre;

        foreach (ref var particle in Particles)
        {
            particle.Position += carried;
            if (Emission.Swirl != 0) particle.Position = centre + swirl.Rotate(particle.Position - centre);
            particle.Fly(Emission, delta);
            attractor?.Draw(ref particle, delta);

            if (particle.Age < particle.Life) _particles[living++] = particle;
            else NoteEnd(particle);
        }

        var arrivals = Count - living;
        Shorten(living);

        for (var i = 0; i < arrivals; i++) attractor?.OnArrived.Invoke();
        EndFlights();
    }

    private void RemoveAll()
    {
        foreach (ref var particle in Particles) NoteEnd(particle);
        Shorten(0);
        EndFlights();
    }

    private void Shorten(int count)
    {
        Particles[count..].Clear();
        Count = count;
    }

    // Callbacks may emit or clear, so they wait until the particles are in order again.
    private void NoteEnd(in Particle particle)
    {
        if (particle.OnEnded is { } call) (_endedFlights ??= new()).Enqueue(call);
    }

    private void EndFlights()
    {
        while (_endedFlights?.TryDequeue(out var call) is true)
        {
            try
            {
                call();
            }
            catch (Exception error)
            {
                Log.Exception(error, $"The end of a flight of {this}");
            }
        }
    }

    internal static void ForTree(SceneObject top, Action<Effect> act)
    {
        foreach (var component in top.Components)
        {
            if (component is Effect effect) act(effect);
        }

        foreach (var child in top.Children) ForTree(child, act);
    }
}
