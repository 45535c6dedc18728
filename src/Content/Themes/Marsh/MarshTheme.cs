using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>Islands with windmills in a marsh at sunset, in olive, teal and peach. Its ground is water.</summary>
    public static Theme Marsh => field ??= new(new MarshMasonry())
    {
        Key = "marsh",
        Lighting = new()
        {
            ToSun = new(0.75f, 1, 0.05f),
            Sun = 0xFFE4C8,
            SunStrength = 1.12f,
            Sky = 0xD0E8F0,
            SkyStrength = 0.6f,
            Bounce = 0x709088,
            Fog = 0x285860,
            FogStrength = 0.8f,
        },
        GroundPattern = Drifts(0x3C9494, 0x287478),
        Floors = new Dictionary<string, Sprite>
        {
            ["moss"] = Meadow(0xB0B478, 0x889058),
            ["decking"] = Courses(0xC8A884, rows: 8, across: 1),
            ["sand"] = Drifts(0xE4C0A0, 0xB88C70),
            ["mud"] = Cracks(0xB8A47C, 0x9C8864),
            ["cobbles"] = Courses(0xA8B8A8, rows: 8, across: 6),
        },
        OwnProps = MarshProps.All,
        RoomProps =
        [
            "windmill", "rowing-boat", "hay-bale", "millstone", "fish-rack", "marsh-lantern", "stump", "toadstools",
            "willow", "puddle", "sacks", "barrel", "crate",
        ],
        OutdoorProps = ["reeds", "reeds", "reeds", "reeds", "willow", "stump", "buoy"],
        GroundCover = ["lily-pads", "lily-pads", "water-lily"],
        SpawnProp = "spawn-burrow",
        Weather =
        [
            Effects.Weather with
            {
                Sprite = Specks.Dot, Rate = 8, Size = (0.14f, 0.22f), Speed = (0.2f, 0.6f), Spread = 180,
                Colors = [0xFFF0A0, 0xFFD0A0],
            },
        ],
        Seam = 0xE8D0A8,
    };
}
