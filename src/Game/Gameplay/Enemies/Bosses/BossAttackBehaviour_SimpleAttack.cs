namespace Grimhold.Gameplay;

/// <summary>A blow on a cone or ring that begins at the boss.</summary>
public sealed class BossAttackBehaviour_SimpleAttack : BossAttackBehaviour
{
    [Authored] public Effect? effectParticleSystem;

    public void SpawnIndicator() => Mark(Transform.Position, Transform.Rotation, effectParticleSystem);
}
