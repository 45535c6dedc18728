using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>What lies on every tile. Both are flat in their x-y plane, as the grid is.</summary>
internal static class TileTemplates
{
    private static readonly Sprite Fill = new(64, 64, canvas =>
    {
        canvas.DrawFlat(RoundBox(1, 1, 62, 62, 9), Color.White, 0.55f);
        canvas.DrawPath(RoundBox(2.5f, 2.5f, 59, 59, 8), Brush.Line(Color.White, 3));
    });

    private static readonly Sprite Outline = new(64, 64, canvas =>
    {
        canvas.DrawFlat(RoundBox(2, 2, 60, 60, 9), Color.White, 0.5f);
        canvas.DrawPath(RoundBox(4, 4, 56, 56, 8), Brush.Line(Color.White, 7));
    });

    public static GridTileView View()
    {
        var tile = SceneObject.Template("Tile");
        var face = tile.AddChild("Face");
        face.Transform.LocalEuler = new Vector3(90, 0, 0);
        return tile.Add(new GridTileView
        {
            tileRenderer = face.Add(new GroundDecal { Sprite = Fill }),
            outlineRenderer =
                face.Add(new GroundDecal { Sprite = Outline, Size = new(1.12f), Color = Color.Clear, Order = 1 }),
            availableColor = Color.Of(0xFFFFFF, 0.6f),
            occupiedColor = Color.Of(0x39427A, 0.6f),
        });
    }

    public static GridInputReceiver Receiver()
    {
        var tile = SceneObject.Template("Receiver");
        var box = tile.Add(new BoxCollider { IsTrigger = true, NeverMeets = Layers.All });
        return tile.Add(new RectangularInputReceiver { boxCollider = box, isInteractable = false });
    }
}
