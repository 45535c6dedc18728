/*
 * Reads and writes the limited lives configuration directly. Setters hold the input to a lower
 * bound only: 1 for the cap and the recovery time, 0 for the others. Chances and the restore ratio
 * are stored as fractions, so 25 typed is kept as 0.25 and shown as 25 again.
 */
namespace Grimhold.Debug;

// These change the loaded settings, and so last until the next start. Shares are given in per cent.
public sealed partial class SROptions
{
    private const string LivesCategory = "Limited Lives";

    [Option(LivesCategory, 120)]
    public int LifeCap { get => Lives.LifeCountCap; set => Lives.LifeCountCap = Math.Max(value, 1); }

    [Option(LivesCategory, 100)]
    public int LifeRecoveryDuration
    {
        get => Lives.LifeRecoverDurationInSeconds;
        set => Lives.LifeRecoverDurationInSeconds = Math.Max(value, 1);
    }

    [Option(LivesCategory, 100)]
    public float HealthDropChance
    {
        get => Lives.HealthDropChance * 100;
        set => Lives.HealthDropChance = MathF.Max(value, 0) / 100;
    }

    [Option(LivesCategory, 100)]
    public float HealthDropChanceWhenFullHp
    {
        get => Lives.HealthDropChanceWhenFullHp * 100;
        set => Lives.HealthDropChanceWhenFullHp = MathF.Max(value, 0) / 100;
    }

    [Option(LivesCategory, 100)]
    public float HealthRestoreRatio
    {
        get => Lives.HealthRestoreRatio * 100;
        set => Lives.HealthRestoreRatio = MathF.Max(value, 0) / 100;
    }

    [Option(LivesCategory, 100)]
    public float HealthDropLifeTimeSeconds
    {
        get => Lives.HealthDropLifeTimeSeconds;
        set => Lives.HealthDropLifeTimeSeconds = MathF.Max(value, 0);
    }

    [Option(LivesCategory, 100)]
    public int RewardedOptionCooldown
    {
        get => Lives.RvOptionCooldownInSeconds;
        set => Lives.RvOptionCooldownInSeconds = Math.Max(value, 0);
    }

    /// <summary>
    /// Until the configuration is ready, each access gets a fresh object. Getters then show its
    /// defaults, and a value that is set goes away with it. For that reason the result must not be
    /// kept across the load.
    /// </summary>
    private static LimitedLivesSystemConfiguration Lives =>
        Service<ConfigManager>() is { InitFinished: true } ? LimitedLivesSystemController.Config : new();
}
