/*
 * Describes three bosses as body plans that Bodies finds by key and assembles with the limbs for
 * bosses. Headmaster varies Heavies.Brute, and the other two vary Headmaster, so a value changed
 * there also reaches them unless they set their own. Static fields are set in order of their text,
 * so Headmaster must stay first. The drawing functions lean on the builder's memory: a new
 * material keeps the last place, and a new place keeps the last material. Moving or inserting a
 * line can therefore shift or recolour the shapes after it.
 */
namespace Grimhold.Content.Art;

/// <summary>The masters of the three worlds, twice as tall as the hero.</summary>
internal static class Bosses
{
    /// <summary>Gown, mortarboard, spectacles, and a ruler as long as a desk.</summary>
    public static readonly BodyPlan Headmaster = Heavies.Brute with
    {
        Scale = 2.15f,
        Neck = new(0, 0.56f, 0.04f),
        Lean = 2,
        Stride = 1.5f,
        Outfits =
        [
            new(0x93D36B, 0x6A3F98, 0x3D4470), new(0x6FD0C0, 0xA02F48, 0x4A3F66), new(0xE8A0B8, 0x2F4A86, 0x3D3A66),
        ],
        Head = mesh =>
        {
            mesh.AddWalkerHead();
            // The rings sit 0.115 from the middle with a radius of 0.098. The 0.017 left on each
            // side is about the rim's thickness, so the spectacles nearly touch over the nose.
            mesh.Ornament(Palette.Gold, gloss: 0.7f).Pair(0.115f, 0.25f, 0.245f).Ring(0.098f, 0.016f);
            mesh.Ornament(0xF4F0F8)
                .Pair(0.12f, 0.365f, 0.22f, roll: 20).Box(0.2f, 0.055f, 0.07f, 0.025f)
                .Pair(0.27f, 0.26f, -0.05f).Ball(0.11f);
            mesh.Solid(0x4A4484).At(0, 0.42f, -0.03f, pitch: -20).Rod(0.22f, 0.12f, sides: 12)
                .At(0, 0.54f, -0.09f, pitch: -20).Box(0.62f, 0.04f, 0.56f, 0.015f);
            // No place is given, so this lies in the board drawn just before, tilt included. It is
            // 0.06 wider and deeper but thinner, which leaves a red edge of 0.03 all round.
            mesh.Ornament(0xE8414F).Box(0.68f, 0.02f, 0.62f, 0);
            // The ball still uses the board's centre and becomes its button. The cord runs from
            // there to x 0.32, where the tassel hangs.
            mesh.Ornament(Palette.Gold).Ball(0.05f)
                .At(0.16f, 0.565f, -0.09f).Box(0.32f, 0.02f, 0.025f, 0.005f)
                .At(0.33f, 0.36f, -0.09f).Spike(0.05f, 0.22f);
        },
        Torso = mesh =>
        {
            mesh.AddBroadChest();
            mesh.Ornament(Palette.Cream).At(0, 0.36f, 0.235f, pitch: 4).Box(0.3f, 0.42f, 0.05f, 0.02f, bottom: 0.4f);
            // The shirt's front is at 0.235 + 0.025 = 0.26, and the tie reaches 0.277, so it stays
            // visible. It widens downward to 0.07 * 1.6 = 0.112, almost the 0.12 to which the
            // shirt narrows.
            mesh.Ornament(0xE8414F).At(0, 0.32f, 0.262f, pitch: 4).Box(0.07f, 0.36f, 0.03f, 0.01f, bottom: 1.6f);
            mesh.Solid(0xB83858, foot: 0.6f)
                .At(0, 0.14f, -0.31f, pitch: 8).Box(0.84f, 0.92f, 0.08f, 0.035f, bottom: 1.2f);
            mesh.Ornament(Palette.Gold, gloss: 0.5f).Pair(0.4f, 0.58f, roll: -15).Box(0.3f, 0.09f, 0.36f, 0.04f);
        },
        Tool = mesh =>
        {
            // The ruler is centred at (0.3, 0.3) and tilted by 45 degrees, so it runs from about
            // -0.11 to 0.71 in both y and z. The grip in the origin is thus near its lower end.
            mesh.Solid(0xF5C85A).At(0, 0.3f, 0.3f, pitch: 45).Box(0.045f, 1.15f, 0.2f, 0.015f);
            for (var mark = 1; mark < 8; mark++)
            {
                // Raising y and lowering z by 0.04 moves a mark across the ruler to one edge. Mark
                // 1 lies at (0.13, 0.05) and mark 7 at (0.67, 0.59); an eighth would be centred
                // beyond the end.
                mesh.Ornament(Palette.Ink)
                    .At(0, mark * 0.09f + 0.04f, mark * 0.09f - 0.04f, pitch: 45).Box(0.055f, 0.018f, 0.08f, 0);
            }
        },
    };

    /// <summary>A furnace on legs with a crown, two cannons and a hammer made of an oil drum.</summary>
    public static readonly BodyPlan ScrapKing = Headmaster with
    {
        Scale = 2.25f,
        ShoulderWidth = 0.56f,
        LimbThickness = 1.65f,
        Outfits =
        [
            new(0xB8C4DC, 0xC8553A, 0x4A4660), new(0xE8C85A, 0x2E8C90, 0x4A3F66), new(0xB8C4DC, 0x5A3F98, 0x3D3A66),
        ],
        Head = mesh =>
        {
            mesh.Dyed(0.85f, gloss: 0.6f).At(0, 0.17f).Box(0.44f, 0.34f, 0.4f, 0.07f);
            mesh.Ornament(Palette.Ink).At(0, 0.21f, 0.19f).Box(0.36f, 0.13f, 0.05f, 0.02f);
            mesh.Ornament(0x6DF2FF, glow: 1).Pair(0.09f, 0.21f, 0.21f, roll: 14).Box(0.11f, 0.055f, 0.03f, 0.01f);
            mesh.Trimmed().At(0, 0.04f, 0.08f).Box(0.5f, 0.13f, 0.36f, 0.03f);
            mesh.Ornament(Palette.Gold, gloss: 0.8f).At(0, 0.34f).Rod(0.2f, 0.07f, sides: 12);
            for (var point = 0; point < 6; point++)
            {
                // Six points, 60 degrees apart, close the circle at 300, since 360 would fall on
                // the first. They take their gold from the crown's band above.
                mesh.Around(point * 60, 0.16f, 0.38f, pitch: 14).Spike(0.06f, 0.2f, sides: 4);
            }
        },
        Torso = mesh =>
        {
            mesh.Dyed(0.65f, gloss: 0.4f).At(0, 0.28f).Box(0.88f, 0.62f, 0.6f, 0.1f, bottom: 0.78f);
            mesh.Ornament(0xFFA02E, glow: 1).At(0, 0.3f, 0.27f, pitch: 6).Box(0.42f, 0.28f, 0.05f, 0.02f);
            // The first bar takes the place of the furnace mouth, and the pair adds one on either
            // side. They are 0.08 deep against its 0.05, so they stand in front of the glow.
            mesh.Ornament(Palette.Ink).Box(0.04f, 0.32f, 0.08f, 0.01f)
                .Pair(0.12f, 0.3f, 0.27f, pitch: 6).Box(0.04f, 0.32f, 0.08f, 0.01f);
            // The cannons are mesh and nothing more. Bodies.Enemy puts the muzzle by the shoulder
            // measures because there is a Tool: 0.56 * 0.7 * 2.25 = 0.88 to the side.
            mesh.Solid(0x4A4660, gloss: 0.5f).Pair(0.38f, 0.56f, -0.24f, pitch: 48).Cylinder(0.15f, 0.12f, 0, 0.56f);
            mesh.Ornament(Palette.Gold, gloss: 0.5f).Cylinder(0.15f, 0.15f, 0.46f, 0.57f);
            // Band and bore repeat the cannons' place. The barrel ends at 0.56, the band at 0.57
            // and this dark rod at 0.58, so that it shows as the opening.
            mesh.Ornament(Palette.Ink).Rod(0.1f, 0.58f, sides: 12);
            mesh.Solid(0x35305E).At(0, 0.3f, -0.36f).Ring(0.2f, 0.09f);
        },
        Tool = mesh =>
        {
            // From its base, 0.75 at a pitch of 55 leads to about (0.33, 0.51), which is where the
            // drum is centred. Length, tilt and drum have to change together.
            mesh.Solid(Palette.Steel, gloss: 0.5f).At(0, -0.1f, -0.1f, pitch: 55).Rod(0.045f, 0.75f);
            mesh.Solid(0x2FB3B6, gloss: 0.3f).At(0, 0.33f, 0.52f, roll: 90).Cylinder(0.2f, 0.2f, -0.27f, 0.27f);
            mesh.Ornament(Palette.Gold).Cylinder(0.212f, 0.212f, -0.06f, 0.06f);
        },
    };

    /// <summary>The laboratory's last experiment: a glowing brain, and ice growing out of its back.</summary>
    public static readonly BodyPlan FrostGiant = Headmaster with
    {
        Scale = 2.35f,
        HipHeight = 0.44f,
        Neck = new(0, 0.54f, 0.12f),
        ArmLength = 0.31f,
        LimbThickness = 1.75f,
        Lean = 8,
        Outfits =
        [
            new(0x7FB8F5, 0x5A3FA8, 0x4B4A88), new(0xF2806A, 0x4A3F66, 0x35305E), new(0xC49AF0, 0x2E6C80, 0x35305E),
        ],
        Head = mesh =>
        {
            Heavies.AddHeavyHead(mesh);
            mesh.Ornament(Palette.Steel, gloss: 0.7f).At(0, 0.31f, -0.02f).Rod(0.19f, 0.06f, sides: 12);
            // The lobes are 0.065 from the middle with a radius of 0.115, so they merge into one
            // brain with a furrow.
            mesh.Ornament(0x5FE070, glow: 0.4f, gloss: 0.6f)
                .Pair(0.065f, 0.4f, -0.02f, pitch: 90, stretch: 1.35f).Ball(0.115f);
            mesh.Ornament(0xF4F8FF).At(0, 0.02f, 0.17f, pitch: 165).Spike(0.09f, 0.24f)
                .Pair(0.12f, 0.02f, 0.15f, pitch: 168).Spike(0.07f, 0.17f);
        },
        Torso = mesh =>
        {
            mesh.AddBroadChest();
            mesh.Ornament(0x8CFF7A, glow: 1).At(0, 0.27f, 0.245f).Dome(0.1f, 0.04f);
            mesh.Ornament(Palette.Steel, gloss: 0.7f).Ring(0.11f, 0.028f);
            // Three pairs and a single shard make seven crystals. Pair mirrors the roll too, so
            // both sides lean outward.
            mesh.Solid(0x8FDCFF, glow: 0.35f, gloss: 0.9f)
                .Pair(0.4f, 0.52f, roll: -28).Crystal(0.12f, 0.46f)
                .Pair(0.5f, 0.48f, 0.04f, roll: -62).Crystal(0.08f, 0.32f)
                .Pair(0.2f, 0.48f, -0.2f, pitch: -28, roll: -14).Crystal(0.12f, 0.62f)
                .At(0, 0.3f, -0.22f, pitch: -58).Crystal(0.13f, 0.5f);
        },
        Tool = mesh =>
            mesh.Solid(0x8FDCFF, glow: 0.35f, gloss: 0.9f).At(0, -0.08f, -0.08f, pitch: 58).Crystal(0.16f, 0.95f),
    };
}
