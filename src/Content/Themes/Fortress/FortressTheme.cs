using static Grimhold.Content.Art.FloorPatterns;

namespace Grimhold.Content.Art;

public static partial class Themes
{
    /// <summary>Grimhold itself on a winter night, in snow, ink blue and firelight.</summary>
    public static Theme Fortress => field ??= new(new FortressMasonry())
    {
        Key = "fortress",
        Lighting = new()
        {
            ToSun = new(-0.55f, 1, -0.2f),
            Sun = 0xF0F4FF,
            SunStrength = 0.98f,
            Sky = 0xC4D4FF,
            SkyStrength = 0.6f,
            Bounce = 0x8890B8,
            Fog = 0x101C40,
            FogStrength = 0.9f,
        },
        GroundPattern = Drifts(0x98ACD4, 0x7084B4),
        Floors = new Dictionary<string, Sprite>
        {
            ["snow"] = Drifts(0xCCD8E8, 0x90A4C8),
            ["cobbles"] = Courses(0x94A0C0, rows: 8, across: 6),
            ["ice"] = Cracks(0x98C0DC, 0xC0DCEC),
            ["hall"] = Tiles(0x7C88B4, 0x727EAC, across: 2),
            ["boards"] = Courses(0xC49C78, rows: 8, across: 2),
            ["carpet"] = Carpet(0xB86058, 0xC26C60),
        },
        OwnProps = FortressProps.All,
        RoomProps =
        [
            "watchtower", "banner", "throne", "catapult", "sledge", "tent", "well", "weapon-rack", "ice-spikes",
            "feast-table", "snowy-fir", "brazier", "snowman", "snowdrift", "barrel", "armour",
        ],
        OutdoorProps = ["snowy-fir", "snowy-fir", "snowy-fir", "snowy-fir", "snowy-rock", "snowy-rock", "ice-spikes"],
        GroundCover = ["snowdrift", "ice-chips", "footprints"],
        SpawnProp = "spawn-hole",
        Weather =
        [
            Effects.Weather with
            {
                Sprite = Specks.Dot, Rate = 46, Size = (0.14f, 0.3f), Wind = new(-2.6f, 0, -0.4f),
            },
        ],
        Seam = 0xF0B060,
    };
}
