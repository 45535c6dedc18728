namespace Grimhold.Content.Art;

/// <summary>What most hats are made of. Heights count from the line at which a hat sits on the hero's head.</summary>
internal static class HatParts
{
    /// <summary>That line, in metres above the neck.</summary>
    public const float Seat = 0.35f;

    /// <summary>What just encloses the hair.</summary>
    public const float Girth = 0.295f;

    private const int Sides = 18;

    extension(MeshBuilder mesh)
    {
        /// <summary>Like <see cref="MeshBuilder.At"/>, from the middle of the seat.</summary>
        public MeshBuilder Up(float y, float x = 0, float z = 0, float pitch = 0, float roll = 0, float stretch = 1) =>
            mesh.At(x, Seat + y, z - 0.01f, pitch, 0, roll, stretch);

        public MeshBuilder Turned(Color color, params ReadOnlySpan<(float Radius, float Y)> profile) =>
            mesh.Solid(color, gloss: 0.15f).Up(0).Lathe(Sides, profile);

        public MeshBuilder Skullcap(Color color, float height = 0.28f) => mesh.Turned(color,
            (Girth - 0.01f, 0), (Girth, height * 0.22f), (0.27f, height * 0.56f), (0.2f, height * 0.83f),
            (0.1f, height * 0.97f), (0, height));

        /// <summary>A crown with a flat top.</summary>
        public MeshBuilder Drum(Color color, float height, float top = Girth) =>
            mesh.Turned(color, (Girth, 0), (top, height - 0.03f), (top - 0.03f, height), (0, height));

        public MeshBuilder Cone(Color color, float height) =>
            mesh.Turned(color, (Girth, 0), (Girth - 0.02f, 0.1f), (0.03f, height - 0.02f), (0, height));

        /// <param name="lift">How far its edge turns up.</param>
        public MeshBuilder Brim(Color color, float radius, float lift = 0) => mesh.Turned(color,
            (0.2f, 0), (radius - 0.02f, lift), (radius, lift + 0.02f), (radius - 0.02f, lift + 0.04f), (0.2f, 0.05f));

        public MeshBuilder Band(Color color, float from = 0, float to = 0.08f, float radius = Girth + 0.012f) =>
            mesh.Ornament(color).Up(0).Cylinder(radius, radius, from, to, 0.012f, Sides);

        public MeshBuilder Peak(Color color) =>
            mesh.Ornament(color).Up(0.04f, z: 0.3f, pitch: -6).Box(0.42f, 0.05f, 0.24f, 0.024f, topDepth: 0.9f);

        public MeshBuilder Bobble(Color color, float y, float radius = 0.08f) =>
            mesh.Ornament(color).Up(y).Ball(radius, sides: 10);

        /// <summary>A round badge on the front.</summary>
        public MeshBuilder Badge(Color color, float y, float radius = 0.06f, float glow = 0) =>
            mesh.Ornament(color, glow: glow, gloss: 0.6f).Up(y, z: Girth).Dome(radius, 0.04f);

        /// <summary>Two dots that look forward.</summary>
        public MeshBuilder Dots(Color color, float x, float y, float z, float radius = 0.035f) =>
            mesh.Ornament(color).Pair(x, Seat + y, z).Dome(radius, 0.025f, sides: 8);

        /// <summary>Repeats a shape all around, each time facing outwards.</summary>
        public MeshBuilder Wreath(int count, float radius, float y, Action<MeshBuilder> shape, float pitch = 0)
        {
            for (var i = 0; i < count; i++) shape(mesh.Around(i * 360f / count, radius, Seat + y, pitch));
            return mesh;
        }
    }
}
