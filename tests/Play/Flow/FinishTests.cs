/*
 * Follows the hero from the exit of one world into the next, and from the last world into a new
 * round. The tests put an exit under him, let the finish play out and run until the next world is
 * playable, and then compare place, loot, weapons and save. After the last world a reward menu
 * comes in between, and the round moves on through PrestigeController. Place sums up the position
 * in the chain, and most of the expectations are written in its terms.
 */
using System.Text.RegularExpressions;
using Gameplay.Core.Data.Rooms;
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class FinishTests
{
    /// <summary>
    /// World within the round, worlds counted over all rounds, and the round itself. With ten
    /// worlds to a round, the start of the second is (1, 11, 2).
    /// </summary>
    private static (int World, int Total, int Prestige) Place =>
        (Levels.worldNum, Levels.totalLvl, PrestigeController.instance.currPrestiegeLvl);

    [Fact]
    public void The_exit_cheers_the_hero_lifts_him_out_and_leads_to_a_fresh_next_world()
    {
        using var stage = Enter();
        AllRooms[1].OpenRoom();
        Give(LootType.Coin_1, 70);
        var ground = Hero.Position.Y;

        stage.ReachExit();
        // A blow this large would kill him if he could still be hurt after reaching the exit.
        Strike(1_000_000);
        stage.Run(1);

        Assert.Equal("World 1 complete!", Scenes.Find<WorldCompleteView>()!.Title.Text);
        // Measured from the height before the exit: he is lifted by 5, give or take 0.2.
        Assert.Equal(ground + 5, Hero.Position.Y, 0.2f);
        Assert.False(PlayerController.instance.isControllEnabled || PlayerHealth.instance.isDead);

        stage.RunIntoNextWorld();

        Assert.Equal((2, 2, 1), Place);
        Assert.Equal((2, SoundKeys.MusicScrapYard), (Levels.currentWorld!.worldNumber, Music.Track!.Name));
        Assert.Single(AllRooms, room => room.IsOpen);
        Assert.Equal(70, Owned(LootType.Coin_1));
        Assert.Equal(1, GameEventController.instance.GetValue(GameEvent.LevelFinish));
    }

    [Fact]
    public void The_save_holds_the_world_that_is_played_and_no_finished_one()
    {
        using var stage = Enter();
        GameModeController.SaveData.SetQuestState("rescueWorld_1", true);
        // World_1 is also the beginning of World_10 and World_11, so a cleanup that mixes up such
        // names would leave a trace or remove too much.
        foreach (var world in (int[])[1, 10, 11])
        {
            if (world > 1) stage.GoToWorld(world);
            AllRooms[1].OpenRoom();
        }

        stage.RestartWorld();

        Assert.True(AllRooms[1].IsOpen);
        Assert.False(GameModeController.SaveData.IsQuestComplete("rescueWorld_1"));
        var saved = DataManager.Instance;
        Assert.All([saved.Get<RoomProgressDataContainer>(), saved.Get<LootDataContainer>()], (DataContainer container) =>
        {
            // The pattern takes all the digits, so World_11 is not mistaken for World_1. Distinct
            // allows the world to be named more than once.
            var worlds = Regex.Matches(Json.Write(container), @"World_\d+").Select(name => name.Value);
            Assert.Equal(["World_11"], worlds.Distinct());
        });
    }

    [Fact]
    public void A_listener_that_throws_keeps_nobody_from_the_next_round()
    {
        using var stage = Enter();
        stage.GoToWorld(Levels.worldsCount);
        // One listener throws at each stage of the passage, each with its own text, so that all
        // four errors can be told apart and none can stand in for another.
        PrestigeController.instance.OnPrestigeTriggered += () => throw new InvalidOperationException("At the reward");
        WorldsController.OnActiveWorldChanged += () => throw new InvalidOperationException("At the load");
        LevelController.OnLevelComplete += () => throw new InvalidOperationException("At the finish");
        LevelController.OnWorldCreated += () => throw new InvalidOperationException("At the start");
        stage.ExpectError("At the reward");
        stage.ExpectError("At the load");
        stage.ExpectError("At the finish");
        stage.ExpectError("At the start");

        stage.LeaveAndTakeAnyReward();

        Assert.Equal((1, Levels.worldsCount + 1, 2), Place);
    }

    [Theory]
    [InlineData(0, 1.5)]
    [InlineData(1, 0.5)]
    [InlineData(3, 2)]
    [InlineData(7, 0)]
    public void Each_kind_of_finish_takes_its_time(int kind, double seconds)
    {
        using var stage = Enter();

        PlayerFinishActions.instance.DoFinishAction(kind);

        // RunUntil returns the time that went by, which is compared within 0.05. Kind 7 leaves at
        // once.
        Assert.Equal(seconds, stage.RunUntil(() => GameController.isOnLoading), 0.05);
    }

    [Fact]
    public void The_last_world_pays_its_gems_once_and_begins_the_chain_again_without_coins_and_materials()
    {
        using var stage = Enter();
        // The first round pays 500 and the second 900, so the total also tells which row was used.
        RemoteConfigLoader.PrestigeGemsConfig.prestigeGemsReward = [500, 900];
        Levels.worldsCount = 10;
        Levels.TransferToLevel(10);
        LootType[] kinds = [LootType.Gem_1, LootType.Coin_1, LootType.Brick_1, LootType.GearSilverKey];
        // Gives the difference to what is already owned, so each kind ends at exactly the amount
        // named, whatever the start brought along.
        foreach (var (kind, amount) in kinds.Zip([100, 5000, 40, 2])) Give(kind, amount - Owned(kind));

        stage.ReachExit();
        stage.Run(3);
        Assert.Equal((10, 10, 1), Place);
        Assert.Equal("Normal mode complete!", PrestiegeUIController.instance.completeText.Text);
        Assert.Equal("Veteran mode unlocked", PrestiegeUIController.instance.nextModeUnlockText.Text);

        stage.Press(ClaimButton!);
        // Asks for the next round again after the claim. A second payment would show in the gems
        // below.
        PrestigeController.instance.OnPrestiege();
        stage.RunIntoNextWorld();

        // 100 + 500 = 600 gems. Coins and bricks are emptied, while the two silver keys are kept.
        Assert.Equal([600, 0, 0, 2], kinds.Select(Owned));
        Assert.Equal((1, 11, 2), Place);
        Assert.Equal("Veteran", PrestigeController.instance.currPrestiegeData.modeName);
    }

    /// <summary>
    /// From round 4 the next mode is new and gets unlocked. In round 5 the player is already in it,
    /// and the next round has the same name.
    /// </summary>
    [Theory]
    [InlineData(4, "Grim mode unlocked")]
    [InlineData(5, "Next round: Grim!")]
    public void A_round_like_the_last_is_announced_and_not_unlocked_again(int round, string announcement)
    {
        using var stage = Enter(save: data => data.Get<ProgressData>().PrestigeLevel = round);
        var rounds = PrestigeController.instance;

        PrestiegeUIController.instance.EnableMenu(rounds.CurrentPrestiegeData(), rounds.NextPrestiegeData());

        Assert.Equal(announcement, PrestiegeUIController.instance.nextModeUnlockText.Text);
    }

    [Fact]
    public void A_new_round_begins_with_the_first_gun_and_no_upgrades()
    {
        // The upgrades are stored before the game starts, so that it comes up with them in force.
        using var stage = Enter(_ =>
        {
            Prefs.SetInt("ZT_NewUpgradeConfig_Bench_Weapon", 3);
            Prefs.SetInt("ZT_NewUpgradeConfig_Bench_Health", 3);
        });
        stage.GoToWorld(Levels.worldsCount);
        // Makes sure that there is a better gun and extra health to lose; otherwise the checks at
        // the end would prove nothing.
        Assert.NotEqual(WeaponType.Gun, WeaponsController.instance.currWeaponType);
        Assert.True(PlayerHealth.instance.totalHealth > 100);

        stage.ReachExit();
        PrestigeController.instance.OnPrestiege();
        stage.RunIntoNextWorld();

        Assert.Equal(WeaponType.Gun, WeaponsController.instance.currWeaponType);
        Assert.Equal(100, PlayerHealth.instance.totalHealth);
    }

    [Fact]
    public void The_round_ends_even_when_no_gem_ever_lands()
    {
        using var stage = Enter();
        stage.GoToWorld(Levels.worldsCount);
        stage.ReachExit();

        PrestigeController.instance.OnPrestiege();
        // Destroyed right after the reward has begun, so no gem can report its arrival and the
        // round must end without it.
        UILootDropController.instance.Object.Destroy();
        stage.RunIntoNextWorld();

        Assert.Equal((1, Levels.worldsCount + 1, 2), Place);
    }

    [Fact]
    public void A_jump_counts_the_worlds_of_earlier_rounds_and_rounds_beyond_the_table_use_its_last_row()
    {
        using var stage = Enter();
        var prestige = PrestigeController.instance;
        prestige.SetPrestigeLevelCM(9);

        Levels.TransferToLevel(2);

        // Round 9 has eight full rounds behind it. With ten worlds each, the second world would be
        // number 8 * 10 + 2 = 82.
        Assert.Equal((2, 8 * Levels.worldsCount + 2, 9), Place);
        Assert.Same(prestige.prestiegeDatas[^1], prestige.CurrentPrestiegeData());
        Assert.Same(prestige.prestiegeDatas[^1], prestige.NextPrestiegeData());
    }

    [Fact]
    public void Every_shipped_round_has_a_name_an_emblem_and_tougher_enemies_than_the_one_before()
    {
        using var stage = Enter();
        var rounds = PrestigeController.instance.prestiegeDatas;

        // The rows must be numbered from 1 without gaps and stand in that order.
        Assert.Equal(Enumerable.Range(1, rounds.Length), rounds.Select(round => round.prestigeLevel));
        Assert.All(rounds, round => Assert.True(LocaHelper.HasKey(round.modeName), round.modeName));
        Assert.All(rounds, round => Assert.True(Assets.TryGet<Sprite>(round.uiTopIcoSprite, out _), round.modeName));
        // Pairs each round with the one after it; the last has no successor and drops out. Equal
        // health fails too.
        Assert.All(rounds.Zip(rounds[1..]), pair => Assert.True(pair.Second.mobHPMulAdd > pair.First.mobHPMulAdd));
    }
}
