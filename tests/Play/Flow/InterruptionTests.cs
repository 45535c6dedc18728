/*
 * Cuts payments, pickups, the end of the last world and level resets short at chosen moments, then
 * checks what the hero owns and which rooms are open. A test sets up a state, steps the shared
 * stage some frames, brings the scene down by a restart, a level reset or Interrupt, and runs on
 * until play is possible again. The passes of a loop share one game, so what one leaves behind is
 * where the next begins, and the expected totals count on that.
 */
using static Grimhold.Economy.LootType;
using static Grimhold.Tests.LootYard;

namespace Grimhold.Tests;

/// <summary>The scene is taken away at awkward moments: nothing may be lost, doubled or stuck.</summary>
public sealed class InterruptionTests : IDisposable
{
    private readonly LootYard _yard = new();

    public enum Interruption { Restart, Reload, ReloadDuringRestart }

    /// <summary>
    /// Both theories take their cases from here, so a value added to the enum runs in them at once.
    /// Interrupt would treat it like ReloadDuringRestart, as it only compares with the other two.
    /// </summary>
    public static TheoryData<Interruption> Interruptions => [.. Enum.GetValues<Interruption>()];

    private Stage Stage => _yard.Stage;

    private static Room Hall => RoomNamed("hall");

    public void Dispose() => _yard.Dispose();

    [Theory]
    [MemberData(nameof(Interruptions))]
    public void A_room_costs_its_price_once_wherever_payment_and_build_up_are_cut_short(Interruption interruption)
    {
        for (var frames = 0; frames < 60; frames += 4)
        {
            // The pass before left the hall open, and this one needs it closed and unpaid, so the
            // level number moves on before the restart.
            Levels.totalLvl++;
            Stage.RestartWorld();
            // Tops up to 5: a pass ends with 3, so the next is given 2. The hall costs 2, hence
            // the 3 expected below.
            Give(Plank_1, 5 - Owned(Plank_1));
            Hero.Position = ZoneOf("hall").Transform.Position;
            Stage.Step(frames);

            Interrupt(interruption);
            // Back into the zone, because part of the price may still be due after the
            // interruption.
            Hero.Position = ZoneOf("hall").Transform.Position;
            Stage.RunUntil(() => Hall.IsOpen && NavSurface.Contains(Hall.Transform.Position));
            // These two waits let the camera ride and the protection run out, so that they do not
            // reach into the next pass.
            Stage.RunUntil(() => CameraFocuser.ActiveFocuser is null);
            Stage.RunUntil(() => !PlayerHealth.instance.IsReviveProtectionActive);

            // The frame count stands on both sides so that a failure names the cut that caused it.
            Assert.Equal((frames, 3), (frames, Owned(Plank_1)));
        }
    }

    [Fact]
    public void A_saved_pickup_on_its_way_to_the_hero_is_his_or_still_lies_there_after_a_restart()
    {
        // Starts at 1 because the gems add up: none is spent, so the pass cut after n frames must
        // end with n in all and nothing on the ground.
        for (var frames = 1; frames < 32; frames++)
        {
            Drop(Gem_1, Hero.Position + Vector3.Right, saved: true);
            Stage.RunUntil(() => Lying.Length == 1);
            PlayerLootCollector.instance.LootCheck();
            Stage.Step(frames);

            Stage.RestartWorld();
            Stage.Run(1);

            Assert.Equal((frames, 0), (Owned(Gem_1), Lying.Length));
        }
    }

    [Fact]
    public void A_level_reset_closes_a_room_that_was_opened_by_a_zone_saved_full()
    {
        // Two planks are the whole price, put in without opening the hall. The assertion after the
        // restarts makes sure that the stored amount did open it, or the reset would have nothing
        // to close.
        ZoneOf("hall").AddLoot(Plank_1, 2);
        Stage.RestartWorld();
        Stage.RestartWorld();
        Assert.True(Hall.IsOpen);

        SettingsController.PerformLevelReset();
        Stage.RunUntilPlayable();

        Assert.False(Hall.IsOpen);
    }

    [Fact]
    public void A_level_reset_leaves_zone_and_wallet_empty_wherever_it_cuts_a_payment_short()
    {
        for (var frames = 0; frames < 60; frames += 4)
        {
            Give(Plank_1, 5);
            Hero.Position = ZoneOf("hall").Transform.Position;
            Stage.Step(frames);

            SettingsController.PerformLevelReset();
            Stage.RunUntilPlayable();

            // A plank could survive in the zone, in the wallet or as an amount reserved. With all
            // three at 0, the next pass starts from just the 5 it gives.
            var paid = (int)ZoneOf("hall").reqLootDatas[0].currAmount;
            Assert.Equal((frames, false, 0), (frames, Hall.IsOpen, paid));
            Assert.Equal((0, 0), (Owned(Plank_1), (int)Carried.GetReservedAmount(Plank_1)));
        }
    }

    [Fact]
    public void A_level_reset_takes_a_pickup_that_is_on_its_way_to_the_hero()
    {
        for (var frames = 0; frames < 32; frames += 2)
        {
            Drop(Plank_1, Hero.Position + Vector3.Right);
            Stage.RunUntil(() => Lying.Length == 1);
            PlayerLootCollector.instance.LootCheck();
            Stage.Step(frames);

            SettingsController.PerformLevelReset();
            Stage.RunUntilPlayable();

            Assert.Equal((frames, 0), (frames, Owned(Plank_1)));
        }
    }

    [Theory]
    [MemberData(nameof(Interruptions))]
    public void The_last_world_pays_once_wherever_its_end_is_cut_short(Interruption interruption)
    {
        // Null makes no claim; the numbers are seconds from the claim to the cut. Each round
        // finishes the last world once, so the prestige level climbs from 1: round 0 ends at 2,
        // round 4 at 6.
        foreach (var (round, seconds) in new double?[] { null, 0, 0.4, 1.5, 2.5 }.Index())
        {
            Stage.GoToWorld(Levels.worldsCount);
            // Read before the exit, while the prestige data is still that of the round being
            // finished.
            var gems = Owned(Gem_1) + (int)PrestigeController.instance.currPrestiegeData.crystalsRewardAmount;
            Give(Coin_1, 9);
            Give(Key_1, 1);
            Stage.ReachExit();
            if (seconds is { } afterClaim)
            {
                PrestigeController.instance.OnPrestiege();
                Stage.Run(afterClaim);
            }

            Interrupt(interruption);
            // Still at the prestige placement means the round is not closed yet, so the normal way
            // out has to pay. Otherwise the interrupted one must have paid already; the expected
            // total is the same.
            if (PrestigeController.IsPrestigePlacement()) Stage.LeaveAndTakeAnyReward();

            Assert.Equal((1, round + 2), (Levels.worldNum, PrestigeController.instance.currPrestiegeLvl));
            Assert.Equal((gems, 0, 0), (Owned(Gem_1), Owned(Coin_1), Owned(Key_1)));
        }
    }

    [Fact]
    public void Coins_that_reach_the_hero_after_the_last_world_stay_in_its_round_and_gems_are_his()
    {
        Stage.GoToWorld(Levels.worldsCount);
        Stage.ReachExit();
        PrestigeController.instance.OnPrestiege();
        // The world number falls to 1 before the next world is entered, and the loot collected
        // below arrives in that gap.
        while (Levels.worldNum > 1)
        {
            Drop(Coin_1, Hero.Position, amount: 5000);
            Stage.Step();
        }

        var gems = Owned(Gem_1);
        foreach (var kind in (LootType[])[Coin_1, Gem_1])
        {
            Drop(kind, Hero.Position);
            PlayerLootCollector.instance.Collect(Scenes.FindAll<LootView>().Last(loot => loot.lootType == kind));
        }

        Stage.RunIntoNextWorld();

        Assert.Equal((0, gems + 1), (Owned(Coin_1), Owned(Gem_1)));
    }

    [Fact]
    public void Key_items_stay_behind_also_when_the_way_out_is_cut_short()
    {
        Give(Key_1, 1);
        Stage.ReachExit();

        // No time passes between the exit and the restart, yet world 2 is expected: reaching the
        // exit must be enough to finish a world.
        Stage.RestartWorld();

        Assert.Equal((2, 0), (Levels.worldNum, Owned(Key_1)));
    }

    [Fact]
    public void From_the_claim_to_the_new_round_the_hero_can_neither_walk_off_nor_open_the_settings()
    {
        Stage.GoToWorld(Levels.worldsCount);
        Stage.ReachExit();
        Stage.Run(0.5);
        var (exit, settings) = (Hero.Position, Scenes.Find<UI.Legacy.CanvasSettings>(includeInactive: true)!);
        // The key stays down for the whole test, so he would walk off in any frame that accepts
        // movement.
        Input.Inject(InputEvent.KeyDown(Key.W));
        Stage.Press(ClaimButton!);

        while (!GameController.isOnLoading)
        {
            Input.Inject(InputEvent.KeyDown(Key.Escape));
            Input.Inject(InputEvent.KeyUp(Key.Escape));
            Assert.False(settings.Object.IsActive);
            // Height is taken out of the comparison, so what fails is a drift of more than 0.1
            // across the ground.
            Assert.InRange(Vector3.Distance(exit, Hero.Position with { Y = exit.Y }), 0, 0.1f);
            Stage.Step();
        }
    }

    /// <summary>
    /// ReloadDuringRestart passes both conditions, the other two values one each. No frame is
    /// stepped between the calls, so the reload meets a restart that has only just been asked for.
    /// </summary>
    private void Interrupt(Interruption interruption)
    {
        if (interruption != Interruption.Reload) GameController.instance.Restart();
        if (interruption != Interruption.Restart)
        {
            // A reload reads the saved game again, as a new start does.
            ApplicationState.OnGameReloaded += Save;
            Stage.Await(ApplicationState.ReloadGameAsync());
            // The event belongs to the type and outlives this test, so a handler left on it would
            // save during later reloads too.
            ApplicationState.OnGameReloaded -= Save;
        }

        Stage.RunUntilPlayable();

        // Suspending for no time makes the game save, so whatever the reload got wrong would be
        // written back as well.
        void Save() => Stage.Suspend(TimeSpan.Zero);
    }
}
