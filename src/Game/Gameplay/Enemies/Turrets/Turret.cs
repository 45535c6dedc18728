namespace Grimhold.Gameplay;

/// <summary>
/// The main component of a hostile turret: whether it is awake, and its death, which a world remembers.
/// </summary>
public sealed class Turret : SceneComponent
{
    /// <summary>Names it within its world. It must differ from the keys of the world's bosses.</summary>
    [Authored] public string key = "";

    [Authored] public Transform colliderTransform = null!;
    [Authored] public Transform lootDropTransform = null!;

    /// <summary>The shared effect that plays when it has no <see cref="turretDeathParticle"/>.</summary>
    [Authored]
    public EnemiesDeathParticles.ParticleType turretDeathParticleType =
        EnemiesDeathParticles.ParticleType.TurretDeath_W4;

    [Authored] public Effect? turretDeathParticle;

    /// <summary>The wreck. Without it and <see cref="turretHealthyObj"/>, a killed turret vanishes.</summary>
    [Authored] public SceneObject? turretDeathObj;

    [Authored] public SceneObject? turretHealthyObj;
    [Authored] public SceneObject? turretCollider;

    /// <summary>While it is active, the turret neither wakes nor calms down.</summary>
    [Authored] public AttackState attackState;

    /// <summary>Raised at the start of a world in which it was killed earlier.</summary>
    [Authored] public readonly WiredEvent onFoundKilled = new();

    public enum RageState { Normal, Raged }

    public enum AttackState { Deactive, Active }

    public TurretSettings turretSettings => field ??= Require<TurretSettings>();

    public RageState rageState { get; private set; }

    public bool isKilled { get; private set; }

    public string TurretKey => key + WorldsController.instance.currentWorld!.worldName;

    public static CoreGameplayDataContainer SaveData => DataManager.Instance.Get<CoreGameplayDataContainer>();

    /// <summary>The turrets of a base are restored at every visit.</summary>
    public void LoadKilled()
    {
        if (GameModeController.isInBaseMode) return;

        if (PlayerPrefsHelper.TryMigratePrefsBoolOut(TurretKey, out var wasKilled))
            SaveData.SetTurretState(TurretKey, wasKilled);
        isKilled = SaveData.GetTurretState(TurretKey);
    }

    public void SetActiveOnStart()
    {
        if (Get<Health>() is not { } health) return;

        if (isKilled) Object.SetActive(false);
        else health.ResetHealth(turretSettings.healthAmount);
    }

    public void OnBecomeRaged() => rageState = RageState.Raged;

    public void OnStopRaged() => rageState = RageState.Normal;

    public void OnKill()
    {
        if (isKilled) return;

        isKilled = true;
        OnStopRaged();
        SaveData.SetTurretState(TurretKey, isKilled: true);
        PlayerController.instance.detectRadar.Remove(colliderTransform.Object.FindAbove<EnemyHitable>()!);
        PlayerFeverController.instance.OnEnemieKilled();
        PlayDeathEffect();
        DropLoot();
        ShowWreck();
    }

    protected override void OnEnabled() => turretCollider?.SetActive(!isKilled);

    protected override void OnStarted()
    {
        LoadKilled();
        SetActiveOnStart();
        if (isKilled) onFoundKilled.Invoke();
    }

    private void PlayDeathEffect()
    {
        var effect = turretDeathParticle ?? EnemiesDeathParticles.instance.GetParticle(turretDeathParticleType);
        effect?.Transform.Position = Transform.Position;
        effect?.Play();
    }

    private void DropLoot()
    {
        Drop(turretSettings.dropLootDatas, modifier: 1);
        if (BaseAttackController.IsInvasionState)
            Drop(LootDropController.instance.BaseInvasionLoots, BaseMultiplierUtil.GetLevelLootDropModifier());

        void Drop(DropLootData[] table, float modifier) => GeneralLootDropController.instance.DropLoot(
            table, new AnalyticsPlacement(Placement.enemy_drop), hasTimer: true, userBonuses: true, useWorldMul: false,
            bisSize: false, lootDropTransform.Position, modifier);
    }

    private void ShowWreck()
    {
        turretCollider?.SetActive(false);
        if (turretDeathObj is null || turretHealthyObj is null)
        {
            Object.SetActive(false);
            return;
        }

        turretDeathObj.SetActive(true);
        turretHealthyObj.SetActive(false);
    }
}
