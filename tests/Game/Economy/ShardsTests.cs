/*
 * Checks adding to and spending from the balance of one shard. The constructor loads a saved game
 * with the signals declared, then subscribes, so _changes records the final value and the real
 * difference of each later change.
 */
using Game.Meta.Shards;

namespace Grimhold.Tests;

public sealed class ShardsTests : IDisposable
{
    private static readonly AnalyticsPlacement Place = new(Placement.debug);

    private readonly Stage _stage = Stage.Start();
    private readonly List<(int Final, int Diff)> _changes = [];
    private readonly ShardsData _shards;

    public ShardsTests()
    {
        _shards = _stage.LoadSavedGame(GameFlowSignals.DeclareSignals).Get<ShardsData>();
        Project.Container.Resolve<SignalBus>()
            .Subscribe<ShardBalanceChangedSignal>(change => _changes.Add((change.FinalValue, change.Diff)));
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_balance_stops_at_the_cap_and_tells_what_was_really_added()
    {
        foreach (var amount in new[] { int.MaxValue - 2, 5, 1, 0 }) _shards.Add("Wall", amount, Place);

        // Of the 5 added second, only 2 fit. Adding 1 at the cap still signals, with a difference
        // of 0, while adding 0 sends nothing.
        Assert.Equal([(int.MaxValue, 2), (int.MaxValue, 0)], _changes.Skip(1));
    }

    [Theory]
    [InlineData(3, 7)]
    [InlineData(10, 0)]
    [InlineData(11, 10)]
    [InlineData(-1, 10)]
    public void Only_what_is_there_can_be_spent(int amount, int left)
    {
        _shards.Add("Wall", 10, Place);
        // An untouched 10 marks the refused cases, too much or negative, which must log an error.
        if (left == 10) _stage.ExpectError("Can't spend");

        Assert.Equal(left != 10, _shards.Spend("Wall", amount, Place));
        Assert.Equal((left, left), (_shards.GetShardBalance("Wall"), _changes[^1].Final));
    }
}
