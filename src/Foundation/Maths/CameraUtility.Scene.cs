namespace Util.Helpers;

public static partial class CameraUtility
{
    public enum Axes
    {
        X = 0,
        Y = 1,
        XY = 2,
    }

    private static float ScreenAspect => Screen.Size.X / Screen.Size.Y;

    /// <summary>As seen from a view point, even an inactive one.</summary>
    public static Vector3 WorldToViewport(ViewPoint view, Vector3 worldPosition) => WorldToViewport(
        view.Transform.Position, view.Transform.Rotation, view.FieldOfView, ScreenAspect, worldPosition);

    public static Ray ViewportToRay(ViewPoint view, Vector2 viewportPoint) => ViewportToRay(
        viewportPoint, view.Transform.Position, view.Transform.Rotation, view.FieldOfView, ScreenAspect, 1);

    /// <summary>1 at the centre of the screen, 0 in its corners and beyond.</summary>
    public static float GetNormalizedDistanceFromScreenCenter(Vector3 worldPosition, Camera camera) =>
        1 - ShareOutwards(worldPosition, camera, Axes.XY);

    /// <summary>A curve's value, at 0 for the centre of the screen and at 1 for its edge.</summary>
    public static float GetNormalizedDistanceFromScreenCenter(
        Vector3 worldPosition, Camera camera, Curve curve, Axes axes = Axes.XY) =>
        curve.Evaluate(ShareOutwards(worldPosition, camera, axes));

    private static float ShareOutwards(Vector3 worldPosition, Camera camera, Axes axes)
    {
        var half = Screen.Size / 2;
        var offset = (camera.WorldToScreen(worldPosition).GetXYVector() - half).Abs();
        return Mathf.Clamp01(axes == Axes.XY ? offset.Length() / half.Length() : (offset / half)[(int)axes]);
    }
}
