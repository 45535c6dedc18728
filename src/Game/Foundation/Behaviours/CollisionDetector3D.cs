/*
 * Forwards each of four physics callbacks to a public delegate, and does nothing while that
 * delegate is null.
 */
namespace Util.Helpers.PhysicsUtil;

/// <summary>Hands the touches of its object on to code that is no component.</summary>
public sealed class CollisionDetector3D : SceneComponent
{
    /// <summary>
    /// Subscribe to these four with +=, since a plain assignment drops the handlers that are
    /// already there.
    /// </summary>
    public Action<Collider>? TriggerEnter;
    public Action<Collider>? TriggerExit;
    public Action<Collider>? CollisionEnter;
    public Action<Collider>? CollisionExit;

    protected override void OnTriggerEnter(Collider other) => TriggerEnter?.Invoke(other);

    protected override void OnTriggerExit(Collider other) => TriggerExit?.Invoke(other);

    protected override void OnCollisionEnter(Collider other) => CollisionEnter?.Invoke(other);

    protected override void OnCollisionExit(Collider other) => CollisionExit?.Invoke(other);
}
