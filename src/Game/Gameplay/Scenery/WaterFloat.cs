namespace Grimhold.Gameplay;

/// <summary>Bobs and rolls its object around its local position, as if it floated on water.</summary>
public sealed class WaterFloat : SceneComponent
{
    /// <summary>Metres to each side, along each axis.</summary>
    [Authored] public Vector3 MovingDistances = new(0.002f, 0.001f, 0);

    /// <summary>The speed of the bobbing, in radians per second.</summary>
    [Authored] public float speed = 1;

    /// <summary>Degrees to each side, about each axis.</summary>
    [Authored] public Vector3 WaveRotations;

    /// <summary>The speed of the rolling, in radians per second.</summary>
    [Authored] public float WaveRotationsSpeed = 0.3f;

    private Vector3 _position;
    private Vector3 _angles;
    private float _phase;

    protected override void OnWake() =>
        (_position, _angles, _phase) = (Transform.LocalPosition, Transform.LocalEuler, Rng.Looks.Float(0, MathF.Tau));

    protected override void OnUpdate()
    {
        Transform.LocalPosition = _position + MovingDistances * Swing(speed);
        Transform.LocalEuler = _angles + WaveRotations * Swing(WaveRotationsSpeed);
    }

    private float Swing(float pace) => (float)Math.Sin(pace * Time.Now + _phase);
}
