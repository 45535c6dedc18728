namespace Grimhold.Engine.Collision;

/// <summary>Drives a collider by its velocity. It rests while the collider is switched off and ends with it.</summary>
public abstract class Driver
{
    private protected const float Gravity = 9.81f;

    private protected Driver(CollisionWorld world, ColliderId collider)
    {
        World = world;
        Collider = collider;
    }

    public ColliderId Collider { get; }

    /// <summary>In metres per second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>While set, the game alone moves the collider.</summary>
    public bool IsMovedByHand { get; set; }

    private protected CollisionWorld World { get; }

    internal abstract void Step(float seconds);
}
