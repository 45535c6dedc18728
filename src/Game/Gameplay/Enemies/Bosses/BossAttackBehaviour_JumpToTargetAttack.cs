namespace Grimhold.Gameplay;

/// <summary>Jumps that land beside the target and crush the place where it stood.</summary>
public sealed class BossAttackBehaviour_JumpToTargetAttack : BossAttackBehaviour
{
    private const float JumpFade = 0.25f;
    private const float FloorReach = 5;

    /// <summary>Seconds in the air.</summary>
    [Authored] public float jumpTime = 1;

    /// <summary>Seconds after each landing.</summary>
    [Authored] public float jumpDelay;

    /// <summary>Metres short of the target at which it lands.</summary>
    [Authored] public float jumpDistFromTarget;

    /// <summary>Maps progress in time to progress along the jump.</summary>
    [Authored] public Curve jumpForwardCurve = Curve.Linear();

    [Authored] public Effect? effectParticleSystem;

    public Vector3 endPos { get; private set; }

    /// <summary>The first jump is not over yet.</summary>
    public bool isOnJump { get; private set; }

    protected override bool IsBusy => isOnJump;

    public void StartJumpings() => Run(Jumps());

    public void SpawnIndicator() => Mark(TargetPosition, Quaternion.Identity, effectParticleSystem);

    // Each jump starts its own animation.
    protected override void BeginAnimation() { }

    private IEnumerator<Wait> Jumps()
    {
        isOnJump = isOnAttack && HasLivingTarget;
        while (isOnAttack && HasLivingTarget)
        {
            enemieAnims.DoCustomAttackAnim(animKey, JumpFade, attackSpeed);
            SpawnIndicator();

            var (start, mark) = (enemie.Transform.Position, TargetPosition);
            var wish = mark + (start - mark).Normalized() * jumpDistFromTarget;
            endPos = NavSurface.TryNearest(wish, FloorReach, out var nearest) ? nearest : wish;
            for (var progress = 0f; progress < 1;)
            {
                yield return Wait.NextFrame();
                progress += jumpTime > 0 ? Time.Delta / jumpTime : 1;
                enemie.TurnTowards(mark);
                var share = Mathf.Clamp01(jumpForwardCurve.Evaluate(progress));
                enemie.Transform.Position = Vector3.Lerp(start, endPos, share);
            }

            yield return Lasting(jumpDelay);
            isOnJump = false;

            // Lets an attack whose time is up end on the ground.
            yield return Wait.NextFrame();
        }
    }
}
