/*
 * Builds a plinth, a turntable with one model for each entry of Loot, and a hidden row of buttons
 * on a screen canvas. The pad opens and closes that row through the Exhibit, which shows one model
 * at a time. Models and buttons are both made from Loot in the same order, because Exhibit matches
 * them by index alone.
 */
namespace Grimhold.Content;

/// <summary>For developers: a turntable on which to look at the models of loot. Its pad lies in front of it.</summary>
public sealed class ExhibitDescription : ObjectDescription
{
    private const float PadDistance = 2.2f;

    private static readonly Bounds Plinth = ObjectPieces.Block(1.2f, 1.2f, height: 0.8f);

    /// <summary>The models between which its buttons choose.</summary>
    public LootType[] Loot = [];

    public override Bounds? Footprint => Plinth;

    /// <summary>
    /// Built at first use and then shared by later exhibits. The outline ends at radius 0 and
    /// height 0.8, which closes the top at the height of the Plinth bounds.
    /// </summary>
    private static Mesh PlinthMesh => field ??= MeshBuilder.Build(mesh => mesh.Solid(Palette.Cream, foot: 0.7f)
        .Lathe(16, (0.62f, 0), (0.62f, 0.15f), (0.42f, 0.25f), (0.42f, 0.62f), (0.6f, 0.7f), (0.6f, 0.8f), (0, 0.8f)));

    public override void Build(ObjectSite site)
    {
        site.Expect(Loot.Length is >= 1 and <= 4, "one to four kinds of loot");

        site.Root.Adopt(Models.Create("Plinth", PlinthMesh, shade: 0.9f));
        site.AddObstacle(Plinth);

        var table = site.Root.AddChild("Turntable", Vector3.Up * 1.4f);
        table.Add(new Rotator { dir = new Vector3(0, 120, 0) });
        var demo = table.Add(new DemoObject { TrailMode = true, ColorVariants = [.. Loot.Select(VariantOf)] });

        // These markers do nothing; the green world holds one of each for the debug console's tree.
        table.Add(new Damagable());
        table.Add(new DelayedEvents());
        table.Add(new ClearData());

        // The row hangs from the world and not from the root, so hiding the exhibit does not hide
        // it by itself. Exhibit closes it when disabled.
        var panel = site.World.AddChild($"Buttons of {site.Key}").Add(new Canvas { Order = CanvasOrders.Main + 1 })
            .AddRow("Exhibit").Sized(900, 150).On(Anchor.Top, 0, -480).Hidden();
        // Swell starts disabled to match the hidden row, since SetOpen switches the two together.
        // The trail sits 0.6 off the turntable's axis, so the turning sweeps it round in a circle.
        var exhibit = site.Root.Add(new Exhibit
        {
            Demo = demo,
            Panel = panel.Object,
            Swell = table.Add(new RageAnimator
            {
                scaler = table.Transform,
                targetScale = new(1.5f),
                duration = 0.3f,
                Enabled = false,
            }),
            Trail = table.AddChild("Trail", Vector3.Right * 0.6f)
                .Add(new Trail { Seconds = 2, Width = 0.15f, Color = Palette.Gold }),
            Choices = [.. Loot.Select(loot => panel.AddIconButton($"{loot}", loot.Icon()))],
            TrailButton = AddSwitch(panel, "debug_exhibit_trail"),
        });

        // With a side of 2, the pad's nearer edge is 2.2 - 1 = 1.2 from the centre, clear of the
        // plinth's foot at radius 0.62.
        var pad = site.Root.AddPad(-Vector3.Forward * PadDistance, side: 2, Icons.Target, Palette.Sky);
        pad.onEnter.Wire(exhibit, it => it.SetOpen(true));
        pad.onExit.Wire(exhibit, it => it.SetOpen(false));

        // Each call also adds a model to the turntable, so table must exist before the DemoObject
        // is made.
        DemoObject.ColorVariant VariantOf(LootType loot) =>
            new(loot.Icon(), table.AddModel($"{loot}", LootMeshes.For(loot)));
    }

    private static DemoButton AddSwitch(Row panel, string text)
    {
        var button = panel.AddButton("Trail", text).Sized(300, 136);
        return button.Object.Add(new DemoButton
        {
            Button = button,
            Image = button.Face,
            Text = button.Label,
            DisabledTextColor = 0x9A94B0,
        });
    }
}
