using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>An overgrown glasshouse at noon, in lime, terracotta and white.</summary>
    public static Theme Glasshouse => field ??= new(new GlasshouseMasonry())
    {
        Key = "glasshouse",
        Lighting = new()
        {
            ToSun = new(-0.35f, 1, -0.2f),
            Sun = 0xFFFBE0,
            SunStrength = 1.1f,
            Sky = 0xE0F4E8,
            SkyStrength = 0.62f,
            Bounce = 0x90A070,
            Fog = 0x2C5C40,
            FogStrength = 0.75f,
        },
        GroundPattern = Meadow(0x6C9C44, 0x8CBC54),
        Floors = new Dictionary<string, Sprite>
        {
            ["terracotta"] = Tiles(0xDCA888, 0xD29C7C),
            ["gravel"] = Drifts(0xC0BCA4, 0x948C70),
            ["lawn"] = Meadow(0x9CB870, 0x749C4C),
            ["soil"] = Drifts(0xB89470, 0x8C6848),
            ["bricks"] = Courses(0xD8B098, rows: 8, across: 4),
            ["tiles"] = Tiles(0xC4CCBC, 0xB0C4A8),
        },
        OwnProps = GlasshouseProps.All,
        RoomProps =
        [
            "palm-pot", "flower-bed", "giant-flower", "snap-plant", "watering-can", "wheelbarrow", "fountain", "hedge",
            "topiary", "pumpkins", "clay-pots", "beehive", "bench", "sacks", "plant",
        ],
        OutdoorProps = ["lime-tree", "lime-tree", "lime-tree", "topiary", "giant-flower", "bush", "hedge"],
        GroundCover = ["grass", "flowers", "flowers", "clover"],
        SpawnProp = "spawn-burrow",
        Weather =
        [
            Effects.Weather with
            {
                Sprite = Specks.Leaf, Rate = 6, Size = (0.16f, 0.24f), Spin = 90, Wind = new(0.6f, 0, 0.2f),
                Colors = [0xFFFFFF, 0xFFC4DC],
            },
        ],
        Seam = 0xF4F0DC,
    };
}
