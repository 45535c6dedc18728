/*
 * Pins down how a pickup's amount is multiplied and rounded, and how the counter beside a drop
 * area displays it. The arithmetic cases call LootAmounts.Of directly, while the counter needs a
 * running stage and scene objects.
 */
namespace Grimhold.Tests;

public sealed class LootAmountTests
{
    /// <summary>
    /// The four boosts multiply to 3.375 and turn 8 into 27. Coins then gain by the last argument,
    /// 27 * 1.75 = 47.25, while 15 for bricks agrees with 27 / 1.75 = 15.43. Gems and quest loot
    /// keep their 8.
    /// </summary>
    [Theory]
    [InlineData(LootType.Coin_1, false, 47)]
    [InlineData(LootType.Brick_1, false, 15)]
    [InlineData(LootType.Gem_1, false, 8)]
    [InlineData(LootType.Key_1, true, 8)]
    public void All_bonuses_count_and_the_world_favours_coins(LootType type, bool isQuestLoot, int worth) =>
        Assert.Equal(worth, LootAmounts.Of(type, isQuestLoot, 8, new(1.25, 1.5f, 1.2f, 1.5f), 1.5f + 0.25f));

    [Fact]
    public void Each_small_bonus_counts_on_average_with_single_pieces_too()
    {
        // Four boosts of 1.05 make 1.2155, yet one piece can only yield whole pieces. Plain
        // rounding would average 1, so the fraction has to be drawn by chance; 4000 draws keep the
        // average within 0.03.
        var total = Enumerable.Range(0, 4000)
            .Sum(_ => (int)LootAmounts.Of(LootType.Brick_1, false, 1, new(1.05, 1.05f, 1.05f, 1.05f), 1));

        Assert.InRange(total / 4000f, 1.185f, 1.245f);
    }

    [Fact]
    public void A_counter_shows_an_amount_or_a_text_beside_its_icon()
    {
        using var stage = Stage.Start();
        var root = new SceneObject("Counter").Rect;
        var (text, icon, picture) = (root.Add<Label>(), root.AddElement("Icon").Add<Image>(), Sprite.White);
        var counter = root.Add(
            new DropAreaLootVisual { amountText = text, lootSpriteRenderer = icon, paidColor = new(0, 1, 0, 1) });

        counter.UpdateData(3, 10, picture);
        Assert.Equal(("3/10", Color.White, picture), (text.Text, text.Color, icon.Sprite));
        counter.UpdateData(10, 10, picture);
        Assert.Equal(counter.paidColor, text.Color);

        counter.UpdateData("Full", null!);
        Assert.Equal(("Full", null), (text.Text, icon.Sprite));
    }

    /// <summary>
    /// A factor of 0.1 would cut one piece to nothing, so 1 is the floor for a non-zero amount.
    /// Infinity and NaN leave the amount as it was.
    /// </summary>
    [Theory]
    [InlineData(1, 0.1f, 1)]
    [InlineData(0, 2, 0)]
    [InlineData(7, float.PositiveInfinity, 7)]
    [InlineData(7, float.NaN, 7)]
    public void No_factor_wipes_out_a_pickup_or_overflows(int amount, float shop, int worth) =>
        Assert.Equal(worth, LootAmounts.Of(LootType.Brick_1, false, amount, new(1, shop, 1, 1), null));
}
