namespace Grimhold.Content.Art;

/// <summary>
/// Builds one mesh from simple shapes. Say what the next shapes are made of, then where they stand, then their form:
/// <c>mesh.Solid(Palette.Wood).At(0, 0.4f).Box(0.8f, 0.8f, 0.8f)</c>. Each choice holds until the next one.
/// </summary>
/// <remarks>Lengths are metres and angles degrees. The files group the shapes by their kind.</remarks>
public sealed partial class MeshBuilder(MeshDetail detail, bool throwsShadow)
{
    private readonly List<MeshVertex> _vertices = [];
    private readonly List<ushort> _shape = [];
    private readonly List<ushort> _shadow = [];

    private Matrix4x4 _pose = Matrix4x4.Identity;
    private Vector3 _facing = Vector3.One;
    private Color _color;
    private bool _isTinted;
    private float _glow;
    private float _gloss;
    private float _foot;
    private bool _isOrnament;

    /// <summary>Where the shapes begin that still wait for their mirror image.</summary>
    private (int Vertex, int Shape, int Shadow)? _pair;

    private bool ThrowsShadow => throwsShadow && !_isOrnament;

    /// <summary>Makes a mesh. The same code builds its plainer twin when a slow machine asks for it.</summary>
    /// <param name="throwsShadow">Small things on the floor need none: the soft shade below them is enough.</param>
    public static Mesh Build(
        Action<MeshBuilder> build, bool throwsShadow = true, MeshDetail detail = MeshDetail.Standard)
    {
        var builder = new MeshBuilder(detail, throwsShadow);
        build(builder);
        builder.FinishPair();

        return new Mesh([.. builder._vertices], [.. builder._shape], [.. builder._shadow])
        {
            Simplify = detail != MeshDetail.Plain ? () => Build(build, throwsShadow, MeshDetail.Plain) : null,
        };
    }

    /// <summary>Builds a thing with its front forward, then turns it around to face the viewer.</summary>
    public static Mesh BuildFacingViewer(Action<MeshBuilder> build) => Build(mesh =>
    {
        mesh._facing = new Vector3(-1, 1, -1);
        build(mesh);
    });

    /// <summary>The next shapes make up the body of the thing and cast its shadow.</summary>
    /// <param name="color">Shown as it is, or mixed with the tint.</param>
    /// <param name="tinted">Takes the colour that each instance brings along: one mesh serves many enemies.</param>
    /// <param name="glow">Emission, from 0 to 1.</param>
    /// <param name="gloss">Strength of the highlight, from 0 to 1.</param>
    /// <param name="foot">How much light of the sky reaches the lower end; the upper end gets all of it.</param>
    public MeshBuilder Solid(Color color, bool tinted = false, float glow = 0, float gloss = 0, float foot = 1)
    {
        _color = color;
        _isTinted = tinted;
        _glow = glow;
        _gloss = gloss;
        _foot = foot;
        _isOrnament = false;
        return this;
    }

    /// <summary>
    /// The next shapes lie on the body. They cast no shadow, and the smallest are left out on slow machines.
    /// </summary>
    public MeshBuilder Ornament(Color color, bool tinted = false, float glow = 0, float gloss = 0, float foot = 1)
    {
        Solid(color, tinted, glow, gloss, foot);
        _isOrnament = true;
        return this;
    }

    /// <param name="pitch">Positive angles tilt the front down.</param>
    /// <param name="stretch">Makes the shape higher without making it wider.</param>
    public MeshBuilder At(
        float x = 0, float y = 0, float z = 0, float pitch = 0, float yaw = 0, float roll = 0, float stretch = 1)
    {
        FinishPair();
        _pose = Matrix4x4.CreateScale(1, stretch, 1)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Euler(pitch, yaw, roll))
            * Matrix4x4.CreateTranslation(x, y, z);
        return this;
    }

    /// <summary>Like <see cref="At"/>, but the next shapes also appear mirrored from right to left.</summary>
    public MeshBuilder Pair(
        float x, float y = 0, float z = 0, float pitch = 0, float yaw = 0, float roll = 0, float stretch = 1)
    {
        At(x, y, z, pitch, yaw, roll, stretch);
        _pair = (_vertices.Count, _shape.Count, _shadow.Count);
        return this;
    }

    /// <summary>
    /// Like <see cref="At"/>, on a circle around the upright axis and with the front facing outwards.
    /// </summary>
    public MeshBuilder Around(float angle, float distance, float y, float pitch = 0, float roll = 0)
    {
        var (x, z) = MathF.SinCos(angle * Mathf.Deg2Rad);
        return At(x * distance, y, z * distance, pitch, angle, roll);
    }

    private void FinishPair()
    {
        if (_pair is not { } start) return;

        _pair = null;
        var count = _vertices.Count - start.Vertex;
        for (var i = 0; i < count; i++)
        {
            var vertex = _vertices[start.Vertex + i];
            vertex.Position.X *= -1;
            vertex.Normal = vertex.Normal & ~0xFFu | (byte)-(sbyte)vertex.Normal;
            _vertices.Add(vertex);
        }

        MirrorTriangles(_shape, start.Shape, count);
        MirrorTriangles(_shadow, start.Shadow, count);
    }

    /// <summary>Adding a triangle reverses its winding, which is just what its mirror image needs.</summary>
    private static void MirrorTriangles(List<ushort> indices, int first, int shift)
    {
        for (int i = first, end = indices.Count; i < end; i += 3)
        {
            AddTriangle(indices, indices[i] + shift, indices[i + 1] + shift, indices[i + 2] + shift);
        }
    }

    /// <param name="height">0 at the lower end of the shape, 1 at the upper one.</param>
    private int AddVertex(Vector3 position, Vector3 normal, float height = 1)
    {
        _vertices.Add(new MeshVertex
        {
            Position = Vector3.Transform(position, _pose) * _facing,
            Normal = MeshVertex.PackNormal(Vector3.TransformNormal(normal, _pose) * _facing),
            Color = _color,
            Material = MeshVertex.PackMaterial(_isTinted ? 1 : 0, _glow, _foot + (1 - _foot) * height, _gloss),
        });

        return _vertices.Count - 1;
    }

    /// <summary>Joins rows of vertices to a surface.</summary>
    private static void AddGrid(List<ushort> indices, int first, int columns, int rows)
    {
        for (var row = 0; row < rows - 1; row++)
        {
            for (var column = 0; column < columns - 1; column++)
            {
                var corner = first + row * columns + column;
                AddQuad(indices, corner, corner + 1, corner + columns + 1, corner + columns);
            }
        }
    }

    // The shapes list their corners so that (b - a) x (c - a) points outwards. In a left-handed space such a triangle
    // runs clockwise, and the GPU would take it for a back face: so the winding is reversed here and nowhere else.
    private static void AddTriangle(List<ushort> indices, int a, int b, int c)
    {
        indices.Add((ushort)a);
        indices.Add((ushort)c);
        indices.Add((ushort)b);
    }

    private static void AddQuad(List<ushort> indices, int a, int b, int c, int d)
    {
        AddTriangle(indices, a, b, c);
        AddTriangle(indices, a, c, d);
    }
}
