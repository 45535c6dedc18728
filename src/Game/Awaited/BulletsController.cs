/*
 * Offers one shared entry point for spawning bullets, where target and damage definition may both
 * be null; a call returns nothing and keeps no state.
 */
namespace Grimhold.Gameplay;

public sealed class BulletsController : SceneComponent
{
    public static BulletsController instance { get; } = new();
    public void SpawnNewBullet(BulletType bulletType, BigInteger damage, bool fevered, int shotsCount, EnemyHitable? enemyHitable, Transform shooterTransform, Vector3 position, Vector3 direction, DamageDefinition? damageDefinition) { }
}
