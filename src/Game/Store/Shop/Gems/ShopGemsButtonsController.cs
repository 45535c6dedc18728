namespace Grimhold.Store;

/// <summary>Celebrates gems that were bought or claimed: they fly to the shop's counter, or to the game's.</summary>
public sealed class ShopGemsButtonsController : SceneService<ShopGemsButtonsController>
{
    /// <summary>The shop's gem counter, once the shop is built.</summary>
    [Authored] public Attractor? gemsParticleAttractor;

    public void CollectEffect(int particlesCount) => Run(Burst(particlesCount));

    private IEnumerator<Wait> Burst(int count)
    {
        // No frame passes while the window has no focus, so the burst also waits for the player to return.
        yield return Wait.NextFrame();

        var counter = gemsParticleAttractor is { IsActiveAndEnabled: true } ? gemsParticleAttractor : null;
        Haptics.Success();
        Sound.Play(SoundKeys.Reward);
        UILootDropController.instance.DropLoot(
            LootType.Gem_1, count, onComplete: null, counter, hasDropCountLimit: counter is null);
    }
}
