namespace Grimhold.Tests;

/// <summary>The pieces that tests of physics and navigation build their scenes from.</summary>
internal static class Scenery
{
    public static SceneObject Thing(string name, Vector3 position, int layer = 0, SceneObject? parent = null)
    {
        var thing = new SceneObject(name, parent) { Layer = layer };
        thing.Transform.Position = position;
        return thing;
    }

    public static BoxCollider Box(string name, Vector3 position, Vector3 size, int layer, SceneObject? parent = null)
    {
        var box = Thing(name, position, layer, parent).Add<BoxCollider>();
        box.Size = size;
        return box;
    }

    /// <summary>A square with its top at height 0.</summary>
    public static BoxCollider Floor(float size, float x = 0, SceneObject? parent = null) =>
        Box("Floor", new Vector3(x, -0.5f, 0), new Vector3(size, 1, size), Layers.Floor, parent);

    /// <summary>An upright capsule that stands on its object's position.</summary>
    public static CapsuleCollider Figure(string name, Vector3 position, int layer, SceneObject? parent = null)
    {
        var capsule = Thing(name, position, layer, parent).Add<CapsuleCollider>();
        (capsule.Center, capsule.Radius) = (Vector3.Up, 0.4f);
        return capsule;
    }
}
