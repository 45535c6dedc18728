/*
 * Lays out samples in three rows on a floor: fill kinds of ground decals at the back, a sector and
 * a billboard in the middle, and five crates in front. Place puts each sample in a column of the
 * same grid, so the rows line up. The camera looks at the world's origin, which is the middle
 * column.
 */
namespace Grimhold.Content;

/// <summary>
/// Every way in which a sprite lies or stands in the world, and every tint and flash that a model can have.
/// </summary>
internal static class MarksShowcase
{
    private const float Spacing = 1.7f;

    public static void Build(Scene scene)
    {
        Showcases.AddCamera(scene, Vector3.Zero);
        var room = scene.Add("Room");
        room.Add(new FloorRenderer { Tiles = Sprite.White, Size = new(9, 15) }).Values.Tint = 0x9CC4C0;

        // The enum's number serves as the column. Frame and filling are two samples at the same
        // spot, and the frame's Order of 1 ranks it apart from the filling, which keeps the
        // default.
        foreach (var kind in Enum.GetValues<SpriteFill>())
        {
            Place(room, (int)kind, z: 5).Add(new GroundDecal { Sprite = Marks.ZoneFrame, Size = new(1.5f), Order = 1 });
            Place(room, (int)kind, z: 5).Add(new GroundDecal
            {
                Sprite = Marks.ZoneFilling,
                Size = new(1.5f),
                Color = Palette.Leaf,
                FillKind = kind,
                Fill = 0.65f,
            });
        }

        Place(room, 1, z: 1.5f).Add(new GroundSector
        {
            Radius = 2,
            InnerRadius = 0.6f,
            Fill = 0.3f,
            Color = Palette.Coral,
            InnerOpacity = 0.2f,
        });
        Place(room, 3, z: 1.5f, y: 1).Add(new Billboard { Sprite = Icons.Coin, ShadeRadius = 0.5f });
        ShowCoats(room);
    }

    private static void ShowCoats(SceneObject room)
    {
        var crate = MeshBuilder.Build(mesh => mesh
            .Solid(Palette.Wood).At(0, 0.45f).Box(0.9f, 0.9f, 0.9f, bevel: 0.08f)
            .Solid(Color.White, tinted: true, gloss: 0.6f).At(0, 1.2f).Ball(0.35f));
        // ToArray runs the query once, so exactly five crates are placed. They share one mesh and
        // differ only in their values: crate 0 stays plain for comparison, and each of the others
        // changes a single property.
        var coats = Enumerable.Range(0, 5)
            .Select(column => Place(room, column, z: -3).Add(new MeshRenderer { Mesh = crate, ShadeRadius = 0.9f }))
            .Select(renderer => renderer.Values)
            .ToArray();

        coats[1].Paint = Palette.Coral;
        coats[2].Tint = Palette.Mint;
        coats[3].Flash = 0.7f;
        coats[4].Opacity = 0.5f;
    }

    /// <summary>
    /// Column 2 is the centre: columns 0 to 4 stand at x = -3.4, -1.7, 0, 1.7 and 3.4.
    /// </summary>
    private static SceneObject Place(SceneObject room, int column, float z, float y = 0) =>
        room.AddChild("Sample", new Vector3((column - 2) * Spacing, y, z));
}
