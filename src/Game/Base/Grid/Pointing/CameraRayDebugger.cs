namespace Grimhold.Base;

/// <summary>For developers: put on a camera, it logs what lies under the pointer.</summary>
public sealed class CameraRayDebugger : SceneComponent
{
    private const float Reach = 200;

    [Authored] public bool debug;

    protected override void OnWake()
    {
        if (Get<Camera>() is null) Object.Remove(this);
    }

    protected override void OnUpdate()
    {
        if (debug && Physics.Ray(Require<Camera>().ScreenRay(Input.Pointer.Position), Reach, out var hit))
            Log.Info(hit.Collider.Object.Name);
    }
}
