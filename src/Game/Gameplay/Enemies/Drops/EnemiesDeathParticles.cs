/*
 * Holds the scene's death effects and hands one out by its ParticleType; a new effect needs a
 * field, an enum member and a switch arm.
 */
namespace Grimhold.Gameplay;

/// <summary>The scene's shared effects for deaths.</summary>
public sealed class EnemiesDeathParticles : SceneService<EnemiesDeathParticles>
{
    [Authored] public Effect? poisonDeath_Green;
    [Authored] public Effect? poisonDeath_Orange;
    [Authored] public Effect? poisonDeath_Yellow;
    [Authored] public Effect? turretDeath_W4;
    [Authored] public Effect? turretDeath_W8;

    public enum ParticleType
    {
        /// <summary>
        /// The numbers are written out and start at 1, so an unset value of 0 matches no arm and
        /// GetParticle returns null.
        /// </summary>
        PoisonDeath_Green = 1,
        PoisonDeath_Orange = 2,
        PoisonDeath_Yellow = 3,
        TurretDeath_W4 = 11,
        TurretDeath_W8 = 12,
    }

    /// <summary>
    /// Null also comes back when the matching field was left empty, so callers must allow for it.
    /// </summary>
    public Effect? GetParticle(ParticleType particleType) => particleType switch
    {
        ParticleType.PoisonDeath_Green => poisonDeath_Green,
        ParticleType.PoisonDeath_Orange => poisonDeath_Orange,
        ParticleType.PoisonDeath_Yellow => poisonDeath_Yellow,
        ParticleType.TurretDeath_W4 => turretDeath_W4,
        ParticleType.TurretDeath_W8 => turretDeath_W8,
        _ => null,
    };
}
