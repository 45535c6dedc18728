namespace Grimhold.Debug;

/// <summary>What the scripted player is trying to do.</summary>
public enum Purpose
{
    Waiting,
    Fighting,
    Collecting,

    /// <summary>On his way to another room, or to an object.</summary>
    Travelling,
    Paying,
    Shopping,
    Leaving,
}

/// <summary>Where the scripted player wants to be, and how many metres from it are close enough.</summary>
internal readonly record struct Errand(Purpose Purpose, Vector3 Place, float Within = 0.4f)
{
    /// <summary>He has a destination, and does not stop for what is in the way.</summary>
    public bool IsWalk => Purpose is not (Purpose.Fighting or Purpose.Collecting or Purpose.Waiting);

    /// <summary>Onto a thing's pad, beside a bed, or onto the thing itself.</summary>
    public static Errand To(Transform thing) => thing.Object switch
    {
        var bed when bed.Get<GrowingLootObject>() is not null => new(Purpose.Travelling, thing.Position, 1.25f),
        var other => new(Purpose.Travelling, (other.FindBelow<ActionArea>()?.Transform ?? thing).Position),
    };
}
