/*
 * Takes an enemy from its death to its removal. OnDie withdraws it from the radar, clears its
 * attack state, hands out experience and kill events, raises onDie and then switches the agent
 * off. While isDead holds, OnUpdate turns the corpse towards rotOnDeath, and after deathTime
 * Vanish deactivates the object and reports the kill.
 */
namespace Grimhold.Gameplay;

public sealed partial class Enemie
{
    private const float CorpseTurnRate = 6;

    static Enemie() => Statics.OnReset(() => OnBossDied = null);

    public static event Action? OnBossDied;

    /// <summary>Towards the player, so that it falls away from the shot.</summary>
    public Quaternion rotOnDeath { get; private set; }

    public void OnDie()
    {
        var player = PlayerController.instance;
        colliderTransform.Object.SetActive(false);
        player.detectRadar.Remove(Require<EnemyHitable>());
        PlayerFeverController.instance.OnEnemieKilled();
        Get<EnemyLayer>()?.SetSpawnLayer();

        enemieCanAttackState = EnemieCanAttackState.Normal;
        enemieAttackState = EnemieAttackState.Deactive;
        // Set before the events below, so that their listeners find it dead and Resume can no
        // longer start its agent.
        isDead = true;

        PlayerLevelManager.instance.IncreaseExperience(RemoteConfigLoader.PlayerLevelConfig.xpPerEnemy);
        SendKillEvents();
        if (RogueliteRow is { } row) DataManager.Instance.Get<RogueliteData>().CountKill(row.Exp);
        if (enemieData.isBoss) OnBossDied?.Invoke();

        // Last, since a boss's lair saves the kill: all that it brings goes with it.
        onDie.Invoke();

        navMeshAgent.IsStopped = true;
        navMeshAgent.Enabled = false;
        rotOnDeath = Quaternion.LookAlong((player.Transform.Position - Transform.Position).Flat());
        After(deathTime, this, static self => self.Vanish());
    }

    /// <summary>
    /// Each condition is tested on its own, so one kill can send several events.
    /// </summary>
    private void SendKillEvents()
    {
        Count(GameEvent.EnemyKill, when: true);
        if (PowerUpDrinksController.IsEnabled)
        {
            Count(GameEvent.EnemyKill_Adrenaline, PowerUpDrinksStatsHandler.IsAdrenalineActive);
            Count(GameEvent.EnemyKill_Magneto, PowerUpDrinksStatsHandler.IsMagnetoActive);
            Count(GameEvent.EnemyKill_Fire, PowerUpDrinksStatsHandler.IsFireActive);
        }

        Count(GameEvent.Ranged_Unit_Killed, enemieData.isRanged);
        Count(GameEvent.EnemyKillOnFever, PlayerFeverController.instance.isActive);

        static void Count(GameEvent kind, bool when)
        {
            if (when) GameEventController.instance.SendEvent(kind, 1);
        }
    }

    /// <summary>
    /// Each frame covers a share of the turn that is left: at 60 frames a second, 6 / 60 is a
    /// tenth. The clamp keeps a frame longer than a sixth of a second from overshooting.
    /// </summary>
    private void TurnCorpse() => Transform.Rotation =
        Quaternion.Lerp(Transform.Rotation, rotOnDeath, Mathf.Clamp01(Time.Delta * CorpseTurnRate));

    private void Vanish()
    {
        Get<EnemySpawn>()?.enemieRoomSpawner.IfAlive()?.RemoveEnemie(this);
        Object.SetActive(false);
        EnemiesController.instance.OnEnemyKilled(this);
    }
}
