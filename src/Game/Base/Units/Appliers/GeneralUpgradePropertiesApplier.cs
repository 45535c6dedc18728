namespace Grimhold.Base;

/// <summary>
/// Gives a unit of an invaded base, or one of its creatures, the stats of the defender's level. It starts late, when
/// the unit has taken the values of its template.
/// </summary>
[HookOrder(100)]
public sealed class GeneralUpgradePropertiesApplier : SceneComponent
{
    public const string UnitHealth = nameof(UnitHealth);
    public const string UnitDamage = nameof(UnitDamage);
    public const string UnitReloadTimeSec = nameof(UnitReloadTimeSec);
    public const string UnitSlowDownEffect = nameof(UnitSlowDownEffect);
    public const string UnitFirerateRPM = nameof(UnitFirerateRPM);
    public const string UnitClipSize = nameof(UnitClipSize);

    /// <summary>The unit's type.</summary>
    [Authored] internal string _targetId = "";

    /// <summary>A unit that the defender's data does not list keeps the values of its template.</summary>
    public void SetUpgrades()
    {
        if (!GameModeController.isInBaseMode || !BaseAttackController.IsInvasionState) return;

        if (BaseTutorialSave.IsInGameTutorial()) SetLevel(1);
        else if (BaseUnitUtility.GetDefenderLevel(_targetId) is { } level) SetLevel(level);
    }

    public void SetLevel(int level)
    {
        Get<DestructiblePropHealthApplier>()?.SetHealth(Stat(UnitHealth));
        Get<DamageDealOnContactApplier>()?.ApplyDamage(Stat(UnitDamage));
        Get<CooldownApplier>()?.ApplyCooldown(Stat(UnitReloadTimeSec));
        Get<SlowEffectApplier>()?.ApplySlow(Stat(UnitSlowDownEffect));
        Get<UnitHealthApplier>()?.ApplyHealth(Whole(UnitHealth));
        Get<TurretDamageApplier>()?.ApplyDamage(Whole(UnitDamage));
        Get<EnemieDamageApplier>()?.ApplyDamage(Whole(UnitDamage));
        Get<AreaOfEffectDamageApplier>()?.ApplyDamage(Whole(UnitDamage));
        Get<EnemieBulletDamageApplier>()?.ApplyDamage(Whole(UnitDamage));
        Get<WhirlwindDamageApplier>()?.ApplyDamage(Whole(UnitDamage));
        Get<TurretClipApplier>()?.ApplyClip(Whole(UnitFirerateRPM), Whole(UnitClipSize), Whole(UnitReloadTimeSec));

        float Stat(string name) => BaseDefence.Tables.GetUpgradeValue(_targetId, name, level, 0);

        int Whole(string name) => (int)MathF.Floor(Stat(name));
    }

    protected override void OnStarted() => SetUpgrades();
}
