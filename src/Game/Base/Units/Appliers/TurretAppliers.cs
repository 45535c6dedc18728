namespace Grimhold.Base;

/// <summary>Sets the health of a turret or a creature. With 0 the living one keeps what it has.</summary>
public sealed class UnitHealthApplier : SceneComponent
{
    public void ApplyHealth(int health)
    {
        Get<TurretSettings>()?.healthAmount = health;
        if (health == 0) return;

        var life = Require<Health>();
        life.totalHealth.Value = life.currHealth.Value = health;
    }
}

/// <summary>Sets the damage of a turret's shot, or of its lightning.</summary>
public sealed class TurretDamageApplier : SceneComponent
{
    public void ApplyDamage(int damage)
    {
        Require<TurretSettings>().damageValue = damage;
        FindBelow<TurretLightningHandler>()?._damage.Value = damage;
    }
}

/// <summary>Sets the rhythm of a turret's fire, and loads it.</summary>
public sealed class TurretClipApplier : SceneComponent
{
    /// <param name="rpm">Shots a minute. Without any, the turret keeps the rate of its template.</param>
    public void ApplyClip(int rpm, int clipSize, float reloadTime)
    {
        var settings = Require<TurretSettings>();
        (settings.clipSize, settings.reloadTime) = (clipSize, reloadTime);
        if (rpm > 0) settings.attackSpeed = 60f / rpm;
        Require<TurretShooter>().SetFirstTime();
    }
}
