using static Grimhold.Engine.BodyPart;

namespace Grimhold.Content.Art;

/// <summary>Standing, walking and running, for every kind of body.</summary>
internal static class EnemyGaits
{
    /// <param name="pace">0 stands, 1 walks, and more runs.</param>
    public static PostureClip Of(BodyPlan plan, float pace)
    {
        var stands = pace == 0 && plan.Gait != Gait.Flies;
        var length = stands ? 2.2f : plan.Stride / MathF.Max(1, pace * pace * 0.85f);

        Poser poser = plan.Gait switch
        {
            Gait.Crawls => (ref body, now) => Crawl(ref body, now, pace),
            Gait.Flies => (ref body, now) => Fly(ref body, now, plan, pace),
            Gait.Hops => (ref body, now) => Hop(ref body, now, pace),
            _ => (ref body, now) => Walk(ref body, now, plan, pace),
        };

        return new PostureClip(length, poser, loops: true);
    }

    private static void Walk(ref Posture body, Moment now, BodyPlan plan, float pace)
    {
        var swing = now.Wave();
        var lean = plan.Lean + MathF.Max(0, pace - 1) * 20;
        Legs.Step(ref body, now, new Vector2(0, pace * 0.8f));

        body[Torso] = new(lean + swing * (pace == 0 ? 2 : 0), swing * 8 * pace, now.Wave(0.16f) * 3 * pace);

        // Faces are turned up a little, towards the player who looks from above.
        body[Head] = new(-MathF.Max(0, lean) * 0.8f - 16, now.Wave(0.3f) * 9, (now.Temper - 0.5f) * 18 + swing * 5);

        // Lifted arms tremble, hanging ones swing along with the legs.
        var lift = plan.ArmLift * (pace == 0 ? 0.45f : 1) + lean * 0.5f;
        var armSwing = swing * (plan.ArmLift > 55 ? 7 : 26) * MathF.Max(0.2f, pace);
        var spread = plan.ArmLift > 90 ? 42 : 9;
        body[LeftArm] = new(-lift - armSwing, 0, -spread);
        body[RightArm] = new(-lift + armSwing, 0, spread);
        body[LeftHand].X = -20;
        body[RightHand].X = -15;

        // A club is held out to the side: pointing at the viewer it would be a dot.
        body[Tool] = plan.Shoots ? new(25, 0, 0) : new(armSwing * 0.4f - 15, 55, 0);
    }

    private static void Crawl(ref Posture body, Moment now, float pace)
    {
        // Three legs move together while the other three carry.
        var reach = now.Wave() * 20 * MathF.Min(1, pace);
        var lift = now.Wave(0.25f) * 16 * MathF.Min(1, pace);
        var (first, second) = (MathF.Max(0, lift), MathF.Max(0, -lift));

        body[RightArm] = new(0, -35 - reach, first);
        body[RightHand] = new(0, reach, second);
        body[RightLeg] = new(0, 35 - reach, first);
        body[LeftArm] = new(0, 35 - reach, -second);
        body[LeftHand] = new(0, reach, -first);
        body[LeftLeg] = new(0, -35 - reach, -second);
        body[Torso].Y = reach * 0.2f;
        body[Head] = new(-16, now.Wave(0.3f) * 6, 0);
        body[Tail] = new(now.Wave(0.1f) * 8, 0, now.Wave() * 10);
        body.Stretch = now.Wave() * 0.02f;
    }

    private static void Fly(ref Posture body, Moment now, BodyPlan plan, float pace)
    {
        var flap = now.Wave() * 38 + 8;

        body.Shift.Y = now.Wave(0.4f) * 0.06f;
        body[Torso].X = plan.Lean + pace * 6;
        body[Head].X = plan.SideLimb is null ? 0 : -20 - pace * 6;
        body[LeftArm].Z = -flap;
        body[RightArm].Z = flap;
        body[Tail].Y = now.Time * 720;
    }

    private static void Hop(ref Posture body, Moment now, float pace)
    {
        var spring = now.Wave();

        body.Shift.Y = MathF.Max(0, spring) * 0.32f * MathF.Min(1, pace);
        body.Stretch = spring * (pace == 0 ? 0.06f : 0.2f);
    }
}
