using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>A toy factory in the morning, in cherry, butter and mint.</summary>
    public static Theme ToyWorks => field ??= new(new ToyWorksMasonry())
    {
        Key = "toy-works",
        Lighting = new()
        {
            ToSun = new(0.45f, 1, -0.3f),
            Sun = 0xFFF6E4,
            SunStrength = 1.06f,
            Sky = 0xE0E4FF,
            SkyStrength = 0.62f,
            Bounce = 0xB08890,
            Fog = 0x6A3058,
            FogStrength = 0.75f,
        },
        GroundPattern = Carpet(0xA85878, 0xB26282),
        Floors = new Dictionary<string, Sprite>
        {
            ["tiles"] = Tiles(0xDCCCA8, 0xD2C09C),
            ["mint"] = Tiles(0xA8D8C0, 0x9CCEB6),
            ["chequer"] = Tiles(0xB8D4C8, 0xDCD0C0),
            ["plates"] = Plates(0xB0C4D8, 0xA4B8D0),
            ["boards"] = Courses(0xE0BC8C, rows: 8, across: 2),
            ["carpet"] = Carpet(0x94A8D8, 0x9EB2E0),
        },
        OwnProps = ToyWorksProps.All,
        RoomProps =
        [
            "toy-blocks", "teddy", "toy-robot", "conveyor", "gift", "spinning-top", "toy-train", "stacking-rings",
            "toy-drum", "dice", "paint-splash", "cog", "workbench", "crate", "shelf",
        ],
        OutdoorProps =
        [
            "toy-blocks", "toy-blocks", "lollipop", "lollipop", "lollipop", "stacking-rings", "gift", "dice",
        ],
        GroundCover = ["marbles", "marbles", "confetti", "confetti"],
        SpawnProp = "spawn-hatch",
        Weather =
        [
            Effects.Weather with
            {
                Sprite = Specks.Leaf, Rate = 7, Size = (0.16f, 0.24f), Spin = 220,
                Colors = [0xF1544F, 0xFFE08A, 0x7FE0C0],
            },
        ],
        Seam = 0xFFF1DA,
    };
}
