namespace Grimhold.Content.Art;

/// <summary>Times a body's steps by the ground that it really covers, so that its feet don't slide.</summary>
public sealed class Strides : SceneComponent
{
    /// <summary>The animator's parameter for the speed of the gait.</summary>
    internal const string Tempo = nameof(Tempo);

    /// <summary>Metres a second at which steps are shortest and longest.</summary>
    private const float Stroll = 1.1f, Sprint = 4;

    /// <summary>Leg lengths that two steps cover at those speeds. A runner also flies a little.</summary>
    private const float ShortReach = 2.25f, LongReach = 3.2f;

    /// <summary>Pairs of steps in a second: fewer would look frozen, more would blur.</summary>
    private const float Slowest = 0.5f, Fastest = 4;

    [Authored] public Animator Animator = null!;

    /// <summary>Metres from hip to floor.</summary>
    [Authored] public float LegLength;

    private Vector3 _lastPlace;

    protected override void OnEnabled() => _lastPlace = Transform.Position;

    protected override void OnUpdate()
    {
        if (Time.Delta == 0) return;

        var place = Transform.Position;
        var speed = (place - _lastPlace).Flat().Length() / Time.Delta;
        _lastPlace = place;

        var reach = LegLength * float.Lerp(ShortReach, LongReach, Mathf.InverseLerp(Stroll, Sprint, speed));
        Animator.Set(Tempo, Math.Clamp(speed / reach, Slowest, Fastest) * Animator.Current().Length);
    }
}
