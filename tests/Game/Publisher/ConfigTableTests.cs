/*
 * Checks the lookups that the configuration tables offer to the game: prices, unlocks, weighted
 * draws, fallbacks and ways to pay. Most tests build a small table, from JSON or by hand, and
 * question it directly; those that depend on progress, gems or revives load a saved game on the
 * stage first. The edges matter most here: levels past the end, unknown names, missing rows and
 * zero weights must give a defined answer, in some cases with an error that the test announces
 * beforehand.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;

namespace Grimhold.Tests;

public sealed class ConfigTableTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(0, 100)]
    [InlineData(1, 100)]
    [InlineData(2, 133)]
    [InlineData(3, 167)]
    [InlineData(9, 201)]
    public void A_price_is_blended_between_its_neighbours_and_rounded_down(int level, int price)
    {
        // The rows of "a" lie in two lists and not in order of level. Level 2 is a third of the
        // way from 100 to 201, which is 133.67 and gives 133; levels 0 and 9 take the nearest row.
        var tables = Json.Read<BaseDefenceConfigDeserialized>("""
            { "UpgradePrices": [{ "target_id": "a", "level": 4, "price": 201 }, { "target_id": "b", "level": 3 }],
              "UpgradePricesUnits": [{ "target_id": "a", "level": 1, "price": 100, "shards": 1 }] }
            """);

        Assert.Equal(price, tables.GetUpgradePrice("a", level).Price);
        // The second call must return the same object, so a blended price is built once and kept.
        Assert.Same(tables.GetUpgradePrice("a", level), tables.GetUpgradePrice("a", level));
        Assert.Equal(level >= 4, tables.IsMaxLevel("a", level));
        Assert.Equal("a", tables.GetRandomShardId());
    }

    [Fact]
    public void Unknown_targets_get_neutral_answers_and_high_levels_the_last_value()
    {
        var tables = Json.Read<BaseDefenceConfigDeserialized>(
            """{ "UpgradeValuesConfigs": [{ "target_id": "a", "upgrade_type": "Hp", "values": [1, 2] }] }""");
        _stage.ExpectError("No Upgrade Configs for Unit z");

        Assert.Equal((0, 0), (tables.GetUpgradePrice("z", 3).Price, tables.GetMaxLevel("z")));
        // Level 9 reads the last value, 2. The type is compared with its case, so "hp" finds
        // nothing and returns the fallback of -1.
        Assert.Equal((2, -1), (tables.GetUpgradeValue("a", "Hp", 9, -1), tables.GetUpgradeValue("a", "hp", 0, -1)));
        Assert.False(tables.TryGetRarityForShard("z", out _));
    }

    [Fact]
    public void The_base_unlocks_by_level_or_tutorial_and_shows_its_items_once_introduced()
    {
        var data = _stage.LoadSavedGame();
        var config = new BaseDefenceConfig { IsEnabled = true };
        data.Get<CoreGameplayDataContainer>().CurrentGameMode = GameMode.Story;
        Assert.False(config.IsActive);

        data.Get<ProgressData>().SetLevel(GameMode.Story, 3);
        Assert.Equal((true, false), (config.IsActive, config.ShouldDisplayBaseItems));

        // Level 3 no longer reaches the unlock level, so only the finished tutorial can make this
        // true.
        config.UnlockLevel = 9;
        data.Get<BaseTutorialData>().IsTutorialComplete = true;
        Assert.True(config.ShouldDisplayBaseItems);
    }

    [Fact]
    public void A_revenge_draws_only_powers_that_have_a_weight()
    {
        var band = new RevengeConfig { Weights = [1, 3], Powers = [10, 20, 30] };
        // The third power has no weight and must not come up. Index 1 has three parts in four,
        // about 1500 of 2000 draws, and the range leaves 100 on either side for chance.
        var draws = Enumerable.Range(0, 2000).CountBy(_ => band.GetRandomPowerIndex()).ToDictionary();

        Assert.Equal(2, draws.Count);
        Assert.InRange(draws[1], 1400, 1600);
        Assert.Equal(-1, new RevengeConfig { Weights = [1] }.GetRandomPowerIndex());
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 2)]
    [InlineData(2, 4)]
    [InlineData(9, 4)]
    public void A_perk_reads_its_last_row_and_rounds_halves_to_even(int level, int value)
    {
        var config = new RogueliteConfig();
        // The row is added to the object that GetDeserialized returns, which works because the
        // config goes on using that same object.
        config.GetDeserialized().BuffConfigs.Add(new BuffConfig { BuffValues = [0, 2.5f, 3.5f] });

        // Read as whole numbers, 2.5 becomes 2 and 3.5 becomes 4. Level 9 lies past the end and
        // reads the last value, whose index 2 is the highest level.
        Assert.True(config.TryGetBuffValue(RogueliteBuffType.Damage, level, out int read));
        Assert.Equal(value, read);
        Assert.Equal(2, config.GetBuffMaxLevel(RogueliteBuffType.Damage));
    }

    [Fact]
    public void A_run_without_rows_is_neutral_and_late_revives_cost_the_last_price()
    {
        var run = _stage.LoadSavedGame().Get<RogueliteData>();
        var config = new RogueliteConfig();
        var tables = config.GetDeserialized();
        (tables.BuffConfigs, tables.EnemyRogueliteConfigs, tables.ReviveGemRogueliteConfigs) = ([], [], new());
        _stage.ExpectError("Could not convert type Single for buff type Armor");

        Assert.False(config.TryGetCurrentBuffValue(RogueliteBuffType.Armor, out float _));
        Assert.Equal(1, config.GetEnemyRogueliteData(EnemieType.Enemie_L1_Yellow_Boss).HpMultiplier);
        Assert.Equal(100, config.GetReviveGemValue());
        for (var revive = 0; revive < 7; revive++) run.IncreaseReviveCount();
        Assert.Equal(600, config.GetReviveGemValue());
    }

    [Fact]
    public void Weights_add_up_over_all_packages_of_a_name_while_draws_use_the_first()
    {
        var table = Json.Read<RandomRewardConfigData>("""
            { "reward_ids": ["loot-gem_1", "Shard-base-common", "loot-gem_1"], "multipliers": [5, 6, 7],
              "draw_configs": [{ "random_draw_id": "a", "weights": [1, 0, 2] },
                               { "random_draw_id": "a", "weights": [0, 4] },
                               { "random_draw_id": "b", "weights": [0, 1, 0] }] }
            """);
        _stage.ExpectError("Failed to find draw package z! Returning the default package a.");

        // The first reward occurs twice in package one, 1 + 2 = 3. The shard has its 4 from the
        // second package, which has fewer weights than there are rewards.
        Assert.Equal(new() { ["loot-gem_1"] = 3, ["Shard-base-common"] = 4 }, table.GetRewardWeights("a"));
        // An unknown name gets the first package, "a". Its middle weight is 0, so multiplier 6 is
        // missing, as it would not be if the second "a" were used too.
        Assert.Equal([5, 7], table.GetDrawItemsFor("z").Select(item => item.Multiplier));
        // One weight above 0 makes the draw certain. The id is split at its first hyphen, so
        // "base-common" stays whole.
        var drawn = table.DrawReward(new RandomReward { RandomDrawId = "b" });
        Assert.Equal(("base-common", 6), (Assert.IsType<ShardReward>(drawn).ShardId, drawn.Amount));

        _stage.ExpectError("Failed to find draw package a!");
        Assert.Empty(new RandomRewardConfigData().GetDrawItemsFor("a"));
    }

    [Theory]
    [InlineData("Loot-Gem_9", "Loot type Gem_9 not found")]
    [InlineData("Banana-3", "Could not find class for type None")]
    public void A_mistyped_candidate_costs_only_its_own_place_in_the_draws(string name, string error)
    {
        var table = Json.Read<RandomRewardConfigData>($$"""
            { "reward_ids": ["{{name}}", "Loot-Gem_1"], "multipliers": [5, 6],
              "draw_configs": [{ "random_draw_id": "sound", "weights": [0, 1] },
                               { "random_draw_id": "mixed", "weights": [1, 1] }] }
            """);

        // With a weight of 0 the mistyped reward is not looked up, so the error is announced only
        // after this call.
        Assert.Equal(6, Assert.Single(table.GetDrawItemsFor("sound")).Multiplier);
        _stage.ExpectError(error);
        Assert.Equal(6, Assert.Single(table.GetDrawItemsFor("mixed")).Multiplier);
    }

    [Theory]
    [InlineData("Rare Common Rare", ShardRarity.Rare, 0)]
    [InlineData("Rare Common Rare", ShardRarity.Epic, 1)]
    [InlineData("Epic", ShardRarity.Rare, 0)]
    public void A_compensation_falls_back_to_common_and_then_to_the_first_row(string rows, ShardRarity asked, int row)
    {
        var table = new ShardCompensationConfigurationDeserialized();
        foreach (var name in rows.Split(' '))
            table.BaseUnitsCompensationData.Add(new ShardCompensationData { Rarity = Enum.Parse<ShardRarity>(name) });

        // Comparing the objects themselves tells the two Rare rows apart: the first match wins.
        // Epic is missing and gets the Common row; without a Common row the first one has to do.
        Assert.Same(table.BaseUnitsCompensationData[row], table.GetBaseCompensationData(asked));
    }

    [Fact]
    public void An_item_lists_the_ways_to_pay_that_are_valid()
    {
        var item = Json.Read<ItemPurchaseConfigurationData>("""
            { "id": "box", "purchase_type": [
                { "purchase_type": "None" }, {}, { "purchase_type": "Loot", "loot_type": "Gem_1", "cost": 80 }] }
            """);

        Assert.Equal("box", item.Identifier);
        // The option "None" is left out, while an empty object counts as free, with no identifier
        // and a cost of 0.
        Assert.Equal(
            [(PurchaseType.Free, null, 0u), (PurchaseType.Loot, "Gem_1", 80u)],
            item.PurchaseOptions.Select(option => (option.PurchaseType, option.Identifier, option.Cost)));
    }

    [Theory]
    [InlineData(49, false, true)]
    [InlineData(50, false, false)]
    [InlineData(50, true, true)]
    public void Videos_are_offered_to_VIPs_and_to_players_below_the_threshold(int gems, bool isVip, bool isOffered)
    {
        _stage.LoadSavedGame().Get<LootDataContainer>()
            .AddLootTo("story_mode", LootType.Gem_1, gems, new(Placement.debug));
        AdsController.instance.isVIPActive = isVip;
        var config = new GemsRVConfig { UseRvGemsThresholds = true, ReviveRVGemsThreshold = 50 };

        // The threshold itself is no longer below the threshold, so 50 gems get an offer only with
        // VIP status.
        Assert.Equal(isOffered, config.UseReviveRV());
    }
}
