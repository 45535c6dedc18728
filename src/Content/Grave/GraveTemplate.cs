/*
 * Builds the grave from code as an inactive template. Content holds the stone, the mound, the
 * hands and a Loot branch with both chests and their lights. Build hands these parts to three
 * components on the root: PlayerGrave, which refers to the other two and to the trigger,
 * GraveInteraction, which gets the chest animators, and GraveAnimator, which gets the transforms
 * and effects. The meshes are made on first use and then shared by later graves.
 */
namespace Grimhold.Content;

/// <summary>The grave: a stone on a mound, two hands that reach out of it, and two chests for the loot.</summary>
internal static class GraveTemplate
{
    private const float Reach = 1.1f;

    private static readonly Color Stone = 0xB9BEDC, Earth = 0x7A4E34, Undead = 0x8FD06A;

    /// <summary>
    /// It must stay above ChestMachine: static fields are set in the order of the text, and a
    /// machine built earlier would read a zero angle and never open the lid.
    /// </summary>
    private static readonly Vector3 LidOpen = new(75, 0, 0);

    /// <summary>
    /// Intro opens the lid in 0.25 seconds and passes on to Idle, and Outro closes it in 0.2 and
    /// passes on to IdleClosed. No fade is needed, because each moving clip begins at the angle
    /// that the resting state before it holds.
    /// </summary>
    private static readonly StateMachine ChestMachine = new StateMachine()
        .State("IdleClosed", Lid(1, Vector3.Zero, Vector3.Zero))
        .State("Intro", Lid(0.25f, Vector3.Zero, LidOpen), then: "Idle")
        .State("Idle", Lid(1, LidOpen, LidOpen))
        .State("Outro", Lid(0.2f, LidOpen, Vector3.Zero), then: "IdleClosed")
        .OnTrigger("Intro", "Intro", fade: 0)
        .OnTrigger("Outro", "Outro", fade: 0);

    private static Mesh Headstone => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(Stone, foot: 0.6f).At(0, 0.05f).Box(1.25f, 0.26f, 0.5f, 0.05f);
        // The slab ends at 1.1. The cylinder, turned to lie along the depth and centred at 1.08
        // with the slab's half width as its radius, rounds the top off at 1.58.
        mesh.Solid(Stone, foot: 0.8f).At(0, 0.6f).Box(1, 1, 0.28f, 0.04f)
            .At(0, 1.08f, pitch: 90).Cylinder(0.5f, 0.5f, -0.135f, 0.135f, sides: 18);
        // The cross is centred at 0.14, half the slab's depth, so half of its 0.04 is sunk in the
        // stone and 0.02 stands out.
        mesh.Ornament(Palette.Navy).At(0, 0.92f, 0.14f).Box(0.13f, 0.72f, 0.04f, 0.01f)
            .At(0, 1.04f, 0.14f).Box(0.5f, 0.13f, 0.04f, 0.01f);
    });

    private static Mesh Mound => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Ornament(Earth, glow: 0.2f).Lathe(14, (1, 0), (0.7f, 0.16f), (0, 0.24f));
        // Seven steps of 51 degrees make 357, so the stones go almost evenly round the mound's
        // edge.
        for (var stone = 0; stone < 7; stone++) mesh.Around(stone * 51, 1, 0).AddRock(0x9A94B0, 0.14f);
    });

    private static Mesh Hand => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(Undead, foot: 0.7f).Cylinder(0.07f, 0.06f, 0, 0.42f).At(0, 0.48f).Box(0.24f, 0.2f, 0.1f, 0.04f);
        // The three fingers stand at -0.09, 0 and 0.09 and are rolled by 14, 0 and -14 degrees,
        // which fans them out.
        for (var finger = -1; finger <= 1; finger++)
            mesh.At(finger * 0.09f, 0.64f, roll: finger * -14).Box(0.065f, 0.2f, 0.07f, 0.02f);
    });

    private static Mesh ChestBody => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Wood, foot: 0.7f).At(0, 0.18f).Box(0.62f, 0.36f, 0.44f, 0.03f);
        // The gold lies level with the top of the body and is smaller than it on both sides, so
        // the closed lid covers it.
        mesh.Ornament(Palette.Gold, glow: 0.8f).At(0, 0.36f).Box(0.5f, 0.03f, 0.32f, 0.01f);
    });

    /// <summary>Its hinge is the origin.</summary>
    private static Mesh ChestLid => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.PaleWood).At(0, 0.09f, -0.22f).Box(0.66f, 0.18f, 0.48f, 0.06f);
        mesh.Ornament(Palette.Gold, gloss: 0.6f).Box(0.14f, 0.21f, 0.52f, 0.03f);
    });

    public static SceneObject Build()
    {
        var root = SceneObject.Template("Grave");
        root.Layer = Layers.Zone;
        root.SetActive(false);

        var content = root.AddChild("Content");
        var loot = content.AddChild("Loot");
        var light = loot.AddEffect("Opened", Effects.Twinkle).Running();
        // The chest animators run in real time as well, so the light and the lids keep together
        // when game time is slowed or stopped.
        light.InRealTime = true;
        light.Object.SetActive(false);
        // The chests are made before the components because two of them need the result:
        // GraveInteraction takes the animators, and GraveAnimator the transforms of the holders
        // above them.
        Animator[] chests = [AddChest(loot, -0.95f, 18), AddChest(loot, 0.95f, -22)];

        // The trigger is centred 1 above the ground with a radius of 1.1, so it spans heights from
        // -0.1 to 2.1. At ground level it is only about 0.46 wide to each side.
        root.Add(new PlayerGrave
        {
            _interactionCollider =
                root.Add(new SphereCollider { Radius = Reach, Center = Vector3.Up, IsTrigger = true }),
            lootRelatedItems = [loot],
            graveInteraction =
                root.Add(new GraveInteraction { _interactionVfx = light.Object, lootBoxAnimators = chests }),
            _graveAnimator = root.Add(new GraveAnimator
            {
                _content = content.Transform,
                _graveStoneMesh = content.AddModel("Stone", Headstone, new Vector3(0, 0, 0.55f)).Transform,
                _cracks = content.AddModel("Mound", Mound),
                _hands = [AddHand(content, -0.36f, 12), AddHand(content, 0.38f, -16)],
                _lootboxes = [.. chests.Select(chest => chest.Object.Parent!.Transform)],
                _vfxTransform = loot.AddEffect("Glow", Effects.GraveGlow).Running().Transform,
                _chunksVFX = root.AddEffect("Chunks", Effects.Rubble),
                _claimVfx = root.AddEffect("Claimed", Effects.UpgradeBurst),
            }),
        });
        return root;
    }

    /// <summary>
    /// The clip finds its target by the name "Lid", which must match the child added in AddChest.
    /// Equal angles make a clip that holds a pose.
    /// </summary>
    private static TransformClip Lid(float seconds, Vector3 from, Vector3 to) =>
        new TransformClip(seconds).Turn("Lid", (0, from), (1, to));

    private static Transform AddHand(SceneObject parent, float x, float lean)
    {
        var hand = parent.AddModel("Hand", Hand, new Vector3(x, 0, -0.25f)).Transform;
        hand.LocalEuler = new Vector3(0, 0, lean);
        return hand;
    }

    private static Animator AddChest(SceneObject parent, float x, float yaw)
    {
        // Place returns the body and not the "Chest" holder, so the lid and the animator hang on
        // the body. Build relies on this when it takes the animator's parent as the loot box: with
        // the animator on the holder it would get the whole Loot branch.
        var chest = parent.AddChild("Chest", new Vector3(x, 0, -0.45f))
            .Place(Models.Create("Body", ChestBody, shade: 0.45f), Vector3.Zero, yaw);
        // The hinge sits on the body's back top edge: 0.36 is the body's height and 0.22 half its
        // depth. The lid's mesh reaches forward from there, which centres it over the box.
        chest.AddModel("Lid", ChestLid, new Vector3(0, 0.36f, 0.22f));
        return chest.Add(new Animator { Machine = ChestMachine, InRealTime = true });
    }
}
