/*
 * Builds the state machine that poses the hero. Build declares the parameters, puts the walk cycle
 * in the base layer and stacks the weapon, whole-body and flinch layers on it in a fixed order.
 * Each clip is a function that changes a posture in place: some overwrite joints, others only add
 * to what they find, so the recoil layers must come after the layers that set the grip. Move and
 * Holding also read parameters while they play, to blend in the staff and the shouldered weapon.
 * Angles are in degrees.
 */
using static Grimhold.Engine.BodyPart;

namespace Grimhold.Content.Art;

/// <summary>
/// The hero's animator. The legs follow the way he walks, the arms the weapon he holds: layers 1 to 8 carry, aim and
/// fire the families of weapons, layer 9 takes the whole body, layer 10 flinches.
/// </summary>
internal static class HeroMachine
{
    /// <summary>
    /// A state without a clip. As the first state of a layer it leaves the posture alone, and
    /// one-off clips name it as the state to return to.
    /// </summary>
    private const string Rest = "Idle";

    /// <summary>
    /// Each name becomes a parameter in Build, and three are read again by literal name in Move and
    /// Holding, so a renamed entry must change there too. The order here is not the order of the
    /// layers.
    /// </summary>
    public static readonly string[] Rigs =
    [
        "gunAimingRig", "riffleHoldRig", "riffleAimingRig", "mgHoldRig",
        "mgeAimingRig", "staffRig", "staffAimingRig", "bazookaRig",
    ];

    /// <summary>
    /// The values are left arm, left elbow, right arm, right elbow and weapon. A pitch of -90 lifts
    /// a hanging arm straight ahead; here the right arm reaches it as -80 at the shoulder and -10
    /// at the elbow. Aimed grips leave the weapon unturned, carried ones swing it aside.
    /// </summary>
    private static readonly Grip PistolAimed = new(new(-70, 42, 0), -25, new(-80, -20, 0), -10, Vector3.Zero);
    private static readonly Grip RifleCarried = new(new(-38, 14, 0), -45, new(-22, -18, 0), -62, new(6, -52, 0));
    private static readonly Grip RifleAimed = new(new(-72, 44, 0), -18, new(-48, -20, 0), -48, Vector3.Zero);
    private static readonly Grip HeavyCarried = new(new(-44, 38, 0), -28, new(-8, -4, 6), -48, new(14, -22, 0));
    private static readonly Grip HeavyAimed = new(new(-56, 50, 0), -24, new(-22, -10, 4), -52, Vector3.Zero);
    private static readonly Grip Shouldered = new(new(-85, 52, 0), -25, new(-62, 12, 8), -72, Vector3.Zero);

    public static StateMachine Build()
    {
        var machine = new StateMachine().Parameter("WalkTime").Parameter("SideDir").Parameter("ForwardDir");
        foreach (var rig in Rigs)
        {
            machine.Parameter(rig);
        }

        machine.State("Move", new PostureClip(0.44f, Move, loops: true), speed: Strides.Tempo);
        // The rifle layers also serve the bazooka: bazookaRig at 0 keeps the rifle grip, at 1 it
        // gives the shouldered one.
        machine.Layer(0).State("Riffle_Hold", Holding(RifleCarried, "bazookaRig"));
        machine.Layer(0).State("Riffle_Aim", Holding(RifleAimed, "bazookaRig"));
        // The shot replaces Gun_Aim in the same layer, so it must bring the grip itself. The rifle
        // and heavy shots have layers of their own above their grips and pass none.
        machine.Layer(0)
            .State("Gun_Aim", Holding(PistolAimed))
            .State("Gun Shoot", Firing(0.18f, 1, PistolAimed), then: "Gun_Aim");
        machine.Layer(0)
            .State(Rest)
            .State("Firing_Riffle", Firing(0.16f, 0.7f), Rest)
            .State("Firing_Bazooka", Firing(0.45f, 1.8f), Rest);
        machine.Layer(0).State("MG_Hold", Holding(HeavyCarried));
        machine.Layer(0).State("MG_Aim", Holding(HeavyAimed));
        machine.Layer(0).State(Rest).State("MG_Shoot", Firing(0.1f, 0.45f), Rest);
        // Aim and shot share SwingStaff, with the aim being a swing of 0, so the arm does not jump
        // where the pulse of the shot is 0.
        machine.Layer(0)
            .State("Staff_Aim", new PostureClip(1, (ref body, _) => SwingStaff(ref body, 0)))
            .State("Staff_Shot", new PostureClip(0.35f, CastWithStaff), then: "Staff_Aim");
        // Falling and Die name no next state, so the layer stays in them until it is told to
        // change. Revive is the trigger that leads back to rest; Die starts without a fade.
        machine.Layer()
            .State(Rest)
            .State("Falling", new PostureClip(1.2f, Float, loops: true))
            .State("Cheer", new PostureClip(1.4f, Cheer), Rest)
            .State("Die", new PostureClip(0.5f, (ref body, now) => Legs.Topple(ref body, now.Time)))
            .OnTrigger("Cheer", "Cheer")
            .OnTrigger("Die", "Die", fade: 0)
            .OnTrigger("Revive", Rest, fade: 0.3f);
        // Flinching comes last, so it still shows over any weapon pose or whole-body act.
        return machine.Layer()
            .State(Rest)
            .State("Hit", new PostureClip(0.25f, EnemyActs.Flinch), Rest)
            .OnTrigger("Hit", "Hit", fade: 0);
    }

    private static void Move(ref Posture body, Moment now)
    {
        var way = new Vector2(now.Animator.ValueOf("SideDir"), now.Animator.ValueOf("ForwardDir"));
        // Full effort is reached at about 0.77 of full speed: an input of length 0.5 gives 0.65,
        // and 0.8 is capped at 1. It must be taken before way is rescaled to this length.
        var effort = MathF.Min(1, way.Length() * 1.3f);
        var swing = now.Wave() * effort;
        way = way.Normalized() * effort;
        Legs.Step(ref body, now, way);

        // Breathing shows only at rest, as the factor falls to 0 at full effort.
        body.Stretch = now.Wave() * 0.008f * (1 - effort);
        body[Torso] = new(2 + way.Y * 7, swing * 6, -way.X * 5);
        // The head turns against the torso (-5 against 6), so the gaze stays nearly steady while
        // the shoulders swing.
        body[Head] = new(-9 - way.Y * 4, -swing * 5, 0);
        body[LeftArm] = new(swing * 42, 0, -12);
        body[LeftHand].X = -20 - effort * 45;
        // The weapon arm swings less than half as far as the free one, and in the opposite phase.
        body[RightArm] = new(-10 - swing * 20, 0, 12);
        body[RightHand].X = -50;

        // A staff is carried upright, anything else with its muzzle to the floor.
        var upright = MathF.Max(now.Animator.ValueOf("staffRig"), now.Animator.ValueOf("staffAimingRig"));
        body[Tool] = new(float.Lerp(24, -58, upright) - swing * 8, upright * 50, 0);
    }

    /// <param name="shoulderRig">The rig that lifts the weapon onto the shoulder instead.</param>
    private static PostureClip Holding(Grip grip, string? shoulderRig = null) => new(1, (ref body, now) =>
    {
        grip.Apply(ref body);
        if (shoulderRig is null) return;

        var shouldered = body;
        Shouldered.Apply(ref shouldered);
        body.MoveTowards(shouldered, now.Animator.ValueOf(shoulderRig));
    });

    private static PostureClip Firing(float length, float strength, Grip? grip = null) => new(length, (ref body, now) =>
    {
        var kick = now.Pulse(0, 0.25f, 1) * strength;

        // The grip goes first because it overwrites the right arm and the weapon; applied after
        // the kick, it would erase most of the recoil.
        grip?.Apply(ref body);
        body[Torso].X -= kick * 5;
        body[RightArm].X += kick * 14;
        body[RightHand].X -= kick * 22;
        body[Tool].X -= kick * 8;
        body.Shift.Z -= kick * 0.03f;
    });

    private static void CastWithStaff(ref Posture body, Moment now) => SwingStaff(ref body, now.Pulse(0, 0.3f, 1));

    /// <summary>
    /// The torso turn is added to the pose below, the rest is overwritten. From swing 0 to 1 the
    /// arm goes from -55 to -83, the elbow from -45 to -10 and the staff's pitch from -38 to 4.
    /// </summary>
    private static void SwingStaff(ref Posture body, float swing)
    {
        body[Torso].Y -= swing * 22;
        body[RightArm] = new(-55 - swing * 28, 0, 8);
        body[RightHand].X = -45 + swing * 35;
        body[Tool] = new(-38 + swing * 42, 30 - swing * 42, 0);
    }

    private static void Float(ref Posture body, Moment now)
    {
        var paddle = now.Wave(times: 2);

        body[LeftArm] = new(0, 0, -115 + paddle * 16);
        // Both arms add the paddle with the same sign, so as one rises the other sinks.
        body[RightArm] = new(0, 0, 115 + paddle * 16);
        body[LeftLeg] = new(paddle * 22, 0, -8);
        body[RightLeg] = new(-paddle * 22, 0, 8);
        body[LeftFoot].X = body[RightFoot].X = 35;
        body[Head].X = -24;
        body[Tool] = new(-60, 40, 0);
        body.Turn.Z = now.Wave() * 5;
    }

    private static void Cheer(ref Posture body, Moment now)
    {
        // The absolute sine gives two hops as Time runs from 0 to 1, with landings at 0, 0.5 and
        // 1. The crouch is deepest at the landings and gone at the top.
        var hop = MathF.Abs(MathF.Sin(now.Time * MathF.Tau));

        Legs.Crouch(ref body, (1 - hop) * 0.5f);
        body.Shift.Y += hop * 0.38f;
        body[LeftArm] = new(0, 0, -120 - hop * 25);
        body[RightArm] = new(0, 0, 120 + hop * 25);
        body[LeftHand].X = body[RightHand].X = -15;
        body[Head].X = -26;
        body[Tool] = new(-75, 30, 0);
    }

    /// <summary>How both arms hold a weapon, and where it points.</summary>
    private sealed record Grip(Vector3 Left, float LeftElbow, Vector3 Right, float RightElbow, Vector3 Weapon)
    {
        /// <summary>
        /// Only the bend of each elbow is set; the other axes of the hands keep what earlier layers
        /// gave them.
        /// </summary>
        public void Apply(ref Posture body)
        {
            (body[LeftArm], body[LeftHand].X) = (Left, LeftElbow);
            (body[RightArm], body[RightHand].X) = (Right, RightElbow);
            body[Tool] = Weapon;
        }
    }
}
