namespace Grimhold.Content.Art;

/// <summary>Scene objects that show one mesh.</summary>
public static class Models
{
    /// <param name="shade">Radius of the soft shade below it, in metres.</param>
    public static SceneObject Create(string name, Mesh mesh, float shade = 0)
    {
        var model = SceneObject.Template(name);
        model.Add(new MeshRenderer { Mesh = mesh, ShadeRadius = shade });
        return model;
    }

    public static SceneObject AddModel(this SceneObject parent, string name, Mesh mesh, Vector3 position = default) =>
        parent.Place(Create(name, mesh), position);

    /// <summary>Adopts a ready part and puts it in its place.</summary>
    /// <param name="yaw">Degrees about the upright axis.</param>
    public static SceneObject Place(this SceneObject parent, SceneObject part, Vector3 position, float yaw = 0)
    {
        part.Transform.LocalPosition = position;
        part.Transform.LocalEuler = new Vector3(0, yaw, 0);
        return parent.Adopt(part);
    }
}
