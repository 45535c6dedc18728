/*
 * Looks up what a won world pays and adds it to the wallets. Creating the record pays nothing;
 * each call of Pay adds the full amounts again.
 */
using System.Globalization;

namespace Grimhold.Gameplay;

/// <summary>A won world: how the run through it went, and what it pays.</summary>
public sealed record RogueliteWin(RogueliteRunStats RunStats, BigInteger Coins, int Gems)
{
    private static readonly AnalyticsPlacement Source = new(Placement.roguelite_stage_complete);

    public static RogueliteWin Of(RogueliteRunStats run)
    {
        var rewards = RogueliteUtils.Config.GetDeserialized().RogueliteWorldRewards;
        // Of two rows for one world the first counts; without a row the win pays 0 coins and 0
        // gems.
        var reward = rewards.Find(row => row.WorldNum == run.WorldNum);
        return reward is null ? new(run, 0, 0) : new(run, CoinsOf(reward), reward.RewardGems);
    }

    public void Pay()
    {
        var wallets = DataManager.Instance.Get<LootDataContainer>();
        wallets.AddLoot(LootType.Coin_1, Coins, Source);
        wallets.AddLoot(LootType.Gem_1, Gems, Source);
    }

    private static BigInteger CoinsOf(RogueliteWorldReward reward)
    {
        // A missing text also fails to parse: the coins become 0, but the gems are still paid.
        if (BigInteger.TryParse(reward.RewardBigCoins, CultureInfo.InvariantCulture, out var coins)) return coins;

        Log.Error($"The coins for winning world {reward.WorldNum} are no number: \"{reward.RewardBigCoins}\"");
        return 0;
    }
}
