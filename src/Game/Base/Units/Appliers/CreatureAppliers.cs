namespace Grimhold.Base;

// Every creature has a record of its own, so none of these reaches the template or the story's enemies.

/// <summary>Sets the damage of a creature's blow.</summary>
public sealed class EnemieDamageApplier : SceneComponent
{
    public void ApplyDamage(int damage) => Require<Enemie>().enemieData.damage.Value = damage;
}

/// <summary>Moves a creature's damage from its blow into the blast around it.</summary>
public sealed class AreaOfEffectDamageApplier : SceneComponent
{
    public void ApplyDamage(int damage)
    {
        Require<Enemie>().enemieData.damage.Value = 0;
        Require<AreaOfEffectDamage>().damage.Value = damage;
    }
}

/// <summary>Moves a creature's damage from its blow into its bullets.</summary>
public sealed class EnemieBulletDamageApplier : SceneComponent
{
    public void ApplyDamage(int damage)
    {
        var data = Require<Enemie>().enemieData;
        (data.damage.Value, data.bulletDamage.Value) = (0, damage);
    }
}

/// <summary>Sets the damage of a creature's whirlwind and of its blow.</summary>
public sealed class WhirlwindDamageApplier : SceneComponent
{
    public void ApplyDamage(int damage)
    {
        Require<WhirlwindDamage>().ApplyDamage(damage);
        Require<Enemie>().enemieData.damage.Value = damage;
    }
}
