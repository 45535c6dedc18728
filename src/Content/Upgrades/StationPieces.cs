namespace Grimhold.Content;

/// <summary>The benches that stand in the worlds. Each faces the viewer, with its pad before it.</summary>
public static class StationPieces
{
    private const float PadSide = 2;
    private const float PadDistance = 1.6f;
    private const float SecondsToOpen = 0.4f;

    public static SceneObject WeaponBench() =>
        Station("weapon-bench", UpgradeUIType.Weapons, Icons.Of(WeaponType.Gun), Palette.Orange);

    /// <summary>The arrows of a world's stations of one kind, also of those in rooms that are closed.</summary>
    public static HelpArrows GatherArrows(SceneObject world, UpgradeUIType kind) => world.Add(new HelpArrows
    {
        customData = true,
        helpArrows =
        [
            .. world.FindAllBelow<UpgradeUIInstance>(includeInactive: true)
                .Where(station => station.upgradeUIType == kind)
                .Select(station => station.FindBelow<HelpArrow>(includeInactive: true)!),
        ],
    });

    internal static SceneObject Station(string prop, UpgradeUIType kind, Sprite sign, Color paint)
    {
        var root = SceneObject.Template(prop);
        root.Place(Props.Create(prop), Vector3.Zero);
        root.AddObstacle(Props.FootprintOf(prop));
        root.AddChild("Board", new Vector3(0, 1.5f, 0)).Add(new IndicatorObstacle { Size = 1.9f });
        root.AddHelpArrow(Icons.Upgrade, height: 3.2f, size: 1.2f);

        var station = root.Add(new UpgradeUIInstance { upgradeUIType = kind, enableDelay = SecondsToOpen });
        var pad = root.AddActionArea(new Vector3(0, 0, -PadDistance), PadSide, SecondsToOpen);
        (pad.OpensScreen, pad.hideOnComplete, pad.hideFillOnComplete) = (true, false, true);
        pad.onEnter.Wire(station, it => it.SetActiveUI(true));
        pad.onExit.Wire(station, it => it.SetActiveUI(false));
        Paint(pad, sign, paint);
        return root;
    }

    /// <summary>Gives a pad its colour and its sign.</summary>
    internal static void Paint(ActionArea pad, Sprite sign, Color paint)
    {
        var looks = pad.Object.FindChild("Looks")!;
        var tint = paint.Faded(0.6f);
        looks.Add(new GroundDecal { Sprite = Marks.ZonePlate, Size = new(PadSide), Color = tint, Order = -1 });
        looks.AddChild("Sign").Add(new GroundDecal { Sprite = sign, Size = new(PadSide * 0.58f), Order = 2 });
    }

    /// <summary>A sign that hops over a bench or a building while something waits there.</summary>
    internal static HelpArrow AddHelpArrow(this SceneObject owner, Sprite sign, float height = 4.2f, float size = 1.5f)
    {
        var arrow = owner.AddChild("Arrow", active: false);
        arrow.AddEffect("Twinkle", Effects.Twinkle).Running();

        var hopper = arrow.AddChild("Sign", Vector3.Up * height);
        hopper.Add(new Billboard { Sprite = sign, Size = new(size), OnTop = true });
        hopper.Add(new SinMovement { amplitude = new Vector3(0, 0.25f, 0), speed = 5 });
        return arrow.Add(new HelpArrow());
    }
}
