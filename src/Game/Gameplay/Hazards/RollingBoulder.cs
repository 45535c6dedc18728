namespace Grimhold.Gameplay;

/// <summary>Rolls from stop to stop, round and round.</summary>
public sealed class RollingBoulder : SceneComponent
{
    /// <summary>The rock's radius in metres.</summary>
    public const float Radius = 0.75f;

    [Authored] public Transform Rock = null!;

    /// <summary>In the space of its parent.</summary>
    [Authored] public Vector3[] Stops = [];

    /// <summary>Metres a second.</summary>
    [Authored] public float Speed;

    private int _next;

    protected override void OnUpdate()
    {
        var from = Transform.LocalPosition;
        var to = Transform.LocalPosition = from.MovedTowards(Stops[_next], Speed * Time.Delta);
        if (to == Stops[_next]) _next = (_next + 1) % Stops.Length;

        var axis = Vector3.Cross(Vector3.Up, to - from).Normalized();
        if (axis == Vector3.Zero) return;

        var turn = Quaternion.Around(axis, float.RadiansToDegrees(Vector3.Distance(from, to) / Radius));
        Rock.LocalRotation = Quaternion.Normalize(turn * Rock.LocalRotation);
    }
}
