using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>A laboratory in a frozen keep at night, in ice blue, violet and glowing green.</summary>
    public static Theme Laboratory => field ??= new(new KeepMasonry())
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
        OwnProps = LaboratoryProps.All,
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
}
