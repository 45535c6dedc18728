using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>An underground railway full of fog, in petrol, cream and acid yellow.</summary>
    public static Theme Metro => field ??= new(new MetroMasonry())
    {
        Key = "metro",
        Lighting = new()
        {
            ToSun = new(-0.3f, 1, -0.4f),
            Sun = 0xF8FFE0,
            SunStrength = 1,
            Sky = 0xC8E8E8,
            SkyStrength = 0.6f,
            Bounce = 0x608080,
            Fog = 0x0E2C34,
            FogStrength = 0.92f,
        },
        GroundPattern = Courses(0x28505C, rows: 8, across: 4),
        Floors = new Dictionary<string, Sprite>
        {
            ["platform"] = Tiles(0xC8C0A8, 0xBCB69E),
            ["petrol"] = Tiles(0x74A4A8, 0x6A9AA0),
            ["ballast"] = Drifts(0x84948C, 0x586C68),
            ["concrete"] = Tiles(0xA4B4AC, 0x9AAAA4, across: 2),
            ["plates"] = Plates(0x80A0A4, 0x76969C),
            ["brick"] = Courses(0xC09078, rows: 8, across: 4),
            ["flooded"] = Drifts(0x6898B0, 0x48708C),
            ["mosaic"] = Tiles(0xB8C0A8, 0xA0B4A8, across: 8),
        },
        OwnProps = MetroProps.All,
        RoomProps =
        [
            "carriage", "turnstile", "ticket-machine", "metro-sign", "signal", "seats", "luggage", "vent-fan",
            "buffer-stop", "rails", "platform-edge", "bin", "vending-machine", "pipes", "toxic-drum", "generator",
        ],
        OutdoorProps = ["girder", "girder", "cable-drum", "rubble", "rubble", "pipes", "signal"],
        GroundCover = ["sleepers", "gravel", "gravel"],
        SpawnProp = "spawn-grate",
        Weather =
        [
            Effects.Weather with
            {
                Sprite = Specks.Dot, Rate = 2, Size = (3, 5), Speed = (0.2f, 0.4f), Wind = new(0.5f, 0, 0),
                Colors = [Color.Of(0xD0F0D8, 0.1f)],
            },
        ],
        Seam = 0xE0F040,
    };
}
