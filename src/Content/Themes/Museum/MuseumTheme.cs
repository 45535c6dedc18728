using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>A museum after closing time, in wine, marble and brass.</summary>
    public static Theme Museum => field ??= new(new MuseumMasonry())
    {
        Key = "museum",
        Lighting = new()
        {
            ToSun = new(-0.4f, 1, -0.35f),
            Sun = 0xFFEED8,
            SunStrength = 1.02f,
            Sky = 0xD8CCF0,
            SkyStrength = 0.58f,
            Bounce = 0x98687C,
            Fog = 0x24142C,
            FogStrength = 0.92f,
        },
        GroundPattern = Courses(0x483858, rows: 4, across: 3),
        Floors = new Dictionary<string, Sprite>
        {
            ["marble"] = Tiles(0xD8D0D0, 0xB8ACB8, across: 2),
            ["carpet"] = Carpet(0xA85C70, 0xB2687A),
            ["parquet"] = Courses(0xC49870, rows: 16, across: 4),
            ["sandstone"] = Courses(0xDCC090, rows: 4, across: 2),
            ["jade"] = Tiles(0x90B8AC, 0x84ACA4),
            ["night"] = Carpet(0x7C80B8, 0x868AC0),
        },
        OwnProps = MuseumProps.All,
        RoomProps =
        [
            "statue", "showcase", "dinosaur", "vase", "column", "rope-posts", "easel", "sarcophagus", "orrery",
            "armour", "compass-rose", "street-lamp", "bench", "plant",
        ],
        OutdoorProps = ["cypress", "cypress", "cypress", "street-lamp", "column", "statue"],
        GroundCover = ["flagstone-moss", "flagstone-moss", "leaves"],
        SpawnProp = "spawn-hatch",
        Weather =
        [
            Effects.Weather with
            {
                Sprite = Specks.Dot, Rate = 9, Size = (0.08f, 0.14f), Speed = (0.3f, 0.6f), Colors = [0xFFE0A0],
            },
        ],
        Seam = 0xF0C060,
    };
}
