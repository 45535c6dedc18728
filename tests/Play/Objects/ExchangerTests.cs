/*
 * Checks the places that turn one material into another: a press that works in batches, a line
 * with three steps, and a bed whose plants grow back. The press takes 10 bricks piece by piece and
 * yields 2 planks. Several tests stop it partway, by leaving, reloading or closing the window, and
 * then compare bricks and planks to show that nothing is lost or paid twice. Press and Line look
 * their object up on each use, so they also find it after a reload.
 */
using Grimhold.Content;
using static Grimhold.Economy.LootType;
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

public sealed class ExchangerTests
{
    private static Exchanger Press => Thing<Exchanger>("press");

    private static LineExchanger Line => Thing<LineExchanger>("line");

    [Fact]
    public void Whole_batches_fly_in_piece_by_piece_and_a_limit_outlasts_a_restart()
    {
        using var stage = EnterLawn(world => world.Entry<ExchangerDescription>("press").Limit = 2);
        (Press.preferDropAmount, Press.dropDelay) = (3, 0.5f);
        BaseDefence.Tables.MultiplierConfigs[0].MultiplierValue = 2;
        Give(Brick_1, 25);

        Press.OnPlayerEnter();
        // A batch of 10 goes in as 3, 3, 3 and 1, so 25 falls to 15 and then to 5. The multiplier
        // of 2 halves the delay of 0.5 seconds, while a batch still yields 2 planks.
        foreach (var left in new[] { 22, 19, 16, 15, 12, 9, 6, 5 })
            Assert.Equal(0.25, stage.RunUntil(() => Owned(Brick_1) == left), 0.001);
        stage.Run(1);
        Assert.Equal((5, 4), (Owned(Brick_1), Owned(Plank_1)));
        Assert.Equal(2, GameModeController.SaveData.GetExchangerLimit("World_Green", "press"));

        stage.Reload();
        Assert.False(Thing<ActionArea>("press").Object.IsActive);

        stage.ResetLevel();
        Assert.True(!Press.isOnLimit && Thing<ActionArea>("press").Object.IsActive);
    }

    [Fact]
    public void A_batch_is_finished_after_the_hero_has_left_and_no_other_is_begun()
    {
        using var stage = EnterLawn();
        Give(Brick_1, 30);

        stage.StandAt(Thing<ActionArea>("press"), seconds: 0.3);
        // Between 1 and 9 bricks are in, so the hero leaves in the middle of the first batch.
        Assert.InRange(Owned(Brick_1), 21, 29);
        stage.StandAt(Vector3.Zero, seconds: 3);

        Assert.Equal((20, 2), (Owned(Brick_1), Owned(Plank_1)));
    }

    [Fact]
    public void After_a_batch_that_was_cut_short_the_next_visit_begins_a_full_one_and_both_count()
    {
        using var stage = EnterLawn();
        (Press.preferDropAmount, Press.dropDelay) = (3, 1);
        Give(Brick_1, 10);
        Press.OnPlayerEnter();
        stage.RunUntil(() => Owned(Brick_1) == 7);
        // Takes away the 7 remaining bricks, so the batch stops with 3 inside.
        Carried.RemoveLoot(Brick_1);
        Press.OnPlayerExit();
        stage.Run(2);

        Give(Brick_1, 9);
        Press.OnPlayerEnter();
        stage.Run(2);
        // Nine bricks are one short of a full batch, and the 3 already inside do not make up for
        // it, so nothing begins.
        Assert.Equal((9, false), (Owned(Brick_1), Press.IsBusy));

        Give(Brick_1, 1);
        stage.RunUntil(() => Owned(Plank_1) == 2);
        // The planks come after 9 of the 10 new bricks. With the 3 from the first visit that makes
        // 12, enough for a batch, whereas 6 new ones would have made only 9.
        Assert.Equal(1, Owned(Brick_1));
    }

    [Fact]
    public void A_restart_pays_the_batch_in_the_air_and_gives_the_begun_one_back()
    {
        using var stage = EnterLawn();
        Give(Brick_1, 20);
        Press.OnPlayerEnter();
        // Twelve bricks are gone: 10 for a batch not yet paid and 2 for the next. The reload pays
        // the first with 2 planks and returns the 2, which makes 10 bricks again.
        stage.RunUntil(() => Owned(Brick_1) == 8);
        Assert.Equal(0, Owned(Plank_1));

        stage.Reload();

        Assert.Equal((10, 2), (Owned(Brick_1), Owned(Plank_1)));
    }

    [Fact]
    public void Closing_the_window_during_a_batch_costs_nothing()
    {
        using var folder = new ScratchFolder();
        using (var stage = EnterLawn(userFolder: folder.Path))
        {
            Give(Brick_1, 30);
            Press.OnPlayerEnter();
            // Fewer than 20 bricks means that the second batch has begun. Its bricks must be back
            // when the game is opened again.
            stage.RunUntil(() => Owned(Plank_1) == 2 && Owned(Brick_1) < 20);
            stage.CloseWindow();
        }

        using (EnterLawn(userFolder: folder.Path)) Assert.Equal((20, 2), (Owned(Brick_1), Owned(Plank_1)));
    }

    [Fact]
    public void No_save_counts_a_batch_against_the_limit_without_holding_its_result()
    {
        using var stage = EnterLawn(world => world.Entry<ExchangerDescription>("press").Limit = 2);
        Give(Brick_1, 20);
        Press.OnPlayerEnter();

        stage.RunUntil(() =>
        {
            // Checked on each pass of the wait, so planks and the saved count have to change
            // together and a save in between cannot hold one without the other.
            Assert.Equal(Owned(Plank_1), 2 * GameModeController.SaveData.GetExchangerLimit("World_Green", "press"));
            return Press.isOnLimit;
        });
        Assert.True(Press.IsBusy);

        stage.Reload();
        Assert.True(Press.isOnLimit && Owned(Plank_1) == 4);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void A_line_yields_one_product_through_restarts_and_begins_again_unless_limited(int limit, bool isOffered)
    {
        using var stage = EnterLawn(world => world.Entry<LineDescription>("line").Limit = limit);
        Give(Tube_1, 7);

        for (var step = 0; step < 3; step++)
        {
            Assert.Equal([step], Offered());
            stage.StandAt(Line.lineExchangeStedDatas[step].lootDropArea, seconds: 1);
            // The first step is watched to its end, while the later two are cut by a reload and
            // must still lead on to the next.
            if (step == 0) stage.RunUntil(() => Line.processStep == 1);
            else stage.Reload();
        }

        stage.StandAt(Line, seconds: 3);
        Assert.Equal(isOffered ? [0] : [], Offered());
        // The product has been collected, so a reload and another visit must not yield a second
        // saw.
        stage.Reload();
        stage.StandAt(Line, seconds: 3);

        Assert.Equal((1, 1), (Owned(Saw_1), Owned(Tube_1)));
        Assert.Equal(isOffered ? [0] : [], Offered());

        static int[] Offered() =>
            [.. Enumerable.Range(0, 3).Where(step => Line.lineExchangeStedDatas[step].lootDropArea.Object.IsActive)];
    }

    [Fact]
    public void A_bed_fills_for_the_time_it_is_owed_and_grows_again_once_picked()
    {
        using var stage = EnterLawn(world =>
        {
            var planter = world.Entry<BedDescription>("planter");
            (planter.Slots, planter.Delay, planter.Amount) = (3, 10, 2);
        }, data =>
        {
            data.Get<CoreGameplayDataContainer>().SetGrowingLootCount("World_Green_garden_GLO_0_count", 1);
            data.Get<CoreGameplayDataContainer>().SetGrowingLootTimer("World_Green_garden_GLO_0_timer", 25);
        });
        var bed = Thing<GrowingLootObject>("planter");
        stage.Run(2);
        // The 25 owed seconds cover two periods of 10, which takes the bed from 1 to its 3 slots.
        Assert.Equal((3, 6f), (bed.currCount, bed.currTimer));

        stage.StandAt(bed.Transform.Position + Vector3.Forward * 1.4f, seconds: 1);
        Assert.Equal((0, 6), (bed.currCount, Owned(Tube_1)));

        stage.StandAt(Vector3.Zero, seconds: 0);
        // With 6 of 10 seconds already on the timer, the next plant needs at most 4 more, not a
        // full period.
        Assert.InRange(stage.RunUntil(() => bed.currCount == 1), 2, 4);
        stage.Run(2);
        Assert.Equal(Vector3.One, bed.Require<GrowingObjectHelper>().treeParts[0]!.LocalScale);
    }

    [Fact]
    public void A_plant_that_was_hidden_grows_back_last_part_first_unless_it_is_restored_at_once()
    {
        // The long delay keeps ordinary growth out of the test.
        using var stage = EnterLawn(world => world.Entry<BedDescription>("planter").Delay = 100);
        var plant = Thing<GrowingObjectHelper>("planter");

        plant.ForceHideAll();
        plant.BeginRegrow();
        stage.RunUntil(() => plant.treeParts[^1]!.LocalScale == Vector3.One);
        Assert.Equal(Vector3.Zero, plant.treeParts[0]!.LocalScale);

        stage.Run(0.3);
        // Comes while earlier parts are still growing back. The regrowth must not shrink them
        // again in the steps that follow.
        plant.ResetAllToOriginal();
        stage.Step(2);
        Assert.All(plant.treeParts, part => Assert.Equal(Vector3.One, part!.LocalScale));
    }
}
