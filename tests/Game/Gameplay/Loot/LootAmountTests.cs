namespace Grimhold.Tests;

public sealed class LootAmountTests
{
    [Theory]
    [InlineData(LootType.Coin_1, false, 31)]
    [InlineData(LootType.Brick_1, false, 10)]
    [InlineData(LootType.Gem_1, false, 7)]
    [InlineData(LootType.Key_1, true, 7)]
    public void Factors_are_cut_one_by_one_and_the_world_favours_coins(LootType type, bool isQuestLoot, int worth) =>
        Assert.Equal(worth, LootAmounts.Of(type, isQuestLoot, 7, new(1.25, 1.1f, 1.15f, 2), 1.5f + 0.25f));

    [Theory]
    [InlineData(1, 0.1f, 1)]
    [InlineData(0, 2, 0)]
    [InlineData(7, float.PositiveInfinity, 7)]
    [InlineData(7, float.NaN, 7)]
    public void No_factor_wipes_out_a_pickup_or_overflows(int amount, float shop, int worth) =>
        Assert.Equal(worth, LootAmounts.Of(LootType.Brick_1, false, amount, new(1, shop, 1, 1), null));
}
