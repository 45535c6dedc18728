namespace Grimhold.Engine;

/// <summary>What a ray or a moving sphere met first.</summary>
/// <param name="Distance">How far it travelled, in metres.</param>
/// <param name="Normal">Points away from the surface, back to the caster.</param>
public readonly record struct RayHit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal)
{
    public SceneObject Object => Collider.Object;
}
