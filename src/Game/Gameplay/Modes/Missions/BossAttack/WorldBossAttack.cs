namespace Grimhold.Gameplay;

/// <summary>Sits on the world in which the boss attack is fought, and reports on its boss.</summary>
public sealed class WorldBossAttack : SceneComponent
{
    [Authored] public readonly WiredEvent onBegin = new();

    public void OnBossSpawned(Enemie boss) => BossAttackController.instance.SetBoss(boss);

    public void OnBossDied() => BossAttackController.instance.OnBossKilled();
}
