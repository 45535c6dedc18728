/*
 * Describes the three worlds as data: masonry, light, ground and floor pictures, props, weather
 * and seam colour. The prop lists and SpawnProp hold keys of Props; nothing checks them here, and
 * a misspelt one throws an ArgumentException when Props is asked for it. Floors maps a name to a
 * picture, and a name such as "boards" occurs in all three worlds with colours of its own. Repeats
 * in OutdoorProps and GroundCover are separate entries: "bush" has three of the seven outdoor
 * places of the school. Code that holds just a theme's key gets the theme through Of.
 */
using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

/// <summary>The looks of the worlds.</summary>
public static class Themes
{
    /// <summary>An abandoned school on a late afternoon, in teal and purple among autumn trees.</summary>
    public static readonly Theme School = new(new SchoolMasonry())
    {
        Key = "school",
        Lighting = Lighting.Default,
        GroundPattern = Meadow(0x447468, 0x62987C),
        Floors = new Dictionary<string, Sprite>
        {
            ["tiles"] = Tiles(0x9CC4C0, 0x92BBB8),
            ["store"] = Tiles(0xA6B4CE, 0x9CABC8),
            ["boards"] = Courses(0xD2B490, rows: 8, across: 2),
            ["carpet"] = Carpet(0x9C90C4, 0xA69ACC),
            ["lawn"] = Meadow(0x98C484, 0x6CA46C),
            ["canteen"] = Tiles(0xDCD0BC, 0xA8C4C0),
        },
        RoomProps =
        [
            "desk", "chair", "office-desk", "lockers", "blackboard", "globe", "water-cooler", "bin", "bench", "shelf",
            "sofa", "plant", "lamp", "vending-machine", "crate", "barrel", "papers",
        ],
        OutdoorProps = ["tree", "maple", "maple", "birch", "bush", "bush", "bush"],
        GroundCover = ["grass", "grass", "flowers", "leaves"],
        SpawnProp = "spawn-grate",
        Weather = Effects.FallingLeaves,
        Seam = 0xE8D8C0,
    };

    /// <summary>A scrap yard under the desert sun, in sand, rust and turquoise.</summary>
    public static readonly Theme Scrapyard = new(new ScrapMasonry())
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

    /// <summary>A laboratory in a frozen keep at night, in ice blue, violet and glowing green.</summary>
    public static readonly Theme Laboratory = new(new KeepMasonry())
    {
        Key = "laboratory",
        Lighting = new()
        {
            ToSun = new(-0.5f, 1, -0.3f),
            Sun = 0xF4F4FF,
            SunStrength = 0.98f,
            Sky = 0xCCCCF8,
            SkyStrength = 0.6f,
            Bounce = 0x6880A8,
            Fog = 0x1E1A48,
            FogStrength = 0.92f,
        },
        GroundPattern = Drifts(0x5868A8, 0x404C8C),
        Floors = new Dictionary<string, Sprite>
        {
            ["ice"] = Cracks(0x90B8CC, 0xACD0E0),
            ["flagstones"] = Courses(0xA09CC0, rows: 4, across: 3),
            ["plates"] = Plates(0x8C9CC0, 0x8292B8),
            ["tiles"] = Tiles(0xA8C8CC, 0x98BCC4),
            ["snow"] = Drifts(0xC4D0E0, 0x8498C0),
            ["carpet"] = Carpet(0xC07088, 0xC87C90),
            ["boards"] = Courses(0xC8A890, rows: 8, across: 2),
        },
        RoomProps =
        [
            "tank", "console", "server", "lab-table", "capsule", "coil", "toxic-drum", "cryo-crate", "ice-crystals",
            "glow-crystals", "ice-block", "brazier", "snowman", "snowdrift", "slime-spill",
        ],
        OutdoorProps = ["pine", "pine", "pine", "pine", "boulder", "boulder", "ice-crystals", "glow-crystals"],
        GroundCover = ["ice-chips", "ice-chips", "ice-chips", "glow-caps", "snowdrift"],
        SpawnProp = "spawn-hole",
        Weather = Effects.Snowfall,
        Seam = 0xD0DCF0,
    };

    /// <summary>
    /// Has to stay below the three themes. Static fields get their values from top to bottom, so a
    /// list placed above them would be filled with nulls, and Of would then fail on the first one.
    /// A new theme has to be entered here too, or Of will not find it.
    /// </summary>
    public static readonly IReadOnlyList<Theme> All = [School, Scrapyard, Laboratory];

    /// <summary>
    /// Goes through the list in order and compares exactly: "school" finds the school, while
    /// "School" throws, and so does null. If two themes had the same Key, the one earlier in All
    /// would win. The exception means that callers need not test the result for null.
    /// </summary>
    public static Theme Of(string key) =>
        All.FirstOrDefault(theme => theme.Key == key) ?? throw new ArgumentException($"There is no theme \"{key}\".");
}
