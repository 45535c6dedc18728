using SkiaSharp;

namespace Grimhold.Content.Art;

/// <summary>Icons that are painted from models, so that a hat or a skin looks on a screen as it does in play.</summary>
public static class Portraits
{
    private const float Field = 100;

    /// <summary>Models are supersampled at twice their size, up to this many pixels, for smooth edges.</summary>
    private const int MostPixels = 900;

    private static readonly Vector3 Light = Vector3.Normalize(new(0.45f, 0.7f, 0.6f));
    private static readonly Color Shadow = 0x8A7AB8;

    /// <summary>A model from the front and a little from above. It is built when the icon is first shown.</summary>
    public static Sprite Of(Func<Mesh> mesh) => Of(() => [new(mesh(), Matrix4x4.Identity, Color.White)], pitch: 16);

    /// <summary>A body that waves to the viewer.</summary>
    public static Sprite Of(Func<SkinMesh> body, Mesh? print = null) => Of(() => PiecesOf(body(), print), pitch: 8);

    private static Sprite Of(Func<List<Piece>> pieces, float pitch) => new(Field, Field, canvas =>
    {
        var side = Math.Clamp((int)(canvas.TotalMatrix.ScaleX * Field * 2), 32, MostPixels);
        var view = Matrix4x4.CreateRotationY(-22 * Mathf.Deg2Rad) * Matrix4x4.CreateRotationX(pitch * Mathf.Deg2Rad);
        using var picture = new ModelPicture(side);
        picture.Draw(pieces().ConvertAll(piece => new LitMesh(CornersOf(piece, piece.Pose * view), piece.Mesh.Indices)));

        using var image = picture.ToImage();
        canvas.DrawImage(image, SKRect.Create(Field, Field), new SKSamplingOptions(SKFilterMode.Linear));
    });

    private static List<Piece> PiecesOf(SkinMesh body, Mesh? print)
    {
        var posture = new Posture();
        (posture[BodyPart.LeftArm], posture[BodyPart.LeftHand].X) = (new(0, 0, -20), -25);
        (posture[BodyPart.RightArm], posture[BodyPart.RightHand].Z) = (new(0, 0, 105), 55);
        (posture[BodyPart.LeftLeg].Z, posture[BodyPart.RightLeg].Z) = (-6, 6);

        var poses = new Matrix4x4[Posture.Parts];
        body.Model.Pose(posture, Matrix4x4.Identity, poses);
        List<Piece> pieces = body.Headwear is null ? [] : [new(body.Headwear, poses[(int)BodyPart.Head], Color.White)];
        if (print is not null) pieces.Add(new(print, poses[(int)BodyPart.Torso], Color.White));
        foreach (var joint in body.Model.Joints)
        {
            if (joint.Mesh is not null)
                pieces.Add(new(joint.Mesh, joint.Stretched(poses[(int)joint.Part]), body.Outfit[joint.Wear]));
        }

        return pieces;
    }

    private static LitCorner[] CornersOf(Piece piece, Matrix4x4 pose) =>
        Array.ConvertAll(piece.Mesh.Vertices, vertex =>
        {
            var packed = new Vector3((sbyte)vertex.Normal, (sbyte)(vertex.Normal >> 8), (sbyte)(vertex.Normal >> 16));
            var lit = Vector3.Dot(Vector3.TransformNormal(packed, pose).Normalized(), Light) * 0.5f + 0.5f;
            var own = Color.From(new(vertex.Color.Channels, 1));
            var color = (byte)vertex.Material > 0 ? own * piece.Paint : own;
            var shaded = (color * Shadow).Towards(color.Towards(Color.White, 0.08f), Mathf.Clamp01(lit * 1.6f - 0.5f));
            return new LitCorner(Vector3.Transform(vertex.Position, pose) * new Vector3(-1, -1, 1), shaded);
        });

    private sealed record Piece(Mesh Mesh, Matrix4x4 Pose, Color Paint);
}
