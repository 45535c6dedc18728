/*
 * Turns a body plan and a set of limb meshes into the joints of a BodyModel. Assemble starts with
 * torso and head, then adds what the plan calls for: a tail, side limbs, and for a walker arms,
 * legs and a tool. A joint's place counts from its parent, or from the body's root where the
 * parent is null, and parents enter the list before their children.
 */
using static Grimhold.Engine.BodyPart;

namespace Grimhold.Content.Art;

/// <summary>Puts the pieces of a plan together.</summary>
internal static class Skeletons
{
    /// <summary>Elbows and knees sit a little inside the upper limb, so that no gap opens when they bend.</summary>
    private const float Overlap = 0.92f;

    public static BodyModel Assemble(BodyPlan plan, Limbs limbs)
    {
        // A shape that the plan leaves out gives no mesh. SideLimb is then skipped, while Tool
        // still gets its joint.
        Mesh? Build(Action<MeshBuilder>? shape) =>
            shape is null ? null : MeshBuilder.Build(shape, detail: limbs.Detail);

        List<Joint> joints =
        [
            new(Torso, null, new(0, plan.HipHeight, 0), Build(plan.Torso), Wear.Cloth),
            new(Head, Torso, plan.Neck, Build(plan.Head), Wear.Skin),
        ];

        if (plan.Tail is not null) joints.Add(new(Tail, Torso, plan.TailRoot, Build(plan.Tail), Wear.Skin));
        if (Build(plan.SideLimb) is { } limb) joints.AddRange(SideLimbs(plan, limb));
        if (plan.Gait == Gait.Walks)
        {
            joints.AddRange(ArmsAndLegs(plan, limbs));
            // The grip grows with the arm: an ArmLength of 0.36 stretches it by 1.5, so the tool
            // sits 0.405 below the elbow, where the hand's joint is.
            var grip = new Vector3(0, -0.27f * plan.ArmLength / Limbs.Length, 0.02f);
            joints.Add(new(Tool, RightHand, grip, Build(plan.Tool), Wear.Trousers) { KeepsBearing = true });
        }

        return new BodyModel(plan.Scale, joints);
    }

    private static IEnumerable<Joint> ArmsAndLegs(BodyPlan plan, Limbs limbs)
    {
        var thickness = plan.LimbThickness;
        var arm = new Vector3(thickness, plan.ArmLength / Limbs.Length, thickness);
        var leg = new Vector3(thickness, plan.HipHeight / Limbs.LegHeight, thickness);
        // The stretch counts for the elbow's place as well as for the mesh: at 1.5 the elbow lies
        // 0.24 * 0.92 * 1.5 = 0.331 below the shoulder.
        var elbow = new Vector3(0, -Limbs.Length * Overlap * arm.Y, 0);
        var knee = new Vector3(0, -Limbs.Length * Overlap * leg.Y, 0);

        foreach (var (side, upper, lower) in new[] { (-1, LeftArm, LeftHand), (1, RightArm, RightHand) })
        {
            var shoulder = new Vector3(side * plan.ShoulderWidth, plan.ShoulderHeight, 0);
            yield return new(upper, Torso, shoulder, limbs.Arm, Wear.Cloth) { Stretch = arm };
            yield return new(lower, upper, elbow, limbs.Hand, Wear.Skin) { Stretch = arm };
        }

        foreach (var (side, upper, lower) in new[] { (-1, LeftLeg, LeftFoot), (1, RightLeg, RightFoot) })
        {
            var hip = new Vector3(side * plan.HipWidth, plan.HipHeight, 0);
            // Without a parent the legs don't follow the torso when it turns, so the hip carries
            // the full HipHeight.
            yield return new(upper, null, hip, limbs.Leg, Wear.Trousers) { Stretch = leg };
            yield return new(lower, upper, knee, limbs.Foot, Wear.Trousers) { Stretch = leg };
        }
    }

    /// <summary>
    /// The limb on the left is the right one turned half around, so it is built alike front and back.
    /// </summary>
    private static IEnumerable<Joint> SideLimbs(BodyPlan plan, Mesh limb)
    {
        (BodyPart Left, BodyPart Right, float Z)[] rows = plan.Gait == Gait.Crawls
            ? [(LeftArm, RightArm, 0.16f), (LeftHand, RightHand, 0), (LeftLeg, RightLeg, -0.16f)]
            : [(LeftArm, RightArm, 0)];

        foreach (var (left, right, z) in rows)
        {
            var root = new Vector3(plan.ShoulderWidth, plan.ShoulderHeight, z);
            yield return new(right, Torso, root, limb, Wear.Trousers);
            // Minus on both x and z is a half turn about y. Minus on x alone would mirror the mesh
            // and turn its faces inside out.
            yield return new(left, Torso, root with { X = -root.X }, limb, Wear.Trousers) { Stretch = new(-1, 1, -1) };
        }
    }
}
