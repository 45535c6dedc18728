namespace Grimhold.Gameplay;

/// <summary>The straight path from a door of one room to the door of the next, in world coordinates.</summary>
public sealed record Passage(Room To, Vector3 Door, Vector3 FarEnd)
{
    /// <summary>Metres beside its middle line at which the way through begins to turn towards the door.</summary>
    private const float Approach = 4;

    /// <summary>Metres beyond the far end to head for, so that there is still a way to go in the next doorway.</summary>
    private const float Beyond = 1.2f;

    /// <summary>Blocks the way while it is active.</summary>
    public SceneObject? Barrier { get; set; }

    /// <summary>Takes the hero across, if the way leads over water.</summary>
    public FerryMover? Ferry { get; set; }

    public Vector3 Onwards => (FarEnd - Door).Normalized();

    /// <summary>
    /// Where to head for: into the next room from in front of the door, and more towards the door itself the further
    /// the place lies beside it. It changes gradually, so that an arrow does not swing from side to side in a doorway.
    /// </summary>
    public Vector3 AimFrom(Vector3 place)
    {
        var beside = Vector3.Cross((place - Door).Flat(), Onwards).Length();
        return Vector3.Lerp(FarEnd + Onwards * Beyond, Door, Mathf.Clamp01(beside / Approach));
    }
}
