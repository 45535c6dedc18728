namespace Grimhold.Content;

/// <summary>What one area of the game adds to the whole.</summary>
public interface IFeatureContent
{
    /// <summary>What it lets the files of <c>data/worlds</c> place.</summary>
    ObjectKind[] ObjectKinds => [];

    /// <summary>
    /// Registers templates and data with <see cref="Assets"/>, which builds each when it is first needed.
    /// </summary>
    void RegisterAssets() { }

    /// <summary>
    /// Adds its controllers, at the start and at every restart of play. No hook runs until all features have done so.
    /// </summary>
    void AddToCoreScene(Scene scene) { }

    /// <summary>
    /// Joins what other features have added: the place for <c>scene.Find</c>. It runs after every feature's
    /// <see cref="AddToCoreScene"/> and before any hook, so the order of the features does not matter.
    /// </summary>
    void Connect(Scene scene) { }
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
        new RewardsContent(),
        new PayingContent(),
        new PublisherContent(),
        new AccountsContent(),
        new ObjectsContent(),
        new HazardsContent(),
        new HelpersContent(),
        new PerksContent(),
        new GraveContent(),
        new DrinksContent(),
        new LivesContent(),
        new MissionsContent(),
        new GearContent(),
        new PlayerLevelContent(),
        new HatsContent(),
        new SkinsContent(),
        new ShopContent(),
        new WebShopContent(),
        new OffersContent(),
        new GridContent(),
        new HubContent(),
        new RaidsContent(),
        new BaseTutorialContent(),
        new LayoutEditorContent(),
        new LootBoxesContent(),
        new TasksContent(),
        new BattlePassContent(),
        new EventsContent(),
        new LuckyWheelContent(),
        new PiggyRaceContent(),
        new LeaguesContent(),
        new DebugContent(),
    ];
}
