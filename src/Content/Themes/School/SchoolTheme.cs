using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>An abandoned school on a late afternoon, in teal and purple among autumn trees.</summary>
    public static Theme School => field ??= new(new SchoolMasonry())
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
        OwnProps = SchoolProps.All,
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
}
