/*
 * Builds the storage props: a framed crate, a drum, a shelf with books and a pile of sacks. The
 * methods work in layers, first the solid body and then ornaments that stand out from it by a
 * centimetre or so, since faces at the same depth would flicker. Sizes and places are written out
 * by hand, so a change to a body has to be carried over to the pieces on it. Nothing is random,
 * and a key gives the same mesh each time.
 */
namespace Grimhold.Content.Art;

/// <summary>Things that hold other things.</summary>
internal static class StorageProps
{
    public static Prop[] All =>
    [
        new("crate", Crate),
        new("barrel", Barrel),
        new("shelf", Shelf),
        new("sacks", Sacks),
    ];

    private static void Crate(MeshBuilder mesh)
    {
        const float face = 0.41f;

        mesh.Solid(Palette.Wood, foot: 0.6f).At(0, 0.45f).Box(0.84f, 0.84f, 0.84f, 0.02f);

        for (var side = 0; side < 4; side++)
        {
            var yaw = side * 90;
            // Sine and cosine give the middle of a side, and (x + z, z - x) turns that into a
            // corner. Side 0 is (0, 0.41) with its post at (0.41, 0.41), side 1 is (0.41, 0) with
            // its post at (0.41, -0.41), so four passes fill four corners.
            var (x, z) = MathF.SinCos(yaw * Mathf.Deg2Rad);
            (x, z) = (x * face, z * face);

            // A post at the corner, a board above and below, a brace across.
            mesh.Ornament(Palette.PaleWood, foot: 0.65f).At(x + z, 0.45f, z - x).Box(0.13f, 0.92f, 0.13f, 0.03f);
            mesh.Ornament(Palette.PaleWood).At(x, 0.87f, z, yaw: yaw).Box(0.72f, 0.12f, 0.13f, 0.03f);
            mesh.Ornament(Palette.Wood).At(x, 0.07f, z, yaw: yaw).Box(0.72f, 0.12f, 0.13f, 0.03f);
            // Thinner than the boards, 0.07 against 0.13, so the brace lies behind their front.
            mesh.Ornament(Palette.PaleWood, foot: 0.7f)
                .At(x, 0.47f, z, yaw: yaw, roll: 45).Box(0.12f, 0.92f, 0.07f, 0.02f);
        }

        // The body ends at 0.87, and these strips rise 0.012 above it.
        mesh.Ornament(0xB87A45)
            .At(0, 0.872f, -0.13f).Box(0.72f, 0.02f, 0.03f, 0.008f)
            .At(0, 0.872f, 0.13f).Box(0.72f, 0.02f, 0.03f, 0.008f);
    }

    private static void Barrel(MeshBuilder mesh) => mesh.AddDrum(0x3E8FD0, Palette.Gold);

    private static void Shelf(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).At(0, 0.75f, -0.2f).Box(1.5f, 1.5f, 0.06f, 0.02f);
        mesh.Solid(Palette.Wood, foot: 0.6f)
            .At(-0.75f, 0.75f).Box(0.09f, 1.54f, 0.46f, 0.03f)
            .At(0.75f, 0.75f).Box(0.09f, 1.54f, 0.46f, 0.03f);
        mesh.Solid(Palette.PaleWood)
            .At(0, 1.5f).Box(1.5f, 0.08f, 0.48f, 0.03f)
            .At(0, 1.02f).Box(1.46f, 0.06f, 0.44f, 0.02f)
            .At(0, 0.55f).Box(1.46f, 0.06f, 0.44f, 0.02f)
            .At(0, 0.1f).Box(1.46f, 0.08f, 0.44f, 0.02f);

        // AddBooks has row heights of its own, so moving a board does not move the books.
        AddBooks(mesh);

        // A parcel and a tin on top.
        mesh.Ornament(Palette.Coral, foot: 0.8f).At(-0.4f, 1.66f).Box(0.36f, 0.24f, 0.3f, 0.03f);
        // Slightly higher and deeper than the parcel, so the band shows on its top and front.
        mesh.Ornament(Palette.Cream).At(-0.4f, 1.67f).Box(0.08f, 0.245f, 0.31f, 0.01f);
        mesh.Ornament(Palette.Teal).At(0.35f, 1.54f).Cylinder(0.12f, 0.14f, 0, 0.24f, sides: 10);
    }

    private static void Sacks(MeshBuilder mesh)
    {
        mesh.Solid(0xD9BE93, foot: 0.6f)
            .At(-0.28f, 0.2f, yaw: 6).Box(0.62f, 0.38f, 0.84f, 0.16f, smooth: true)
            .At(0.32f, 0.19f, 0.05f, yaw: -9).Box(0.58f, 0.36f, 0.8f, 0.16f, smooth: true);
        mesh.Solid(0xEBD3AA, foot: 0.7f)
            .At(0, 0.5f, yaw: 80).Box(0.58f, 0.34f, 0.8f, 0.15f, smooth: true);
        // Repeats the place and turn of the upper sack and is a little larger, so it wraps around
        // it. Move both together.
        mesh.Ornament(Palette.Coral)
            .At(0, 0.5f, yaw: 80).Box(0.6f, 0.345f, 0.14f, 0.1f);
    }

    /// <summary>Three rows of five. Sizes and colours only look random, so every shelf is the same.</summary>
    private static void AddBooks(MeshBuilder mesh)
    {
        Color[] covers = [Palette.Coral, Palette.Teal, Palette.Gold, 0x8F7BE8, 0x3FA3F2, Palette.Cream];

        for (var book = 0; book < 15; book++)
        {
            var (row, column) = (book / 5, book % 5);
            // Remainders give three widths, 0.17 to 0.24, and four heights, 0.24 to 0.345. Book 7
            // gets 49 % 3 = 1, so 0.205, and 35 % 4 = 3, so 0.345. The widest still fits the
            // column step of 0.285.
            var width = 0.17f + book * 7 % 3 * 0.035f;
            var height = 0.24f + book * 5 % 4 * 0.035f;

            // Steps of 5 through six covers give neighbours in a row different colours. Half the
            // height is added to the place below, so books in a row stand level whatever their
            // height.
            mesh.Ornament(covers[(book * 5 + row) % covers.Length], foot: 0.8f)
                .At(-0.58f + column * 0.285f, 0.14f + row * 0.47f + height / 2, 0.04f)
                .Box(width, height, 0.3f, 0.025f);
        }
    }
}
