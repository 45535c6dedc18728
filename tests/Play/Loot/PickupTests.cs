/*
 * Follows loot from its drop to the wallet: how far it is drawn, how tables turn into pieces, how
 * long it lies, and how it is saved, lost and fetched back. Drop and the drop controllers put
 * pickups on the ground, time runs, and the tests compare what the hero owns with what is still
 * Lying. Pickups come from a pool, so several tests make sure that a reused one keeps nothing of
 * its former life. Places near the hero are collected by themselves, and FarAway is used where
 * loot has to stay.
 */
using static Grimhold.Economy.LootType;
using static Grimhold.Tests.LootYard;

namespace Grimhold.Tests;

public sealed class PickupTests : IDisposable
{
    /// <summary>
    /// Beyond the hero's reach, even with the drink that widens it by half.
    /// </summary>
    private static readonly Vector3 FarAway = new(8, 0, 0);

    private readonly LootYard _yard = new();

    private Stage Stage => _yard.Stage;

    public void Dispose() => _yard.Dispose();

    [Fact]
    public void Every_kind_can_be_dropped_and_collected()
    {
        foreach (var type in LootUtility.LootTypes) Drop(type, Vector3.Right, amount: 2);

        Stage.Run(4);

        Assert.All(LootUtility.LootTypes, type => Assert.Equal(2, Owned(type)));
        // The event of a single kind adds the amount, 2, while the pack event below adds one for
        // each pickup, whatever its amount.
        Assert.Equal(2, GameEventController.instance.GetValue(GameEvent.Collect_Izo9));
        Assert.Equal(9 + 9 + 8, GameEventController.instance.GetValue(GameEvent.Collect_Pack_Resources));
    }

    [Theory]
    [InlineData(Brick_1, 2.8f, 1, true)]
    [InlineData(Brick_1, 3.2f, 1, false)]
    [InlineData(Brick_1, 4.3f, 1.5f, true)]
    [InlineData(Key_1, 2, 1.5f, false)]
    public void Loot_comes_from_within_reach_which_a_drink_widens_except_for_key_items(
        LootType type, float distance, float drink, bool comes)
    {
        (PowerUpDrinksController.Config.IsEnabled, PowerUpDrinksStatsHandler.MagnetoRangeFactor) = (true, drink);

        Drop(type, Vector3.Right * distance);
        Stage.Run(4);

        Assert.Equal(comes ? (1, 0) : (0, 1), (Owned(type), Lying.Length));
    }

    [Fact]
    public void A_table_scales_amounts_rounds_counts_to_even_and_shares_its_experience()
    {
        (PowerUpDrinksController.Config.IsEnabled, PowerUpDrinksStatsHandler.MagnetoLootFactor) = (true, 1.5f);
        DropLootData[] table =
        [
            new() { lootType = Brick_1, dropCountRange = new(3, 3), amountRange = new(4, 4) },
            new() { lootType = Key_1, amountRangeBigInt = new(6, 6) },
            new() { lootType = Tube_1, dropChance = 0 },
        ];

        // The modifier halves the amount of the bricks from 4 to 2, and the drink makes 3 * 1.5 =
        // 4.5 pieces, rounded to 4. The key keeps its 6 and stays one piece. Each row shares out
        // the whole experience by itself: 10 over 4 bricks gives 2 each, and the single key gets
        // all 10.
        GeneralLootDropController.instance.DropLoot(
            table, Gift, hasTimer: false, userBonuses: false, useWorldMul: false, bisSize: false, FarAway,
            modifier: 0.5f, lootExp: 10);
        Stage.Run(1);

        Assert.Equal(
            [.. Enumerable.Repeat("Brick_1: amount 2, experience 2", 4), "Key_1: amount 6, experience 10"],
            Lying.Select(loot => $"{loot.lootType}: amount {loot.amount}, experience {loot.lootExp}").Order());
    }

    [Fact]
    public void Kills_beside_each_other_leave_one_heap_of_a_kind_that_pays_and_counts_as_all_their_pieces()
    {
        (PowerUpDrinksController.Config.IsEnabled, PowerUpDrinksStatsHandler.MagnetoLootFactor) = (true, 1.5f);
        // With the drink, the first row gives 2 * 1.5 = 3 pieces of 7 and the second 1.5, rounded
        // to 2, of 8. That is 5 pieces worth 37 for each kill.
        DropLootData[] table =
        [
            new() { lootType = Coin_1, dropCountRange = new(2, 2), amountRange = new(7, 7) },
            new() { lootType = Coin_1, amountRange = new(8, 8) },
        ];

        for (var kill = 0; kill < 3; kill++)
        {
            GeneralLootDropController.instance.DropLoot(
                table, Gift, hasTimer: true, userBonuses: false, useWorldMul: false, bisSize: false, FarAway,
                lootExp: 6);
            Stage.Run(1);
            Assert.Equal((kill + 1) * (3 * 7 + 2 * 8), Lying.Single().amount);
        }

        // Experience is split before the merge: 6 over 3 pieces is 2 each and 6 over 2 pieces is 3
        // each, so a kill adds 12.
        Assert.Equal(3 * (3 * 2 + 2 * 3), Lying.Single().lootExp);
        PlayerLootCollector.instance.CollectAll();
        Stage.Run(1);

        // The heap is a single pickup but counts as the 15 pieces that went into it.
        Assert.Equal(3 * 5, CountOf(GameEvent.Collect_Pack_Coins));
    }

    [Fact]
    public void Loot_thrown_at_a_wall_lands_inside_the_room()
    {
        // Forty pieces scatter widely, so some are thrown towards the wall at 15 from a start only
        // 0.6 before it.
        DropLootData[] table = [new() { lootType = Coin_1, dropCountRange = new(40, 40) }];

        GeneralLootDropController.instance.DropLoot(
            table, Gift, hasTimer: false, userBonuses: false, useWorldMul: false, bisSize: true,
            new Vector3(14.4f, 0, 0));
        Stage.Run(1);

        Assert.Equal(40, Lying.Count(loot => loot.Transform.Position is { X: < 15, Y: > -0.01f and < 0.1f }));
    }

    [Fact]
    public void Loot_vanishes_after_45_seconds_but_neither_key_items_nor_a_pickup_in_its_next_life()
    {
        // Lies within reach, so it is collected and goes back to the pool long before its time is
        // up.
        Drop(Coin_1, Vector3.Right);
        Drop(Brick_1, FarAway);
        Drop(Key_1, FarAway);
        Stage.Run(44);
        // Can take the pooled pickup of the first coin, whose old timer would end at 45 seconds.
        // The new coin must get a full time of its own.
        Drop(Coin_1, FarAway);
        Stage.Run(0.9);
        Assert.Equal(3, Lying.Length);

        // Now 45.1 seconds after the first drops: the bricks are gone, the key has no limit, and
        // the second coin is about a second old.
        Stage.Run(0.2);

        Assert.Equal([Coin_1, Key_1], Lying.Select(loot => loot.lootType).Order());
    }

    [Fact]
    public void A_reused_pickup_forgets_the_event_and_the_settings_of_its_spawner()
    {
        var collected = 0;
        var settings = new LootSettings { collectMinRadius = 2, isQuestLoot = true };
        var spawner = new SceneObject("Spawner")
            .Add(new SingleLootSpawner { overriDeLootSettings = true, lootSettings = settings });
        spawner.onLootCollected.Add(() => collected++);
        spawner.SpawnLoot();
        // The pickup is now back in the pool, still touched by the spawner's settings and callback
        // unless they are cleared.
        Assert.InRange(Stage.RunUntil(() => collected == 1), 2.25, 2.55);

        var gift = spawner.Object.Add(new LootDropToPlayer
        {
            amount = 4,
            collectAsQuestLoot = true,
            playerCollectCurve = GeneralLootDropController.instance.dropBazierCurve,
        });
        gift.PlayerCollectLoot();
        Stage.Run(1);

        Assert.Null(Scenes.Find<LootView>());
        // The gift adds 4 bricks to the first one. The count stays at 1, so the spawner's callback
        // was not called for the second flight.
        Assert.Equal((1, 5), (collected, Owned(Brick_1)));
    }

    [Fact]
    public void Saved_and_migrated_pickups_lie_there_after_every_restart_until_they_are_collected()
    {
        Drop(Key_1, FarAway, saved: true);
        // An older save text: entries end with a bar, and the last three fields are the place,
        // here with a decimal comma. The broken and the empty entry must be skipped without losing
        // the others.
        Prefs.SetString(LootLoader.instance.SaveKey, "0 2 -8,5 0 1|1 34 -8 0 6|broken|");

        Stage.RestartWorld();
        Assert.Equal([Coin_1, Key_1, Gem_1], Lying.Select(loot => loot.lootType).Order());
        Assert.Equal(new Vector3(-8.5f, 0, 1), Lying.Single(loot => loot.lootType == Coin_1).Transform.Position);

        Hero.Position = FarAway;
        Stage.RunUntil(() => Owned(Key_1) == 1);
        // The second restart shows both sides of the save: the collected key is gone from it, and
        // the two migrated pickups are still in it.
        Stage.RestartWorld();
        Assert.Equal([Coin_1, Gem_1], Lying.Select(loot => loot.lootType).Order());
    }

    [Fact]
    public void The_end_of_a_world_takes_key_items_and_a_new_round_all_but_gems_gear_keys_and_the_seasons_score()
    {
        LootType[] kinds = [Key_1, Brick_1, Coin_1, Gem_1, GearSilverKey, BossAttackToken];
        foreach (var kind in kinds) Give(kind, 2);

        // Takes only the key item, at index 0; the order of kinds gives the order of both expected
        // lists.
        PlayerLootCollector.instance.RemoveAllQuestLoot();
        Assert.Equal([0, 2, 2, 2, 2, 2], kinds.Select(Owned));

        Carried.ResetData();
        Assert.Equal([0, 0, 0, 2, 2, 2], kinds.Select(Owned));
    }

    [Fact]
    public void Death_drops_can_be_fetched_back_except_the_oldest_of_too_many()
    {
        var droper = LootContainerDeathDroper.instance!;
        Give(Coin_1, 50);
        // Coins alone leave nothing to drop, and the method says so by returning false.
        Assert.False(droper.SetLootDeathDatas());

        Give(Brick_1, 16);
        // Each death drops half of the bricks: 8, 4, 2 and 1, which leaves the hero 1.
        for (var death = 0; death < 4; death++)
        {
            Assert.True(droper.SetLootDeathDatas());
            droper.SpawnNewDropFromContainer();
        }

        // Three drops are kept at most, so the first and largest, of 8, is lost. The others give
        // back 4 + 2 + 1, which makes 8 with the one he kept.
        Assert.Equal((1, 3), (Owned(Brick_1), droper.lootDeathDrops.Count));
        Stage.Run(2);
        Assert.Equal((8, 50, 0), (Owned(Brick_1), Owned(Coin_1), droper.lootDeathDrops.Count));
    }

    [Fact]
    public void Any_object_can_be_collected_like_loot_but_only_once()
    {
        var arrivals = 0;
        var crate = new SceneObject("Crate").Add(new LootCustomCollector { time = 0.5f, disableOnComplete = true });
        crate.Transform.Position = FarAway;
        crate.onCollect.Add(() => arrivals++);

        crate.Collect(Hero);
        // Comes while the first flight is still under way and must not start another or add a
        // second arrival.
        crate.Collect(Hero);
        Stage.Run(1);

        Assert.Equal((1, Hero.Position, false), (arrivals, crate.Transform.Position, crate.Object.IsActive));
    }

    [Fact]
    public void A_dead_hero_collects_no_star_before_he_is_alive_again()
    {
        // The tag is read from a fresh agent, so the star carries whatever tag the hero's agent
        // looks for.
        var star = new SceneObject("Star") { Tag = new CustomLootCollectAgent().targetTag, Layer = Layers.Area };
        // The centre is 1 above the floor, so a radius of 1.2 still reaches a hero who stands at
        // height 0.
        star.Add(new SphereCollider { Radius = 1.2f, IsTrigger = true });
        star.Transform.Position = new(8, 1, 0);
        var flight = star.Add(new LootCustomCollector { time = 0.4f });

        Strike(1_000_000);
        Hero.Position = new(8, 0, 0);
        Stage.Step(3);
        Assert.Equal((true, false), (PlayerHealth.instance.isDead, flight.collected));

        PlayerHealth.instance.Resque();
        // Placed again, so that the check does not depend on where Resque leaves him.
        Hero.Position = new(8, 0, 0);
        Stage.Step(3);
        Assert.True(flight.collected);
    }

    [Fact]
    public void A_gift_is_paid_at_once_and_not_again_when_it_has_flown_to_the_hero()
    {
        // The curve ends at twice FarAway, away from the hero, so the last check can tell a flight
        // to him from one along the curve.
        var curve = new SceneObject("Gift").Add(new PathCurve { Anchors = [new(FarAway), new(FarAway * 2)] });
        var gift = curve.Object.Add(
            new LootDropToPlayer { amount = 4, playerCollectCurve = curve, playerCollectTime = 0.5f });

        gift.PlayerCollectLoot();
        var shown = Scenes.Find<LootView>()!;
        // Read before any frame has run: the wallet is paid already, while the view is only at the
        // first anchor.
        Assert.Equal((4, FarAway), (Owned(Brick_1), shown.Transform.Position));
        Stage.Run(1);

        Assert.Equal((4, false), (Owned(Brick_1), shown.Object.IsActive));
        Assert.InRange(Vector3.Distance(Hero.Position, shown.Transform.Position), 0, 1);
    }

    [Fact]
    public void Loot_that_falls_on_a_moving_deck_lands_on_it_and_outlasts_it_in_the_pool()
    {
        var deck = new SceneObject("Deck") { Layer = Layers.Area };
        deck.Add(new BoxCollider { Size = new(3, 0.1f, 3) }).Transform.Position = FarAway;
        GeneralLootDropController.instance.ferryLayer = Layers.Mask(Layers.Area);

        Drop(Brick_1, FarAway);
        // Moved before a frame has run, so the brick is still in the air. A Z of about 1 at the
        // end means that it landed where the deck is now.
        deck.Transform.Position += Vector3.Forward;
        Stage.Run(1);
        var loot = Assert.Single(Lying);
        Assert.Equal(1, loot.Transform.Position.Z, 0.2f);

        // Once in the pool the pickup must no longer hang on the deck, or it would be destroyed
        // together with it and the pool would hand out a dead object.
        loot.DisableAndEnqueueToPool();
        deck.Destroy();
        Assert.False(loot.IsGone);
    }
}
