/*
 * Defines the traps as units in two stages: Dress adds the models under a child named Trap, and
 * Arm makes that child harmful. The shared Arm helper finds the child by name, so Dress must have
 * run first and the name must stay. It adds the trigger box, the appliers and the damage
 * component, which each trap then adjusts. The spikes and the goo also get an animator, whose
 * state machine leaves its rest on the damage component's attack trigger.
 */
namespace Grimhold.Content;

/// <summary>What hurts a raider who steps on it.</summary>
internal static class TrapUnits
{
    /// <summary>
    /// The spikes' resting place, from which Thrust lifts them by the same half metre: tips 0.85
    /// high go from 0.35 to 0.85. It must stand above Thrust, because static fields are set in the
    /// order of the text, and Thrust would otherwise read zero.
    /// </summary>
    private static readonly Vector3 Sunk = new(0, -0.5f, 0);

    /// <summary>The spikes are up for just as long as the trap is armed.</summary>
    private static readonly StateMachine Thrust = new StateMachine()
        .State("Rest")
        .State(
            "Up",
            new TransformClip(1.3f).Move("Spikes", (0, Vector3.Zero), (0.1f, -Sunk), (0.88f, -Sunk), (1, Vector3.Zero)),
            then: "Rest")
        .OnTrigger(DamageDealOnContact.AttackTrigger, "Up", fade: 0);

    /// <summary>
    /// Key times are fractions of the clip, so the bubbles are largest after 0.4 × 0.6 = 0.24
    /// seconds.
    /// </summary>
    private static readonly StateMachine Boil = new StateMachine()
        .State("Rest")
        .State("Boil", new TransformClip(0.6f).Scale("Bubbles", (0, 1), (0.4f, 1.25f), (1, 1)), then: "Rest")
        .OnTrigger(DamageDealOnContact.AttackTrigger, "Boil", fade: 0);

    /// <summary>It strikes in a rhythm that a careful raider can time.</summary>
    public static BaseUnit Spikes(string id) => new(
        id,
        Dress: unit => unit.AddModel("Trap", MeshBuilder.Build(UnitMeshes.SpikeBed), BaseUnits.Square)
            .AddModel("Spikes", MeshBuilder.Build(UnitMeshes.Spikes), Sunk).Overhanging(),
        Arm: unit =>
        {
            var trap = Arm(unit, id, UnitMeshes.TwoTiles, Effects.BulletHit);
            trap._anim = trap.Object.Add(new Animator { Machine = Thrust });
            trap.Object.Add(new CooldownApplier());
        });

    /// <summary>It hardly hurts, but holds the raider in the turrets' fire.</summary>
    public static BaseUnit Goo(string id) => new(
        id,
        Dress: unit => unit.AddModel("Trap", MeshBuilder.Build(UnitMeshes.GooBasin), BaseUnits.Square)
            .AddModel("Bubbles", MeshBuilder.Build(UnitMeshes.GooBubbles)).Overhanging(),
        Arm: unit =>
        {
            var trap = Arm(unit, id, UnitMeshes.TwoTiles, Effects.KillPop);
            (trap._applySlowOnTarget, trap._slowFactor, trap._slowDuration) = (true, 0.4f, 2);
            trap._anim = trap.Object.Add(new Animator { Machine = Boil });
            // This finds a renderer because the goo's Trap child is itself a model; the mine's is
            // an empty parent.
            trap.Object.Add(new SpawnStickyGoo { _lineRenderer = trap.Require<Renderer>() });
            trap.Object.Add(new CooldownApplier());
            trap.Object.Add(new SlowEffectApplier());
        });

    /// <summary>It goes off once, and hard.</summary>
    public static BaseUnit Mine(string id) => new(
        id,
        Dress: unit => unit.AddChild("Trap").AddModel("Mine", MeshBuilder.Build(UnitMeshes.Mine)),
        Arm: unit =>
        {
            var trap = Arm(unit, id, side: 0.8f, Effects.Explosion);
            (trap._selfDestructOnTouch, trap._hideAfter) = (true, false);
            trap._healtyStateObject = trap.Object.FindChild("Mine");
            trap._deadStateObject = trap.Object.AddModel("Crater", MeshBuilder.Build(UnitMeshes.Crater));
            trap._deadStateObject.SetActive(false);
            // With the longest interval that a float can hold, the explosion does not sound again
            // after the first time.
            trap._contactFeedback!.Add(new RepeatedSound { Key = SoundKeys.Explosion, Seconds = float.MaxValue });
        });

    private static DamageDealOnContact Arm(SceneObject unit, string id, float side, Emission[] hit)
    {
        var trap = unit.FindChild("Trap")!;
        trap.Layer = Layers.Area;
        // The box reaches from the ground to 2 m. As a trigger it notices the raider without
        // blocking his way.
        trap.Add(new BoxCollider { Center = Vector3.Up, Size = new(side, 2, side), IsTrigger = true });
        trap.Add(new GeneralUpgradePropertiesApplier { _targetId = id });
        trap.Add(new DamageDealOnContactApplier());

        var feedback = trap.AddEffect("Hit", hit).Running().Object;
        feedback.SetActive(false);
        return trap.Add(new DamageDealOnContact { _damageData = new(1.5f, new(30)), _contactFeedback = feedback });
    }
}
