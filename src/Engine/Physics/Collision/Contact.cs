namespace Grimhold.Engine.Collision;

/// <summary>A corner of a loose body against something solid.</summary>
internal struct Contact
{
    private readonly Vector3 _arm;
    private readonly Vector3 _normal;
    private readonly float _mass;

    /// <summary>How fast the corner shall leave, in metres per second.</summary>
    private readonly float _leaveSpeed;

    /// <summary>The accumulated impulse of the contact. It is never negative.</summary>
    private float _impulse;

    public Contact(in BoxMotion motion, Vector3 arm, Vector3 normal, float depth, float seconds)
    {
        // Hard impacts bounce back with a part of their speed, soft ones don't.
        const float hardImpact = 1;
        const float bounciness = 0.25f;

        // What has sunk in comes out gently: by a fifth of its depth, and never faster than 2 m/s.
        const float allowedDepth = 0.005f;
        const float shareOfDepth = 0.2f;
        const float fastestWayOut = 2;

        _arm = arm;
        _normal = normal;
        _mass = motion.MassAt(arm, normal);

        var impact = -Vector3.Dot(motion.VelocityAt(arm), normal);
        var bounce = impact > hardImpact ? impact * bounciness : 0;
        var wayOut = MathF.Max(depth - allowedDepth, 0) * shareOfDepth / seconds;
        _leaveSpeed = bounce + MathF.Min(wayOut, fastestWayOut);
    }

    /// <summary>Stops the corner, or lets it leave.</summary>
    public void Push(ref BoxMotion motion)
    {
        var missing = _leaveSpeed - Vector3.Dot(motion.VelocityAt(_arm), _normal);
        var before = _impulse;
        _impulse = MathF.Max(0, before + missing * _mass);
        motion.Push(_arm, _normal * (_impulse - before));
    }

    /// <summary>Applies friction where the corner slides, in proportion to the pressure.</summary>
    public readonly void Rub(ref BoxMotion motion)
    {
        const float friction = 0.6f;

        var velocity = motion.VelocityAt(_arm);
        var sliding = velocity - _normal * Vector3.Dot(velocity, _normal);
        var speed = sliding.Length();
        if (speed < 1e-5f) return;

        var direction = sliding / speed;
        var impulse = MathF.Min(speed * motion.MassAt(_arm, direction), friction * _impulse);
        motion.Push(_arm, -direction * impulse);
    }
}
