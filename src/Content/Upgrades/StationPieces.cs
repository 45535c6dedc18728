namespace Grimhold.Content;

/// <summary>The benches that stand in the worlds. Each faces the viewer, with its pad before it.</summary>
public static class StationPieces
{
    private const float PadSide = 2;
    private const float PadDistance = 1.6f;
    private const float SecondsToOpen = 0.4f;

    /// <summary>Without the upgrade system it has nothing to sell: health then comes from hats.</summary>
    public static SceneObject UpgradeBench() =>
        Station("upgrade-bench", UpgradeUIType.Hero, Icons.Heart, Palette.Teal).Add<OnlyInUpgradeSystem>().Object;

    public static SceneObject WeaponBench() =>
        Station("weapon-bench", UpgradeUIType.Weapons, Icons.Of(WeaponType.Gun), Palette.Orange);

    /// <summary>The arrows of a world's stations of some kinds, also of those in rooms that are closed.</summary>
    public static HelpArrows GatherArrows(SceneObject world, params UpgradeUIType[] kinds) => world.Add(new HelpArrows
    {
        customData = true,
        helpArrows =
        [
            .. world.FindAllBelow<UpgradeUIInstance>(includeInactive: true)
                .Where(station => kinds.Contains(station.upgradeUIType))
                .Select(station => station.FindBelow<HelpArrow>(includeInactive: true)!),
        ],
    });

    internal static SceneObject Station(string prop, UpgradeUIType kind, Sprite sign, Color paint)
    {
        var root = SceneObject.Template(prop);
        root.Place(Props.Create(prop), Vector3.Zero);
        AddCollider(root, Props.FootprintOf(prop));
        root.AddChild("Board", new Vector3(0, 1.5f, 0)).Add(new IndicatorObstacle { Size = 1.9f });
        AddArrow(root);

        var station = root.Add(new UpgradeUIInstance { upgradeUIType = kind, enableDelay = SecondsToOpen });
        var pad = root.AddActionArea(new Vector3(0, 0, -PadDistance), PadSide, SecondsToOpen);
        (pad.hideOnComplete, pad.hideFillOnComplete) = (false, true);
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

    private static void AddCollider(SceneObject root, Bounds footprint)
    {
        var block = root.AddChild("Collider");
        block.Layer = Layers.Prop;
        block.Add(new BoxCollider { Center = footprint.Center, Size = footprint.Size });
        block.Add(new NavMeshObstacleGenerateByCollider());
    }

    /// <summary>Hops over the bench while something there can be paid for.</summary>
    private static void AddArrow(SceneObject root)
    {
        var arrow = root.AddChild("Arrow", active: false);
        arrow.Add(new HelpArrow());
        arrow.AddEffect("Twinkle", Effects.Twinkle).Running();

        var sign = arrow.AddChild("Sign", new Vector3(0, 3.2f, 0));
        sign.Add(new Billboard { Sprite = Icons.Upgrade, Size = new(1.2f), OnTop = true });
        sign.Add(new SinMovement { amplitude = new Vector3(0, 0.25f, 0), speed = 5 });
    }
}
