/*
 * Defines the private templates from which the effects are derived, and the effects of combat,
 * rewards and places. A template holds what its users have in common, and an effect copies it by a
 * with expression and overrides the rest, so an edit to a template reaches every layer that does
 * not override that value. The properties build new layers on each access. Breath takes the first
 * layer of FlameJet and Simmer the first of Embers, so the order of layers matters there. All
 * pairs effects with the keys by which they can be played.
 */
namespace Grimhold.Content;

/// <summary>
/// The ready effects, each a few layers of particles. Floors are pale, so they are painted in full colours.
/// A template takes one with <c>parent.AddEffect("Aura", Effects.FeverAura)</c>.
/// </summary>
public static partial class Effects
{
    /// <summary>
    /// The yellow that Glints, Flash and Flames share. Changing it recolours every layer that keeps
    /// their colours.
    /// </summary>
    private static readonly Color Spark = 0xFFE66B;
    private static readonly Color[] Party = [Palette.Gold, Palette.Coral, Palette.Sky, Palette.Green, 0xF0529C];

    /// <summary>
    /// Sets neither Size nor Speed, so each user gives both. The negative Gravity lets puffs drift
    /// upwards while Drag brakes them. Users that want a filled disc rather than a rim switch
    /// IsRing off, as KillPop does.
    /// </summary>
    private static Emission Dust => new()
    {
        Sprite = Specks.Puff,
        Colors = [Palette.Cream, 0xE6DCD2],
        IsRing = true,
        Life = (0.4f, 0.65f),
        Drag = 5,
        Gravity = -2.5f,
        Growth = 0.1f,
        Fade = 0.25f,
    };

    /// <summary>
    /// Facing.Motion lays the beam along its flight, which makes it read as a streak. Speed is left
    /// to the user.
    /// </summary>
    private static Emission Sparks => new()
    {
        Sprite = Specks.Beam,
        Facing = Facing.Motion,
        Colors = [Palette.Orange, Palette.Gold],
        Life = (0.12f, 0.25f),
        Size = (0.14f, 0.2f),
        Drag = 5,
        Growth = 0.3f,
    };

    /// <summary>
    /// Has no Colors, so each user names its own. Gravity and Size suit the world: on the canvas
    /// they must be replaced and Bounces switched off, as in ScreenConfetti.
    /// </summary>
    private static Emission Debris => new()
    {
        Sprite = Specks.Chip,
        Spread = 60,
        Life = (0.6f, 0.9f),
        Size = (0.16f, 0.3f),
        Gravity = 16,
        Drag = 1,
        Spin = 600,
        Bounces = true,
        Growth = 0.4f,
        Fade = 0.2f,
    };

    /// <summary>
    /// Shrinks to nothing, since Growth is the factor that Size has reached at the end of Life. The
    /// sizes are metres, so effects on the canvas replace them.
    /// </summary>
    private static Emission Glints => new()
    {
        Sprite = Specks.Glint,
        Colors = [Color.White, Spark],
        Life = (0.35f, 0.6f),
        Size = (0.25f, 0.45f),
        Drag = 3,
        Growth = 0,
    };

    /// <summary>
    /// A single particle, because Burst is 1 and there is no Rate. Each user gives the Size.
    /// </summary>
    private static Emission Flash => new()
    {
        Sprite = Specks.Flash,
        Burst = 1,
        Colors = [Spark],
        Life = 0.09f,
        Growth = 1.5f,
        Spin = 200,
    };

    /// <summary>
    /// Lies flat on the floor and starts one unit wide, so Growth is also its final width: 6.4 in
    /// BossSlam ends 3.2 metres from the centre. Burst survives a with expression, so a layer that
    /// adds a Rate still gets its first ring at once.
    /// </summary>
    private static Emission Wave => new()
    {
        Sprite = Specks.Wave,
        Facing = Facing.Floor,
        Burst = 1,
        Life = 0.45f,
        Size = 1,
        Fade = 0.7f,
    };

    /// <summary>
    /// Colours run from yellow to the red EndColor. Growth is left to the user: 0 lets flames taper
    /// off, while 3.4 in FlameJet widens them with distance.
    /// </summary>
    private static Emission Flames => new()
    {
        Sprite = Specks.Puff,
        Colors = [Spark, Palette.Gold],
        EndColor = 0xF1442F,
        Life = (0.35f, 0.6f),
        Fade = 0.25f,
    };

    /// <summary>Points forward.</summary>
    public static Emission[] MuzzleFlash =>
    [
        Flash with { Size = (0.6f, 0.75f), Life = 0.07f, Colors = [Palette.Gold] },
        Flash with { Size = 0.36f, Life = 0.07f, Colors = [Color.White] },
        Sparks with { Burst = 3, Direction = Vector3.Forward, Spread = 22, Speed = (6, 10) },
    ];

    /// <summary>
    /// Gone within a quarter of a second, the longest Life of Sparks.
    /// </summary>
    public static Emission[] BulletHit =>
    [
        Flash with { Size = (0.5f, 0.65f) },
        Sparks with { Burst = 5, Speed = (4, 8) },
    ];

    /// <summary>Pale, so that it can be tinted with the colour of whoever popped.</summary>
    public static Emission[] KillPop =>
    [
        Dust with { Burst = 6, IsRing = false, Colors = [Color.White], Speed = (2.5f, 5), Size = (0.35f, 0.6f) },
        Debris with { Burst = 7, Speed = (4, 7), Colors = [Color.White, 0xC8C4D8] },
        Flash with { Sprite = Specks.Ring, Colors = [Color.White], Size = 0.6f, Growth = 3.2f, Life = 0.22f },
    ];

    public static Emission[] SpawnDust =>
        [Dust with { Burst = 9, Radius = 0.3f, Speed = (2, 3.2f), Size = (0.4f, 0.65f) }];

    public static Emission[] PickupSparkle =>
        [Glints with { Burst = 5, Speed = (2.5f, 4), Size = (0.35f, 0.55f), Colors = [Color.White, Palette.Gold] }];

    public static Emission[] DepositPuff =>
    [
        Dust with { Burst = 4, Radius = 0.15f, Speed = (1.2f, 2), Size = (0.25f, 0.4f) },
        Glints with { Burst = 1, Spread = 30, Speed = 3 },
    ];

    public static Emission[] BuildUpDust =>
    [
        Dust with { Burst = 16, Radius = 0.8f, Speed = (2.5f, 4.5f), Size = (0.7f, 1.15f), Life = (0.55f, 0.9f) },
        Debris with { Burst = 8, Radius = 0.6f, Speed = (5, 8), Colors = [Palette.Wood, Palette.Coral, Palette.Steel] },
    ];

    /// <summary>
    /// Half the Gravity of Debris and more Drag let the pieces flutter down. Bounces stays on, as
    /// there is a floor here.
    /// </summary>
    public static Emission[] RoomConfetti =>
    [
        Debris with
        {
            Burst = 70, Colors = Party, Radius = 0.6f, Spread = 42, Speed = (7, 16), Size = (0.24f, 0.38f),
            Life = (1.3f, 2.1f), Gravity = 8, Drag = 2.8f,
        },
        Glints with { Burst = 12, Spread = 70, Speed = (5, 10), Size = (0.4f, 0.7f), Life = (0.6f, 1) },
        Wave with { Growth = 7, Life = 0.6f },
    ];

    /// <summary>Reaches about two metres. It is brief, since the fight goes on beneath it.</summary>
    public static Emission[] Explosion =>
    [
        Dust with { Burst = 8, Radius = 0.5f, Speed = (6, 8), Size = (0.4f, 0.7f), Life = (0.3f, 0.4f) },
        Flames with
        {
            Burst = 10, Spread = 100, Speed = (4, 9), Size = (0.7f, 1.2f), Drag = 6, Growth = 0, EndColor = 0xFF7A2E,
            Life = (0.2f, 0.36f), Fade = 0.1f,
        },
        Flash with { Size = 1.8f, Life = 0.12f, Colors = [0xFFFBD8] },
        Sparks with { Burst = 12, Spread = 90, Speed = (10, 18), Size = 0.3f, Life = (0.25f, 0.4f) },
        Wave with { Growth = 4.4f, Life = 0.35f, Colors = [Palette.Orange] },
    ];

    public static Emission[] Heal =>
    [
        Rising with { Sprite = Specks.Plus, Burst = 8, Colors = [Palette.Green, 0x9BF07A] },
        Wave with { Growth = 2.6f, Colors = [Palette.Green] },
    ];

    /// <summary>
    /// With a Spread of 0 the sparks fly parallel from a disc of radius 0.8, as a column instead of
    /// a cone.
    /// </summary>
    public static Emission[] UpgradeBurst =>
    [
        Rising with { Sprite = Specks.Star, Burst = 12, Colors = [Palette.Gold, Spark], Speed = (3, 7), Spin = 240 },
        Sparks with { Burst = 12, Radius = 0.8f, Spread = 0, Speed = (7, 13), Size = 0.3f, Life = (0.3f, 0.5f) },
        Wave with { Growth = 3.6f, Colors = [Palette.Gold] },
    ];

    /// <summary>Reaches about three metres.</summary>
    public static Emission[] BossSlam =>
    [
        Dust with { Burst = 24, Radius = 0.9f, Speed = (9, 11), Size = (0.7f, 1.1f) },
        Debris with { Burst = 14, Radius = 1, Speed = (6, 10), Size = (0.25f, 0.45f), Colors = [Palette.WallFace] },
        Wave with { Growth = 6.4f, Colors = [Palette.Coral] },
    ];

    /// <summary>
    /// Has no Burst of its own and burns by Rate: 36 flames a second that live about 0.48 seconds
    /// keep some 17 alight.
    /// </summary>
    public static Emission[] Fire =>
    [
        Flames with { Rate = 36, Radius = 0.2f, Spread = 9, Speed = (2, 3.2f), Size = (0.5f, 0.8f), Growth = 0.1f },
        Glints with { Rate = 4, Radius = 0.3f, Spread = 25, Speed = (3, 5), Size = 0.18f, Colors = [Palette.Gold] },
    ];

    /// <summary>Points forward and reaches about four metres.</summary>
    public static Emission[] FlameJet =>
    [
        Flames with
        {
            Rate = 70, Direction = Vector3.Forward, Spread = 9, Speed = (10, 13), Size = (0.22f, 0.32f),
            Drag = 2, Gravity = -3, Growth = 3.4f,
        },
    ];

    /// <summary>
    /// Gravity of -16 pulls the flames upwards, and Follows keeps them with a moving owner. A ring
    /// comes every 0.4 seconds and lives 0.45, so they just overlap.
    /// </summary>
    public static Emission[] FeverAura =>
    [
        Flames with
        {
            Rate = 55, IsRing = true, Radius = 0.6f, Size = (0.3f, 0.5f), Gravity = -16, Growth = 0, Follows = true,
        },
        Wave with { Rate = 2.5f, Growth = 2.6f, Colors = [Palette.Orange], Follows = true },
    ];

    /// <summary>A bubble around its object: put that at the height of the chest.</summary>
    public static Emission[] Shield =>
    [
        new()
        {
            // Burst shows the bubble at once, and Rate renews it every 0.25 seconds. As each lives
            // 0.6 seconds, two or three overlap and hide the fading. The glints below circle at
            // 1.05, half of this Size.
            Sprite = Specks.Wave, Burst = 1, Rate = 4, Life = 0.6f, Size = 2.1f, Growth = 1.1f, Fade = 0.8f,
            Colors = [Color.Of(0x5FC8FF, 0.7f)], Follows = true,
        },
        Glints with { Rate = 7, IsRing = true, Radius = 1.05f, Swirl = 220, Colors = [Color.White], Follows = true },
    ];

    /// <summary>
    /// The negative Speed draws the motes in, and Drag is cleared so that they do not slow on the
    /// way. The rings shrink from 2.8 to 0.28, which adds to the pull.
    /// </summary>
    public static Emission[] PortalSwirl =>
    [
        Glints with
        {
            Rate = 36, IsRing = true, Radius = 1.2f, Speed = -1, Drag = 0, Swirl = 240, Gravity = -2.2f,
            Life = (0.8f, 1.1f), Size = (0.35f, 0.55f), Colors = [Palette.Violet, 0x5FF0E6, Color.White],
        },
        Wave with { Rate = 2, Life = 1.2f, Size = 2.8f, Growth = 0.1f, Colors = [Palette.Violet] },
    ];

    /// <summary>Draws the eye to something worth taking.</summary>
    public static Emission[] Twinkle => [Glints with { Rate = 5, Radius = 0.6f, Spread = 20, Speed = (1, 3) }];

    /// <summary>
    /// Leaves Sprite, Colors and the choice of Burst or Rate to its users, who must set them.
    /// </summary>
    private static Emission Rising => new()
    {
        Radius = 0.7f,
        Spread = 10,
        Speed = (2, 4),
        Size = (0.28f, 0.45f),
        Life = (0.6f, 0.95f),
        Drag = 2,
        Growth = 0.3f,
    };

    /// <summary>
    /// Pairs keys and effects by hand, and a swapped pair still compiles. An effect that is to be
    /// played by key needs an entry here; those that take a size cannot have one, as their layers
    /// depend on the argument.
    /// </summary>
    internal static IEnumerable<(string Key, Emission[] Layers)> All() =>
    [
        (EffectKeys.MuzzleFlash, MuzzleFlash), (EffectKeys.BulletHit, BulletHit), (EffectKeys.KillPop, KillPop),
        (EffectKeys.SpawnDust, SpawnDust), (EffectKeys.PickupSparkle, PickupSparkle),
        (EffectKeys.DepositPuff, DepositPuff), (EffectKeys.BuildUpDust, BuildUpDust),
        (EffectKeys.RoomConfetti, RoomConfetti), (EffectKeys.Explosion, Explosion), (EffectKeys.Heal, Heal),
        (EffectKeys.UpgradeBurst, UpgradeBurst), (EffectKeys.BossSlam, BossSlam), (EffectKeys.Fire, Fire),
        (EffectKeys.FlameJet, FlameJet), (EffectKeys.FeverAura, FeverAura), (EffectKeys.Shield, Shield),
        (EffectKeys.PortalSwirl, PortalSwirl), (EffectKeys.Twinkle, Twinkle),
    ];
}
