/*
 * Defines the hero's skins and turns them into meshes and icons on request. Designs maps a key to
 * colours, torso, head and optional headwear; For assembles these on the measures of HeroPlan
 * through one cache, and IconOf draws a portrait of that result through another. The private
 * methods below draw the parts by chaining calls on a mesh builder, whose material and place carry
 * over from one call to the next. Has tells whether a key exists and should be asked first, since
 * an unknown key makes the lookup in Designs throw.
 */
using static Grimhold.Content.Art.HatParts;
using static Grimhold.Content.Art.Palette;

namespace Grimhold.Content.Art;

/// <summary>The hero's body in each skin. All have the same measures, so that every hat and weapon fits.</summary>
public static class HeroSkins
{
    public const string Standard = "rookie";

    private const string SummerParty = PlayerSkinVisualModifier.SummerParty;

    /// <summary>
    /// These colours must stay above Designs: static fields are initialised in the order they are
    /// written, and the table copies their values while it is built.
    /// </summary>
    private static readonly Color Flesh = Palette.Skin;
    private static readonly Color Soot = 0x3B3560, Bone = 0xF4EEDC, Forest = 0x3F9A4E, Pink = 0xFF6FA5;

    /// <summary>
    /// The order is outfit, torso, head, headwear. To add a skin, add an entry here; only a shirt
    /// with a print needs a further case in Pictures.
    /// </summary>
    private static readonly Dictionary<string, Design> Designs = new()
    {
        [Standard] = new(HeroPlan.Plan.Outfits[0], HeroPlan.Plan.Torso, HeroPlan.AddFace, HeroPlan.AddCap),
        ["ranger"] = new(new(Flesh, Forest, DarkWood), Ranger, HeroPlan.AddFace, mesh => mesh
            .Cone(Forest, 0.36f).Brim(Forest, 0.36f, lift: 0.08f)
            .Ornament(Red).Up(0.12f, x: 0.25f, roll: -25).Capsule(0.025f, 0.06f, 0, 0.3f)),
        ["sprinter"] = new(new(0xB9794F, Red, Color.White), Sprinter, HeroPlan.AddFace, mesh => mesh
            .Skullcap(0x3A2A2E, 0.24f).Wreath(7, 0.17f, 0.16f, curl => curl.Ball(0.13f, sides: 8))
            .Band(Color.White, -0.01f, 0.07f)),
        ["prospector"] = new(new(Flesh, Coral, 0x3F6FC0), Prospector, Bearded, mesh => mesh
            .Skullcap(DarkWood, 0.27f).Brim(DarkWood, 0.46f, lift: -0.02f).Band(Gold, 0.04f, 0.1f)),
        ["ninja"] = new(new(Soot, Soot, Soot), Ninja, Masked, mesh => mesh
            .Band(Red, -0.02f, 0.05f, 0.275f).Pair(0.05f, Seat, -0.27f, pitch: -115, yaw: -30)
            .Capsule(0.03f, 0.045f, 0, 0.24f)),
        ["knight"] = new(new(Flesh, Steel, Grey), Knight, HeroPlan.AddFace, mesh => mesh
            .Skullcap(Steel, 0.3f).Pair(0.27f, 0.24f).Box(0.07f, 0.3f, 0.34f, 0.03f).Band(Gold, 0, 0.05f)
            .Solid(Red).Up(0.36f, z: -0.06f).Box(0.1f, 0.22f, 0.44f, 0.05f, bottomDepth: 0.5f)),
        ["astronaut"] = new(new(Flesh, Color.White, 0xDDE4F5), Astronaut, HeroPlan.AddFace, mesh => mesh
            .Skullcap(Color.White, 0.27f).At(0, 0.23f, -0.12f).Box(0.62f, 0.46f, 0.4f, 0.16f, smooth: true)
            .Ornament(Orange).At(0, 0.24f, 0.16f).Ring(0.28f, 0.045f)
            .Up(0.1f, x: 0.28f).Rod(0.015f, 0.26f).Ornament(Red, glow: 1).Up(0.38f, x: 0.28f).Ball(0.04f, 8)),
        [SummerParty] = new(new(0xF0B184, Mint, Pink), Holidaymaker, Shaded, mesh => mesh
            .Skullcap(0xFFD860, 0.2f).Ornament(Pink).Wreath(9, 0.28f, 0.07f, bloom => bloom.Ball(0.07f, sides: 8))),
        ["robot"] = new(new(Steel, Sky, Grey), Robot, RobotHead, mesh => mesh
            .Ornament(Grey).Up(0.08f).Rod(0.025f, 0.18f).Ornament(Red, glow: 1).Up(0.3f).Ball(0.065f, sides: 10)),
        ["skeleton"] = new(new(Bone, Soot, Soot), Ribs, Skull, Headwear: null),
    };

    /// <summary>
    /// Only Torso and Head are swapped in the plan, so scale, joints and limbs are the same for
    /// each skin. Headwear becomes a separate mesh beside the model, or null for a design that has
    /// none.
    /// </summary>
    private static readonly Cache<string, SkinMesh> Meshes = new(key =>
    {
        var (outfit, torso, head, headwear) = Designs[key];
        var model = Skeletons.Assemble(HeroPlan.Plan with { Torso = torso, Head = head }, Limbs.OfHero);
        return new(model, outfit, headwear is null ? null : MeshBuilder.Build(headwear, detail: MeshDetail.Full));
    });

    /// <summary>
    /// The portrait gets its skin through For, so it shares the cached mesh. Only the summer skin
    /// passes a print.
    /// </summary>
    private static readonly Cache<string, Sprite> Pictures = new(key =>
        Portraits.Of(() => For(key), print: key == SummerParty ? FlowerPrint : null));

    /// <summary>The flowers on the summer shirt.</summary>
    public static Mesh FlowerPrint => field ??= MeshBuilder.Build(Flowers, detail: MeshDetail.Full);

    public static bool Has(string key) => Designs.ContainsKey(key);

    public static SkinMesh For(string key) => Meshes[key];

    public static Sprite IconOf(string key) => Pictures[key];

    /// <summary>
    /// Leaves the belt colour as the current material. Sprinter, Prospector and Ninja rely on this:
    /// their next At and Box draw the bib or scarf in it without naming a colour.
    /// </summary>
    private static MeshBuilder Chest(this MeshBuilder mesh, Color belt) => mesh
        .Dyed().At(0, 0.25f).Box(0.56f, 0.5f, 0.4f, 0.13f, top: 0.86f, topDepth: 0.9f)
        .Ornament(belt).At(0, 0.045f).Box(0.57f, 0.1f, 0.41f, 0.04f);

    private static MeshBuilder Cape(this MeshBuilder mesh, Color color) => mesh
        .Solid(color, foot: 0.8f).At(0, 0.14f, -0.26f, pitch: 12).Box(0.64f, 0.72f, 0.07f, 0.03f, top: 0.7f);

    /// <summary>
    /// A plain head in the first outfit colour, for skins that draw their own face instead of
    /// calling AddFace. A smaller bevel makes it more angular, as for the robot.
    /// </summary>
    private static MeshBuilder Pate(this MeshBuilder mesh, float bevel = 0.17f) =>
        mesh.Dyed(1).At(0, 0.23f).Box(0.5f, 0.45f, 0.46f, bevel, smooth: true);

    /// <summary>
    /// The last cylinder has no At, so it continues the tilted quiver: the wood ends at 0.42 and
    /// the red starts there.
    /// </summary>
    private static void Ranger(MeshBuilder mesh) => mesh.Chest(DarkWood).Cape(0x2C7040)
        .Ornament(Wood).At(0, 0.27f, roll: 38).Box(0.08f, 0.62f, 0.41f, 0.03f)
        .Solid(Wood).At(0.1f, 0.1f, -0.37f, roll: 25).Cylinder(0.08f, 0.09f, 0, 0.42f)
        .Ornament(Red).Cylinder(0.04f, 0.08f, 0.42f, 0.56f);

    /// <summary>
    /// The bib is 0.41 deep against the chest's 0.4, so one box shows on front and back. The dark
    /// stroke keeps its place and is 0.425 deep to show on both sides of the bib.
    /// </summary>
    private static void Sprinter(MeshBuilder mesh) => mesh.Chest(Color.White)
        .At(0, 0.28f).Box(0.28f, 0.22f, 0.41f, 0.02f)
        .Ornament(Ink).Box(0.045f, 0.15f, 0.425f, 0)
        .Ornament(Gold).At(0, 0.49f).Box(0.34f, 0.06f, 0.3f, 0.03f);

    /// <summary>
    /// The sack is a ball that reaches from y 0 to 0.48, and the gold at 0.47 peeps out of its top.
    /// </summary>
    private static void Prospector(MeshBuilder mesh) => mesh.Chest(0x3F6FC0)
        .At(0, 0.17f).Box(0.34f, 0.24f, 0.42f, 0.03f).Pair(0.13f, 0.37f).Box(0.06f, 0.28f, 0.39f, 0.02f)
        .Solid(PaleWood).At(0, 0.24f, -0.33f).Ball(0.24f)
        .Ornament(Gold, gloss: 0.8f).Pair(0.07f, 0.47f, -0.36f).Ball(0.08f, sides: 6);

    private static void Bearded(MeshBuilder mesh)
    {
        HeroPlan.AddFace(mesh);
        // The top factor of 2.6 widens the beard from 0.16 at the chin to about 0.42 at the
        // cheeks.
        mesh.Ornament(0xC4622D).At(0, -0.03f, 0.17f).Box(0.16f, 0.24f, 0.16f, 0.06f, top: 2.6f)
            .Pair(0.02f, 0.135f, 0.235f, roll: -105).Capsule(0.03f, 0.02f, 0, 0.1f);
    }

    /// <summary>
    /// A Pair at x 0 puts both blades in one spot with opposite rolls, which crosses them. The
    /// hilts lie on the same lines: (0.28, 0.61) is 0.43 from the crossing at an angle of 40, so
    /// the 0.2 long hilt starts at 0.33 and overlaps the blade's end at 0.35.
    /// </summary>
    private static void Ninja(MeshBuilder mesh) => mesh.Chest(Red).At(0, 0.49f).Box(0.38f, 0.09f, 0.34f, 0.04f)
        .Ornament(Steel, gloss: 0.8f).Pair(0, 0.28f, -0.23f, roll: 40).Box(0.06f, 0.7f, 0.03f, 0.01f)
        .Ornament(Gold).Pair(0.28f, 0.61f, -0.23f, roll: -40).Box(0.07f, 0.2f, 0.07f, 0.02f);

    private static void Masked(MeshBuilder mesh) => mesh.Pate()
        .Ornament(Flesh).At(0, 0.22f, 0.2f).Box(0.36f, 0.15f, 0.08f, 0.035f).Dots(Ink, 0.095f, -0.13f, 0.235f, 0.045f);

    /// <summary>
    /// The two gold boxes share one place, an upright and a crossbar, and so form the cross.
    /// </summary>
    private static void Knight(MeshBuilder mesh) => mesh.Chest(DarkWood).Cape(Red)
        .Ornament(Sky).At(0, 0.22f, 0.18f).Box(0.3f, 0.42f, 0.07f, 0.02f)
        .Ornament(Gold).At(0, 0.27f, 0.21f).Box(0.06f, 0.22f, 0.03f, 0).Box(0.18f, 0.06f, 0.03f, 0)
        .Solid(Steel, gloss: 0.8f).Pair(0.33f, 0.45f, stretch: 0.7f).Ball(0.16f, sides: 10);

    private static void Astronaut(MeshBuilder mesh) => mesh.Chest(Orange)
        .Ornament(Navy).At(0, 0.29f, 0.19f).Box(0.28f, 0.17f, 0.06f, 0.02f)
        .Ornament(Mint, glow: 1).Pair(0.06f, 0.29f, 0.22f).Dome(0.035f, 0.02f)
        .Solid(Orange).Pair(0.12f, 0.12f, -0.3f).Capsule(0.12f, 0.12f, 0, 0.26f);

    /// <summary>
    /// A ring faces forward by default, as on the astronaut's helmet; the pitch of 90 lays it flat
    /// around the waist.
    /// </summary>
    private static void Holidaymaker(MeshBuilder mesh) =>
        mesh.Chest(Pink).Solid(0xFFE04A, gloss: 0.6f).At(0, 0.05f, pitch: 90).Ring(0.34f, 0.09f);

    /// <summary>The same three flowers on the chest and on the back.</summary>
    private static void Flowers(MeshBuilder mesh)
    {
        (float X, float Y, Color Petals)[] flowers =
            [(-0.105f, 0.35f, Color.White), (0.105f, 0.34f, Pink), (0, 0.21f, Color.White)];
        // The second pass repeats the pattern on the back, where the yaw of 180 turns the domes
        // outwards. Their bases lie slightly inside the shirt and their tops come through it, so a
        // change to the depth of Chest must be followed here.
        foreach (var (z, yaw) in new[] { (0.182f, 0), (-0.182f, 180) })
        {
            foreach (var (x, y, petals) in flowers)
            {
                // The centre is gold; the closing Ornament switches to the petal colour for the
                // loop below.
                mesh.Ornament(Gold).At(x, y, z, yaw: yaw).Dome(0.03f, 0.03f, sides: 6).Ornament(petals);
                for (var petal = 0; petal < 5; petal++)
                {
                    // Five petals stand 72 degrees apart at a distance of 0.046. Petal 0 is
                    // straight above the centre, petal 1 lies at about (0.044, 0.014) from it.
                    var (sin, cos) = MathF.SinCos(petal * MathF.Tau / 5);
                    mesh.At(x + 0.046f * sin, y + 0.046f * cos, z, yaw: yaw).Dome(0.034f, 0.022f, sides: 6);
                }
            }
        }
    }

    private static void Shaded(MeshBuilder mesh)
    {
        HeroPlan.AddFace(mesh);
        // Drawn after the face and further forward, at z 0.24, so the lenses cover the eyes at
        // 0.215.
        mesh.Ornament(Ink, gloss: 1).Pair(0.11f, 0.21f, 0.24f).Box(0.18f, 0.14f, 0.04f, 0.02f)
            .At(0, 0.25f, 0.24f).Box(0.44f, 0.035f, 0.03f, 0);
    }

    /// <summary>
    /// The wind-up key: the pitch of -90 points the shaft backwards from z -0.18 to -0.34, and the
    /// pair of rings at -0.35 makes its handle.
    /// </summary>
    private static void Robot(MeshBuilder mesh) => mesh.Chest(Grey)
        .Ornament(Gold, glow: 1).At(0, 0.29f, 0.185f).Dome(0.1f, 0.04f)
        .Ornament(Gold, gloss: 0.8f).At(0, 0.3f, -0.18f, pitch: -90).Rod(0.04f, 0.16f)
        .Pair(0.13f, 0.3f, -0.35f).Ring(0.1f, 0.035f);

    private static void RobotHead(MeshBuilder mesh) => mesh.Pate(bevel: 0.1f)
        .Ornament(Navy).At(0, 0.21f, 0.21f).Box(0.38f, 0.22f, 0.06f, 0.03f)
        .Ornament(Mint, glow: 1).Pair(0.09f, 0.22f, 0.24f, stretch: 1.3f).Dome(0.05f, 0.02f)
        .Ornament(Red).Pair(0.24f, 0.22f, roll: -90).Cylinder(0.09f, 0.07f, 0, 0.07f);

    private static void Ribs(MeshBuilder mesh)
    {
        mesh.Chest(Violet).Ornament(Bone).At(0, 0.28f).Box(0.06f, 0.36f, 0.42f, 0.01f);
        // The bone colour set for the breastbone still applies. The ribs lie at y 0.19, 0.29 and
        // 0.39, and at 0.41 deep they show on front and back.
        for (var rib = 0; rib < 3; rib++) mesh.At(0, 0.19f + rib * 0.1f).Box(0.36f, 0.05f, 0.41f, 0.02f);
    }

    /// <summary>
    /// The glowing pupils start at z 0.235 and end at 0.25, beyond the dark sockets that end at
    /// 0.24; any further back they would be hidden.
    /// </summary>
    private static void Skull(MeshBuilder mesh) => mesh.Pate()
        .Ornament(Ink).Pair(0.105f, 0.23f, 0.21f).Dome(0.08f, 0.03f).At(0, 0.09f, 0.205f).Box(0.2f, 0.025f, 0.03f, 0)
        .Ornament(Mint, glow: 1).Pair(0.105f, 0.23f, 0.235f).Dome(0.028f, 0.015f, sides: 6);

    /// <summary>
    /// A null Headwear means that the skin brings no headwear mesh, as with the skeleton.
    /// </summary>
    private sealed record Design(
        Outfit Outfit, Action<MeshBuilder> Torso, Action<MeshBuilder> Head, Action<MeshBuilder>? Headwear);
}
