namespace Grimhold.Engine;

/// <summary>The state that an element inherits from its ancestors, gathered on the way down from its canvas.</summary>
internal struct Surroundings
{
    public Matrix3x2 ToCanvas;

    /// <summary>What the masks above leave to be seen, in units of the canvas.</summary>
    public Box2 Clip;

    public float Alpha;
    public Color Tint;
    public bool CatchesInput;
    public bool IsDisabled;

    public static readonly Box2 Everything = new(Vector2.NegativeInfinity, Vector2.PositiveInfinity);

    /// <summary>The state of an object at or below a root canvas.</summary>
    public static Surroundings Of(SceneObject element, Canvas root, bool asDrawn = false)
    {
        if (element != root.Object) return Of(element.Parent!, root, asDrawn).Enter(element, asDrawn);

        var top = new Surroundings
        {
            ToCanvas = Matrix3x2.Identity,
            Clip = Everything,
            Alpha = 1,
            Tint = Color.White,
            CatchesInput = true,
        };
        top.Take(element, asDrawn);
        return top;
    }

    /// <summary>The state of a child.</summary>
    /// <param name="asDrawn">Includes purely visual changes, such as a button giving way under the finger.</param>
    public readonly Surroundings Enter(SceneObject child, bool asDrawn)
    {
        var inner = this;
        inner.ToCanvas = Flatten(child.Transform) * ToCanvas;
        inner.Take(child, asDrawn);
        return inner;
    }

    /// <summary>NaN for an element that is scaled to nothing.</summary>
    public readonly Vector2 ToLocal(Vector2 point) =>
        Matrix3x2.Invert(ToCanvas, out var back) ? Vector2.Transform(point, back) : Vector2.NaN;

    /// <summary>The axis-aligned box, in canvas space, around a box in the element's space.</summary>
    public readonly Box2 Around(Box2 box)
    {
        var size = Vector2.Abs(new(ToCanvas.M11, ToCanvas.M12)) * box.Width
            + Vector2.Abs(new(ToCanvas.M21, ToCanvas.M22)) * box.Height;
        return Box2.Around(Vector2.Transform(box.Center, ToCanvas), size);
    }

    private void Take(SceneObject element, bool asDrawn)
    {
        foreach (var component in element.Components)
        {
            if (component is not Element { Enabled: true }) continue;

            switch (component)
            {
                case Group group:
                    Alpha = group.Alpha * (group.IgnoresGroupsAbove ? 1 : Alpha);
                    CatchesInput = group.CatchesInput && (group.IgnoresGroupsAbove || CatchesInput);
                    break;
                case Mask mask:
                    Clip = Clip.Intersection(Around(mask.Rect.Box.Inset(mask.Padding)));
                    break;
                case Control control when asDrawn:
                    ToCanvas = Matrix3x2.CreateScale(control.DrawnScale, control.Rect.Box.Center) * ToCanvas;
                    if (!control.Interactable) (Tint, IsDisabled) = (control.DisabledTint, true);
                    break;
            }
        }
    }

    /// <summary>Depth is left out, so a card that turns about its upright axis only grows narrow.</summary>
    private static Matrix3x2 Flatten(Transform transform)
    {
        var (position, turn, scale) = (transform.LocalPosition, transform.LocalRotation, transform.LocalScale);
        if (turn.IsIdentity) return new(scale.X, 0, 0, scale.Y, position.X, position.Y);

        var (right, up) = (turn.Rotate(Vector3.Right) * scale.X, turn.Rotate(Vector3.Up) * scale.Y);
        return new(right.X, right.Y, up.X, up.Y, position.X, position.Y);
    }
}
