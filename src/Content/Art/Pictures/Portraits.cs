using SkiaSharp;

namespace Grimhold.Content.Art;

/// <summary>Icons that are painted from models, so that a hat or a skin looks on a screen as it does in play.</summary>
public static class Portraits
{
    private const float Field = 100;
    private const int OutlineCopies = 16;

    /// <summary>As a share of the icon's side.</summary>
    private const float Outline = 0.02f;

    /// <summary>Models are drawn twice as fine as they are shown, up to this many pixels, for smooth edges.</summary>
    private const int MostPixels = 900;

    private static readonly Vector3 Light = Vector3.Normalize(new(0.45f, 0.7f, 0.6f));
    private static readonly Color Shadow = 0x8A7AB8;

    /// <summary>A model from the front and a little from above. It is built when the icon is first shown.</summary>
    public static Sprite Of(Func<Mesh> mesh) => Of(() => [new(mesh(), Matrix4x4.Identity, Color.White)], pitch: 16);

    /// <summary>A body that waves to the viewer.</summary>
    public static Sprite Of(Func<SkinMesh> body) => Of(() => PiecesOf(body()), pitch: 8);

    private static Sprite Of(Func<List<Piece>> pieces, float pitch) => new(Field, Field, canvas =>
    {
        var side = Math.Clamp((int)(canvas.TotalMatrix.ScaleX * Field * 2), 32, MostPixels);
        var view = Matrix4x4.CreateRotationY(-22 * Mathf.Deg2Rad) * Matrix4x4.CreateRotationX(pitch * Mathf.Deg2Rad);
        using var model = Draw(pieces().SelectMany(piece => CornersOf(piece, view)).ToArray(), side);
        using var inked = Outlined(model);
        canvas.DrawImage(inked, SKRect.Create(Field, Field), new SKSamplingOptions(SKFilterMode.Linear));
    });

    /// <summary>Lays the image over a ring of its own silhouettes in ink.</summary>
    private static SKImage Outlined(SKImage image)
    {
        using var surface = SKSurface.Create(image.Info);
        using var ink = new SKPaint();
        ink.ColorFilter = SKColorFilter.CreateBlendMode(Palette.Ink.ToSkia(), SKBlendMode.SrcIn);
        for (var copy = 0; copy < OutlineCopies; copy++)
        {
            var (y, x) = MathF.SinCos(copy * MathF.Tau / OutlineCopies);
            var shift = Vector2.Round(new Vector2(x, y) * Outline * image.Width);
            surface.Canvas.DrawImage(image, shift.X, shift.Y, SKSamplingOptions.Default, ink);
        }

        surface.Canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        return surface.Snapshot();
    }

    private static List<Piece> PiecesOf(SkinMesh body)
    {
        var posture = new Posture();
        (posture[BodyPart.LeftArm], posture[BodyPart.LeftHand].X) = (new(0, 0, -20), -25);
        (posture[BodyPart.RightArm], posture[BodyPart.RightHand].Z) = (new(0, 0, 105), 55);
        (posture[BodyPart.LeftLeg].Z, posture[BodyPart.RightLeg].Z) = (-6, 6);

        var poses = new Matrix4x4[Posture.Parts];
        body.Model.Pose(posture, Matrix4x4.Identity, poses);
        List<Piece> pieces = body.Headwear is null ? [] : [new(body.Headwear, poses[(int)BodyPart.Head], Color.White)];
        foreach (var joint in body.Model.Joints)
        {
            if (joint.Mesh is not null)
                pieces.Add(new(joint.Mesh, joint.Stretched(poses[(int)joint.Part]), body.Outfit[joint.Wear]));
        }

        return pieces;
    }

    /// <summary>Three lit corners for each triangle: x to the right, y down, z towards the viewer.</summary>
    private static IEnumerable<Corner> CornersOf(Piece piece, Matrix4x4 view)
    {
        var pose = piece.Pose * view;
        var corners = Array.ConvertAll(piece.Mesh.Vertices, vertex =>
        {
            var packed = new Vector3((sbyte)vertex.Normal, (sbyte)(vertex.Normal >> 8), (sbyte)(vertex.Normal >> 16));
            var lit = Vector3.Dot(Vector3.TransformNormal(packed, pose).Normalized(), Light) * 0.5f + 0.5f;
            var own = Color.From(new(vertex.Color.Channels, 1));
            var color = (byte)vertex.Material > 0 ? own * piece.Paint : own;
            var shaded = (color * Shadow).Towards(color.Towards(Color.White, 0.08f), Mathf.Clamp01(lit * 1.6f - 0.5f));
            return new Corner(Vector3.Transform(vertex.Position, pose) * new Vector3(-1, -1, 1), shaded.ToVector());
        });
        return piece.Mesh.Indices.Select(index => corners[index]);
    }

    /// <summary>Fits the triangles into a square and fills them, the nearest on top.</summary>
    private static SKImage Draw(Corner[] corners, int side)
    {
        var min = corners.Select(corner => corner.Place).Aggregate(Vector3.Min);
        var max = corners.Select(corner => corner.Place).Aggregate(Vector3.Max);
        var scale = (side * (1 - 2 * Outline) - 4) / MathF.Max(max.X - min.X, max.Y - min.Y);
        foreach (ref var corner in corners.AsSpan())
            corner = corner with { Place = (corner.Place - (min + max) / 2) * scale + new Vector3(side / 2f) };

        var (pixels, depths) = (new PackedColor[side * side], new float[side * side]);
        Array.Fill(depths, float.MinValue);
        for (var i = 0; i < corners.Length; i += 3) Fill(corners[i], corners[i + 1], corners[i + 2]);

        return SKImage.FromPixelCopy(
            new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul),
            System.Runtime.InteropServices.MemoryMarshal.AsBytes(pixels.AsSpan()));

        void Fill(Corner a, Corner b, Corner c)
        {
            var area = Area(a.Place, b.Place, c.Place);
            if (MathF.Abs(area) < 1e-3f) return;

            var from = Vector3.Min(a.Place, Vector3.Min(b.Place, c.Place));
            var to = Vector3.Max(a.Place, Vector3.Max(b.Place, c.Place));
            for (var y = (int)from.Y; y <= to.Y; y++)
            {
                for (var x = (int)from.X; x <= to.X; x++)
                {
                    var point = new Vector3(x, y, 0);
                    var (u, v) = (Area(b.Place, c.Place, point) / area, Area(c.Place, a.Place, point) / area);
                    var w = 1 - u - v;
                    var depth = u * a.Place.Z + v * b.Place.Z + w * c.Place.Z;
                    if (MathF.Min(u, MathF.Min(v, w)) < -1e-4f || depth < depths[y * side + x]) continue;

                    depths[y * side + x] = depth;
                    pixels[y * side + x] = Color.From(u * a.Color + v * b.Color + w * c.Color);
                }
            }
        }
    }

    private static float Area(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    private readonly record struct Piece(Mesh Mesh, Matrix4x4 Pose, Color Paint);

    private readonly record struct Corner(Vector3 Place, Vector4 Color);
}
