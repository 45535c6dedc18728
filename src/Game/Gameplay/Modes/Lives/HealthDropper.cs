/*
 * Rolls once per enemy life for a heart at the place of death, and hands the copy its healing
 * share and lifetime from the configuration.
 */
namespace Grimhold.Gameplay;

/// <summary>Where lives count, lets a dying enemy sometimes leave a heart behind.</summary>
public sealed class HealthDropper : SceneComponent
{
    private const float LeastChance = 0.000001f;

    private bool _hasTargetDied;

    public void OnTargetHealthDepleted()
    {
        var config = LimitedLivesSystemController.Config;
        if (_hasTargetDied || !HeroStats.CountsLives || config.HealthDropChance < LeastChance) return;

        // Set before the roll, so a failed roll also uses up the only chance until the component
        // is enabled again.
        _hasTargetDied = true;
        // Without a hero this is false, and the chance for a hurt hero applies.
        var isWhole = PlayerHealth.instance is { isFullHP: true };
        if (Rng.Shared.Float() >= (isWhole ? config.HealthDropChanceWhenFullHp : config.HealthDropChance)) return;

        Assets.Get<HealthDrop>().Copy(Transform.Position, Quaternion.Identity)
            .Initialize(config.HealthRestoreRatio, config.HealthDropLifeTimeSeconds);
    }

    protected override void OnEnabled() => _hasTargetDied = false;
}
