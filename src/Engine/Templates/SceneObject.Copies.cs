namespace Grimhold.Engine;

public sealed partial class SceneObject
{
    /// <summary>While a tree is being copied: what stands for this object in the copy.</summary>
    internal SceneObject? Twin { get; private set; }

    /// <summary>A container of the caller's choice has injected this copy, so its scene must not.</summary>
    internal bool IsInjectedBeforehand { get; set; }

    /// <summary>
    /// A copy of the whole tree with the same name and local pose, below a parent or at the top of the active scene.
    /// By default it is active if the original is.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null, bool? active = null) => CopyAsTemplate().Enter(parent, active);

    /// <summary>A copy that stands at a place in the world before its first hook runs.</summary>
    public SceneObject Copy(Vector3 position, Quaternion rotation, SceneObject? parent = null, bool? active = null) =>
        CopyAsTemplate().EnterAt(position, rotation, parent, active);

    /// <summary>A copy in no scene, to be changed before it comes to life.</summary>
    public SceneObject CopyAsTemplate()
    {
        try
        {
            var copy = MakeTwins(null);
            FillTwins();
            return copy;
        }
        finally
        {
            ForgetTwins();
            ValueCopier.Forget();
        }
    }

    internal SceneObject Enter(SceneObject? parent, bool? active)
    {
        IsActiveSelf = active ?? IsActiveSelf;
        if (parent is { IsGone: true }) Destroy();
        MoveTo(parent, parent is null ? Scenes.Receiving : parent.Scene, keepWorldPose: false);
        return this;
    }

    internal SceneObject EnterAt(Vector3 position, Quaternion rotation, SceneObject? parent, bool? active)
    {
        Transform.LocalPosition = parent?.Transform.ToLocal(position) ?? position;
        Transform.LocalRotation = Quaternion.Conjugate(parent?.Transform.Rotation ?? Quaternion.Identity) * rotation;
        return Enter(parent, active);
    }

    private SceneObject MakeTwins(SceneObject? parent)
    {
        var twin = Twin = new SceneObject(Name, parent, null, IsActiveSelf) { Tag = Tag, Layer = Layer };
        twin.Transform.TakeLocalPose(Transform);
        twin._components.Capacity = _components.Count;
        foreach (var component in Components)
        {
            var fresh = (SceneComponent)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            fresh.Enabled = component.Enabled;
            twin.Attach(fresh);
        }

        foreach (var child in LiveChildren) child.MakeTwins(twin);
        return twin;
    }

    private void FillTwins()
    {
        var twins = Twin!._components;
        for (var i = 0; i < twins.Count; i++) _components[i].Kind.CopyAuthored(_components[i], twins[i]);
        foreach (var child in LiveChildren) child.FillTwins();
    }

    private void ForgetTwins()
    {
        Twin = null;
        foreach (var child in LiveChildren) child.ForgetTwins();
    }
}
