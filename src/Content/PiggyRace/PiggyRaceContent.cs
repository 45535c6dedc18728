namespace Grimhold.Content;

/// <summary>The piggy race.</summary>
public sealed class PiggyRaceContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(PiggyRaceBotsDynamic.AssetName, BuildBotsDynamic);
        ScreenCatalog.AddToWorld<PiggyRaceIntroScreen>(RacePopups.BuildIntro, pauses: true);
        ScreenCatalog.AddToWorld<PiggyRaceQueueScreen>(RacePopups.BuildQueue, pauses: true);
        ScreenCatalog.AddToWorld<PiggyRaceRaceScreen>(RaceScreen.Build, pauses: true);
    }

    public void Connect(Scene scene) => RaceWidget.AddTo(scene);

    /// <summary>Lets a story world score: its quests, its deposit zones that open no room, and its exit.</summary>
    internal static void AddScoring(SceneObject world, IReadOnlyCollection<ObjectSite> sites)
    {
        world.Add(new PiggyRaceLevelScoreController
        {
            _questScore = PartsOf<LootDropArea>(site => site.Description is ZoneDescription),
            _quests = PartsOf<Quest>(site => site.Description is QuestDescription { Unsaved: false }),
            _finishes = [.. world.FindAllBelow<ExitPad>(includeInactive: true).Select(exit => exit.Require<Quest>())],
        });

        T[] PartsOf<T>(Func<ObjectSite, bool> isScored) where T : class =>
            [.. sites.Where(isScored).Select(site => site.Root.FindBelow<T>(includeInactive: true)!)];
    }

    // Seven habits of play, from the early bird to the one who leaves it all to the last evening.
    private static PiggyRaceBotsDynamic BuildBotsDynamic() => new()
    {
        curves =
        [
            Curve.Linear(),
            Curve.Lines((0, 0), (0.1f, 0.4f), (0.5f, 0.75f), (1, 1)),
            Curve.Lines((0, 0), (0.05f, 0.3f), (0.42f, 0.32f), (0.5f, 0.68f), (0.9f, 0.7f), (1, 1)),
            Curve.Lines((0, 0), (0.6f, 0.3f), (1, 1)),
            Curve.Lines((0, 0), (0.2f, 0.1f), (0.3f, 0.5f), (0.7f, 0.55f), (0.8f, 0.95f), (1, 1)),
            Curve.EaseInOut(),
            Curve.Lines((0, 0), (0.3f, 0.7f), (0.6f, 0.95f), (1, 1)),
        ],

        // Quicker at first, so that the field already moves during the player's first sitting.
        progressInterpolation = Curve.Lines((0, 0), (0.02f, 0.12f), (1, 1)),
    };
}
