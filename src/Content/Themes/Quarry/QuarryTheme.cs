using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>A quarry cut into a volcano, in charcoal, ash and orange.</summary>
    public static Theme Quarry => field ??= new(new QuarryMasonry())
    {
        Key = "quarry",
        Lighting = new()
        {
            ToSun = new(0.5f, 1, -0.2f),
            Sun = 0xFFE4CC,
            SunStrength = 1.04f,
            Sky = 0xD0C4D8,
            SkyStrength = 0.58f,
            Bounce = 0xD06838,
            Fog = 0x2C1414,
            FogStrength = 0.88f,
        },
        GroundPattern = Cracks(0x40343C, 0xC84818),
        Floors = new Dictionary<string, Sprite>
        {
            ["ash"] = Drifts(0xA89C98, 0x786C6C),
            ["basalt"] = Cracks(0x888088, 0x6C6068),
            ["slabs"] = Courses(0x9C9090, rows: 4, across: 2),
            ["scorched"] = Cracks(0x94807C, 0xB87858),
            ["sandstone"] = Courses(0xC4A074, rows: 4, across: 2),
            ["sulphur"] = Drifts(0xB0B078, 0x848448),
            ["copper"] = Cracks(0x7C9C98, 0x648480),
            ["obsidian"] = Cracks(0x74688C, 0x5C5074),
            ["plates"] = Plates(0x90909C, 0x868692),
            ["boards"] = Courses(0xB08C70, rows: 8, across: 1),
        },
        OwnProps = QuarryProps.All,
        RoomProps =
        [
            "mine-cart", "basalt-columns", "ember-crystals", "smelter", "anvil", "powder-kegs", "cut-stone", "drill",
            "lava-fall", "scorch", "lava-crack", "rails", "brazier", "crane", "generator",
        ],
        OutdoorProps =
        [
            "basalt-columns", "basalt-columns", "cinder-rock", "cinder-rock", "cinder-rock", "ember-crystals",
            "lava-pool",
        ],
        GroundCover = ["cinders", "cinders", "lava-crack"],
        SpawnProp = "spawn-burrow",
        Weather =
        [
            Effects.Weather with
            {
                Sprite = Specks.Dot, Rate = 16, Size = (0.09f, 0.18f), Wind = new(1.2f, 0, 0.3f),
                Colors = [0xFF8A34, 0xFFC040, 0xB8ACAC],
            },
        ],
        Seam = 0xF08838,
    };
}
