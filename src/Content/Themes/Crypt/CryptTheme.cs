using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>A crypt under a bell tower, in bone, plum and candle gold.</summary>
    public static Theme Crypt => field ??= new(new CryptMasonry())
    {
        Key = "crypt",
        Lighting = new()
        {
            ToSun = new(0.4f, 1, -0.35f),
            Sun = 0xFFE8C0,
            SunStrength = 1.02f,
            Sky = 0xD0BCF0,
            SkyStrength = 0.58f,
            Bounce = 0x886088,
            Fog = 0x1C0E30,
            FogStrength = 0.94f,
        },
        GroundPattern = Meadow(0x483060, 0x604078),
        Floors = new Dictionary<string, Sprite>
        {
            ["flagstones"] = Courses(0xB4A0B8, rows: 4, across: 2),
            ["bone"] = Cracks(0xD4C8AC, 0xB0A088),
            ["plum"] = Tiles(0x9878A8, 0x8E6EA0),
            ["earth"] = Drifts(0x9C8490, 0x74586C),
            ["moss"] = Meadow(0x92A488, 0x6C8468),
            ["mosaic"] = Tiles(0xC8B890, 0xA088A8, across: 8),
            ["carpet"] = Carpet(0x84589C, 0x8E62A4),
        },
        OwnProps = CryptProps.All,
        RoomProps =
        [
            "great-bell", "coffin", "tombstone", "candles", "candelabra", "skull-pile", "urn", "gargoyle", "organ",
            "cobweb", "bones", "statue", "column", "brazier", "runes",
        ],
        OutdoorProps =
        [
            "dead-tree", "dead-tree", "tombstone", "tombstone", "tombstone", "stone-cross", "stone-cross", "urn",
        ],
        GroundCover = ["candle-stubs", "glow-caps", "bones", "flagstone-moss"],
        SpawnProp = "spawn-burrow",
        Weather =
        [
            Effects.Weather with
            {
                Sprite = Specks.Dot, Rate = 6, Size = (0.2f, 0.36f), Speed = (0.3f, 0.7f), Spread = 180,
                Colors = [Color.Of(0xD8B0FF, 0.7f), Color.Of(0xFFD880, 0.7f)],
            },
        ],
        Seam = 0xE8C060,
    };
}
