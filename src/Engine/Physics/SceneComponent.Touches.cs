using Grimhold.Engine.Collision;

namespace Grimhold.Engine;

// These hooks reach the components on a collider's own object and on that of its body, switched off or not.
public abstract partial class SceneComponent
{
    /// <summary>Another collider has begun to overlap this object's, and one of the two is a trigger.</summary>
    protected virtual void OnTriggerEnter(Collider other) { }

    /// <summary>In every further step of the overlap.</summary>
    protected virtual void OnTriggerStay(Collider other) { }

    /// <summary>They have moved apart. A collider that is switched off or destroyed causes no exit.</summary>
    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>A body has run into something solid; both are told.</summary>
    protected virtual void OnCollisionEnter(Collider other) { }

    protected virtual void OnCollisionExit(Collider other) { }

    internal void TellTouch(Collider other, TouchPhase phase, bool isTrigger)
    {
        try
        {
            switch (phase, isTrigger)
            {
                case (TouchPhase.Enter, true): OnTriggerEnter(other); break;
                case (TouchPhase.Stay, true): OnTriggerStay(other); break;
                case (TouchPhase.Exit, true): OnTriggerExit(other); break;
                case (TouchPhase.Enter, false): OnCollisionEnter(other); break;
                case (TouchPhase.Exit, false): OnCollisionExit(other); break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
    }
}
