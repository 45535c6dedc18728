namespace Grimhold.Debug;

/// <summary>What the scripted player is about.</summary>
public enum Purpose
{
    Waiting,
    Fighting,
    Collecting,

    /// <summary>On his way to another room for a material.</summary>
    Travelling,
    Paying,
    Shopping,
    Leaving,
}

/// <summary>Where he wants to be, and how many metres from it will do.</summary>
internal readonly record struct Errand(Purpose Purpose, Vector3 Place, float Within = 0.4f);
