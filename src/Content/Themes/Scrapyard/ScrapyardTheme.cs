using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>A scrap yard under the desert sun, in sand, rust and turquoise.</summary>
    public static Theme Scrapyard => field ??= new(new ScrapMasonry())
    {
        Key = "scrapyard",
        Lighting = new()
        {
            ToSun = new(0.55f, 1, -0.25f),
            Sun = 0xFFF0D8,
            SunStrength = 1.08f,
            Sky = 0xDCD8FF,
            SkyStrength = 0.62f,
            Bounce = 0xA88468,
            Fog = 0x7A4A48,
            FogStrength = 0.72f,
        },
        GroundPattern = Drifts(0xA06C54, 0x7C4C3C),
        Floors = new Dictionary<string, Sprite>
        {
            ["sand"] = Drifts(0xCCB490, 0xA07C58),
            ["earth"] = Cracks(0xD0AC8C, 0xB48C70),
            ["plates"] = Plates(0x92B8B4, 0x86AEAC),
            ["concrete"] = Tiles(0xC4B8AC, 0xBAAEA4, across: 2),
            ["boards"] = Courses(0xB8987C, rows: 8, across: 1),
        },
        OwnProps = ScrapProps.All,
        RoomProps =
        [
            "wreck", "tyres", "rusty-drum", "fire-drum", "container", "scrap-heap", "scrap-bales", "fuel-pump", "pipes",
            "water-tower", "generator", "workbench", "sacks", "crate", "traffic-cone", "cactus", "oil-spill", "bones",
        ],
        OutdoorProps = ["cactus", "cactus", "cactus", "rocks", "rocks", "mesa", "scrap-heap", "red-wreck", "tyres"],
        GroundCover = ["dry-grass", "dry-grass", "pebbles", "pebbles", "agave"],
        SpawnProp = "spawn-burrow",
        Weather = Effects.BlowingSand,
        Seam = 0xA88468,
    };
}
