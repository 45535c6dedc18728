namespace Grimhold.Gameplay;

/// <summary>A barrage of strikes around the target.</summary>
public sealed class BossAttackBehaviour_CannonsAttack : BossAttackBehaviour
{
    /// <summary>Metres around the target within which a strike falls.</summary>
    [Authored] public MinMaxSlider cannonsDropRadiusRange = new();

    /// <summary>Seconds between two strikes.</summary>
    [Authored] public float canonsSpawnDelay;

    [Authored] public Effect? explosionParticleSystem;

    /// <summary>The first strike is still to come.</summary>
    public bool isOnSpawn { get; private set; }

    protected override bool IsBusy => isOnSpawn;

    public void SpawnIndicators() => Run(Barrage());

    private IEnumerator<Wait> Barrage()
    {
        isOnSpawn = isOnAttack;
        while (isOnAttack)
        {
            yield return Lasting(canonsSpawnDelay);
            isOnSpawn = false;
            if (!HasLivingTarget) yield break;

            var stray = Rng.Shared.InCircle() * cannonsDropRadiusRange.getRandomValue();
            Mark(TargetPosition + new Vector3(stray.X, 0, stray.Y), Quaternion.Identity, explosionParticleSystem);
        }
    }
}
