namespace Grimhold.Engine;

public sealed partial class SceneObject
{
    private Family? _children;

    public SceneObject? Parent { get; private set; }

    public SceneObject Root => Parent?.Root ?? this;

    /// <summary>The children as they are now; the list may be walked while they are destroyed or moved.</summary>
    public ChildList Children => _children?.Snapshot() ?? ChildList.Empty;

    public int ChildCount => _children?.Members.Length ?? 0;

    /// <summary>Its place among the children of its parent. A place beyond the ends means first or last.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (IsGone || Siblings is not { } siblings || value == SiblingIndex) return;

            siblings.Move(this, value);
            Parent?.TellChildrenChanged();
            TellMovedInTree();
        }
    }

    /// <summary>A sort key among the siblings. Unlike an index it stays valid when one of them leaves.</summary>
    internal long Rank { get; set; }

    /// <summary>The children without a copy, for walks that leave the tree as it is.</summary>
    internal ReadOnlySpan<SceneObject> LiveChildren => _children is null ? [] : _children.Members;

    private Family? Siblings => Parent is null ? Scene?.TopObjects : Parent._children ??= new Family();

    private int Depth => Parent is null ? 0 : Parent.Depth + 1;

    public SceneObject ChildAt(int index) => LiveChildren[index];

    public void MoveToFirst() => SiblingIndex = 0;

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    /// <summary>True for the object itself and for all its descendants.</summary>
    public bool IsWithin(SceneObject other) => this == other || (Parent?.IsWithin(other) ?? false);

    /// <summary>Makes the object the last child of another, and moves it into that one's scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true) =>
        MoveTo(parent, parent is null ? Scene : parent.Scene, keepWorldPose);

    /// <summary>Adds a freshly built part as a child, keeping its local pose, and returns it.</summary>
    public SceneObject Adopt(SceneObject part)
    {
        part.SetParent(this, keepWorldPose: false);
        return part;
    }

    public void DestroyChildren()
    {
        foreach (var child in Children) child.Destroy();
    }

    /// <summary>Below 0 when the first comes earlier in a walk that visits parents before children.</summary>
    internal static int CompareInTree(SceneObject a, SceneObject b)
    {
        var deeper = a.Depth - b.Depth;
        for (var steps = deeper; steps > 0; steps--) a = a.Parent!;
        for (var steps = deeper; steps < 0; steps++) b = b.Parent!;
        if (a == b) return deeper;

        while (a.Parent != b.Parent) (a, b) = (a.Parent!, b.Parent!);
        return a.Rank.CompareTo(b.Rank);
    }

    internal void MoveTo(SceneObject? parent, Scene? scene, bool keepWorldPose)
    {
        if (IsGone || parent is { IsGone: true } || (parent == Parent && scene == Scene)) return;
        if (parent?.IsWithin(this) == true) throw new InvalidOperationException($"'{Path}' cannot hang below itself.");

        var (position, rotation, scale) = (Transform.Position, Transform.Rotation, Transform.WorldScale);
        var comesToLife = Scene is not { IsRunning: true } && scene is { IsRunning: true };

        Siblings?.Remove(this);
        Parent?.TellChildrenChanged();
        Parent = parent;
        if (scene != Scene) JoinScene(scene);
        Siblings?.Add(this);

        Transform.Invalidate();
        if (keepWorldPose) Transform.SetWorldPose(position, rotation, scale);
        Get<Rect>()?.OnParentChanged(keepWorldPose);

        Parent?.TellChildrenChanged();
        TellMovedInTree();
        if (comesToLife) scene!.Welcome(this);
        Activation.Run(this);
    }

    private void JoinScene(Scene? scene)
    {
        Scene = scene;
        foreach (var child in LiveChildren) child.JoinScene(scene);
    }

    private void TellChildrenChanged()
    {
        foreach (var component in Components) component.OnChildrenChanged();
    }

    private void TellMovedInTree()
    {
        foreach (var component in Components) component.TakeNewPlace();
        foreach (var child in LiveChildren) child.TellMovedInTree();
    }
}
