using static Grimhold.Debug.KnownWorld;

namespace Grimhold.Debug;

/// <summary>The scripted player's way over water: he calls the ferry, boards, rides and steps off.</summary>
internal sealed class Crossing(Passage passage, FerryMover ferry)
{
    /// <summary>Metres from a pier's edge to its button, and to where he is safely ashore.</summary>
    private const float ButtonDistance = 1.1f, Ashore = 2;

    /// <summary>Metres from the button within which a crossing begins.</summary>
    public const float Reach = 0.5f;

    private readonly Vector3 _onwards = passage.Onwards;

    /// <summary>He has landed, or something has taken him away from the pier.</summary>
    public bool IsOver => !IsOnBoard && (HasPassed(passage.FarEnd + _onwards) || DistanceToWater > 2 * Ashore);

    private static bool IsOnBoard => PlayerController.instance.Require<FerryChecker>().isOnFerry;

    private float DistanceToWater => MathF.Min(DistanceTo(passage.Door), DistanceTo(passage.FarEnd));

    public static Vector3 ButtonOf(Passage passage) => passage.Door - passage.Onwards * ButtonDistance;

    /// <summary>The position to walk straight to, or to stay at.</summary>
    public Vector3 Aim()
    {
        var raft = ferry.Transform.Position;
        var isAcross = raft.Distance(passage.FarEnd) < raft.Distance(passage.Door);
        if (!IsOnBoard && !HasPassed(passage.Door + _onwards))
            return ferry.isOnMove || isAcross ? ButtonOf(passage) : raft;

        return isAcross && !ferry.isOnMove ? passage.FarEnd + _onwards * Ashore : raft;
    }

    private bool HasPassed(Vector3 place) => Vector3.Dot(Hero - place, _onwards) > 0;
}
