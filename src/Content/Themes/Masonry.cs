namespace Grimhold.Content.Art;

/// <summary>
/// How a world builds its walls, pillars and gates. Pieces run along x and look alike from both sides.
/// </summary>
internal abstract class Masonry
{
    /// <summary>Length of one piece of wall as it is built; it is stretched a little to fit.</summary>
    public const float Piece = 2;

    protected const float Thickness = Theme.WallThickness;

    public abstract Color Frame { get; }

    public abstract Color Door { get; }

    /// <param name="variant">From 0 to 2: pieces side by side differ.</param>
    public abstract void AddWall(MeshBuilder mesh, float height, int variant);

    public abstract void AddPillar(MeshBuilder mesh, float height);

    /// <summary>One piece of what closes a way that is not open yet.</summary>
    public abstract void AddBarrier(MeshBuilder mesh);

    /// <summary>
    /// The right wing of a gate, one metre wide: its hinge is the origin, and it reaches to the left.
    /// </summary>
    public void AddDoorWing(MeshBuilder mesh)
    {
        mesh.Solid(Door, foot: 0.65f).At(-0.5f, 0.75f).Box(0.98f, 1.5f, 0.16f, 0.04f);
        mesh.Ornament(Door.Towards(Palette.Ink, 0.25f)).At(-0.5f, 0.82f).Box(0.72f, 1.04f, 0.2f, 0.02f);
        mesh.Ornament(0xBDF6FF, glow: 0.5f).At(-0.5f, 1.1f).Box(0.54f, 0.26f, 0.23f, 0.02f);
        mesh.Ornament(Palette.Gold).At(-0.5f, 0.16f).Box(0.94f, 0.12f, 0.2f, 0.01f);
    }

    /// <summary>A gate has no lintel, which would hide whoever walks through: only two posts with lamps.</summary>
    public void AddGatePost(MeshBuilder mesh)
    {
        mesh.Solid(Frame, foot: 0.7f).At(0, 0.9f).Box(0.44f, 1.8f, 0.64f, 0.06f);
        mesh.Ornament(Palette.Navy).At(0, 1.8f).Rod(0.17f, 0.07f, sides: 10);
        mesh.Ornament(0x9CFF8A, glow: 0.9f).At(0, 1.92f).Ball(0.14f);
    }

    /// <summary>A wall with a dark base. Its top is what the player sees most of.</summary>
    protected static void AddCourse(MeshBuilder mesh, float height, Color face, Color foot, Color top)
    {
        mesh.Solid(face, foot: 0.62f).At(0, height / 2).Box(Piece, height, Thickness, 0);
        mesh.Ornament(foot).At(0, 0.13f).Box(Piece, 0.26f, Thickness + 0.08f, 0);
        mesh.Ornament(top).At(0, height + 0.03f).Box(Piece, 0.14f, Thickness + 0.12f, 0, topDepth: 0.82f);
    }

    protected static bool IsHigh(float height) => height > Theme.LowWallHeight;
}
