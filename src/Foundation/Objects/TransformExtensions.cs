namespace ExtensionsLibrary;

/// <summary>Traverses, rotates and resets transforms. P, R and S stand for position, rotation and scale.</summary>
public static class TransformExtensions
{
    public static Transform[] GetChildren(this Transform transform) =>
        [.. transform.Object.Children.Select(child => child.Transform)];

    /// <summary>All descendants, breadth first.</summary>
    public static List<Transform> GetDeepChildren(this Transform transform)
    {
        var found = transform.GetChildren().ToList();
        for (var i = 0; i < found.Count; i++) found.AddRange(found[i].GetChildren());
        return found;
    }

    /// <summary>Destroys the whole object that the component is on.</summary>
    public static void Destroy(SceneComponent component) => component.Object.Destroy();

    /// <summary>Turns by angles in degrees, about the object's own axes or the world's.</summary>
    public static void Rotate(this Transform t, Vector3 angles, Space space)
    {
        if (space == Space.Self) t.Rotate(angles);
        else t.Rotation = Quaternion.Normalize(Quaternion.Euler(angles) * t.Rotation);
    }

    public static void ResetLocalPRS(this Transform t) => new TransformData(Vector3.Zero).ApplyLocalPRS(t);

    public static void ResetLocalPR(this Transform t) => new TransformData(Vector3.Zero).ApplyLocalPR(t);

    public static void ResetLocalP(this Transform t) => t.LocalPosition = Vector3.Zero;

    public static void ResetLocalR(this Transform t) => t.LocalRotation = Quaternion.Identity;

    public static void ResetLocalS(this Transform t) => t.LocalScale = Vector3.One;

    public static void ResetP(this Transform t) => t.Position = Vector3.Zero;

    public static void ResetR(this Transform t) => t.Rotation = Quaternion.Identity;
}
