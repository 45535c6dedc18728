namespace Grimhold.Engine;

/// <summary>An element that is seen. Derive from it to draw something of your own in its place in the order.</summary>
public abstract class Graphic : Element
{
    /// <summary>Whether presses stop at its rectangle, however transparent it is.</summary>
    [Authored] public bool CatchesInput;

    [field: Authored] public virtual Color Color { get; set; } = Color.White;

    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    /// <summary>Whether it may be skipped when its rectangle lies far outside of the masks above it.</summary>
    internal virtual bool StaysNearRect => false;

    /// <summary>Called for each picture of the window. It changes nothing in the scene.</summary>
    protected internal abstract void Draw(CanvasPainter painter);

    internal override bool Catches(Vector2 point) => CatchesInput && Rect.Box.Contains(point);
}
