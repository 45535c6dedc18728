namespace Grimhold.Gameplay;

/// <summary>A turret that fights on the hero's side. <see cref="PlayerTurretShooting"/> aims and fires it.</summary>
public sealed class PlayerTurret : SceneComponent
{
    [Authored] public PlayerTurretSettings playerTurretSettings = new();

    /// <summary>Its damage grows with the health of the enemies.</summary>
    [Authored] public bool useEnemiesWorldMuls;

    /// <summary>Keeps its own kind of bullet when it is given new settings.</summary>
    [Authored] public bool dontOverrideBulletType;

    public int Damage => useEnemiesWorldMuls
        ? (int)(playerTurretSettings.damage * (WorldsController.instance.targetWorldComplexitySettings.mobHPMul
            + PrestigeController.instance.currPrestiegeData.mobHPMulAdd))
        : playerTurretSettings.damage;

    public void SetSettings(PlayerTurretSettings settings) => playerTurretSettings =
        settings with { bulletType = (dontOverrideBulletType ? playerTurretSettings : settings).bulletType };

    public sealed record PlayerTurretSettings
    {
        public BulletType bulletType = BulletType.Turret_Staff_Bullet_1;
        public int damage;

        /// <summary>The minimum seconds between two shots.</summary>
        public float shoptReloadDelay;

        /// <summary>Seconds from the decision to fire to the bullet.</summary>
        public float shotDelay;
    }
}
