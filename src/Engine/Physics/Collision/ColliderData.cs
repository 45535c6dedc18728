namespace Grimhold.Engine.Collision;

/// <summary>Who moves a collider.</summary>
internal enum Mover : byte
{
    Game,
    WalkingBody,
    LooseBody,
}

/// <summary>All that the world knows of one collider.</summary>
internal struct ColliderData
{
    public PlacedShape Shape;
    public ColliderId Id;
    public int Layer;

    /// <summary>Layers that it meets against the table.</summary>
    public uint AlsoMeets;

    /// <summary>Layers that it never meets, whatever the table says.</summary>
    public uint NeverMeets;

    public Mover Mover;
    public bool IsTrigger;
    public bool IsActive;

    /// <summary>Has moved or will, so triggers notice it.</summary>
    public bool Moves;

    /// <summary>Its place in one of the two trees while it is active.</summary>
    public int Leaf;

    public readonly uint LayerMask => LayerTable.Mask(Layer);

    /// <summary>Loose bodies stop each other, and push nothing else: a walking body passes through them.</summary>
    public readonly bool Stops(in ColliderData body) =>
        !IsTrigger && (Mover == Mover.Game || (Mover == Mover.LooseBody && body.Mover == Mover.LooseBody));
}
