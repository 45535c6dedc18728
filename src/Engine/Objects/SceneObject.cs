using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>A named place in a tree that carries components. One that is in no scene is a template.</summary>
public sealed partial class SceneObject
{
    private readonly List<SceneComponent> _components = [];

    /// <summary>A new object in its parent's scene or template; without a parent, in the active scene.</summary>
    public SceneObject(string name, SceneObject? parent = null, bool active = true)
        : this(name, parent, parent is null ? Scenes.Receiving : parent.Scene, active)
    {
    }

    private SceneObject(string name, SceneObject? parent, Scene? scene, bool active)
    {
        Name = name;
        Transform = new Transform(this);
        Parent = parent;
        Scene = scene;
        IsActiveSelf = active;
        IsGone = parent?.IsGone ?? false;
        IsActive = ShouldBeActive;
        Siblings?.Add(this);
    }

    public string Name { get; set; }

    /// <summary>One of <c>Tags</c>, or empty.</summary>
    public string Tag { get; set; } = "";

    /// <summary>One of <c>Layers</c>: it decides what the colliders of this object meet.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value || IsGone) return;

            field = value;
            foreach (var component in Components) component.OnLayerChanged();
        }
    }

    public Transform Transform { get; }

    /// <summary>Null for a template.</summary>
    public Scene? Scene { get; private set; }

    public bool IsTemplate => Scene is null;

    /// <summary>Its own switch, whatever those above it say.</summary>
    public bool IsActiveSelf { get; private set; }

    /// <summary>Switched on with all above it, in a running scene.</summary>
    public bool IsActive { get; private set; }

    /// <summary>True from the call that destroys it.</summary>
    public bool IsGone { get; private set; }

    /// <summary>In the order in which they were added.</summary>
    public ReadOnlySpan<SceneComponent> Components => CollectionsMarshal.AsSpan(_components);

    /// <summary>The names from the top of its tree down to it.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    private bool ShouldBeActive => IsActiveSelf && !IsGone && (Parent?.IsActive ?? Scene?.IsRunning ?? false);

    /// <summary>
    /// The top of a tree that runs no hooks. Copy it as often as needed, or let the tree itself come to life
    /// by giving it a parent in a scene.
    /// </summary>
    public static SceneObject Template(string name) => new(name, null, null, true);

    public SceneObject AddChild(string name, Vector3 position = default, bool active = true)
    {
        var child = new SceneObject(name, this, active);
        child.Transform.LocalPosition = position;
        return child;
    }

    public T Add<T>() where T : SceneComponent, new() => Add(new T());

    /// <summary>Takes a new component. On an active object it wakes and is enabled inside this call.</summary>
    public T Add<T>(T component) where T : SceneComponent
    {
        Attach(component);
        component.Kind.NameEvents(component);
        if (IsGone || Scene is not { IsRunning: true }) return component;

        Scene.Welcome(component);
        component.Wake();
        component.FollowSwitches();
        return component;
    }

    public T GetOrAdd<T>() where T : SceneComponent, new() => Get<T>() ?? Add<T>();

    /// <summary>Destroys one component and leaves the object.</summary>
    public void Remove(SceneComponent component)
    {
        if (IsGone || !_components.Remove(component)) return;

        Graveyard.Take(component);
    }

    public void SetActive(bool active)
    {
        if (IsActiveSelf == active || IsGone) return;

        IsActiveSelf = active;
        Activation.Run(this);
    }

    /// <summary>Switches off and on, so that effects and animations begin anew.</summary>
    public void Restart()
    {
        SetActive(false);
        SetActive(true);
    }

    /// <summary>It and all below it read as gone at once; their last hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsGone) return;

        Siblings?.Remove(this);
        Parent?.TellChildrenChanged();
        MarkGone();
        SendToGraveyard();
    }

    public void DestroyAfter(float seconds) => Time.After(seconds, this, static self => self.Destroy());

    /// <summary>Lifts the object out of its scene, so that it survives every load.</summary>
    public void KeepAcrossScenes() => MoveTo(null, Scenes.Kept, keepWorldPose: true);

    public override string ToString() => Path;

    internal void Attach(SceneComponent component)
    {
        component.BelongTo(this);
        _components.Add(component);
    }

    /// <summary>Brings <see cref="IsActive"/> up to date in the tree, and lists the components concerned.</summary>
    internal void RefreshActive(List<SceneComponent> concerned)
    {
        if (IsActive == ShouldBeActive) return;

        IsActive = !IsActive;
        concerned.AddRange(_components);
        foreach (var child in LiveChildren) child.RefreshActive(concerned);
    }

    private void MarkGone()
    {
        IsGone = true;
        IsActive = false;
        foreach (var child in LiveChildren) child.MarkGone();
    }

    private void SendToGraveyard()
    {
        foreach (var component in Components) Graveyard.Take(component);
        foreach (var child in LiveChildren) child.SendToGraveyard();
    }
}
