namespace Grimhold.Gameplay;

/// <summary>The straight path from a door of one room to the door of the next, in world coordinates.</summary>
public sealed record Passage(Room To, Vector3 Door, Vector3 FarEnd)
{
    /// <summary>Metres beside its middle line within which one can walk straight through.</summary>
    private const float Clearance = 1.2f;

    /// <summary>Blocks the way while it is active.</summary>
    public SceneObject? Barrier { get; set; }

    /// <summary>Takes the hero across, if the way leads over water.</summary>
    public FerryMover? Ferry { get; set; }

    public Vector3 Onwards => (FarEnd - Door).Normalized();

    /// <summary>Where to head for: the door, and once in line with it, a step into the next room.</summary>
    public Vector3 AimFrom(Vector3 place)
    {
        var beside = Vector3.Cross((place - Door).Flat(), Onwards).Length();
        return beside < Clearance ? FarEnd + Onwards * Clearance : Door;
    }
}
