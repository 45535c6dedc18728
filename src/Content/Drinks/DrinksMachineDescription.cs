/*
 * Describes the drinks machine: the ground it takes, its model and its working parts. Build sets
 * up the cabinet with its obstacle, then the view point and the arrow that the machine component
 * needs, and last the pad, which opens the buy panel when it has filled.
 */
namespace Grimhold.Content;

/// <summary>The machine that sells drinks, with its pad in front of it. It hides itself where there are none.</summary>
public sealed class DrinksMachineDescription : ObjectDescription
{
    private const float PadSide = 2, PadDistance = 1.6f, SecondsToOpen = 0.5f;

    private static readonly Vector3 Size = new(1.7f, 2.4f, 1);

    /// <summary>
    /// Covers machine and pad together: z runs from -1.6 - 1 = -2.6 to 0.5, and the pad, wider than
    /// the cabinet, sets the width of 2.
    /// </summary>
    public override Bounds? Footprint =>
        new(new(-PadSide / 2, 0, -PadDistance - PadSide / 2), new(PadSide / 2, Size.Y, Size.Z / 2));

    /// <summary>
    /// Built on first use and then shared by all machines. The mesh has its front details at
    /// positive z, while the pad lies at negative z, so mind the direction when moving either.
    /// </summary>
    private static Mesh Cabinet => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(PropParts.Iron, foot: 0.6f).At(0, 0.08f).Box(1.6f, 0.16f, 0.9f, 0.03f);
        mesh.Solid(Palette.Red, gloss: 0.4f, foot: 0.7f).At(0, 1.25f).Box(Size.X, 2.2f, Size.Z, 0.1f, smooth: true);
        mesh.Ornament(Palette.Cream, glow: 0.9f).At(-0.2f, 1.45f, 0.49f).Box(1.05f, 1.4f, 0.06f, 0.02f);
        mesh.Ornament(Palette.Ink).At(-0.2f, 0.45f, 0.49f).Box(1.05f, 0.3f, 0.06f, 0.02f)
            .At(0.58f, 1.45f, 0.49f).Box(0.3f, 1.4f, 0.06f, 0.02f);

        foreach (var drink in Enum.GetValues<PowerUpDrinkType>())
        {
            // The enum's number picks the shelf: 0 stands at 1.74, 1 at 1.30 and 2 at 0.86. A
            // number 3 would land at 0.42, below the window's lower edge at 0.75.
            var (color, y) = (DrinksContent.ColorOf(drink), 1.74f - (int)drink * 0.44f);
            mesh.Ornament(color, glow: 0.4f, gloss: 0.6f).At(0.58f, y + 0.15f, 0.52f).Ball(0.08f, 8);
            for (var can = -1; can <= 1; can++) mesh.At(can * 0.31f - 0.2f, y, 0.54f).Cylinder(0.11f, 0.11f, 0, 0.32f);
        }

        // A giant can on the roof tells it from above.
        mesh.Solid(Palette.Steel, gloss: 0.6f).At(0, 2.66f, roll: 90).Cylinder(0.27f, 0.27f, -0.6f, 0.6f);
        // Without a new position this band keeps that of the steel can. It is thicker but shorter,
        // so 0.1 of steel shows at each end.
        mesh.Solid(Palette.Gold, gloss: 0.5f).Cylinder(0.33f, 0.33f, -0.5f, 0.5f);
    });

    public override void Build(ObjectSite site)
    {
        var body = site.Root.AddChild("Machine");
        body.AddModel("Cabinet", Cabinet);
        body.AddChild("Front", Vector3.Up * Size.Y / 2).Add(new IndicatorObstacle { Size = Size.Y });
        // The obstacle covers the cabinet alone and leaves the pad free to step on.
        body.Adopt(site.AddObstacle(new(new(-Size.X / 2, 0, -Size.Z / 2), new(Size.X / 2, Size.Y, Size.Z / 2))));

        var view = body.AddChild("View", new Vector3(0, 16, -15), active: false);
        view.Add(new ViewPoint { LookAt = body.Transform });
        var machine = body.Add(new PowerUpDrinksMachine
        {
            _cameraFocuser = body.Add(new CameraFocuser { focusVirtualCam = view }),
            _helpArrow = AddGift(body),
        });

        // Half a second on the pad fills it. The pad stays afterwards and only its fill is hidden,
        // so it can serve again.
        var pad = body.AddActionArea(new Vector3(0, 0, -PadDistance), PadSide, SecondsToOpen);
        (pad.OpensScreen, pad.hideOnComplete, pad.hideFillOnComplete) = (true, false, true);
        pad.onFillComplete.Wire(machine, m => m.OpenBuyPanel());
        StationPieces.Paint(pad, Icons.Potion, Palette.Red);
    }

    private static SceneObject AddGift(SceneObject body)
    {
        var gift = body.AddChild("Arrow", new Vector3(0, 4, 0), active: false);
        gift.Add(new Billboard { Sprite = Icons.Gift, Size = new(1.2f), OnTop = true });
        gift.Add(new SinMovement { amplitude = new Vector3(0, 0.25f, 0), speed = 5 });
        return gift;
    }
}
