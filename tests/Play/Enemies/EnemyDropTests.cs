/*
 * Kills enemies in an arena and counts what the hero owns afterwards. Each test first sets the
 * rules for the loot, then lets KillAndCollect do the killing, waiting and collecting, and
 * compares the amounts with Owned. Gems are compared with the number from before, since the hero
 * may own some already.
 */
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

public sealed class EnemyDropTests : IDisposable
{
    private readonly EnemyArena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(false, 2, 0)]
    [InlineData(true, 0, 1)]
    public void A_kill_drops_the_enemy_s_own_loot_but_in_an_invasion_only_the_invasion_s(
        bool isInvasion, int bricks, int planks)
    {
        RaidPlay.PretendRaid(isInvasion);
        var one = new MinMaxSliderInt(1, 1);
        // Set in both cases, so the plain kill also proves that planks stay out of it when there
        // is no invasion.
        LootDropController.instance.BaseInvasionLoots =
            [new() { lootType = LootType.Plank_1, dropChance = 100, dropCountRange = one, amountRange = one }];

        KillAndCollect(count: 1);

        Assert.Equal((bricks, planks), (Owned(LootType.Brick_1), Owned(LootType.Plank_1)));
    }

    [Fact]
    public void Brain_power_raises_the_loot_of_a_kill_whose_pieces_are_worth_1_but_not_its_gems()
    {
        HubPlay.SkipTutorial(DataManager.Instance);
        BaseDefence.Config.IsEnabled = true;
        BaseDefence.Save.SetUpgradeLevel(BaseDefence.BaseStation, 10);
        BaseDefence.Save.SetScore(550);
        Assert.Equal(1.5f, BaseMultiplierUtil.GetLevelLootDropModifier());

        var gems = Owned(LootType.Gem_1);
        // These gems lie about until KillAndCollect gathers them with the rest. Raised by 1.5 they
        // would be 12, not 8.
        for (var boss = 0; boss < 8; boss++)
            Kill(Add(Walker, Vector3.Forward, data => data.dropLootDatas = [new() { lootType = LootType.Gem_1 }]));
        KillAndCollect(count: 60);

        // 60 kills at 2 bricks make 120, and 1.5 times that is 180; the range leaves 30 to either
        // side for chance.
        Assert.InRange((int)Owned(LootType.Brick_1), 150, 210);
        Assert.Equal(gems + 8, Owned(LootType.Gem_1));
    }

    [Fact]
    public void Gems_do_not_pile_up_while_nobody_is_killed()
    {
        var before = Owned(LootType.Gem_1);
        KillAndCollect(count: 1);
        Assert.Equal(before, Owned(LootType.Gem_1));

        // Time for two gems passes, but only one may be waiting: the two kills together bring just
        // one.
        _arena.Stage.Run(2 * PrestigeController.instance.currPrestiegeData.delayForCrystallDrop);
        KillAndCollect(count: 2);

        Assert.Equal(before + 1, Owned(LootType.Gem_1));
    }

    /// <summary>
    /// The first wait lets the loot drop, the second lets what was collected reach the hero's
    /// account.
    /// </summary>
    private void KillAndCollect(int count)
    {
        for (var i = 0; i < count; i++) Kill(Add(Walker, new Vector3(i, 0, 1)));
        _arena.Stage.Run(3);
        PlayerLootCollector.instance.CollectAll();
        _arena.Stage.Run(2);
    }
}
