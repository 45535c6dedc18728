/*
 * Builds the box of the opening screen as a template: a root, a Holder in it, and in that a Box
 * whose body and lid are separate icons. The Animator sits on the Holder, so the paths "Box" and
 * "Box/Lid" in Motion start there, and renaming an element means changing the clips too. Motion is
 * shared by all boxes, while pictures and gradients follow the color given to Build.
 */
namespace Grimhold.Content;

/// <summary>The large box of the opening screen, whose lid comes off.</summary>
internal static class LootBoxTemplate
{
    private const float Size = 640;

    /// <summary>
    /// Key times are shares of the clip's length. In the 1.5 seconds of "Open", the rattling ends
    /// at 0.6, which is 0.9 seconds, and at that moment the lid begins to rise.
    /// </summary>
    private static readonly StateMachine Motion = new StateMachine()
        .State("Idle", new TransformClip(1.6f, loops: true).Scale("Box", (0, 1), (0.5f, 1.05f), (1, 1)))
        .State("Open", new TransformClip(1.5f)
            .Move("Box", [.. Rattle()])
            .Scale("Box", (0, 1), (0.58f, 0.86f), (0.66f, 1.18f), (0.76f, 1.05f), (1, 1.05f))
            .Move("Box/Lid", (0, Vector3.Zero), (0.6f, Vector3.Zero), (0.72f, new(0, 230, 0)), (1, new(0, 260, 0))))
        .OnTrigger("Open", "Open", fade: 0);

    public static ShardLootBoxView Build(Color color)
    {
        var root = SceneObject.Template("Loot box").Rect.Sized(Size);
        var holder = root.AddElement("Holder").Sized(Size);
        var box = holder.AddElement("Box").Sized(Size);
        box.AddIcon("Body", Icons.LootBoxBody(color), Size);
        box.AddIcon("Lid", Icons.LootBoxLid(color), Size);
        box.AddEffect("Twinkle", Effects.ScreenTwinkle).Running();

        // The opening screen pauses the game, so the animator has to run in real time to keep
        // moving.
        return root.Add(new ShardLootBoxView
        {
            _animator = holder.Add(new Animator { Machine = Motion, InRealTime = true }),
            _burst = root.AddEffect("Burst", [.. Effects.ScreenConfetti, .. Effects.ScreenBurst]),
            BackgroundGradient = new(color.Towards(Palette.Night, 0.55f), Palette.Night),
            PatternGradient = new(color.Towards(Color.White, 0.55f), color.Towards(Color.White, 0.3f)),
        });
    }

    /// <summary>From side to side, ever wider, until the lid gives.</summary>
    private static IEnumerable<(float, Vector3)> Rattle()
    {
        // Key i lies at 0.6 * i / 12 with an offset of 2 * i, to the right for even and to the
        // left for odd i: i = 3 gives time 0.15 and x = -6, i = 11 gives 0.55 and -22. The last
        // key brings the box back to the middle.
        const int swings = 12;

        for (var i = 0; i < swings; i++) yield return (0.6f * i / swings, new((i % 2 == 0 ? 2 : -2) * i, 0, 0));
        yield return (0.6f, Vector3.Zero);
    }
}
