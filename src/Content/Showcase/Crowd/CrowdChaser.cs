/*
 * Walks after the hero on the navigation mesh, and answers the hits that CrowdHero deals by
 * flashing, flinching and, on a burst, moving to the entrance without being destroyed.
 */
namespace Grimhold.Content;

/// <summary>One of the crowd. When it has been hit often enough it bursts, and comes in at the gate again.</summary>
internal sealed class CrowdChaser : SceneComponent
{
    private const int HitsToBurst = 3;
    private const int FlinchLayer = 3;
    private const float FlashLength = 0.15f;

    [Authored] public Transform Hero = null!;

    [Authored] public Vector3 Entrance;

    private Animator _animator = null!;
    private NavAgent _agent = null!;
    private MaterialValues _looks = null!;
    private int _hits;

    public void Hit()
    {
        var chest = Transform.Position + Vector3.Up;

        _looks.Flash = 1;
        _animator.Play("Hit", FlinchLayer);
        SharedEffects.Play(EffectKeys.BulletHit, chest);
        // The count runs on after a burst, so the remainder picks out hits 3, 6, 9 and so on.
        if (++_hits % HitsToBurst != 0) return;

        SharedEffects.Play(EffectKeys.KillPop, chest);
        _agent.Warp(Entrance);
    }

    protected override void OnWake() =>
        (_animator, _agent, _looks) = (Require<Animator>(), Require<NavAgent>(), Require<BodyRenderer>().Values);

    protected override void OnStarted()
    {
        // A random start in the cycle keeps the crowd from stepping in unison.
        _animator.Play("Walk", offset: Rng.Looks.Float());
        _agent.Chase(Hero);
    }

    protected override void OnUpdate() => _looks.Flash = Mathf.MoveTowards(_looks.Flash, 0, Time.Delta / FlashLength);
}
