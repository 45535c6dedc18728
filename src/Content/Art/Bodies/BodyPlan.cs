namespace Grimhold.Content.Art;

/// <summary>How a body gets about.</summary>
internal enum Gait
{
    Walks,
    Crawls,
    Flies,
    Hops,
}

/// <summary>The measures and meshes of a body in metres, before it is scaled as a whole.</summary>
internal sealed record BodyPlan
{
    public required Action<MeshBuilder> Torso { get; init; }

    public Action<MeshBuilder>? Head { get; init; }

    /// <summary>Held in the right hand: the grip lies in the origin, the business end points forward.</summary>
    public Action<MeshBuilder>? Tool { get; init; }

    /// <summary>Wags behind a crawler and spins above a flier.</summary>
    public Action<MeshBuilder>? Tail { get; init; }

    /// <summary>The right wing of a flier, or the right legs of a crawler, reaching out along x.</summary>
    public Action<MeshBuilder>? SideLimb { get; init; }

    public Gait Gait { get; init; }

    /// <summary>Attacks from afar: with its tool, or without one from its face.</summary>
    public bool Shoots { get; init; }

    public float Scale { get; init; } = 1;

    /// <summary>Height of the hips over the floor. Torso and legs hang on them.</summary>
    public float HipHeight { get; init; } = 0.5f;

    /// <summary>Distance of each leg from the middle.</summary>
    public float HipWidth { get; init; } = 0.13f;

    /// <summary>Height of the arms over the hips.</summary>
    public float ShoulderHeight { get; init; } = 0.4f;

    /// <summary>Distance of each arm from the middle.</summary>
    public float ShoulderWidth { get; init; } = 0.34f;

    /// <summary>Where the head sits, seen from the hips.</summary>
    public Vector3 Neck { get; init; } = new(0, 0.49f, 0);

    /// <summary>Where the tail sits, seen from the hips.</summary>
    public Vector3 TailRoot { get; init; }

    /// <summary>Length of an upper arm.</summary>
    public float ArmLength { get; init; } = Limbs.Length;

    /// <summary>Factor for the thickness of arms and legs.</summary>
    public float LimbThickness { get; init; } = 1;

    /// <summary>How far the body bends forward, in degrees.</summary>
    public float Lean { get; init; } = 8;

    /// <summary>How far the arms are lifted while it walks, in degrees.</summary>
    public float ArmLift { get; init; } = 20;

    /// <summary>Seconds for two steps at a walk, where no <see cref="Strides"/> times them.</summary>
    public float Stride { get; init; } = 1;

    /// <summary>Half the width of the space that it needs on the floor.</summary>
    public float Radius { get; init; } = 0.4f;

    /// <summary>Its colours in the school, the scrap yard and the frozen laboratory.</summary>
    public required Outfit[] Outfits { get; init; }
}
