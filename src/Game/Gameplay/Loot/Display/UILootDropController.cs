namespace Grimhold.Gameplay;

/// <summary>Shows a grant of loot as icons that fly into its bar. It grants nothing itself.</summary>
public sealed class UILootDropController : SceneService<UILootDropController>
{
    private const float ShortestBurst = 0.5f;

    /// <summary>Where the icons of bursts without a kind of loot go.</summary>
    [Authored] public Attractor defaultAttractor = null!;

    /// <summary>The effect that is copied for each icon.</summary>
    [Authored] public Effect particleObj = null!;

    /// <summary>The most icons in a limited burst.</summary>
    [Authored] public int maxAmount;

    private readonly Dictionary<Sprite, Effect> _spriteToParticle = [];

    /// <param name="onComplete">Called when the icons have arrived, or at once if the kind has no bar.</param>
    public void DropLoot(LootType lootType, int amount, Action? onComplete = null, bool hasDropCountLimit = true) =>
        DropLoot(lootType, amount, onComplete, uIParticleAttractor: null, hasDropCountLimit);

    public void DropLoot(
        LootType lootType, int amount, Action? onComplete, Attractor? uIParticleAttractor, bool hasDropCountLimit)
    {
        if (LootBarsController.instance?.GetLootBarByLootType(lootType) is not { } bar)
        {
            onComplete?.Invoke();
            return;
        }

        var icons = GetOrCreateParticle(LootController.instance.GetLootDataByType(lootType).LootDooberSprite);
        DropLoot(icons, amount, onComplete, uIParticleAttractor ?? bar.lootAttractor, hasDropCountLimit);
    }

    public void DropLoot(Sprite sprite, int amount) =>
        DropLoot(GetOrCreateParticle(sprite), amount, onComplete: null, defaultAttractor, hasDropCountLimit: true);

    public void DropLoot(
        Effect particleSystem, int amount, Action? onComplete, Attractor uIParticleAttractor, bool hasDropCountLimit)
    {
        uIParticleAttractor.Fly(particleSystem, hasDropCountLimit ? Math.Min(amount, maxAmount) : amount);
        if (onComplete is not null) CallWhenArrived(particleSystem, onComplete).Forget();
    }

    /// <param name="delay">In seconds of real time.</param>
    public async Task DropLootAfterDelay(
        LootType lootType, int amount, Action? onComplete, bool hasDropCountLimit, float delay)
    {
        await Wait.RealSeconds(delay);
        if (!IsGone) DropLoot(lootType, amount, onComplete, hasDropCountLimit);
    }

    private Effect GetOrCreateParticle(Sprite sprite)
    {
        if (_spriteToParticle.GetValueOrDefault(sprite).IfAlive() is { } known) return known;

        var icons = particleObj.Copy(Object);
        icons.Emission = icons.Emission with { Sprite = sprite };
        return _spriteToParticle[sprite] = icons;
    }

    private async Task CallWhenArrived(Effect icons, Action onComplete)
    {
        await Wait.RealSeconds(ShortestBurst, LifeToken);
        await Wait.Until(() => icons.Count == 0, LifeToken);
        onComplete();
    }
}
