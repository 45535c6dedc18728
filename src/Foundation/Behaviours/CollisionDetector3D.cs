/*
 * Relays each overridden physics callback at once to the delegate field of the matching name.
 * Listeners join with +=, since a bare = would replace the others, and an event without a listener
 * is dropped.
 */
namespace Util.Helpers.PhysicsUtil;

/// <summary>Forwards its object's collisions to code that is not a component.</summary>
public sealed class CollisionDetector3D : SceneComponent
{
    public Action<Collider>? TriggerEnter;
    public Action<Collider>? TriggerExit;
    public Action<Collider>? CollisionEnter;
    public Action<Collider>? CollisionExit;

    protected override void OnTriggerEnter(Collider other) => TriggerEnter?.Invoke(other);

    protected override void OnTriggerExit(Collider other) => TriggerExit?.Invoke(other);

    protected override void OnCollisionEnter(Collider other) => CollisionEnter?.Invoke(other);

    protected override void OnCollisionExit(Collider other) => CollisionExit?.Invoke(other);
}
