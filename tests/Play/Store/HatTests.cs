/*
 * Follows hats from purchase, upgrade or reward to the hero's head, his health and the saved game.
 * Start enters a stage with the small table below, with the upgrade system on or off and
 * optionally with a prepared save. The tests then act through HatsController or the upgrade group
 * and compare owned ids, the worn mesh and health. The static properties look the controllers up
 * at each use, so they can still be read after a restart of the world.
 */
using Gameplay.Core.Hats.Data;
using Grimhold.Content;
using Grimhold.Content.Art;
using Meta.PiggyRace;
using static Grimhold.Tests.TestGame;
using static Grimhold.Tests.WorldPlay;

namespace Grimhold.Tests;

public sealed class HatTests
{
    private const int Prize = 3;

    /// <summary>
    /// A hat's id is its position in this list, from 0 for the cowboy hat to 3 for the crown, which
    /// Prize names. Reordering the rows would change what the ids in the tests mean.
    /// </summary>
    private static readonly HatTable Table = new()
    {
        liningPercent = 10,
        hats =
        [
            new() { key = "cowboy", price = 100, health = 5 },
            new() { key = "fez", price = 200, health = 7 },
            new() { key = "chef", price = 400, health = 20 },
            new() { key = "crown", prize = true, health = 25 },
        ],
    };

    private static HatsController Hats => HatsController.instance;

    private static NewUpgradeGroupConfig Group => NewUpgradeController.Instance.HatsUpgrades;

    private static int[] OwnedHats => [.. Hats.skinDatas.Where(hat => hat.isOpen).Select(hat => hat.skinID)];

    private static Mesh? OnHisHead => PlayerSkinsController.instance.skinnedMeshRenderer.Headwear;

    private static int HeroHealth => (int)PlayerHealth.instance.totalHealth;

    [Fact]
    public void A_level_of_the_group_puts_the_next_hat_on_and_its_lining_adds_health()
    {
        using var stage = Start(hasUpgradeSystem: true);
        Give(LootType.Coin_1, 1000);
        // What he wears at the outset is remembered because the next round must bring back exactly
        // that, even though hasSkin is false.
        var (cap, health) = (OnHisHead, HeroHealth);
        Assert.False(Hats.hasSkin);

        Group.MainConfig!.Upgrade();
        Assert.Same(HatMeshes.For("cowboy"), OnHisHead);
        Assert.False(Group.AllSubMaxed());

        Group.SubsAt(1)[0].Config.Upgrade();
        Group.MainConfig.Upgrade();
        stage.RestartWorld();
        Assert.Equal([0, 1], OwnedHats);
        Assert.Same(HatMeshes.For("fez"), OnHisHead);
        // Only the lining counts here: 10 percent on top of the starting health, without the 5 and
        // 7 of the hats themselves. Of the 1000 coins 200 are gone.
        Assert.Equal((health * 11 / 10, 800), (HeroHealth, Owned(LootType.Coin_1)));

        Hats.EquipSkin(0, updateButtons: true);
        Assert.Same(HatMeshes.For("cowboy"), OnHisHead);

        stage.BeginNextRound();
        Assert.Empty(OwnedHats);
        Assert.Same(cap, OnHisHead);
    }

    /// <summary>
    /// Hat 2 is an ordinary one and is dropped from the save when the upgrade system is on. Without
    /// the system, hat 0 is owned although the save below does not unlock it.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { Prize })]
    [InlineData(false, new[] { 0, 2, Prize })]
    public void The_upgrade_system_keeps_only_the_prizes_of_the_save(bool hasUpgradeSystem, int[] owned)
    {
        using var stage = Start(hasUpgradeSystem, saved =>
        {
            saved.SetUnlocked(2);
            saved.SetUnlocked(Prize);
        });

        Assert.Equal(owned, OwnedHats);
        Assert.False(Hats.hasSkin);
    }

    [Fact]
    public void A_worn_id_beyond_the_catalogue_becomes_the_last_hat_and_an_unknown_one_is_ignored()
    {
        // With four hats the highest id is 3, so 99 becomes 3 both when it is loaded and when it
        // is equipped, and the save is corrected too. The id -1 must simply have no effect.
        using var stage = Start(hasUpgradeSystem: false, saved => saved.EquippedHat = 99);
        Hats.EquipSkin(99, updateButtons: true);
        Hats.UnlockHat(-1);

        Assert.Equal((Prize, Prize), (Hats.currSkinData!.skinID, HatsController.HatProgressData.EquippedHat));
    }

    [Fact]
    public void A_single_hat_is_paid_once_however_often_it_is_pressed_while_coins_are_short()
    {
        using var stage = Start(hasUpgradeSystem: false);
        var (health, bought) = (HeroHealth, new List<int>());
        HatsController.OnHatBuy += bought.Add;
        Assert.False(Hats.CanBuyAny());

        // Both purchases begin with no coins and wait together. Once 1000 arrive, only one may
        // take the 200, and the later attempts at the owned hat and at the prize must cost
        // nothing.
        var purchase = Task.WhenAll(Hats.Buy(1), Hats.Buy(1));
        stage.Run(0.5);
        Give(LootType.Coin_1, 1000);
        stage.RunUntil(() => purchase.IsCompleted);
        stage.Await(Hats.Buy(1));
        stage.Await(Hats.Buy(Prize));

        // The event reports 2 for the hat whose id is 1.
        Assert.Equal([2], bought);
        Assert.Equal((800, health + 7, 1), (Owned(LootType.Coin_1), HeroHealth, Hats.currSkinData!.skinID));
        // The 800 coins left still cover the chef hat at 400.
        Assert.True(Hats.CanBuyAny());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_prize_is_put_on_and_outlasts_the_round_while_a_given_ordinary_hat_does_not(bool hasUpgradeSystem)
    {
        using var stage = Start(hasUpgradeSystem);
        Service<RewardManager>().SaveRewardsSilently([new HatReward(1), new HatReward(Prize)], Gift);
        stage.RestartWorld();
        // Hat 0 is there in both cases: it is owned from the start without the upgrade system, and
        // comes along with hat 1 when the system is on.
        Assert.Equal([0, 1, Prize], OwnedHats);

        stage.BeginNextRound();
        Assert.DoesNotContain(1, OwnedHats);
        Assert.Same(HatMeshes.For("crown"), OnHisHead);
        Assert.Equal(
            hasUpgradeSystem ? "NEW" : "+25HP", new HatRewardable(Prize).GetRewardCardAmountText(new HatReward(Prize)));
    }

    [Fact]
    public void A_run_with_perks_takes_its_share_of_each_bonus_with_halves_to_even()
    {
        using var stage = Start(hasUpgradeSystem: false);
        var run = ConfigManager.Instance.Get<RogueliteConfig>();
        (run.IsEnabled, run.HatDecreasePercentage) = (true, 0.5f);

        // The share taken away is rounded, not what remains: 5 loses 2.5, rounded to 2, and 7
        // loses 3.5, rounded to 4, so both keep 3. Rounding the remainder instead would give 2 and
        // 4.
        Assert.Equal([3, 3], Hats.skinDatas.Take(2).Select(hat => hat.GetPlusHpValue()));
    }

    [Theory]
    [InlineData(true, 1, new[] { 29, 30, 32 })]
    [InlineData(true, 2, new[] { 29 })]
    [InlineData(false, 1, new[] { 29 })]
    public void The_older_station_lists_won_and_next_race_hats_only_while_the_race_is_open(
        bool hasRace, int levelRequired, int[] listed)
    {
        // Rows 29 to 32 are prizes. The save has won 32 and the race offers 30, so both show only
        // while the race is open; 31 is neither and stays hidden, and 29 shows in each case.
        var rows = Enumerable.Range(0, 33).Select(id => new HatRow { key = "fez", price = 2, prize = id >= 29 });
        using var stage = Enter(_ =>
        {
            Setting<UpgradeSystemConfig>().enabled = false;
            Assets.Replace(() => new HatTable { hats = [.. rows] });
        }, save: data => data.Get<CoreHatProgressData>().SetUnlocked(32));
        // The race is set up before the panel opens, since the panel decides then which hats to
        // list.
        var race = ConfigManager.Instance.Get<PiggyRaceConfig>();
        (race.IsEnabled, race.LevelRequired) = (hasRace, levelRequired);
        DataManager.Instance.Get<PiggyRaceDataContainer>().MainRewardId = "30";

        var screen = (CanvasHatsUpgrades)Service<UIManager>().TryOpen<IHatsUpgradePanel>()!;

        Assert.Equal(listed, screen.hatButtons[29..].Where(hat => hat.Object.IsActiveSelf).Select(hat => hat.skinID));
    }

    [Fact]
    public void The_wardrobe_lists_the_newest_hat_first_and_a_press_moves_the_mark()
    {
        using var stage = Start(hasUpgradeSystem: true);
        // Unlocking hat 2 with the upgrade system on also brings hats 0 and 1, hence three bars,
        // of which the middle one is the fez.
        Hats.UnlockHat(2);
        var screen = (HatsNewUpgradePopup)Service<UIManager>().TryOpen<IHatsNewUpgradePopup>()!;
        stage.Run(1);
        var bars = screen.FindAllBelow<HatSelectorBar>();

        stage.Press(bars[1].Require<Button>());

        Assert.Equal(
            [(2, false), (1, true), (0, false)], bars.Select(bar => (bar.skinData.skinID, bar.selectedObj.IsActive)));
        Assert.Same(HatMeshes.For("fez"), OnHisHead);
    }

    /// <summary>
    /// Without a save action the hat progress is left as the stage creates it.
    /// </summary>
    private static Stage Start(bool hasUpgradeSystem, Action<CoreHatProgressData>? save = null) => Enter(_ =>
    {
        Setting<UpgradeSystemConfig>().enabled = hasUpgradeSystem;
        Assets.Replace(() => Table);
    }, save: data => save?.Invoke(data.Get<CoreHatProgressData>()));
}
