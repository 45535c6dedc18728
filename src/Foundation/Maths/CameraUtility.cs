using Util.Helpers.PhysicsUtil;

namespace Util.Helpers;

/// <summary>What a camera with a given pose and lens would see. Angles in degrees.</summary>
public static partial class CameraUtility
{
    public static Vector3 WorldToLocal(Vector3 cameraPosition, Quaternion cameraRotation, Vector3 targetPosition) =>
        cameraRotation.RotationTo(Quaternion.Identity).Rotate(targetPosition - cameraPosition);

    /// <summary>From the camera's space to x and y from -1 to 1; z stays the depth.</summary>
    public static Vector3 Project(Vector3 localPosition, float verticalFov, float aspect) =>
        (localPosition.GetXYVector() / HalfView(verticalFov, aspect) / localPosition.Z).Get3D(localPosition.Z);

    public static Vector3 ClipSpaceToViewport(Vector3 position) =>
        new(position.X * 0.5f + 0.5f, position.Y * 0.5f + 0.5f, position.Z);

    /// <summary>x and y from 0 to 1 inside the view, and the depth, which is negative behind the camera.</summary>
    public static Vector3 WorldToViewport(
        Vector3 cameraPosition, Quaternion cameraRotation, float verticalFov, float aspect, Vector3 worldPosition) =>
        ClipSpaceToViewport(Project(WorldToLocal(cameraPosition, cameraRotation, worldPosition), verticalFov, aspect));

    /// <summary>The point on the near plane.</summary>
    public static Vector3 ViewportToWorld(Vector2 viewportPoint, Vector3 cameraPosition, Quaternion cameraRotation,
        float verticalFov, float aspect, float nearClipPlane) =>
        cameraPosition + cameraRotation.Rotate(
            ((2 * viewportPoint - Vector2.One) * HalfView(verticalFov, aspect)).Get3D(1) * nearClipPlane);

    public static Ray ViewportToRay(Vector2 viewportPoint, Vector3 cameraPosition, Quaternion cameraRotation,
        float verticalFov, float aspect, float nearClipPlane) =>
        new(cameraPosition,
            ViewportToWorld(viewportPoint, Vector3.Zero, cameraRotation, verticalFov, aspect, nearClipPlane));

    public static float CalculateHorizontalFOV(float verticalFov, float aspect) =>
        2 * MathF.Atan(HalfView(verticalFov, aspect).X) * Mathf.Rad2Deg;

    public static bool IsInViewCone(
        Vector3 cameraPosition, Quaternion cameraRotation, float verticalFov, float horizontalFov, Vector3 point)
    {
        var towards = Quaternion.LookAlong(WorldToLocal(cameraPosition, cameraRotation, point));
        var angles = PhysicsUtility.Signed(towards.ToEuler()).Abs();
        return IsWithin(angles.Y, horizontalFov / 2) && IsWithin(angles.X, verticalFov / 2);
    }

    /// <summary>Half the width and height of the view at a depth of 1.</summary>
    private static Vector2 HalfView(float verticalFov, float aspect) =>
        new Vector2(aspect, 1) * MathF.Tan(verticalFov / 2 * Mathf.Deg2Rad);

    private static bool IsWithin(float angle, float limit) => angle <= limit || angle.Approximately(limit);
}
