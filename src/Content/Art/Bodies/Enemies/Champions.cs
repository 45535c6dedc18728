/*
 * Turns finished bodies from Heavies into bosses: a copy of the plan gets its own scale, stride
 * and single outfit, and a head that first draws the old one and then a crown. The source plan
 * stays as it was, while everything not replaced, such as torso and tool, follows later changes in
 * Heavies.
 */
namespace Grimhold.Content.Art;

/// <summary>The lesser bosses: bodies of the crowd at twice their size, each under a crown.</summary>
internal static class Champions
{
    public static readonly BodyPlan TinSoldier = Of(Heavies.Knight, 0.5f, new(0xB8C4DC, 0xE8405A, 0x2F4A86));
    public static readonly BodyPlan Miller = Of(Heavies.Bloater, 0.28f, new(0xF4E4D0, 0xE8B890, 0x6C5C40));
    public static readonly BodyPlan BoneKnight = Of(Heavies.Knight, 0.5f, new(0xF0E4C8, 0x6C4484, 0x301C48));
    public static readonly BodyPlan Gravedigger = Of(Heavies.Brute, 0.32f, new(0x98C8A0, 0x54384C, 0x301C48));
    public static readonly BodyPlan BellRinger = Of(Heavies.Bloater, 0.28f, new(0xF0E4C8, 0xE0A840, 0x301C48));
    public static readonly BodyPlan Visitor = Of(Heavies.Brute, 0.32f, new(0x8CFF7A, 0xB8C4DC, 0x5A3F98));
    public static readonly BodyPlan Snowbeast = Of(Heavies.Yeti, 0.32f, new(0x5F9AE8, 0xF4F6FF, 0xC8D0F0));
    public static readonly BodyPlan IceWarden = Of(Heavies.Knight, 0.5f, new(0x8FDCFF, 0x344880, 0x202C58));

    /// <param name="brow">Metres from the neck to where the crown sits, before scaling.</param>
    private static BodyPlan Of(BodyPlan body, float brow, Outfit outfit) => body with
    {
        Scale = 2.1f,
        Stride = 1.5f,
        Outfits = [outfit],
        Head = mesh =>
        {
            // This is the plan passed in, not the copy, so the old head is drawn and the lambda
            // does not call itself.
            body.Head!(mesh);
            mesh.Ornament(Palette.Gold, gloss: 0.8f).At(0, brow).Rod(0.17f, 0.06f, sides: 12);
            for (var point = 0; point < 6; point++)
            {
                // Six points at 0, 60 and so on to 300 degrees, rooted 2 cm below the top of the 6
                // cm band so no gap shows.
                mesh.Around(point * 60, 0.14f, brow + 0.04f, pitch: 14).Spike(0.05f, 0.16f, sides: 4);
            }
        },
    };
}
