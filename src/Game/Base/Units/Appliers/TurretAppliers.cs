namespace Grimhold.Base;

/// <summary>Sets the health of a turret or a creature. A value of 0 leaves its current health unchanged.</summary>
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

/// <summary>Sets a turret's fire rate, clip size and reload time, and reloads it.</summary>
public sealed class TurretClipApplier : SceneComponent
{
    /// <param name="rpm">Shots per minute. With 0, the turret keeps the rate of its template.</param>
    public void ApplyClip(int rpm, int clipSize, float reloadTime)
    {
        var settings = Require<TurretSettings>();
        (settings.clipSize, settings.reloadTime) = (clipSize, reloadTime);
        if (rpm > 0) settings.attackSpeed = 60f / rpm;
        Require<TurretShooter>().SetFirstTime();
    }
}
