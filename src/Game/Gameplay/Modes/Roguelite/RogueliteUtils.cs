namespace Grimhold.Gameplay;

/// <summary>Which perks a level-up offers, and which a death takes.</summary>
public static class RogueliteUtils
{
    public const int BuffShowCount = 3;

    public static RogueliteConfig Config => ConfigManager.Instance.Get<RogueliteConfig>();

    public static RogueliteData Data => DataManager.Instance.Get<RogueliteData>();

    /// <summary>Ends when the run may open a screen: the offers of the start are done, and nothing is open.</summary>
    public static async Task WaitForTurn(CancellationToken token)
    {
        await Wait.While(static () => GameController.isOnLoading, token);
        await SpecialOfferController.WaitForStartOffers();
        await ScreenOwner.Turn(token);
    }

    public static List<RogueliteBuffType> GetRandomizedBuffTypes() =>
    [
        .. Enum.GetValues<RogueliteBuffType>()
            .Where(perk => !IsItMaxLevel(perk) && IsStartLevelActive(perk))
            .OrderBy(_ => Rng.Shared.Float())
            .Take(BuffShowCount),
    ];

    public static bool IsItMaxLevel(RogueliteBuffType perk) => Data.IsBuffMaxLevel(perk);

    public static bool IsStartLevelActive(RogueliteBuffType perk) =>
        LevelController.instance.totalLvl >= Config.GetBuffStartLevel(perk);

    public static List<RogueliteBuffReward> GetBuffsAsRewardsOnDeath() =>
    [
        .. Enum.GetValues<RogueliteBuffType>()
            .Select(perk => new RogueliteBuffReward(perk, Data.GetBuffLevel(perk)))
            .Where(reward => reward.Amount != 0),
    ];

    /// <summary>Names a list of perks for the analytics: "Damage:2,Speed:1".</summary>
    internal static AnalyticsPlacement Describe(Placement placement, IEnumerable<RogueliteBuffReward> rewards) =>
        new(placement, string.Join(',', rewards.Select(reward => $"{reward.RogueliteBuffType}:{reward.Amount}")));
}
