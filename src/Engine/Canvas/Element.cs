namespace Grimhold.Engine;

/// <summary>A component that lives on a rectangle of a canvas. Its object gets one if it has none.</summary>
public abstract class Element : SceneComponent
{
    public Rect Rect => field ??= Object.Rect;

    /// <summary>Whether a press at a point of its own space stops here.</summary>
    internal virtual bool Catches(Vector2 point) => false;
}

/// <summary>Extension members that add canvas elements to a scene object.</summary>
public static class Elements
{
    extension(SceneObject owner)
    {
        /// <summary>Its rectangle, which is added if it has none.</summary>
        public Rect Rect => owner.Get<Rect>() ?? AddRect(owner);

        /// <summary>Adds a child with a rectangle, in the middle and 100 units wide and high.</summary>
        public Rect AddElement(string name) => owner.AddChild(name).Rect;

        /// <summary>Adds a child that is a canvas over the whole screen.</summary>
        public Rect AddCanvas(string name, int order = 0)
        {
            var rect = owner.AddElement(name).Sized(Canvas.ReferenceSize.X, Canvas.ReferenceSize.Y);
            rect.Object.Add<Canvas>().Order = order;
            return rect;
        }

        /// <summary>Adds a child that is a canvas in the world. A hundred of its units make a metre.</summary>
        public Rect AddWorldCanvas(string name, Vector3 position, CanvasMode mode = CanvasMode.FacingCamera)
        {
            var child = owner.AddChild(name, position);
            child.Add(new Canvas { Mode = mode, TakesInput = false });
            return child.Rect;
        }
    }

    private static Rect AddRect(SceneObject owner)
    {
        var rect = owner.Add<Rect>();
        rect.OnParentChanged(staysInPlace: false);
        return rect;
    }
}
