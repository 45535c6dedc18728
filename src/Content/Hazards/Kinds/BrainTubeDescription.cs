/*
 * Builds a breakable tube with a bobbing brain, which can be hit and destroyed for loot. Build
 * stacks the socket, the animated tube and the shards, then takes the target from the base class
 * and adds a loot dropper and a BrainTubeView to it. The view receives the intact and the broken
 * state, the animator, the effects and the drop settings, and the target's destruction event calls
 * its OnDeath.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content;

/// <summary>The brain in its tube, which an invader shoots for orbs. Outside an invasion it gives none.</summary>
public sealed class BrainTubeDescription : BreakableDescription
{
    private const float Radius = 1;

    internal static readonly Mesh Socket = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Iron, gloss: 0.5f, foot: 0.6f).Cylinder(Radius, 0.88f, 0, 0.45f, sides: 16);
        mesh.Ornament(Glow, glow: 1).Lathe(16, (0.76f, 0.46f), (0, 0.46f));
        for (var lamp = 0; lamp < 8; lamp++)
            mesh.Ornament(Palette.Gold, glow: 0.8f).Around(lamp * 45, 0.94f, 0.24f, pitch: -15).Dome(0.08f, 0.04f);
    });

    private static readonly Mesh Glass = MeshBuilder.Build(
        mesh => mesh.Solid(0x9CF0D8, glow: 0.5f, gloss: 1)
            .Lathe(20, (0.78f, 0.45f), (0.78f, 1.7f), (0.62f, 2.1f), (0.3f, 2.32f), (0, 2.36f)),
        throwsShadow: false);

    internal static readonly Mesh Shards = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(0x9CF0D8, glow: 0.4f, gloss: 1);
        // Nine shards at 40 degrees close the ring, and their heights repeat as 0.25, 0.42 and
        // 0.59.
        for (var shard = 0; shard < 9; shard++)
            mesh.Around(shard * 40, 0.72f, 0.45f, pitch: 10).Crystal(0.14f, 0.25f + shard % 3 * 0.17f, sides: 3);
    });

    private static readonly Mesh Brain = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(0xFF8FB0, glow: 0.3f, gloss: 0.5f).Pair(0.2f, pitch: 90, stretch: 1.3f).Ball(0.33f)
            .Pair(0.22f, 0.2f, 0.16f).Ball(0.2f).Pair(0.24f, 0.2f, -0.16f).Ball(0.2f);
        mesh.Solid(0xE06A98).At(0, -0.65f).Rod(0.08f, 0.45f);
    });

    /// <summary>
    /// The clips find their part by the name "Brain", which AddTube has to give to the model. Key
    /// times are shares of the clip, so the brain is highest 1.2 seconds into the 2.4; equal first
    /// and last keys let it loop without a jump.
    /// </summary>
    private static readonly StateMachine Life = new StateMachine()
        .State("Alive", new TransformClip(2.4f, loops: true)
            .Move("Brain", (0, Vector3.Zero), (0.5f, Vector3.Up * 0.14f), (1, Vector3.Zero)))
        .State("Dying", new TransformClip(0.5f).Scale("Brain", (0, 1), (0.3f, 0.8f), (1, 1.6f)))
        .OnFlag("Death", true, "Dying");

    public override Bounds? Footprint => Bounds.Around(default, Radius);

    public override void Build(ObjectSite site)
    {
        site.Root.Adopt(Models.Create("Socket", Socket, shade: 1.4f));
        var tube = AddTube(site.Root);
        var spot = site.Root.Transform.LocalPosition;
        // Takes a delay from 0 up to but not including 1 second from the position, so that tubes
        // in different places tend to bob out of step, yet alike at each build. A spot at X 3 and
        // Z 2 gives 1.11 + 1.22 = 2.33, and so 0.33.
        tube.Add(new AnimStartDelayed { time = MathF.Abs(0.37f * spot.X + 0.61f * spot.Z) % 1 });
        var top = site.Root.AddChild("Top", Vector3.Up * 1.5f);

        var prop = AddTarget(site, barHeight: 2.9f);
        prop.Object.Add(new GenericLootDropper { lootDropTransform = top.Transform });
        var view = prop.Object.Add(new BrainTubeView
        {
            _hitDropSetting = Spread(2.6f),
            _deathDropSetting = Spread(2),
            _animator = tube.Require<Animator>(),
            _regularState = tube,
            _deadState = site.Root.AddModel("Shards", Shards),
            _hitParticle = top.AddEffect("Splash", Effects.Zap),
            _destructionParticle = top.AddEffect("Burst", Effects.Explosion).Running().Object,
            _brainTube = tube.Transform,
        });
        // The burst was made as running, so it is switched off here to keep it from showing on an
        // intact tube.
        view._destructionParticle.SetActive(false);
        prop._onDestruction.Wire(view, it => it.OnDeath());
    }

    /// <summary>The glass, and the brain that bobs in it.</summary>
    internal static SceneObject AddTube(SceneObject parent)
    {
        var tube = parent.AddChild("Tube");
        tube.AddModel("Brain", Brain, Vector3.Up * 1.3f);
        // Only this renderer's values change; the shared glass mesh stays as it is.
        tube.AddModel("Glass", Glass).Require<Renderer>().Values.Opacity = 0.35f;
        tube.Add(new Animator { Machine = Life });
        return tube;
    }

    /// <summary>
    /// Loot lands at least 1.6 metres out, clear of the socket with its radius of 1, so metres
    /// should not be below that. Hits scatter up to 2.6 and the destruction up to 2.
    /// </summary>
    private static DropLootSettings Spread(float metres) =>
        new() { dropDisttanceRange = new(Radius + 0.6f, metres), dropTimeRange = new(0.4f, 0.6f) };
}
