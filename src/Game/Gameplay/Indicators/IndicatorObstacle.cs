namespace Grimhold.Ui;

/// <summary>Something to read or to press, on the screen or in the world. Indicators step aside for it.</summary>
public sealed class IndicatorObstacle : SceneComponent
{
    private static readonly List<IndicatorObstacle> Active = [];

    /// <summary>Its side in metres. Without one, the rectangle of its element counts.</summary>
    [Authored] public float Size;

    static IndicatorObstacle() => Statics.OnNewRun(Active.Clear);

    /// <summary>Fills a list with the pixels that each obstacle on screen covers.</summary>
    internal static void Gather(in View view, List<Box2> boxes)
    {
        boxes.Clear();
        var screen = new Box2(Vector2.Zero, Screen.Size);
        foreach (var obstacle in Active)
        {
            var box = obstacle.BoxIn(view);
            if (box.Overlaps(screen)) boxes.Add(box);
        }
    }

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled() => Active.Remove(this);

    private Box2 BoxIn(in View view)
    {
        if (Size == 0) return Require<Rect>().ScreenBox;

        var place = Transform.Position;
        return view.Sees(place, Size)
            ? Box2.Around(view.WorldToScreen(place).AsVector2(), new(Size * view.PixelsPerMetre(place)))
            : default;
    }
}
