namespace Grimhold;

/// <summary>The keys of the predefined effects. Each is the template of an <see cref="Effect"/>.</summary>
public static class EffectKeys
{
    // One-shot effects: pass them to SharedEffects.Play.
    public const string MuzzleFlash = nameof(MuzzleFlash);
    public const string BulletHit = nameof(BulletHit);
    public const string KillPop = nameof(KillPop);
    public const string SpawnDust = nameof(SpawnDust);
    public const string PickupSparkle = nameof(PickupSparkle);
    public const string DepositPuff = nameof(DepositPuff);
    public const string BuildUpDust = nameof(BuildUpDust);
    public const string RoomConfetti = nameof(RoomConfetti);
    public const string Explosion = nameof(Explosion);
    public const string Heal = nameof(Heal);
    public const string UpgradeBurst = nameof(UpgradeBurst);
    public const string BossSlam = nameof(BossSlam);

    // Looping effects, which run until they are stopped: copy them as children of their owner.
    public const string Fire = nameof(Fire);
    public const string FlameJet = nameof(FlameJet);
    public const string FeverAura = nameof(FeverAura);
    public const string Shield = nameof(Shield);
    public const string PortalSwirl = nameof(PortalSwirl);
    public const string Twinkle = nameof(Twinkle);
}
