namespace Grimhold.Gameplay;

/// <summary>Measures navigation paths.</summary>
public static class ExtensionMethods
{
    /// <summary>Metres that an agent has still to go, or -1 while it has no path.</summary>
    public static float GetPathRemainingDistance(this NavAgent navMeshAgent) =>
        navMeshAgent.RemainingDistance is var metres && float.IsFinite(metres) ? metres : -1;

    /// <summary>Metres along the corners of a path.</summary>
    public static float GetPathRemainingDistance(this List<Vector3> navMeshPath)
    {
        var metres = 0f;
        for (var i = 1; i < navMeshPath.Count; i++) metres += Vector3.Distance(navMeshPath[i - 1], navMeshPath[i]);
        return metres;
    }
}
