/*
 * Drives the economy options of the debug panel through SROptions.Current and checks the outcome
 * in the game's own data: wallets, shards, the race and the base save. The stage is a field, and
 * xUnit builds a new instance for each test, so each test enters its own development stage and
 * Dispose closes it.
 */
using Game.Meta.Shards;
using Gameplay.GridSystemAdapter.Save.Data.Base;
using Grimhold.Debug;

namespace Grimhold.Tests;

public sealed class EconomyOptionTests : IDisposable
{
    private readonly Stage _stage = Enter(_ => App.IsDevelopment = true);

    private static SROptions Options => SROptions.Current;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Balances_move_to_the_amount_from_either_side_and_never_overflow()
    {
        // Going from 70 to 20 and from 20 to 0 needs the balance to fall, so a setter that can
        // only add would fail here.
        foreach (var amount in new[] { 70, 20, 0 })
        {
            (Options.LootAmount, Options.CurrencyAmount) = ($"{amount}", amount);
            // Text that is no number must leave the amount set above in place, or the loot would
            // not reach it below.
            Options.LootAmount = "lots";
            Options.SetLootAmount();
            Options.SetCurrencyAmount();
            Assert.Equal((amount, amount), (Owned(Options.LootType), Options.CurrencyBalance));
        }

        Options.GetShardRich();
        // The second call starts from balances that are already raised; adding without a cap would
        // wrap past int.MaxValue.
        Options.GetShardRich();
        var shards = DataManager.Instance.Get<ShardsData>();
        Assert.All(BaseDefence.Tables.GetAllUnits(), unit => Assert.Equal(int.MaxValue, shards.GetShardBalance(unit)));
    }

    [Fact]
    public void All_loot_is_removed_from_the_story_wallet_too_which_can_be_filled_again()
    {
        Give(LootType.Coin_1, 50);
        Options.RemoveAllLoot();
        Assert.Equal(0, Owned(LootType.Coin_1));

        // After the removal 0 + 7 must give 7, with nothing of the earlier 50 coming back.
        Give(LootType.Coin_1, 7);
        Assert.Equal(7, Owned(LootType.Coin_1));
    }

    [Fact]
    public void The_race_is_moved_through_its_states_and_cannot_finish_before_it_is_joined()
    {
        var race = Service<PiggyRaceManager>();
        (PiggyRaceManager.Config.IsEnabled, PiggyRaceManager.Config.LevelRequired) = (true, 1);
        (Action Option, PiggyRaceState Expected)[] steps =
        [
            (Options.SetFinished, PiggyRaceState.Ready),
            (Options.SetJoined, PiggyRaceState.Joined),
            (Options.SetFinished, PiggyRaceState.Finished),
            (Options.SetAnticipation, PiggyRaceState.Anticipation),
            (Options.SetReady, PiggyRaceState.Ready),
        ];

        // The order matters, as each step starts from the state the last one left: SetFinished
        // first only gets to Ready, and reaches Finished once SetJoined has run.
        foreach (var (option, expected) in steps)
        {
            option();
            Assert.Equal(expected, race.GetState());
        }
    }

    [Fact]
    public void Unlocking_spares_a_higher_level_and_a_revenge_on_oneself_is_due_at_once()
    {
        // With GunTurret at 2 beforehand, unlocking has to lift GooTrap to 1 without pulling
        // GunTurret down to 1.
        BaseDefence.Save.SetUpgradeLevel("GunTurret", 2);
        Options.UnlockAllUnits();
        Assert.Equal((2, 1), (BaseDefence.Save.GetLevel("GunTurret"), BaseDefence.Save.GetLevel("GooTrap")));

        Options.ScheduleSelfRevenge();
        var attack = Assert.Single(DataManager.Instance.Get<BaseAttackDefenceCacheData>().UsersToRevengeSchedule);
        Assert.Equal(("self", Service<ITimeProvider>().Instant), (attack.BaseUserData.UserId, attack.StartAttackTime));
    }
}
