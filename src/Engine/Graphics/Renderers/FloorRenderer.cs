namespace Grimhold.Engine;

/// <summary>A rectangle of painted ground, centred on its object. It takes light and shadows.</summary>
public sealed class FloorRenderer : Renderer
{
    /// <summary>
    /// An opaque picture that repeats without a seam along the world's axes. Share it between floors.
    /// </summary>
    [Authored] public Sprite? Tiles;

    /// <summary>Metres along x and z that one copy of the picture covers.</summary>
    [Authored] public Vector2 TilesSize = new(4, 4);

    /// <summary>Metres along x and z.</summary>
    [Authored] public Vector2 Size = new(10, 10);

    /// <summary>Strength of the dark along its edges: 1 between walls, 0 for open ground.</summary>
    [Authored] public float EdgeShade = 1;

    public override Bounds LocalBounds => Bounds.FromCenter(Vector3.Zero, new Vector3(Size.X, 0, Size.Y));

    protected override void Draw(Frame frame)
    {
        if (Tiles is null) return;

        var floor = new Floor(Tiles, TilesSize, Transform.Matrix, Size, EdgeShade, Tint);
        var place = frame.Floors.Count;
        while (place > 0 && frame.Floors[place - 1].Pose.M42 < floor.Pose.M42) place--;

        frame.Floors.Insert(place, floor);
    }
}
