/*
 * Builds one state machine from a body plan, with the gait at the bottom and the acts in layers
 * above it. The gait layer follows flags; each further layer waits in an empty rest state, so a
 * walking enemy can strike and flinch at once. EnemyGaits and EnemyActs supply the poses, and
 * one-shot acts other than death name the rest state as their successor.
 */
namespace Grimhold.Content.Art;

/// <summary>
/// The animator of every enemy and boss: gait, attack, arrival, hit and death, each on its own layer.
/// </summary>
internal static class EnemyMachine
{
    private const string Rest = "Idle";
    private const string Speed = "AttackSpeed";

    /// <param name="braces">The stance of its attack modifier is a firm stand, not a spin.</param>
    public static StateMachine For(BodyPlan plan, bool braces = false)
    {
        var acts = new EnemyActs(plan);
        // Lengths come from the pace: standing takes 2.2 unless the body flies, walking one
        // Stride, and running at 1.4 about Stride / 1.67.
        var machine = new StateMachine()
            .State(Rest, EnemyGaits.Of(plan, 0))
            .State("Walk", EnemyGaits.Of(plan, 1), speed: Strides.Tempo)
            .State("Run", EnemyGaits.Of(plan, 1.4f), speed: Strides.Tempo)
            .OnFlag("Idle", true, Rest, fade: 0.2f)
            .OnFlag("Walking", true, "Walk", fade: 0.2f)
            .OnFlag("Running", true, "Run", fade: 0.2f);

        // "StopAttack" fits every state: left set, it would cut off the next attack.
        machine.Layer()
            .State(Rest)
            .State("Attack", new PostureClip(1, plan.Shoots ? acts.Shoot : acts.Strike), Rest, Speed)
            .State("Shoot", new PostureClip(1, acts.Shoot), Rest, Speed)
            .State("Slam", new PostureClip(1.5f, acts.Slam), Rest, Speed)
            .State("Barrage", new PostureClip(2, acts.Barrage), Rest, Speed)
            .State("Jump", new PostureClip(1, acts.Jump), Rest, Speed)
            .State("Call", new PostureClip(1.6f, acts.Roar), Rest)
            .State("SpinHit", new PostureClip(0.5f, acts.Whirl, loops: true))
            .State("Ultimate", new PostureClip(0.5f, braces ? acts.Brace : acts.Spin, loops: true))
            .OnTrigger("StopAttack", Rest)
            .OnTrigger("StartCall", "Call")
            .OnTrigger("StartSpinHit", "SpinHit", fade: 0.3f)
            .OnTrigger("StopSpinHit", Rest, fade: 0.3f)
            .OnFlag("Ultimate_state", true, "Ultimate")
            .OnFlag("Ultimate_state", false, Rest, from: "Ultimate");

        // Dozing loops until "ExitPrespawn" leads through the roar to rest. Arriving must not fade
        // in: its first pose is deep under the floor, and a blend would show the body standing
        // there first.
        machine.Layer()
            .State(Rest)
            .State("Prespawn", new PostureClip(3, acts.Doze, loops: true))
            .State("Roar", new PostureClip(1.6f, acts.Roar), Rest)
            .State("Arrive", new PostureClip(1, acts.Arrive), Rest)
            .State("Leap", new PostureClip(1, acts.Jump), Rest)
            .OnTrigger("ExitPrespawn", "Roar", fade: 0.3f)
            .OnTrigger("Arrive", "Arrive", fade: 0)
            .OnTrigger("Leap", "Leap", fade: 0);

        machine.Layer().State(Rest).State("Hit", new PostureClip(0.3f, EnemyActs.Flinch), Rest);
        // Death has no successor: its clip ends with the body at size 0, and going back to rest
        // would bring the body back to full size.
        return machine.Layer().State(Rest).State("Die", new PostureClip(1.2f, acts.Die))
            .OnTrigger("Die", "Die", fade: 0);
    }
}
