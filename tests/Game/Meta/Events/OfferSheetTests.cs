/*
 * Follows the infinite offer's data from spreadsheet rows to the queues a player is given. Convert
 * builds rows from a compact text and runs the sheet converter; the tests then read the steps,
 * write them to JSON and back, look them up by event, or replace them with sample rewards. Bad
 * entries are expected to be dropped with a logged error while the rest is kept.
 */
using Meta.InfiniteOffer.Data;

namespace Grimhold.Tests;

public sealed class OfferSheetTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    /// <summary>A result reads "queue: step | step", and a step is its ways to pay and its amounts of gems.</summary>
    [Theory]
    [InlineData("a,1,Free,,,G,1;,,,,,G,2;,2,Free,,,G,4;,,IAP,x,,G,8", "a: Free 3 | Free IAP 12", null)]
    [InlineData("a,1,Free,,,G,1;a,1,Free,,,G,2;b;,5,Loot,Gem_1,9,G,4", "a: Free 1 | Free 2; b: Loot 4", null)]
    [InlineData("a,1,Free,,,,;b,1,Free,,,G,1", "b: Free 1", null)]
    [InlineData("a,1,Free,,,G,1;,2,,,,G,2;b,1,Free,,,G,4", "a: Free 1; b: Free 4", "without a price at row:3")]
    [InlineData("a,1,Free,,,G,1;,,IAP,,,G,2", "a: Free 3", "Couldn't parse purchase config at row:3")]
    [InlineData("a,1,Free,,,Loot-Gum,1;,,,,,G,2", "a: Free 2", "Couldn't parse reward data at row:2")]
    public void Rows_become_queues_of_steps(string rows, string expected, string? error)
    {
        var queues = Convert(rows).Select(queue => $"{queue.Identifier}: " + string.Join(" | ", queue.Steps.Select(
            step => string.Join(' ', step.PurchaseOptions.Select(option => $"{option.PurchaseType}")
                .Concat(step.Rewards.Select(reward => $"{reward.Amount}"))))));

        Assert.Equal(expected, string.Join("; ", queues));
        if (error is not null) _stage.ExpectError(error);
    }

    [Fact]
    public void A_chain_of_replacements_survives_the_way_into_the_shipped_file()
    {
        // The cells after the first reward are pairs of identifier and amount, each replacing the
        // reward before it.
        var written = Json.Write(Convert("a,1,Free,,,Hat-30,1,Hat-31,1,G,50")[0]);
        var reward = Json.Read<InfiniteOfferQueueData>(written).Steps.Single().Rewards.Single();

        Assert.True(reward.TryGetReplacementReward(out var second));
        Assert.True(second.TryGetReplacementReward(out var third));
        Assert.Equal("Hat-30 x1, Hat-31 x1, Loot-Gem_1 x50", $"{reward}, {second}, {third}");
    }

    [Fact]
    public void A_missing_queue_is_left_out_and_reported_once()
    {
        var tables = new InfiniteOfferConfigurationDeserialized
        {
            EventData = new([new() { Identifier = "fair", QueueIds = ["c", "b", "a"] }]),
            QueueData = new([new("a", null), new("c", null)]),
        };

        // The result follows the order of QueueIds, not that of the table.
        Assert.Equal(["c", "a"], tables.GetQueueDataFor("fair").Select(queue => queue.Identifier));
        _stage.ExpectError("Couldn't find queue data for b!");
        // Forgetting the logged lines first means the second lookup must log nothing at all, while
        // it still returns both queues.
        _stage.ForgetLines();
        Assert.Equal(2, tables.GetQueueDataFor("fair").Count);
        Assert.Empty(_stage.Lines);
    }

    [Fact]
    public void A_sample_queue_replaces_the_steps_with_free_ones_that_all_give_something_real()
    {
        var queue = Convert("a,1,IAP,x,,G,1").Single();

        // The queue starts with one paid step; none of it may remain among the 50 free ones.
        queue.FillInRandomRewards();

        Assert.Equal(50, queue.Steps.Count);
        Assert.All(queue.Steps, step => Assert.Equal(PurchaseType.Free, step.PurchaseOptions.Single().PurchaseType));
        Assert.All(queue.Steps[0].Rewards, box => Assert.Equal(RewardType.LootBox, box.RewardIdentifier.RewardType));

        // The first step holds loot boxes and is checked apart. The other 49 are drawn at random,
        // and between them both kinds of reward must turn up.
        var rest = queue.Steps.Skip(1).SelectMany(step => step.Rewards).ToList();
        Assert.Equal(
            [RewardType.Currency, RewardType.Loot],
            rest.Select(reward => reward.RewardIdentifier.RewardType).ToHashSet());
        Assert.DoesNotContain(RewardIdentifier.Of(CurrencyType.None), rest.Select(reward => reward.RewardIdentifier));
        Assert.All(rest, reward => Assert.True(reward.Amount > 0));
    }

    /// <summary>
    /// Adds two header rows, as in the sheet, and writes out G as Loot-Gem_1. The replacement needs
    /// a comma on both sides, so a G inside another word is left alone.
    /// </summary>
    private static InfiniteOfferQueueData[] Convert(string rows) =>
        (InfiniteOfferQueueData[])new InfiniteOfferQueueDataConverter().Convert(
            $"header;header;{rows}".Replace(",G,", ",Loot-Gem_1,").Split(';').Select(row => row.Split(',')),
            typeof(InfiniteOfferQueueData[]))!;
}
