namespace Grimhold.Gameplay;

/// <summary>What hazards and triggers need to know of the hero, and their way to hurt him.</summary>
internal static class HeroExposure
{
    public static Vector3 Position => PlayerController.instance.Transform.Position;

    /// <summary>The hero is in the world and alive.</summary>
    public static bool CanBeHurt => PlayerHealth.instance is { IsDown: false, Object.IsActive: true };

    /// <summary>He is dead or glides back to his respawn point, and sets nothing off on his way.</summary>
    public static bool IsSpirit => PlayerHealth.instance is { isDead: true };

    public static bool IsWithin(float radius, Vector3 place) =>
        PlayerController.instance.IsAlive() && Vector3.Distance(Position, place) <= radius;

    public static void Hurt(BigInteger damage, DamageDefinition? reason, bool isEnemy = true) =>
        PlayerHealth.instance.Require<EnemyTarget>().GetHit(damage, useHpDropUI: true, isEnemy, fevered: false, reason);
}
