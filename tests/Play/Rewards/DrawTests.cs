/*
 * Checks how rewards that are settled late turn into concrete ones: dynamic packs sized by the
 * world's shop table, and random draws from a weighted package. OfferPacks or OfferDraws sets up
 * the tables first; the rewards then go through Rewards or RandomRewardHandler, and the results
 * are compared by their text, such as "Loot-Gem_1 x8". Draw repeats the draw from the test
 * package.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Tests;

public sealed class DrawTests : RewardTest
{
    /// <summary>
    /// Tube_1 has no third amount, so Big uses its last: 25 * 1.5 = 37.5, cut to 37. A multiplier
    /// of 0 counts as 1, which leaves the 100 coins whole. Resource3 has no entry of its own and
    /// falls back to Brick_1, while Izo_1 is not on offer and yields nothing.
    /// </summary>
    [Theory]
    [InlineData("Resource2-Big", 1.5, "Loot-Tube_1 x37")]
    [InlineData("Resource3-Small", 1, "Loot-Brick_1 x4")]
    [InlineData("Coin_1-Medium", 0, "Loot-Coin_1 x100")]
    [InlineData("Izo_1-Small", 1, null)]
    public void A_dynamic_pack_is_sized_by_the_world(string pack, double multiplier, string? loot)
    {
        OfferPacks();

        var reward = (DynamicLootReward)Reward($"DynamicLoot-{pack}", multiplier);
        var rewards = Rewards.GetFinalRewards([reward]);

        Assert.Equal(loot, rewards.SingleOrDefault()?.Resolved()?.ToString());
        Assert.Equal(loot?.Split(' ')[0], reward.TryGetLootType(out var type) ? $"Loot-{type}" : null);
    }

    [Fact]
    public void A_pack_that_falls_back_avoids_the_others_of_its_bundle_and_is_shown_as_its_loot()
    {
        OfferPacks();
        // Alone, Resource3 falls back to Brick_1, as in the test above. Here Resource1 already
        // stands for Brick_1, so it has to take Tube_1.
        RewardData[] bundle = [Reward("DynamicLoot-Resource3-Small"), Reward("DynamicLoot-Resource1-Small")];

        // Not awaited, so the loot must be owned and the cards set up before the call first
        // yields.
        Rewards.SaveRewardsWithCardView(bundle.AggregateRewards(), Gift).Forget();

        Assert.Equal((3, 4), (Owned(LootType.Tube_1), Owned(LootType.Brick_1)));
        Assert.Equal([LootType.Tube_1.Icon(), LootType.Brick_1.Icon()], Cards.Cards.Select(c => c._rewardImage.Sprite));
    }

    [Fact]
    public void Draws_follow_the_weights_and_an_empty_package_gives_a_key()
    {
        OfferDraws(("Loot-Coin_1", 1, 0), ("Loot-Gem_1", 1, 3), ("Loot-Brick_1", 1, 1));
        var counts = Draw(1000).CountBy(reward => reward.GetCombinedId()).ToDictionary();
        Assert.Equal(2, counts.Count);
        // Weight 3 of 4 makes 750 expected in 1000 draws, and 50 either way leaves room for
        // chance. The weight of 0 keeps coins out, hence two kinds.
        Assert.InRange(counts["Loot-Gem_1"], 700, 800);

        OfferDraws(("Loot-Coin_1", 1, 0));
        Assert.Equal("Currency-KeyBasic x1", Draw(1).Single().ToString());
    }

    [Fact]
    public void A_list_is_merged_only_if_it_holds_a_draw_and_the_draws_come_last()
    {
        OfferDraws(("Loot-Gem_1", 50, 1));
        var (draw, key) = (Reward("Random-test"), Reward("Currency-KeyBasic"));
        var draws = TestGame.Service<RandomRewardHandler>();

        // Without a draw the two keys stay separate entries; with one, equal rewards are summed, 2
        // * 50 gems here, and move behind the fixed ones.
        Assert.Equal([key, key], draws.GetConcreteRewards([key, key]));
        Assert.Equal(
            ["Currency-KeyBasic x2", "Loot-Gem_1 x100"],
            draws.GetConcreteRewards([draw, key, draw, key]).Select(reward => reward.ToString()));
    }

    /// <summary>
    /// Uncommon has no compensation of its own, so its shards drop out while a key can be drawn.
    /// With nothing else left they are paid at the Common rate, 4 * 2 = 8. Rare has its own rate, 4
    /// * 7 = 28, and stays in the draw beside the key.
    /// </summary>
    [Theory]
    [InlineData(ShardRarity.Uncommon, 1, "Currency-KeyRare x1")]
    [InlineData(ShardRarity.Uncommon, 0, "Loot-Gem_1 x8")]
    [InlineData(ShardRarity.Rare, 1, "Currency-KeyRare x1, Loot-Gem_1 x28")]
    public void Shards_of_a_finished_unit_are_left_out_or_paid_for(ShardRarity rarity, float keyWeight, string drawn)
    {
        var unit = ConfigManager.Instance.Get<BaseDefenceConfig>().GetDeserialized().BaseUnits
            .First(each => each.UnitRarity == rarity).UnitType;
        DataManager.Instance.Get<PlayerBaseDataContainer>().SetUpgradeLevel(unit, 1000);
        ConfigManager.Instance.Get<ShardCompensationConfiguration>().GetDeserialized().BaseUnitsCompensationData =
        [
            new() { Rarity = ShardRarity.Common, LootType = LootType.Gem_1, Amount = 2 },
            new() { Rarity = ShardRarity.Rare, LootType = LootType.Gem_1, Amount = 7 },
        ];
        OfferDraws(($"Shard-{unit}", 4, 1), ("Currency-KeyRare", 1, keyWeight));

        // Forty draws at even weights make it all but certain that both results turn up; sorting
        // makes their order fixed.
        Assert.Equal(drawn, string.Join(", ", Draw(40).Select(reward => reward.ToString()).Distinct().Order()));
    }

    private static List<RewardData> Draw(int times) =>
        Rewards.GetFinalRewards(Enumerable.Repeat(Reward("Random-test"), times));

    /// <summary>
    /// Amounts run from Small upwards. Besides coins there are two resources, so Resource1 is
    /// Brick_1, Resource2 is Tube_1 and Resource3 has to fall back.
    /// </summary>
    private static void OfferPacks() =>
        WorldsController.instance.GetWorld(0)!.Require<ShopResourcesWorldData>().shopResourcesDatas =
        [
            new() { lootType = LootType.Coin_1, amounts = [new(10), new(100)] },
            new() { lootType = LootType.Brick_1, amounts = [new(4), new(10)] },
            new() { lootType = LootType.Tube_1, amounts = [new(3), new(25)] },
        ];
}
