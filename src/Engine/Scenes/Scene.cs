namespace Grimhold.Engine;

/// <summary>Objects that come and go together. While a scene is being built, none of them runs a hook.</summary>
public sealed class Scene
{
    private Container? _container;
    private SceneContext? _context;

    internal Scene(string name) => Name = name;

    public string Name { get; }

    public bool IsRunning { get; private set; }

    public ChildList Objects => TopObjects.Snapshot();

    /// <summary>The scene's services, below the project's. A scene that never asks for one has none.</summary>
    public Container Container =>
        this == Scenes.Kept ? Project.Container : _container ??= Project.Container.CreateFor(this);

    internal Family TopObjects { get; } = new();

    /// <summary>A new object at the top of this scene.</summary>
    public SceneObject Add(string name) => Add(SceneObject.Template(name));

    /// <summary>Takes a freshly built tree, or one of another scene, to the top of this one.</summary>
    public SceneObject Add(SceneObject tree)
    {
        tree.MoveTo(null, this, keepWorldPose: true);
        return tree;
    }

    public T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var top in TopObjects.Members)
        {
            if ((includeInactive || top.IsActiveSelf) && top.FindBelow<T>(includeInactive) is { } found) return found;
        }

        return null;
    }

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var top in TopObjects.Members)
        {
            if (includeInactive || top.IsActiveSelf) top.FindAllBelow(found, includeInactive);
        }

        return found;
    }

    public override string ToString() => Name;

    internal void Begin()
    {
        _context = Find<SceneContext>(includeInactive: true);
        if (_context == Find<SceneContext>()) InjectEverything();
        IsRunning = true;
        Activation.Run([.. TopObjects.Members]);
        _container?.Start();
    }

    internal void InjectEverything()
    {
        _context?.Install(Container);
        _container?.CreateEagerServices();
        foreach (var top in Objects) Welcome(top);
    }

    internal void End()
    {
        // The last hooks may leave new objects behind, which go the same way.
        while (TopObjects.Members.Length > 0)
        {
            foreach (var top in Objects) top.Destroy();
            Graveyard.Bury();
        }

        IsRunning = false;
        _container?.Dispose();
    }

    /// <summary>Gives the components of a tree their services, before their first hook.</summary>
    internal void Welcome(SceneObject tree)
    {
        if (tree.IsInjectedBeforehand) return;

        foreach (var component in tree.Components) Welcome(component);
        foreach (var child in tree.LiveChildren) Welcome(child);
    }

    internal void Welcome(SceneComponent component)
    {
        if (_context is { IsInstalled: false }) return;
        if (component is not IInjectionListener && !Injector.For(component.GetType()).HasMembers) return;

        // A tree with a context of its own waits for that to wake.
        var own = component.FindAbove<ObjectContext>(includeInactive: true);
        (own is null ? _container ?? Project.Container : own.Container)?.InjectOrLog(component);
    }
}
