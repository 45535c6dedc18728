namespace Grimhold.Engine;

/// <summary>A shake that dies away. Two waves of unrelated frequencies stand in for random numbers.</summary>
internal struct Tremor
{
    private float _strength;
    private float _length;
    private float _left;

    public readonly Vector3 Offset => new Vector3(MathF.Sin(_left * 71), MathF.Cos(_left * 53), 0) * Reach;

    private readonly float Reach => _left > 0 ? _strength * (_left / _length) * (_left / _length) : 0;

    public void Begin(float strength, float seconds)
    {
        if (strength >= Reach) (_strength, _length, _left) = (strength, seconds, seconds);
    }

    public void Step(float delta) => _left = MathF.Max(0, _left - delta);
}
