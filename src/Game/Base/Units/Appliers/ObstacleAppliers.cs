namespace Grimhold.Base;

/// <summary>Sets the health of a barricade.</summary>
public sealed class DestructiblePropHealthApplier : SceneComponent
{
    public void SetHealth(float health) => Require<DestructibleProp>().SetTotalHp((int)health);
}

/// <summary>Sets the damage of a trap.</summary>
public sealed class DamageDealOnContactApplier : SceneComponent
{
    public void ApplyDamage(float damage) => Require<DamageDealOnContact>().SetDamageData((int)MathF.Floor(damage));
}

/// <summary>Sets the seconds that a trap rests between two attacks.</summary>
public sealed class CooldownApplier : SceneComponent
{
    public void ApplyCooldown(float cooldown) => Require<DamageDealOnContact>().SetCooldown(cooldown);
}

/// <summary>Sets the share of his speed that a trap takes from the hero.</summary>
public sealed class SlowEffectApplier : SceneComponent
{
    public void ApplySlow(float slowFactor) => Require<DamageDealOnContact>().ApplySlowFactor(slowFactor);
}
