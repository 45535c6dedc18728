namespace Grimhold.Content;

/// <summary>What one area of the game adds to the whole.</summary>
public interface IFeatureContent
{
    /// <summary>
    /// Registers templates and data with <see cref="Assets"/>, which builds each when it is first needed.
    /// </summary>
    void RegisterAssets() { }

    /// <summary>Adds its controllers, at the start and at every restart of play. No hook runs until all have.</summary>
    void AddToCoreScene(Scene scene) { }
}

/// <summary>Every area of the game, in the order in which their objects stand in the core scene.</summary>
public static class Features
{
    public static readonly IFeatureContent[] All =
    [
        new UiContent(),
        new AppContent(),
        new FlowContent(),
        new HeroContent(),
        new UpgradesContent(),
        new WeaponsContent(),
        new WorldsContent(),
        new EnemiesContent(),
        new HudContent(),
        new LootContent(),
    ];
}
