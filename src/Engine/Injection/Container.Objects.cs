namespace Grimhold.Engine;

public sealed partial class Container
{
    private readonly List<SceneObject> _ownObjects = [];

    /// <summary>The scene that this container serves; for the project's, the one that survives every load.</summary>
    internal Scene Scene { get => field ?? Parent?.Scene ?? Scenes.Kept; init; }

    /// <summary>Injects every component of a tree, hidden ones included, overwriting what they held.</summary>
    public void Inject(SceneObject tree)
    {
        foreach (var component in tree.Components.ToArray()) InjectOrLog(component);
        foreach (var child in tree.Children) Inject(child);
    }

    /// <summary>A copy that is injected by this container, and not by that of the scene into which it goes.</summary>
    public SceneObject Copy(SceneObject template, SceneObject? parent = null, bool? active = null) =>
        BringIn(template.CopyAsTemplate(), parent, active);

    public T Copy<T>(T template, SceneObject? parent = null, bool? active = null) where T : SceneComponent
    {
        var copy = template.CopyAsTemplate();
        BringIn(copy.Object, parent, active);
        return copy;
    }

    internal void InjectOrLog(SceneComponent component)
    {
        try
        {
            Inject(component);
        }
        catch (Exception error)
        {
            Log.Exception(error, component);
        }
    }

    /// <summary>Brings a tree to life in this container's scene, and destroys it when the container ends.</summary>
    internal SceneObject Own(SceneObject tree)
    {
        _ownObjects.Add(tree);
        return Scene.Add(tree);
    }

    private SceneObject BringIn(SceneObject copy, SceneObject? parent, bool? active)
    {
        Inject(copy);
        copy.IsInjectedBeforehand = true;
        return copy.Enter(parent, active);
    }
}
