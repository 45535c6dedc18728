/*
 * Checks how rewards are built from text names, JSON rows and sheet rows, and how they are merged.
 * Most tests build through RewardUtil.GetInstanceWith or Json.Read and then compare the combined
 * id, the amount or the text of the result. xUnit makes a new instance for each case, so each one
 * runs on its own Stage and disposes it afterwards. Tests of bad input name the expected error on
 * the Stage before the call that logs it. ReadStrictly serves the one test that must also reject
 * unknown JSON keys.
 */
using Newtonsoft.Json;

namespace Grimhold.Tests;

public sealed class RewardModelTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Each row holds the name, the given amount, the expected id and the expected amount. A
    /// fraction is cut, so 2.9 gives 2, and 3e9 lies above the int range, so it stops at
    /// 2147483647. The DynamicLoot rows expect an Amount of 0 although 1 was given, and a missing
    /// size becomes Small.
    /// </summary>
    [Theory]
    [InlineData("currency-keyrare", 2, "Currency-KeyRare", 2)]
    [InlineData("Loot-gem_1", 2.9, "Loot-Gem_1", 2)]
    [InlineData("6-Coin_1", 3e9, "Loot-Coin_1", int.MaxValue)]
    [InlineData("Shard-base-common", 1, "Shard-base-common", 1)]
    [InlineData("PlayerLife-7", 1, "PlayerLife", 1)]
    [InlineData("NoAds-VIP", 0, "NoAds", 0)]
    [InlineData("Random-rare", 3, "Random-rare", 3)]
    [InlineData("LootBox-basic", 1, "LootBox-basic", 1)]
    [InlineData("DynamicLoot-Resource2", 1, "DynamicLoot-Resource2-Small", 0)]
    [InlineData("DynamicLoot-Coin_1-Big", 1, "DynamicLoot-Coin_1-Big", 0)]
    [InlineData("Skin-pirate", 1, "Skin-pirate", 1)]
    [InlineData("PowerUpDrink-fire", 1, "PowerUpDrink-Fire", 1)]
    [InlineData("Hat-30", 1, "Hat-30", 1)]
    [InlineData("Weapon-crossbow_gold", 1, "Weapon-Crossbow_Gold", 1)]
    [InlineData("RogueliteBuff-maxhp", 2, "RogueliteBuff-MaxHp", 2)]
    public void A_name_makes_its_reward_which_survives_a_save(string name, double given, string id, int amount)
    {
        var reward = RewardUtil.GetInstanceWith(name, given);
        var saved = Json.Read<RewardData>(Json.Write(reward));

        Assert.All([reward, saved], each => Assert.Equal((id, amount), (each.GetCombinedId(), each.Amount)));
        // The value is read back as the base type RewardData, so the JSON has to carry enough to
        // restore the concrete class. That class must also agree with the one GetRewardClass names
        // for the reward type.
        Assert.True(saved.IsSameType(reward) && reward.RewardType.GetRewardClass() == saved.GetType());
    }

    /// <summary>
    /// A reward counts as consumable when it has days and is not VIP: plain NoAds with 3 days is,
    /// while 0 days or VIP with 3 days makes it non-consumable. An unknown suffix such as gold is
    /// read as plain.
    /// </summary>
    [Theory]
    [InlineData("NoAds-gold", 0, false, PurchaseProductType.NonConsumable)]
    [InlineData("NoAds", 3, false, PurchaseProductType.Consumable)]
    [InlineData("NoAds-vip", 3, true, PurchaseProductType.NonConsumable)]
    public void Only_plain_no_ads_with_days_runs_out(string name, int days, bool isVip, PurchaseProductType product)
    {
        var reward = Assert.IsType<NoAdsReward>(RewardUtil.GetInstanceWith(name, days));

        Assert.Equal((isVip, product), (reward.IsVip, reward.ProductType));
    }

    /// <summary>
    /// A name that can't be read still yields an object, not null, built on a fallback value. Hat-x
    /// becomes hat -1, which is why its id shows two hyphens. Callers have to ask IsValid before
    /// granting, since the given amount of 3 is no sign of success.
    /// </summary>
    [Theory]
    [InlineData("Banana-3", "Could not find class for type None", "Currency-None")]
    [InlineData("Hat-x", "Hat type x not found", "Hat--1")]
    [InlineData("Weapon-x", "Couldn't parse x to weapon type!", "Weapon-Gun")]
    [InlineData("DynamicLoot-resource1", "Couldn't parse resource1!", "DynamicLoot-Brick_1-Small")]
    public void A_mistyped_name_is_logged_and_grants_nothing_else(string name, string error, string id)
    {
        _stage.ExpectError(error);

        var reward = RewardUtil.GetInstanceWith(name, 3);

        Assert.Equal((id, false), (reward.GetCombinedId(), reward.IsValid()));
    }

    /// <summary>
    /// The rows cover an unknown enum name, a number without a loot type, an unknown reward class,
    /// the form with separate type fields, and an unknown type number. The 999 row matters because
    /// .NET enum parsing accepts undefined numbers unless they are checked separately.
    /// </summary>
    [Theory]
    [InlineData("""{ "combined_id": "Loot-Gem_9", "amount": 1 }""", "Loot type Gem_9 not found")]
    [InlineData("""{ "combined_id": "Loot-999", "amount": 1 }""", "Loot type 999 not found")]
    [InlineData("""{ "combined_id": "Banana-3" }""", "Banana-3")]
    [InlineData("""{ "reward_type": "Loot", "loot_type": "Gem_9" }""", "Gem_9")]
    [InlineData("""{ "reward_type": 77 }""", "Could not find reward class for type 77")]
    public void A_bad_row_costs_only_its_own_reward(string row, string error)
    {
        _stage.ExpectError(error);

        // The two dollar signs make {{row}} the inserted part and leave single braces as plain
        // JSON. The good reward stands after the bad one to prove that reading goes on past the
        // error.
        var list = Json.Read<RewardData?[]>($$"""[{{row}}, { "combined_id": "currency-KeyBasic", "amount": 2 }]""");

        // The bad row leaves null in its place, so the list keeps its length and positions.
        Assert.Equal([null, "Currency-KeyBasic x2"], list.Select(reward => reward?.ToString()));
    }

    /// <summary>
    /// With 5 keys the configured replacement is valid and is returned. With 0 keys it is not, and
    /// the result falls back to 4200 Gem_1.
    /// </summary>
    [Theory]
    [InlineData(5, "Currency-KeyRare x5")]
    [InlineData(0, "Loot-Gem_1 x4200")]
    public void A_data_file_may_name_a_replacement_which_counts_while_it_is_valid(int keys, string expected)
    {
        var reward = ReadStrictly($$"""
            { "combined_id": "NoAds-Vip",
              "replacement_reward": { "combined_id": "Currency-KeyRare", "amount": {{keys}} } }
            """);
        // The second strict pass fails if writing emits a key that reading doesn't know, or if the
        // replacement is lost on the way.
        var saved = ReadStrictly(Json.Write(reward));

        Assert.True(saved.TryGetReplacementReward(out var replacement));
        Assert.Equal(expected, replacement.ToString());
    }

    [Fact]
    public void Merging_keeps_the_order_saturates_and_leaves_the_given_rewards_alone()
    {
        RewardData[] configured =
        [
            new CurrencyReward(CurrencyType.KeyBasic, 2), new LootReward(LootType.Gem_1, int.MaxValue),
            new CurrencyReward(CurrencyType.KeyBasic, 3), new LootReward(LootType.Gem_1, 10),
        ];

        // The keys add up to 2 + 3 = 5. The gems are already at int.MaxValue, so 10 more must
        // leave them there instead of wrapping to a negative number. The result follows the first
        // appearance of each reward.
        var merged = configured.AggregateRewards();

        Assert.Equal(["Currency-KeyBasic x5", "Loot-Gem_1 x2147483647"], merged.Select(each => each.ToString()));
        // Summing into the first configured object would turn this 2 into 5 and change the
        // caller's data.
        Assert.Equal(2, configured[0].Amount);
    }

    [Fact]
    public void Packs_of_different_loot_are_not_merged()
    {
        string[] names = ["Coin_1-Small", "Brick_1-Small", "Coin_1-Small"];

        // All three packs share class and size and differ only in loot, so the loot type has to be
        // part of what decides a match. The amounts of packs gather in Multiplier, where the two
        // coin packs make 2.
        var merged = names.Select(name => RewardUtil.GetInstanceWith($"DynamicLoot-{name}", 1)).AggregateRewards();

        Assert.Equal(
            [(LootType.Coin_1, 2.0), (LootType.Brick_1, 1.0)],
            merged.Cast<DynamicLootReward>().Select(pack => (pack.LootType, pack.Multiplier)));
    }

    [Fact]
    public void A_single_sheet_row_keeps_a_fraction_and_a_block_cuts_it()
    {
        // The static type picks the overload: string[] is read as one row and string[][] as a
        // block of rows. The same 2.5 stays 2.5 in the first and becomes 2 in the second.
        string[] row = ["DynamicLoot-Resource1-Big", "2.5"];
        string[][] block = [row];

        Assert.True(row.TryParseRewardData(out var single));
        Assert.True(block.TryParseRewardData(out var all));

        Assert.Equal((2.5, 2), (((DynamicLootReward)single).Multiplier, ((DynamicLootReward)all[0]).Multiplier));
    }

    /// <summary>As data files are read: an unknown key is an error.</summary>
    private static RewardData ReadStrictly(string text)
    {
        // Starting from Json.Settings() leaves the treatment of unknown keys as the only
        // difference from those settings.
        var settings = Json.Settings();
        settings.MissingMemberHandling = MissingMemberHandling.Error;
        return JsonConvert.DeserializeObject<RewardData>(text, settings)!;
    }
}
