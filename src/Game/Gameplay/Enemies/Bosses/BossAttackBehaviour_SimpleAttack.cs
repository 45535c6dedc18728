namespace Grimhold.Gameplay;

/// <summary>A blow on a cone or ring that begins at the boss.</summary>
public sealed class BossAttackBehaviour_SimpleAttack : BossAttackBehaviour
{
    [Authored] public Effect? effectParticleSystem;

    /// <summary>A boss attacks as soon as he roughly faces his target, which a narrow cone would miss.</summary>
    public void FaceTarget()
    {
        var way = (TargetPosition - Transform.Position).Flat().Normalized();
        if (way != Vector3.Zero) enemie.Transform.Rotation = Quaternion.LookAlong(way);
    }

    public void SpawnIndicator() => Mark(Transform.Position, Transform.Rotation, effectParticleSystem);
}
