namespace Grimhold.Foundation;

/// <summary>Steps physics exactly once in a frame, by the frame's own length, instead of in fixed steps.</summary>
public sealed class PhysicsSimulateController : SceneComponent
{
    protected override void OnStarted() => Physics.AutoStep = false;

    protected override void OnLateUpdate()
    {
        if (Time.Delta > 0) Physics.Step(Time.Delta);
    }

    // Otherwise the next scene would have no physics at all.
    protected override void OnGone() => Physics.AutoStep = true;
}
