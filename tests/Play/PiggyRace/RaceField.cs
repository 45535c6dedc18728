/*
 * Sets up the race that the tests run in and offers short ways to reach its screens, player and
 * standings. EnterRace writes the race settings first, then lets change adjust them and arrange
 * prepare the stage, so a test can override what it needs. Standings builds a ranking by hand:
 * scores of 5 and 9 with playerIndex 1 give 5 to a bot and 9 to the player.
 */
using static Grimhold.Tests.CasualPlay;

namespace Grimhold.Tests;

/// <summary>A small race with numbers of its own: 12 runners, 10 hours, tiers of 10, 20 and 30 points.</summary>
internal static class RaceField
{
    public static UIManager Screens => Service<UIManager>();

    public static UserProfileData Player => Service<IPiggyRaceProfiles>().GetPlayerProfile();

    public static Stage EnterRace(
        Action<PiggyRaceConfig>? change = null, Action<Stage>? arrange = null, int? level = null,
        Action<DataManager>? save = null, string? folder = null) => WorldPlay.Enter(stage =>
    {
        var config = Setting<PiggyRaceConfig>();
        (config.IsEnabled, config.LevelRequired, config.ParticipantsAmount) = (true, 1, 12);
        (config.DurationHours, config.AnticipationHours, config.AnticipationHoursRandom) = (10, 20, 0);
        (config.QueueAmount, config.QueueAmountRandom, config.FullPriceSkipQueue) = (3000, 0, 1000);

        var tables = config.GetDeserialized();
        // The range 1 to 3 gives promotion values of 10, 20 and 30 with rewards of 100, 200 and
        // 300.
        tables.Tiers =
        [
            .. from n in Enumerable.Range(1, 3)
            select new PiggyRaceTierConfig { PromotionValue = 10 * n, RewardPerTierFinish = 100 * n },
        ];
        tables.BotBehaviours = [new() { ExpectedBotsAtFinish = 3 }, new() { ExpectedBotsAtFinish = 3 }];
        tables.LevelScore = [new() { Level = 3, ScoreRegular = 2, ScoreQuest = 30, ScoreFinish = 400 }];
        // The positions are listed as 10, 1, 3, so code that reads this table cannot rely on its
        // order.
        tables.Rewards =
        [
            new() { Position = 10, RewardPercentage = 1 },
            new() { Position = 1, RewardPercentage = 12.5f, IsContainMainPrize = true },
            new() { Position = 3, RewardPercentage = 6.25f },
        ];
        change?.Invoke(config);
        arrange?.Invoke(stage);
    }, folder, level: level, save: save);

    /// <summary>Standings in which the player has one of the scores, and bots have the others.</summary>
    public static PiggyRaceFetchedData Standings(int[] scores, int playerIndex = 0, int bank = 0) => new(
        [
            .. scores.Select((score, index) => new PiggyRacePlayer(
                index == playerIndex ? Player : Service<IPiggyRaceProfiles>().GetProfile(index), score)),
        ],
        bank);

    public static PiggyRaceFetchedData Fetch()
    {
        // Fetches before reading, so the result is not a leftover of an earlier fetch.
        Race.FetchNowData(null);
        return Race.GetLatestData()!;
    }

    public static T RunUntilOpen<T>(this Stage stage) where T : UIScreenBase
    {
        // Waits for the opened state and not just for the screen to exist. While there is no
        // screen yet, the comparison with null is false and the stage keeps running.
        stage.RunUntil(() => Scenes.Find<T>()?.GetState() == ScreenState.Opened);
        return Scenes.Find<T>()!;
    }
}
