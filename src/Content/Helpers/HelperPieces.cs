/*
 * Builds the helpers' scene objects in code: a recruit spot with its action pad, a station that
 * carries one small figure for each HelperType, and the full character that HelpersContent creates
 * for each type. Station and character get their looks from the same Figure method and differ in
 * scale and in the components put on top. Spot and Character return inactive objects, so the
 * holder has to activate them before they do anything in a world.
 */
namespace Grimhold.Content;

/// <summary>The helpers themselves, and what they need in a world: recruit spots and a station.</summary>
public static class HelperPieces
{
    /// <summary>The side in metres of a spot's pad.</summary>
    public const float PadSide = 2.4f;

    private const float SecondsToRecruit = 0.8f;

    /// <summary>A crate on a pad, hidden until its world puts it out.</summary>
    public static SceneObject Spot(Room room)
    {
        var piece = SceneObject.Template("Recruit spot");
        var body = piece.AddChild("Body");
        body.Add(new PopIn { From = 0.1f });
        var crate = body.Place(Models.Create("Crate", HelperMeshes.Crate, shade: 0.9f), new Vector3(0, 0.12f, 0.3f));
        crate.Add(new WaterFloat
        {
            MovingDistances = Vector3.Up * 0.1f,
            speed = 7,
            WaveRotations = new Vector3(0, 9, 6),
            WaveRotationsSpeed = 3.5f,
        });
        body.AddEffect("Twinkle", Effects.Twinkle).Running();

        var pad = piece.AddActionArea(Vector3.Zero, PadSide, SecondsToRecruit);
        var tint = Palette.Violet.Faded(0.6f);
        // AddActionArea creates the child "Looks", so this lookup breaks if that name changes
        // there. Order -1 sorts the plate before the area's own frame, which has Order 1.
        pad.Object.FindChild("Looks")!
            .Add(new GroundDecal { Sprite = Marks.ZonePlate, Size = new(PadSide), Color = tint, Order = -1 });

        var spot = piece.Add(new AdsHelper { roomOwner = room, body = body, actionAreaBody = pad.Object });
        // The pad drives the spot: once it has been filled for SecondsToRecruit, the wire calls
        // Deactivate. The sound hangs on the opposite event, onActivate.
        pad.onFillComplete.Wire(spot, s => s.Deactivate());
        spot.onActivate.Wire(spot, _ => Sound.Play(SoundKeys.HelperPop, 0.6f));
        piece.SetActive(false);
        return piece;
    }

    /// <summary>The station, on which the helpers sit that are not out.</summary>
    public static SceneObject Station()
    {
        var station = StationPieces.Station("helper-station", UpgradeUIType.Helpers, Icons.Medal, Palette.Violet);
        foreach (var type in Enum.GetValues<HelperType>())
        {
            // The enum value gives the place in the row: 0 lands at x = -0.84 and 3 at x = 0.84,
            // with 0.56 between neighbours. The row is centred only while the values run from 0 to
            // 3.
            station.Place(Figure(type, scale: 0.72f), new Vector3(((int)type - 1.5f) * 0.56f, 0.7f, -0.12f), yaw: 180)
                .Add(new LevelUpgradeRoomHelper { helperType = type });
        }

        return station;
    }

    /// <summary>
    /// The type decides just the name and the figure; agent, ring and components are the same for
    /// each helper. The bar is made by the caller and handed on to the timer.
    /// </summary>
    internal static Helper Character(HelperType type, HelperBar bar)
    {
        var root = SceneObject.Template($"{type} helper");
        root.Adopt(Figure(type, scale: 1.25f));
        root.Add(new GroundDecal { Sprite = Marks.Ring, Size = new(1), Color = Palette.Mint.Faded(0.9f) });
        root.Add(new NavAgent { StoppingDistance = 0.6f, Radius = 0.38f });
        var helper = root.Add(new Helper());
        root.Add(new HelperTimer { helperBar = bar }).onTimerComplete.Wire(helper, h => h.OnTimerComplete());
        root.Add(new HelperLootCollector());
        root.Add(new HelperPlayerFollower());
        root.Add(new HelperAnims());
        root.Add(new FerryChecker { checkerType = FerryChecker.CheckerType.Helper });
        root.Add(new FerryPassenger());
        // The position is read when the event is raised, not when it is wired, so the effects
        // appear where the helper is at that moment.
        helper.onPop.Wire(helper, h => Pop(h.Transform.Position));
        root.SetActive(false);
        return helper;
    }

    private static SceneObject Figure(HelperType type, float scale) =>
        Trot.Figure(HelperMeshes.BodyOf(type), HelperMeshes.FurOf(type), scale);

    private static void Pop(Vector3 place)
    {
        // Helpers that pop while a game is loading do so without dust, sparkle or sound.
        if (GameController.isOnLoading) return;

        SharedEffects.Play(EffectKeys.SpawnDust, place);
        SharedEffects.Play(EffectKeys.PickupSparkle, place + Vector3.Up);
        Sound.Play(SoundKeys.HelperPop);
    }
}
